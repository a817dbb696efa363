namespace GameFrame.Debugger;

/// <summary>
/// Test functions beside the log: a second view of its page, there as soon as one is added. Where there is no console,
/// nothing is kept.
/// </summary>
public sealed class ReportExtensionGameCustom
{
    static readonly TestFunctions s_Functions = new();

    ReportExtensionGameCustom() { }

    public static ReportExtensionGameCustom I => RunningGame.Get<ReportExtensionGameCustom>();
    public static string ArgumentText => s_Functions.ArgumentText;
    internal static bool HasFunctions => !s_Functions.IsEmpty;

    /// <summary>The log's page shows this view; set by that page.</summary>
    public bool isUse { get; set; }

    /// <param name="functionName">On its button.</param>
    /// <param name="callback">Is given <see cref="ArgumentText"/>.</param>
    public static void AddFunction(string functionName, Action<string> callback)
    {
        if (DebuggerSystem.I is not { ActiveWindow: true }) return;
        if (!HasFunctions) MsgDispatcher.AddEventListener(GlobalEventType.ExitGame, OnExitGame);
        s_Functions.Add(functionName, callback);
    }

    public static void SetFunName(Action<string> callback, string name) => s_Functions.Rename(callback, name);
    public static void ClearFunctions() => s_Functions.Clear();

    public static void OnExitGame(object[]? args)
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.ExitGame, OnExitGame);
        ClearFunctions();
    }

    public void Draw(IConsoleGui gui)
    {
        if (isUse) s_Functions.Draw(gui);
    }
}
