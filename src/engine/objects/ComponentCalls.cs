/*
 * Sorts components into one list per kind of call and walks these lists when asked. A component
 * enters through Register when it first wakes and waits in the starting list until RunStarts. Pass
 * picks who is ready, and Run catches what they throw. Destroyed ones stay in the lists until
 * RunLate sweeps them out.
 */
namespace Awning;

/// <summary>
/// Calls the components of the running scene, each guarded by itself. The order is that of their first activation.
/// One created during a pass waits for the next; one switched off during it is left out at once.
/// </summary>
sealed class ComponentCalls(Failures failures)
{
    readonly List<Component> eachFrame = [], lateFrame = [], eachStep = [], appEvents = [], keyHandlers = [], consoles = [];
    readonly List<Component> starting = [];
    KeyStroke stroke;
    ConsoleBackend? console;
    Action<Component>? tellKey, drawConsole;
    bool anyDestroyed;

    public void Register(Component c)
    {
        if (c.Registered) return;
        c.Registered = true;
        if (c is IEachFrame) eachFrame.Add(c);
        if (c is ILateFrame) lateFrame.Add(c);
        if (c is IEachStep) eachStep.Add(c);
        if (c is IAppEvents) appEvents.Add(c);
        if (c is IKeyHandler) keyHandlers.Add(c);
        if (c is IConsoleHandler) consoles.Add(c);
    }

    public void ToStart(Component c) => starting.Add(c);
    public void Forget() => anyDestroyed = true;

    /// <summary>Pending start hooks, also those that come up meanwhile.</summary>
    public void RunStarts()
    {
        // Count is read again each time, which brings in late ones. A component switched off and
        // on before its start sits here twice, and Started stops the second call. One that is off
        // now is dropped, and Wake queues it again.
        for (var i = 0; i < starting.Count; i++)
        {
            var c = starting[i];
            if (!c.IsDestroyed && !c.Started && c.IsLive) c.Start();
        }
        starting.Clear();
    }

    public void RunSteps() => Pass(eachStep, static c => ((IEachStep)c).EachStep(), nameof(IEachStep.EachStep));
    public void RunFrame() =>
        Pass(eachFrame, static c => AtItsPace(c, static c => ((IEachFrame)c).EachFrame()), nameof(IEachFrame.EachFrame));

    static void AtItsPace(Component c, Action<Component> call)
    {
        // Taken before the call, because Node throws once the component has destroyed itself.
        var engine = c.Node.Engine;
        engine.Pace = ((IPaced)c).Pace;
        try { call(c); }
        finally { engine.Pace = Pace.Full; }
    }

    public void RunLate()
    {
        Pass(lateFrame, static c => AtItsPace(c, static c => ((ILateFrame)c).LateFrame()), nameof(ILateFrame.LateFrame));
        // The sweep waits until the pass is over, since removing during one would shift the places
        // that Pass counts on.
        if (!anyDestroyed) return;
        anyDestroyed = false;
        foreach (var list in (ReadOnlySpan<List<Component>>)[eachFrame, lateFrame, eachStep, appEvents, keyHandlers, consoles])
            list.RemoveAll(static c => c.IsDestroyed);
    }

    public void TellFocus(bool on) =>
        Pass(appEvents, on ? static c => ((IAppEvents)c).OnFocus(true) : static c => ((IAppEvents)c).OnFocus(false), "OnFocus");
    public void TellPause(bool on) =>
        Pass(appEvents, on ? static c => ((IAppEvents)c).OnPause(true) : static c => ((IAppEvents)c).OnPause(false), "OnPause");
    public void TellQuit() => Pass(appEvents, static c => ((IAppEvents)c).OnQuit(), "OnQuit");

    public void TellKey(KeyStroke key)
    {
        stroke = key;
        // The delegate is made once and reads the field, so stroke has to be set before the pass.
        Pass(keyHandlers, tellKey ??= c => ((IKeyHandler)c).OnKey(stroke), nameof(IKeyHandler.OnKey));
    }

    public bool AnyForConsole => consoles.Exists(static c => c.IsLive);

    public void RunConsole(ConsoleBackend gui)
    {
        console = gui;
        Pass(consoles, drawConsole ??= DrawConsole, nameof(IConsoleHandler.OnConsole));
    }

    void DrawConsole(Component c)
    {
        // CloseDownTo(0) runs after each handler, also one that threw, before the next one draws.
        try { ((IConsoleHandler)c).OnConsole(console!); }
        finally { console!.CloseDownTo(0); }
    }

    void Pass(List<Component> list, Action<Component> call, string hook)
    {
        var count = list.Count;
        for (var i = 0; i < count; i++)
        {
            var c = list[i];
            // Focus, pause, quit and keys also reach components whose OnStarted has not run;
            // frame, step and console calls wait for it.
            if (c.IsLive && (c.Started || list == appEvents || list == keyHandlers)) Run(c, call, hook);
        }
    }

    /// <summary>False when the call failed. The failure is written with its stack.</summary>
    public bool Run(Component c, Action<Component> call, string hook)
    {
        // Wake uses the result to switch off a component whose OnCreated failed. Pass ignores it,
        // so a failing frame call is tried again in the next pass.
        try
        {
            call(c);
            return true;
        }
        catch (Exception e)
        {
            failures.Report(e, $"{c}.{hook}");
            return false;
        }
    }
}
