namespace GameFrame.Debugger;

// Sensors that phones have. On a computer there is nothing to switch on or to read.

public sealed class InputLocationInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui) =>
        DrawTable(gui, "Input Location Information", ("Is Enabled By User", Engine.Current.Facts.Device.SupportsLocation));
}

public sealed class InputAccelerationInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui) =>
        DrawTable(gui, "Input Acceleration Information",
            ("Supports Accelerometer", Engine.Current.Facts.Device.SupportsAccelerometer));
}

public sealed class InputGyroscopeInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui) =>
        DrawTable(gui, "Input Gyroscope Information", ("Enabled", Engine.Current.Facts.Device.SupportsGyroscope));
}

public sealed class InputCompassInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui) =>
        DrawTable(gui, "Input Compass Information", ("Enabled", Engine.Current.Facts.Device.SupportsCompass));
}
