using System.Runtime.ExceptionServices;

namespace Awning;

/// <summary>Errors that nobody caught or awaited. They are written; only one on the main thread ends the program.</summary>
static class UnhandledErrors
{
    static int isWatching;

    /// <summary>Once for the whole program.</summary>
    public static void Watch()
    {
        if (Interlocked.Exchange(ref isWatching, 1) != 0) return;
        TaskScheduler.UnobservedTaskException += static (_, e) =>
            Write(e.Exception.GetBaseException(), "task that nobody awaited");
        AppDomain.CurrentDomain.UnhandledException += static (_, e) => Write((Exception)e.ExceptionObject, "end of the program");
        ExceptionHandling.SetUnhandledExceptionHandler(static e =>
        {
            Write(e, "background thread");
            return true;
        });
    }

    static void Write(Exception e, string where) => Log.Exception(e, where);
}
