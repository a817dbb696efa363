namespace GameFrame;

/// <summary>Binds the label beside it to a text of a language table.</summary>
public abstract class LangText : Component, IUILang
{
    [Saved] string key = "";

    public string Key
    {
        get => key;
        set
        {
            if (value == key) return;
            key = value;
            if (IsAttached) Refresh();
        }
    }

    /// <summary>What the label shows.</summary>
    public string Value
    {
        get => Get<Label>()?.Text ?? "";
        set
        {
            if (Get<Label>() is { } label) label.Text = value;
        }
    }

    public void Refresh() => Value = Find(key);

    protected abstract string Find(string key);

    protected override void OnStarted() => Refresh();
}

/// <summary>A text of the game.</summary>
public class UILangText : LangText
{
    protected override string Find(string key) => GameFrameEntry.GetModule<LangModule>().Get(key);
}

/// <summary>The same for labels with marks in their text.</summary>
public sealed class TMPLangText : UILangText;

/// <summary>A text of the framework, which is there before any table.</summary>
public sealed class GFUILangText : LangText
{
    protected override string Find(string key) => GameFrameLang.Get(key);
}
