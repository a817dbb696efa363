/*
 * Draws the pages for location, acceleration, gyroscope and compass. SensorInformationWindow draws
 * the title and the two buttons, keeps the IsOn flag and then calls DrawState, where each subclass
 * adds its rows. The buttons change that flag and nothing else. The acceleration page has no
 * buttons, so it derives from the scrollable base directly.
 */
namespace GameFrame.Debugger;

// Sensors that phones have. A computer has none: whatever is switched on measures nothing.

/// <summary>A page with two buttons above its rows, which show at once what was pressed.</summary>
public abstract class SensorInformationWindow(string title) : ScrollableDebuggerWindowBase
{
    const float ButtonHeight = 30;

    /// <summary>
    /// False at first, and changed by the two buttons alone; subclasses can only read it. It
    /// belongs to one window, so enabling the compass leaves the gyroscope off.
    /// </summary>
    protected bool IsOn { get; private set; }

    protected override void DrawScrollContent(IConsoleGui gui)
    {
        gui.Text($"<b>{title}</b>");
        using (gui.Frame())
        {
            // These columns hold the buttons only and end before DrawState, so the rows aren't
            // laid out in them.
            using (gui.Columns(0, 0))
            {
                if (gui.Button("Enable", ButtonHeight)) IsOn = true;
                if (gui.Button("Disable", ButtonHeight)) IsOn = false;
            }
            DrawState(gui);
        }
    }

    /// <summary>
    /// Called at each draw, inside the frame and after the buttons, so IsOn already holds what was
    /// just pressed. The title is drawn by then, which is why subclasses use DrawRows.
    /// </summary>
    protected abstract void DrawState(IConsoleGui gui);
}

/// <summary>There is no service to start, so there never is a place to show.</summary>
public sealed class InputLocationInformationWindow() : SensorInformationWindow("Input Location Information")
{
    protected override void DrawState(IConsoleGui gui) => DrawRows(gui,
        ("Is Enabled By User", Engine.Current.Facts.Device.SupportsLocation),
        ("Status", IsOn ? "Failed" : "Stopped"));
}

public sealed class InputAccelerationInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui) => DrawTable(gui, "Input Acceleration Information",
        ("Acceleration", Vector3.Zero),
        ("Acceleration Event Count", 0),
        ("Acceleration Events", ""));
}

public sealed class InputGyroscopeInformationWindow() : SensorInformationWindow("Input Gyroscope Information")
{
    protected override void DrawState(IConsoleGui gui)
    {
        DrawRows(gui, ("Enabled", IsOn));
        // The readings show only while the page is on; otherwise the row above stands alone.
        if (IsOn) DrawRows(gui,
            ("Update Interval", 0),
            ("Attitude", Vector3.Zero),
            ("Gravity", Vector3.Zero),
            ("Rotation Rate", Vector3.Zero),
            ("Rotation Rate Unbiased", Vector3.Zero),
            ("User Acceleration", Vector3.Zero));
    }
}

public sealed class InputCompassInformationWindow() : SensorInformationWindow("Input Compass Information")
{
    protected override void DrawState(IConsoleGui gui)
    {
        DrawRows(gui, ("Enabled", IsOn));
        if (IsOn) DrawRows(gui,
            ("Heading Accuracy", 0),
            ("Magnetic Heading", 0),
            ("Raw Vector", Vector3.Zero),
            ("Timestamp", 0),
            ("True Heading", 0));
    }
}
