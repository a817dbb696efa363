namespace GameFrame;

/// <summary>Lines for developers, in blue among the others.</summary>
public sealed class NLogger : CLog
{
    /// <param name="code">Without meaning.</param>
    /// <param name="text">One line.</param>
    public static void Log(int code, string text) => Log($"<color=blue>{text}</color>");
}
