/*
 * Takes the language from AppInfoManager, where system language 1 counts as simplified.
 */
namespace GameFrame;

public sealed partial class LangModule
{
    private static partial bool IsSystemSimplified => AppInfoManager.Instance.GetSystemLanguage() == 1;
    private static partial int SystemLanguage => AppInfoManager.Instance.GetLocaleLanguageCode();
}
