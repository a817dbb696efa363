namespace Varnlake;

/// <summary>Names that the whole game knows: "Player.Coin" means this player's coins everywhere.</summary>
public static partial class Known
{
    /// <summary>Progress, purse, boosters and settings.</summary>
    public static GameMode Player => Get<GameMode>();

    /// <summary>Lives, boosters that hold for a while, and all events.</summary>
    public static ActMode Events => Get<ActMode>();

    /// <summary>Name, flag and places among others.</summary>
    public static OrderMode Ranking => Get<OrderMode>();

    /// <summary>Looks of the shop.</summary>
    public static ThemeMode Looks => Get<ThemeMode>();

    /// <summary>All that the game's makers decide for every player.</summary>
    public static ConfigMgr Tables => ConfigMgr.Instance;

    /// <summary>Its single numbers.</summary>
    public static SetConfig Settings => Tables.setConfig;

    static T Get<T>() where T : DataManagerBase => DataManagerPool.Instance.GetModel<T>()!;
}
