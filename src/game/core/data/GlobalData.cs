namespace GameFrame;

/// <summary>Named values of the whole game: switches in memory, and what the preferences keep.</summary>
public static partial class GlobalData
{
    /// <summary>No game of a collection has been chosen.</summary>
    public const string NoApp = "-1";

    sealed class State
    {
        public bool jumpVideo, hideVideo;
        public bool IsUseApplicationFocus = true;
        public string MineAppName = NoApp;
        public ELangType appDefaultLangType = ELangType.ZH_CN;
        public LocalELangLibrary localELangLibrary = LocalELangLibrary.ZH_CN;
        public bool IsFirstStartGame = true;
        public int EngineType;
        public string? GameName;
        public bool IsLookVideo;
        public bool UseGameCollectionNetVersion;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>Testers get more to see, and more in the log.</summary>
    public static partial bool IsReleaseVersion { get; }

    // ---- in memory

    public static ref bool IsUseApplicationFocus => ref My.IsUseApplicationFocus;
    public static ref string MineAppName => ref My.MineAppName;
    public static ref ELangType appDefaultLangType => ref My.appDefaultLangType;
    public static ref LocalELangLibrary localELangLibrary => ref My.localELangLibrary;
    public static ref bool IsFirstStartGame => ref My.IsFirstStartGame;
    public static ref int EngineType => ref My.EngineType;
    public static ref string? GameName => ref My.GameName;

    /// <summary>A rewarded video is on: losing the focus to it does not pause the game.</summary>
    public static ref bool IsLookVideo => ref My.IsLookVideo;
    public static ref bool UseGameCollectionNetVersion => ref My.UseGameCollectionNetVersion;

    // ---- kept in the preferences

    public static float SoundGameVolume
    {
        get => UserDataPrefs.GetFloat(UserDataKey.SoundGameVolume, 1);
        set => UserDataPrefs.SetFloat(UserDataKey.SoundGameVolume, value);
    }

    public static float MusicGameVolume
    {
        get => UserDataPrefs.GetFloat(UserDataKey.MusicGameVolume, 1);
        set => UserDataPrefs.SetFloat(UserDataKey.MusicGameVolume, value);
    }

    /// <summary>Of the whole game, as the player sees it: half of it sounds half as loud.</summary>
    public static float Volume
    {
        get => UserDataPrefs.GetFloat(UserDataKey.Volume, 1);
        set => UserDataPrefs.SetFloat(UserDataKey.Volume, value);
    }

    /// <summary>Beside the sounds.</summary>
    public static float MusicVolume
    {
        get => UserDataPrefs.GetFloat(UserDataKey.MusicVolume, 1);
        set => UserDataPrefs.SetFloat(UserDataKey.MusicVolume, value);
    }

    public static int Vibration
    {
        get => UserDataPrefs.GetInt(UserDataKey.Vibration);
        set => UserDataPrefs.SetInt(UserDataKey.Vibration, value);
    }

    public static string VireRaziMainGame
    {
        get => UserDataPrefs.GetString(UserDataKey.VireRaziMainGame);
        set => UserDataPrefs.SetString(UserDataKey.VireRaziMainGame, value);
    }

    public static int IsFirstStart
    {
        get => UserDataPrefs.GetInt(UserDataKey.FirstStart);
        set => UserDataPrefs.SetInt(UserDataKey.FirstStart, value);
    }

    /// <summary>The day, counted from the first launch, on which the game was last seen.</summary>
    public static int Day
    {
        get => UserDataPrefs.GetInt(UserDataKey.Day);
        set => UserDataPrefs.SetInt(UserDataKey.Day, value);
    }

    public static int CommonGold
    {
        get => UserDataPrefs.GetInt(UserDataKey.CommonGold);
        set => UserDataPrefs.SetInt(UserDataKey.CommonGold, value);
    }

    public static int IsShowEvaluate => UserDataPrefs.GetInt(UserDataKey.IsShowEvaluate);
    internal static void SaveIsShowEvaluate(int value) => UserDataPrefs.SetInt(UserDataKey.IsShowEvaluate, value);

    public static int LastShowEvaluateUIDay
    {
        get => UserDataPrefs.GetInt(UserDataKey.LastShowEvaluateUIDay, -1);
        set => UserDataPrefs.SetInt(UserDataKey.LastShowEvaluateUIDay, value);
    }

    public static int ShowEvaluateUICount
    {
        get => UserDataPrefs.GetInt(UserDataKey.ShowEvaluateUICount);
        set => UserDataPrefs.SetInt(UserDataKey.ShowEvaluateUICount, value);
    }

    public static int ClickUserProtocol
    {
        get => UserDataPrefs.GetInt(UserDataKey.ClickUserProtocol);
        set => UserDataPrefs.SetInt(UserDataKey.ClickUserProtocol, value);
    }

    public static string IDFATouchtime
    {
        get => UserDataPrefs.GetString(UserDataKey.IDFA_Touchtime);
        set => UserDataPrefs.SetString(UserDataKey.IDFA_Touchtime, value);
    }

    public static string NoticeTouchtime
    {
        get => UserDataPrefs.GetString(UserDataKey.Notice_Touchtime);
        set => UserDataPrefs.SetString(UserDataKey.Notice_Touchtime, value);
    }

    public static int NoticeCount
    {
        get => UserDataPrefs.GetInt(UserDataKey.NoticeCount);
        set => UserDataPrefs.SetInt(UserDataKey.NoticeCount, value);
    }

    public static int IDFAIsOpen
    {
        get => UserDataPrefs.GetInt(UserDataKey.IDFAIsOpen);
        set => UserDataPrefs.SetInt(UserDataKey.IDFAIsOpen, value);
    }

    public static int IDFAReceiveAward
    {
        get => UserDataPrefs.GetInt(UserDataKey.IDFAReceiveAward);
        set => UserDataPrefs.SetInt(UserDataKey.IDFAReceiveAward, value);
    }

    /// <summary>The account whose data this device shows; empty before the first login.</summary>
    public static string LoginUserID
    {
        get => UserDataPrefs.GetString(UserDataKey.LoginUserID);
        set => UserDataPrefs.SetString(UserDataKey.LoginUserID, value);
    }

    /// <summary>1 once what was played without an account has been bound to one. Kept beside <see cref="LoginUserID"/>.</summary>
    public static int IsSynLocalData
    {
        get => UserDataPrefs.GetInt(UserDataKey.LoginUserID);
        set => UserDataPrefs.SetInt(UserDataKey.LoginUserID, value);
    }

    // ---- pausing

    public static bool IsGamePause => GameFrameEntry.IsPauseGame();

    /// <summary>Game time stands with it.</summary>
    public static void PauseGame(bool pause) => GameFrameEntry.PauseGame(pause, changeTimeScale: true);
}
