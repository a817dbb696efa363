/*
 * Collects what the computer tells about itself from the runtime, an environment variable and
 * Linux's /proc and /sys files. Read gathers the values that stay put, and Facts.Device keeps that
 * record, then calls WithBattery on each access and fills in UniqueId and SupportsAudio. A source
 * that is absent or unreadable ends as null or a default instead of an exception.
 */
using System.Globalization;
using System.Runtime.InteropServices;

namespace Awning;

/// <summary>The computer. What the system doesn't tell is null.</summary>
public sealed record DeviceFacts
{
    /// <summary>See <see cref="Facts.InstallationId"/>.</summary>
    public string UniqueId { get; init; } = "";
    public string Name { get; init; } = "";
    public string Kind => "Desktop";
    public string? Model { get; init; }
    public string? Processor { get; init; }
    public int ProcessorCount { get; init; }

    /// <summary>In MHz.</summary>
    public int? ProcessorFrequency { get; init; }

    /// <summary>In MB.</summary>
    public int MemorySize { get; init; }
    public string SystemFamily { get; init; } = "";
    public string System { get; init; } = "";

    /// <summary>"Charging", "Discharging", "Full" and the like.</summary>
    public string? BatteryStatus { get; init; }

    /// <summary>0 to 1; below 0 without battery.</summary>
    public float BatteryLevel { get; init; } = -1;
    public bool SupportsAudio { get; init; }
    public bool SupportsLocation => false;
    public bool SupportsAccelerometer => false;
    public bool SupportsGyroscope => false;
    public static bool SupportsVibration => false;

    /// <summary>
    /// Battery, UniqueId and SupportsAudio keep their defaults here. A missing "cpu MHz" gives
    /// null, since parsing null fails; "2400.5" becomes 2400. The shift by 20 turns bytes into MB:
    /// 8589934592 gives 8192.
    /// </summary>
    public static DeviceFacts Read() => new()
    {
        Name = Environment.MachineName,
        Model = Line("/sys/devices/virtual/dmi/id/product_name"),
        Processor = Environment.GetEnvironmentVariable("PROCESSOR_IDENTIFIER") ?? OfProcessor("model name")
            ?? RuntimeInformation.ProcessArchitecture.ToString(),
        ProcessorCount = Environment.ProcessorCount,
        ProcessorFrequency = float.TryParse(OfProcessor("cpu MHz"), CultureInfo.InvariantCulture, out var frequency)
            ? (int)frequency
            : null,
        MemorySize = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
        SystemFamily = OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "MacOSX" : "Linux",
        System = RuntimeInformation.OSDescription,
    };

    /// <summary>As it is now.</summary>
    public DeviceFacts WithBattery()
    {
        // The copy leaves the kept record as it was. A capacity of "87" gives 0.87; no file or no
        // number gives -1.
        const string Battery = "/sys/class/power_supply/BAT0/";
        return this with
        {
            BatteryStatus = Line(Battery + "status"),
            BatteryLevel = int.TryParse(Line(Battery + "capacity"), out var percent) ? percent / 100f : -1,
        };
    }

    static string? OfProcessor(string name)
    {
        try
        {
            // The first match wins, so the first processor listed speaks for all. The file is read
            // lazily, so errors can surface inside the loop, which the try must therefore enclose.
            foreach (var line in File.ReadLines("/proc/cpuinfo"))
                if (line.StartsWith(name, StringComparison.Ordinal)) return line[(line.IndexOf(':') + 1)..].Trim();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
        return null;
    }

    static string? Line(string path)
    {
        // Empty or blank text counts as not told. The catch is still needed after the check, as an
        // existing file may refuse to be read.
        try { return File.Exists(path) && File.ReadAllText(path).Trim() is { Length: > 0 } text ? text : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }
}
