namespace GameFrame;

/// <summary>The engine's log and clock for code that may run on any thread, also before and after the engine.</summary>
static class EngineLink
{
    public static DateTime Now => Engine.IsRunning ? Engine.Current.Clock.Now : DateTime.Now;

    public static void Info(string text) => Log.Info(text);
    public static void Warning(string text) => Log.Warning(text);
    public static void Error(string text) => Log.Error(text);
}
