namespace GameFrame.Debugger;

/// <summary>
/// The page "GM": commands that any code can add for testing, each with its button. It is there from the first of them until the
/// game is left. What players get has neither.
/// </summary>
public sealed class DebugCostomControl : ScrollableDebuggerWindowBase
{
    const string Path = "GM";

    static readonly TestFunctions s_Functions = new();

    /// <param name="name">On its button.</param>
    /// <param name="callback">Is given what stands in the page's field.</param>
    public static void AddFunction(string name, Action<string> callback)
    {
        if (GlobalData.IsReleaseVersion || DebuggerSystem.I is not { } console) return;
        if (console.Manager?.GetDebuggerWindow(Path) == null)
        {
            console.RegisterDebuggerWindow(Path, new DebugCostomControl());
            MsgDispatcher.AddEventListener(GlobalEventType.ExitGame, OnExitGame);
        }
        s_Functions.Add(name, callback);
    }

    static void OnExitGame(object[]? args)
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.ExitGame, OnExitGame);
        DebuggerSystem.I?.Manager?.UnregisterDebuggerWindow(Path);
    }

    /// <summary>Also when the console ends before the game is left.</summary>
    public override void Shutdown() => s_Functions.Clear();

    protected override void DrawScrollContent(IConsoleGui gui) => s_Functions.Draw(gui);
}
