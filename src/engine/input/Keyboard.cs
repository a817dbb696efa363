using System.Runtime.InteropServices;

namespace Awning;

/// <summary>A key that went down or up. Held keys repeat.</summary>
public readonly record struct KeyStroke(Key Key, bool IsDown, bool IsRepeat = false);

/// <summary>Gets every stroke of every key, in order, wherever the pointer is. Escape is the back key.</summary>
public interface IKeyHandler { void OnKey(KeyStroke stroke); }

/// <summary>Where typed text goes: the field being edited. While there is one, keys go down for it alone.</summary>
interface ITextTarget
{
    /// <param name="shift">Held at that moment.</param>
    /// <param name="command">The same for the key of shortcuts.</param>
    void OnTyped(in InputEvent e, bool shift, bool command);
}

/// <summary>The keys and the text of a frame.</summary>
public sealed class Keyboard
{
    readonly List<KeyStroke> strokes = [];
    readonly List<Key> down = [], held = [];
    readonly List<(InputEvent Event, bool Shift, bool Command)> edits = [];

    /// <summary>What went down and up in this frame, in order.</summary>
    public ReadOnlySpan<KeyStroke> Strokes => CollectionsMarshal.AsSpan(strokes);

    /// <summary>Typed in this frame.</summary>
    public string Text { get; private set; } = "";

    /// <summary>What the system's input method is still putting together.</summary>
    public string Composition { get; private set; } = "";
    public bool AnyHeld => held.Count > 0;
    internal ITextTarget? Target { get; set; }

    /// <summary>Also when it went down for a field.</summary>
    internal bool IsDown(Key key) => down.Contains(key);

    public bool WentDown(Key key)
    {
        foreach (var stroke in strokes)
            if (stroke.Key == key && stroke is { IsDown: true, IsRepeat: false }) return true;
        return false;
    }

    internal void Begin()
    {
        strokes.Clear();
        Text = "";
    }

    internal void Take(in InputEvent e, bool isForGame)
    {
        if (e.Kind == InputKind.KeyUp) Release(e.Key);
        else if (!isForGame) return;
        else if (e.Kind == InputKind.KeyDown) Press(e.Key, e.Repeat);
        else if (e.Kind == InputKind.Text) (Text, Composition) = (Text + e.Text, "");
        else Composition = e.Text;
        if (Target != null && e.Kind != InputKind.KeyUp)
            edits.Add((e, down.Contains(Key.Shift), down.Contains(Key.Control) || down.Contains(Key.Command)));
    }

    void Press(Key key, bool repeat)
    {
        repeat |= down.Contains(key);
        if (!repeat) down.Add(key);
        if (Target != null) return;
        strokes.Add(new KeyStroke(key, IsDown: true, repeat));
        if (!held.Contains(key)) held.Add(key);
    }

    void Release(Key key)
    {
        down.Remove(key);
        // Only what went down for the game goes up for it.
        if (held.Remove(key)) strokes.Add(new KeyStroke(key, IsDown: false));
    }

    /// <summary>The window can't see keys any more.</summary>
    internal void ReleaseAll()
    {
        while (held.Count > 0) Release(held[0]);
        down.Clear();
        Composition = "";
    }

    /// <summary>Hands on what was meant for the field being edited.</summary>
    internal void RunEdits(Failures failures)
    {
        foreach (var (e, shift, command) in edits)
        {
            try { Target?.OnTyped(e, shift, command); }
            catch (Exception error) { failures.Report(error, $"typing into {Target}"); }
        }
        edits.Clear();
    }
}
