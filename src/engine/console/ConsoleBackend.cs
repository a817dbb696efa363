/*
 * Runs the console's pass for a concrete backend: it keeps a stack of open groups and the boxes of
 * the windows, and leaves the drawing to abstract methods. Attach has to come first, since
 * measuring and error reports go through the engine. A pass then runs from Begin, through the
 * calls of the pages, to End, which closes what is still open before the backend finishes. The
 * boxes outlast the pass, so Covers can answer between passes too.
 */
namespace Awning;

/// <summary>
/// What every way of showing the console shares: open groups, the places of its windows, and the fence around errors.
/// </summary>
public abstract class ConsoleBackend : IConsoleGui, IInputFront, IDisposable
{
    protected enum Group { Window, Scroll, Frame, Columns }

    /// <summary>Of a window's title that always stays on the screen.</summary>
    const float Handle = 60;

    readonly Stack<Group> open = [];
    readonly List<Box> windows = [];

    public float Scale { get; set; } = 1;
    public abstract bool TakesKeys { get; }
    protected Engine Engine { get; private set; } = null!;

    /// <summary>The screen as the console measures it.</summary>
    protected Vector2 Size => Engine.Screen.Size / Scale;

    /// <summary>From a point of the game's screen.</summary>
    protected Vector2 FromScreen(Vector2 point) => new Vector2(point.X, Engine.Screen.Height - point.Y) / Scale;

    /// <summary>
    /// The boxes are in console units with y down, so the point is converted first: at scale 2 and
    /// height 1080, (100, 1000) becomes (50, 40).
    /// </summary>
    public bool Covers(Vector2 point)
    {
        foreach (var window in windows)
            if (window.Contains(FromScreen(point))) return true;
        return false;
    }

    // ---- passes

    internal void Attach(Engine engine)
    {
        Engine = engine;
        engine.Input.Front = this;
    }

    internal void Begin()
    {
        windows.Clear();
        BeginPass();
    }

    internal void End(DrawList picture)
    {
        CloseDownTo(0);
        EndPass(picture);
    }

    /// <summary>No page was there to be shown.</summary>
    internal void Rest() => windows.Clear();

    protected abstract void BeginPass();

    /// <param name="picture">Empty; drawn over everything else.</param>
    protected abstract void EndPass(DrawList picture);

    // ---- groups

    public ConsoleGroup Window(string title, ref Box place)
    {
        // A window may leave on the left until 60 units of it remain: at width 300 its corner can
        // go to -240. One narrower than 60 stops at 0.
        var least = new Vector2(Math.Min(0, Handle - place.Width), 0);
        // The Max with zero keeps this limit from falling below the least one when the screen is
        // smaller than the handle.
        var most = Vector2.Max(Size - new Vector2(Handle), Vector2.Zero);
        var corner = Vector2.Clamp(place.Min, least, most);
        place = OpenWindow(title, new Box(corner, corner + place.Size));
        // Keeps the box that the backend returned, not the one asked for, as a drag may have moved
        // it.
        windows.Add(place);
        return Opened(Group.Window);
    }

    public ConsoleGroup Scroll(ref Vector2 position, float height = 0)
    {
        position = OpenScroll(position, height);
        return Opened(Group.Scroll);
    }

    public ConsoleGroup Frame()
    {
        OpenFrame();
        return Opened(Group.Frame);
    }

    public ConsoleGroup Columns(params ReadOnlySpan<float> widths)
    {
        OpenColumns(widths);
        return Opened(Group.Columns);
    }

    ConsoleGroup Opened(Group group)
    {
        open.Push(group);
        // The depth is the count before the push, so closing down to it pops this group and those
        // opened after it.
        return new ConsoleGroup(this, open.Count - 1);
    }

    /// <summary>
    /// Closes the innermost group first. Does nothing when the stack is already that low, as at the
    /// end of a Guard whose groups were all closed by their using.
    /// </summary>
    internal void CloseDownTo(int depth)
    {
        while (open.Count > depth) Close(open.Pop());
    }

    public void Guard(string name, Action draw)
    {
        // Groups that were open around the call stay open; those that draw left behind are closed,
        // with or without an error.
        var depth = open.Count;
        try { draw(); }
        catch (Exception e) { Engine.Failures.Report(e, name); }
        CloseDownTo(depth);
    }

    protected abstract Box OpenWindow(string title, Box place);
    protected abstract Vector2 OpenScroll(Vector2 position, float height);
    protected abstract void OpenFrame();
    protected abstract void OpenColumns(ReadOnlySpan<float> widths);
    protected abstract void Close(Group group);

    // ---- controls

    public abstract void Text(string text);
    public abstract void Space(float height);
    public abstract bool Button(string text, float height = 0, bool lit = false);
    public abstract void Hint(string text);
    public abstract bool Line(string text, float height, bool lit = false);
    public abstract bool HeldButton(string text, float height = 0);
    public abstract bool Toggle(string text, bool on);
    public abstract float Slider(float value, float least, float most, float height = 0);
    public abstract string Field(string text);
    public abstract int Choice(IReadOnlyList<string> texts, int chosen, float height = 0, int perLine = 0);

    public virtual void Dispose() => GC.SuppressFinalize(this);
}
