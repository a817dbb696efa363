/*
 * Holds two raw language numbers and, only when both are in range, publishes them together as
 * typed values; after a failed check DefaultLang and LangLibrary keep what they had.
 */
namespace GameFrame;

/// <summary>What "/ProjectSetting.json" says about languages.</summary>
public sealed class ProjectSetting
{
    const int LastDefaultLang = (int)ELangType.In;
    const int AllLanguages = -1;
    const int LastLibrary = 32766;

    public int langLibrary;
    public int defaultLang;

    public ELangType DefaultLang { get; private set; }
    public LocalELangLibrary LangLibrary { get; private set; }

    /// <summary>Both values count only when both are valid.</summary>
    public bool VerifyLangValue()
    {
        if (defaultLang is < 0 or > LastDefaultLang)
        {
            CLog.Log("DefaultLang格式错误");
            return false;
        }
        // Accepts -1 and 1 to 32766, so 0, -2 and 32767 are all refused.
        if (langLibrary is not (AllLanguages or >= 1 and <= LastLibrary))
        {
            CLog.Log("LangLibrary格式错误" + langLibrary);
            return false;
        }
        (DefaultLang, LangLibrary) = ((ELangType)defaultLang, (LocalELangLibrary)langLibrary);
        return true;
    }
}
