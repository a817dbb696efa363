using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Awning;

/// <summary>
/// The library of the X server ends the program from inside a call when something fails there. A refused request is no reason for
/// that: window managers take their frames away while somebody still asks about them. And when the server itself is gone, as at the
/// end of a session, there is still the game to save.
/// </summary>
static unsafe partial class X11Errors
{
    /// <summary>Milliseconds that the main thread has to notice it, too, and to save.</summary>
    const int Patience = 5000;

    static volatile bool isGone;

    /// <summary>Another thread has noticed that there is no server any more.</summary>
    public static bool IsGone => isGone;

    /// <summary>To be called once there is a window.</summary>
    public static void Watch(string? driver)
    {
        if (driver != "x11") return;
        XSetErrorHandler(&Refused);
        XSetIOErrorHandler(&Gone);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Refused(nint display, XErrorEvent* error)
    {
        Log.Warning($"The X server refuses request {error->Request}.{error->Minor}: error {error->Code}.");
        return 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Gone(nint display)
    {
        if (Engine.IsRunning) Engine.Current.EndWithoutWindow();
        isGone = true;
        // This thread has the library for itself by now, and the main thread would wait for it.
        XUnlockDisplay(display);
        Thread.Sleep(Patience);
        ProgramEnd.Now(1);
        return 0;
    }

    [StructLayout(LayoutKind.Sequential)]
    readonly struct XErrorEvent
    {
        public readonly int Type;
        public readonly nint Display, Resource, Serial;
        public readonly byte Code, Request, Minor;
    }

    [LibraryImport("libX11.so.6")]
    private static partial void XUnlockDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, XErrorEvent*, int> handler);

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);
}
