namespace GameFrame;

/// <summary>What the last login made of the account. From <see cref="None"/> on, data is written to this device.</summary>
public enum AccountType { TryGame = 1, OnlyLogin = 2, None = 10, Tourist = 11, Account = 12 }

/// <summary>The way from not being logged in to being logged in.</summary>
public abstract class ILoginProcedure
{
    bool isLogining;

    sealed class State
    {
        public AccountType accountType = AccountType.None;
        public bool IsLoginInvalid;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>None before the game has set up its login.</summary>
    public static ref ILoginProcedure? Current => ref RunningGame.Slot<ILoginProcedure>();

    public static ref AccountType accountType => ref My.accountType;

    /// <summary>Set when the server no longer accepts the login.</summary>
    public static ref bool IsLoginInvalid => ref My.IsLoginInvalid;

    /// <summary>Whether the player's data is kept on the game servers too.</summary>
    public static bool IsUseServer => accountType > AccountType.None && !IsLoginInvalid;

    /// <summary>While a login is under way nothing is stored: it may change whose data this is.</summary>
    public bool IsLogining
    {
        get => isLogining;
        set
        {
            DataManagerPool.SetGlobalStorageDisabled(value);
            isLogining = value;
        }
    }

    /// <summary>The player's number at the server; 0 until it has told one.</summary>
    public virtual long Uid => 0;

    /// <summary>The platform's name for the player. Often all that is needed to log in: not for logs.</summary>
    public virtual string? Account => null;

    public virtual void LoginInvalid() { }
    public virtual void LoginInvalid(int code) { }
    public abstract void Init(string url, string appVersion);
    public abstract void loginCallback(int code, string userData);
}
