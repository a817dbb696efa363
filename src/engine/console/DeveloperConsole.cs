namespace Awning;

/// <summary>
/// Step 11 of a frame: one pass over all live components that draw into the console. Without a backend there is none.
/// </summary>
sealed class DeveloperConsole
{
    readonly Engine engine;
    readonly ConsoleBackend? gui;

    public DeveloperConsole(Engine engine, ConsoleBackend? gui)
    {
        (this.engine, this.gui) = (engine, gui);
        gui?.Attach(engine);
    }

    /// <summary>What the last pass has drawn; it lies over the picture of the next frame.</summary>
    public DrawList Picture { get; } = new();

    public void Run()
    {
        if (gui == null) return;
        if (Picture.Commands.Length > 0) Picture.Clear();
        if (!engine.Calls.AnyForConsole)
        {
            gui.Rest();
            return;
        }
        gui.Begin();
        engine.Calls.RunConsole(gui);
        gui.End(Picture);
    }

    public void Dispose() => gui?.Dispose();
}
