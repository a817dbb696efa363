/*
 * Lists what the engine knows of the device, read at each draw. Missing values go different ways:
 * a processor frequency that isn't known is passed on as null, a missing battery status becomes
 * "Unknown", and a battery level below zero becomes "Unavailable". Other levels are fractions
 * shown as whole percentages, so 0.85 reads as 85 percent.
 */
namespace GameFrame.Debugger;

public sealed class SystemInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var device = Engine.Current.Facts.Device;
        DrawTable(gui, "System Information",
            ("Device Unique ID", device.UniqueId),
            ("Device Name", device.Name),
            ("Device Type", device.Kind),
            ("Device Model", device.Model),
            ("Processor Type", device.Processor),
            ("Processor Count", device.ProcessorCount),
            ("Processor Frequency", device.ProcessorFrequency is { } frequency ? $"{frequency} MHz" : null),
            ("System Memory Size", $"{device.MemorySize} MB"),
            ("Operating System Family", device.SystemFamily),
            ("Operating System", device.System),
            ("Battery Status", device.BatteryStatus ?? "Unknown"),
            ("Battery Level", device.BatteryLevel < 0 ? "Unavailable" : $"{device.BatteryLevel:P0}"),
            ("Supports Audio", device.SupportsAudio),
            ("Supports Location Service", device.SupportsLocation),
            ("Supports Accelerometer", device.SupportsAccelerometer),
            ("Supports Gyroscope", device.SupportsGyroscope),
            ("Supports Vibration", DeviceFacts.SupportsVibration));
    }
}
