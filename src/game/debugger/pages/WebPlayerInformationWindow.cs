/*
 * Shows the program's base folder as a file URI, built once because the folder doesn't change
 * during a run.
 */
namespace GameFrame.Debugger;

/// <summary>Where the program was loaded from.</summary>
public sealed class WebPlayerInformationWindow : ScrollableDebuggerWindowBase
{
    static readonly string Address = new Uri(AppContext.BaseDirectory).AbsoluteUri;

    protected override void DrawScrollContent(IConsoleGui gui) =>
        DrawTable(gui, "Web Player Information", ("Absolute URL", Address));
}
