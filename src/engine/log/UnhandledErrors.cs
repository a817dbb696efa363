using System.Runtime.ExceptionServices;

namespace Awning;

/// <summary>Errors that nobody caught or awaited. They are written, and only one that ends the main thread ends the program.</summary>
static class UnhandledErrors
{
    static int isWatching;

    /// <summary>Once for the whole program.</summary>
    public static void Watch()
    {
        if (Interlocked.Exchange(ref isWatching, 1) != 0) return;
        TaskScheduler.UnobservedTaskException += static (_, e) => Log.Exception(e.Exception.GetBaseException(), "task that nobody awaited");
        AppDomain.CurrentDomain.UnhandledException += static (_, e) => Log.Exception((Exception)e.ExceptionObject, "end of the program");
        ExceptionHandling.SetUnhandledExceptionHandler(static e =>
        {
            Log.Exception(e, "background thread");
            return true;
        });
    }
}
