/*
 * Lists the program's base folder, the engine's data, content and temporary folders and the log's
 * path, read anew at every draw.
 */
namespace GameFrame.Debugger;

public sealed class PathInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var folders = Engine.Current.Folders;
        DrawTable(gui, "Path Information",
            ("Data Path", AppContext.BaseDirectory),
            ("Persistent Data Path", folders.Data),
            ("Streaming Assets Path", folders.Content),
            ("Temporary Cache Path", folders.Temporary),
            ("Console Log Path", Log.FilePath));
    }
}
