namespace GameFrame;

/// <summary>What the plain parts of the framework ask of the engine: the time, the frame and the log.</summary>
static class EngineLink
{
    public static DateTime Now => DateTime.Now;
    public static long Frame => 0;

    /// <summary>Sees each line before it is written.</summary>
    public static event Action<char, string>? Written;

    public static void Info(string text) => Write('I', text, Console.Out);
    public static void Warning(string text) => Write('W', text, Console.Error);
    public static void Error(string text) => Write('E', text, Console.Error);

    static void Write(char kind, string text, TextWriter to)
    {
        Written?.Invoke(kind, text);
        to.WriteLine(text);
    }
}
