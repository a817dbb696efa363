namespace Awning;

/// <summary>
/// Draws into the developer console, once a frame while the component is live. Never called where there is no console.
/// </summary>
public interface IConsoleHandler { void OnConsole(IConsoleGui gui); }

/// <summary>
/// The developer console as its pages see it: controls are named anew in every pass and answer at once.
/// Boxes and sizes count pixels of the game's screen, times <see cref="Scale"/>, from the upper left corner.
/// A size of 0 is whatever is there or needed. Texts may hold the marks that labels know.
/// </summary>
/// <remarks>Groups are closed by <c>using</c>; after an error all that were left open are closed.</remarks>
public interface IConsoleGui
{
    float Scale { get; set; }

    /// <summary>Can be dragged by its title; the place is where it stands now. Its title stays within reach.</summary>
    ConsoleGroup Window(string title, ref Box place);

    /// <summary>Content that may be higher than its place; it moves with the wheel, its bar, or dragged.</summary>
    ConsoleGroup Scroll(ref Vector2 position, float height = 0);

    /// <summary>A frame around some rows.</summary>
    ConsoleGroup Frame();

    /// <summary>The next controls stand side by side, row by row; columns without width share what is left.</summary>
    ConsoleGroup Columns(params ReadOnlySpan<float> widths);

    void Text(string text);
    void Space(float height);

    /// <param name="lit">Shown as switched on or chosen.</param>
    bool Button(string text, float height = 0, bool lit = false);

    /// <summary>Explains the last control to a pointer that rests on it.</summary>
    void Hint(string text);

    /// <summary>A row of a list that can be pressed: exactly this high, and its text is cut where it ends.</summary>
    bool Line(string text, float height, bool lit = false);

    /// <summary>True in every pass while it is held.</summary>
    bool HeldButton(string text, float height = 0);
    bool Toggle(string text, bool on);
    float Slider(float value, float least, float most, float height = 0);

    /// <summary>One line that can be edited.</summary>
    string Field(string text);

    /// <summary>Buttons of which one is chosen; tells which now.</summary>
    /// <param name="perLine">0 is all in one line.</param>
    int Choice(IReadOnlyList<string> texts, int chosen, float height = 0, int perLine = 0);

    /// <summary>Runs a page or command. Its error is logged, its groups are closed, and the pass goes on.</summary>
    void Guard(string name, Action draw);
}

/// <summary>An open group; its end closes it and all that was left open inside.</summary>
public readonly struct ConsoleGroup(ConsoleBackend gui, int depth) : IDisposable
{
    public void Dispose() => gui.CloseDownTo(depth);
}
