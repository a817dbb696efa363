using System.Runtime.InteropServices;

namespace Awning;

/// <summary>
/// How the program ends when somebody outside wants it to: a system that shuts down, a terminal that closes, a display that goes.
/// </summary>
public static partial class ProgramEnd
{
    /// <summary>With their numbers, which are part of what a program ends with.</summary>
    static readonly (PosixSignal Kind, int Number)[] Signals = [(PosixSignal.SIGHUP, 1), (PosixSignal.SIGINT, 2), (PosixSignal.SIGTERM, 15)];

    /// <summary>Kept, or they would fall silent. They stay to the end: a second signal must not cut off a game that closes.</summary>
    static PosixSignalRegistration[] heard = [];
    static volatile Action? quit;

    /// <summary>To be called before anything is begun. Until there is a game that can quit, the program ends at once.</summary>
    public static void HearSignals()
    {
        if (heard.Length > 0) return;
        heard = Array.ConvertAll(Signals, signal => PosixSignalRegistration.Create(signal.Kind, context =>
        {
            context.Cancel = true;
            if (quit is { } inOrder) inOrder();
            else Now(128 + signal.Number);
        }));
    }

    internal static void HearSignals(Action newQuit)
    {
        quit = newQuit;
        HearSignals();
    }

    /// <summary>
    /// Nothing is torn down any more. The usual end does that beneath worker threads and the graphics driver, which then crash.
    /// </summary>
    internal static void Now(int code)
    {
        if (OperatingSystem.IsWindows()) Environment.Exit(code);
        else EndProcess(code);
    }

    [LibraryImport("libc", EntryPoint = "_exit")]
    private static partial void EndProcess(int code);
}
