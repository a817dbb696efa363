/*
 * Looks its key up in LangModule at the start, on Refresh and when Key changes while attached, and
 * writes the result into the neighbouring label.
 */
namespace GameFrame;

/// <summary>Shows a text of the game's language table in the label beside it.</summary>
public sealed class UILangText : Component
{
    [Saved] string key = "";
    Label? m_Text;

    public string Key
    {
        get => key;
        set
        {
            if (key == value) return;
            key = value;
            if (IsAttached) Refresh();
        }
    }

    public string Value
    {
        get => Text?.Text ?? "";
        set
        {
            if (Text is { } label) label.Text = value;
        }
    }

    /// <summary>
    /// Kept once found; while there is none, each use looks again.
    /// </summary>
    Label? Text => m_Text ??= Get<Label>();

    public void Refresh() => Value = GameFrameEntry.GetModule<LangModule>().Get(key);

    protected override void OnStarted() => Refresh();
}
