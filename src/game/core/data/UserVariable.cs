namespace GameFrame;

/// <summary>One stored preference: a text, a whole number and a fraction that do not touch each other.</summary>
public sealed class UserVariable
{
    public string? Key;
    public string? StrVar;
    public int IntVar;
    public float FloatVar;

    public static UserVariable BuildVariable(string key, float value) => new() { Key = key, FloatVar = value };
    public static UserVariable BuildVariable(string key, int value) => new() { Key = key, IntVar = value };
    public static UserVariable BuildVariable(string key, string? value) => new() { Key = key, StrVar = value };
    public static UserVariable BuildVariable(string key, string? text, int whole, float fraction) =>
        new() { Key = key, StrVar = text, IntVar = whole, FloatVar = fraction };
}

/// <summary>All preferences, as they are written.</summary>
public sealed class UserData
{
    public List<UserVariable>? UserDataList;
}

/// <summary>Names under which preferences are stored.</summary>
public static class UserDataKey
{
    public const string MusicGameVolume = "MusicGameVolume";
    public const string SoundGameVolume = "SoundGameVolume";
    public const string Volume = "GF_Volume";
    public const string MusicVolume = "GF_MusicVolume";
    public const string Vibration = "GF_Vibration";
    public const string VireRaziMainGame = "GF_VireRaziMainGame";
    public const string FirstStart = "GF_FirstStart";
    public const string Day = "Day";
    public const string CommonGold = "GF_CommonGold";
    public const string Shows = "GF_Shows";
    public const string SeenPig = "GF_SeenPig";
    public const string IsShowEvaluate = "GF_IsShowEvaluate";
    public const string LastShowEvaluateUIDay = "GF_LastShowEvaluateUIDay";
    public const string ShowEvaluateUICount = "GF_ShowEvaluateUICount";
    public const string ClickUserProtocol = "GF_ClickUserProtocol";
    public const string IDFA_Touchtime = "GF_IDFATouchtime";
    public const string Notice_Touchtime = "GF_NoticeTouchtime";
    public const string NoticeCount = "GF_NoticeCount";
    public const string IDFAIsOpen = "GF_IDFAIsOpen";
    public const string IDFAReceiveAward = "GF_ReceiveAward";

    /// <summary>Its whole number tells whether the local data has been bound to an account.</summary>
    public const string LoginUserID = "GF_LoginUserID";
}
