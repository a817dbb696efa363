using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Awning;

/// <summary>
/// At the end of a session the X server may go before anybody has asked the game to end. Its library then ends the program from
/// inside a call, so this is the last chance to save.
/// </summary>
static unsafe partial class LostDisplay
{
    /// <summary>Milliseconds that the main thread has to notice it, too, and to save.</summary>
    const int Patience = 5000;

    /// <summary>To be called once there is a window.</summary>
    public static void Watch(string? driver)
    {
        if (driver == "x11") XSetIOErrorHandler(&Handle);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Handle(nint display)
    {
        if (Engine.IsRunning) Engine.Current.EndWithoutWindow();
        else Thread.Sleep(Patience);
        return 0;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);
}
