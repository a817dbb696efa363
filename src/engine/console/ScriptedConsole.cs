/*
 * Records the controls of a pass as plain items and gives them answers that were prepared
 * beforehand. A test presses, drags, types or slides, lets a pass run and then reads the items.
 * Presses and drags are matched by text, while typed texts and slider values go to fields and
 * sliders in the order in which these appear. A new pass clears the items but not the waiting
 * answers, so one that no control took remains for a later pass.
 */
namespace Awning;

/// <summary>One control of a pass, as its page named it.</summary>
public readonly record struct ConsoleItem(string Kind, string Text, float Width = 0);

/// <summary>A console without picture: keeps what was shown in the last pass and answers with what a test has pressed.</summary>
public sealed class ScriptedConsole : ConsoleBackend
{
    readonly List<ConsoleItem> items = [];
    /// <summary>
    /// A press is removed by the control that answers to it; a hold stays until LetGo. As these are
    /// sets, pressing a text twice before it is answered counts once.
    /// </summary>
    readonly HashSet<string> pressed = [], held = [];
    readonly Dictionary<string, Vector2> moves = [];
    /// <summary>
    /// Each entry also keeps the column number of the group around it, so that one goes on where it
    /// stood when the inner group closes.
    /// </summary>
    readonly Stack<(float[] Widths, int Before)> columns = [];
    readonly Queue<string> typed = [];
    readonly Queue<float> slid = [];
    int column;

    /// <summary>
    /// This is the live list: the next pass clears and refills it, so copy it to compare two
    /// passes.
    /// </summary>
    public IReadOnlyList<ConsoleItem> Items => items;

    /// <summary>All texts from top to bottom, marks included.</summary>
    public IEnumerable<string> Texts => items.Where(i => i.Kind != "space").Select(i => i.Text);

    public override bool TakesKeys => typed.Count > 0;

    /// <summary>In the next pass the button, toggle or choice of this text answers once.</summary>
    public void Press(string text) => pressed.Add(text);

    /// <summary>The button of this text answers in every pass until it is let go.</summary>
    public void Hold(string text) => held.Add(text);
    public void LetGo(string text) => held.Remove(text);

    /// <summary>What the next field holds then.</summary>
    public void Type(string text) => typed.Enqueue(text);
    public void Slide(float value) => slid.Enqueue(value);

    /// <summary>Drags a window by its title.</summary>
    public void Drag(string title, Vector2 by) => moves[title] = by;

    protected override void BeginPass()
    {
        items.Clear();
        columns.Clear();
        column = 0;
    }

    protected override void EndPass(DrawList picture) { }

    protected override Box OpenWindow(string title, Box place)
    {
        items.Add(new ConsoleItem("window", title, place.Width));
        // Both corners move, so the size stays. Remove uses the drag up, and later passes leave
        // the window where it is.
        return moves.Remove(title, out var by) ? new Box(place.Min + by, place.Max + by) : place;
    }

    protected override Vector2 OpenScroll(Vector2 position, float height) => position;
    protected override void OpenFrame() { }

    protected override void OpenColumns(ReadOnlySpan<float> widths)
    {
        columns.Push((widths.ToArray(), column));
        column = 0;
    }

    protected override void Close(Group group)
    {
        // Only columns have pushed an entry, so closing another group must not pop one.
        if (group == Group.Columns) column = columns.Pop().Before;
    }

    void Show(string kind, string text)
    {
        // Widths repeat row by row: with 100 and 50 the third control gets 100 again. Without
        // columns or widths it is 0; the length test also keeps the remainder from dividing by
        // zero.
        var width = columns.Count > 0 && columns.Peek().Widths is { Length: > 0 } widths ? widths[column++ % widths.Length] : 0;
        items.Add(new ConsoleItem(kind, text, width));
    }

    public override void Text(string text) => Show("text", text);
    /// <summary>
    /// Goes around Show, so a space uses up no column.
    /// </summary>
    public override void Space(float height) => items.Add(new ConsoleItem("space", ""));

    public override bool Button(string text, float height = 0, bool lit = false)
    {
        Show(lit ? "lit button" : "button", text);
        // Of two buttons with the same text, the first one takes the press.
        return pressed.Remove(text);
    }

    public override void Hint(string text) { }

    public override bool Line(string text, float height, bool lit = false)
    {
        Show(lit ? "lit line" : "line", text);
        return pressed.Remove(text);
    }

    public override bool HeldButton(string text, float height = 0)
    {
        Show("button", text);
        return held.Contains(text);
    }

    public override bool Toggle(string text, bool on)
    {
        // Flips only when pressed, and before Show, so the item tells the new state.
        on ^= pressed.Remove(text);
        Show(on ? "toggle on" : "toggle off", text);
        return on;
    }

    public override float Slider(float value, float least, float most, float height = 0)
    {
        if (slid.TryDequeue(out var to)) value = to;
        // Clamped after the queued value is taken: a 5 between 0 and 1 is shown and returned as 1.
        value = Math.Clamp(value, least, most);
        Show("slider", value.ToString("G7"));
        return value;
    }

    public override string Field(string text)
    {
        if (typed.TryDequeue(out var now)) text = now;
        Show("field", text);
        return text;
    }

    public override int Choice(IReadOnlyList<string> texts, int chosen, float height = 0, int perLine = 0)
    {
        // Looks through all texts before recording any, so the items show the new choice. If
        // several were pressed, the last in the list wins; without a press the choice stays.
        for (var i = 0; i < texts.Count; i++)
            if (pressed.Remove(texts[i])) chosen = i;
        for (var i = 0; i < texts.Count; i++) items.Add(new ConsoleItem(i == chosen ? "chosen" : "choice", texts[i]));
        return chosen;
    }
}
