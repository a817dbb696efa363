namespace GameFrame;

/// <summary>Shows something of the language tables by a key, and shows it anew when the language changes.</summary>
public interface IUILang
{
    string Key { get; set; }
    string Value { get; set; }
    void Refresh();
}
