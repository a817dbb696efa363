/*
 * Draws a heading and one framed line of placeholder text, and holds no state or controls.
 */
namespace GameFrame.Debugger;

/// <summary>Room for operations to come.</summary>
public sealed class OperationsWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        gui.Text("<b>Operations</b>");
        using (gui.Frame()) gui.Text("<b>敬请期待</b>");
    }
}
