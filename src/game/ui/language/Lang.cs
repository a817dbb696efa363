namespace GameFrame;

/// <summary>A text of the language table, as a field of a component.</summary>
[Saved]
public sealed class Lang
{
    public string? key;

    public Lang() { }
    public Lang(string? key) => this.key = key;

    /// <summary>In the language of the game.</summary>
    public string Value => GameFrameEntry.GetModule<LangModule>().Get(key);

    public string GetValue(ELangType langType) => GameFrameEntry.GetModule<LangModule>().Get(key, langType);
}

/// <summary>Tells, in the log, whether a set of languages has English in it.</summary>
public sealed class LocalLangLibrary : Component, IEachFrame
{
    public LocalELangLibrary localLibrary = LocalELangLibrary.ZH_CN;

    public void EachFrame() => Log.Info(localLibrary.HasFlag(LocalELangLibrary.EN).ToString());
}
