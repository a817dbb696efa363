using System.Diagnostics;

namespace Varnlake.Content;

/// <summary>Tells how far a build is: one line that changes on a terminal, a few lines in a log.</summary>
sealed class Progress(TextWriter output, bool isTerminal)
{
    readonly Lock gate = new();
    readonly Stopwatch since = Stopwatch.StartNew();
    int total, done;
    long said;

    /// <summary>Says nothing.</summary>
    public static Progress Silent => new(TextWriter.Null, isTerminal: false);

    public void Begin(int steps) => total = steps;

    public void Step(string what)
    {
        lock (gate)
        {
            done++;
            if (isTerminal) output.Write($"\r\x1b[KContent {done} of {total}  {what}");
            else if (since.ElapsedMilliseconds - said > 5000)
            {
                said = since.ElapsedMilliseconds;
                output.WriteLine($"Content: {done} of {total}");
            }
        }
    }

    /// <summary>Leaves the line empty for what comes.</summary>
    public void End()
    {
        if (isTerminal) output.Write("\r\x1b[K");
    }
}
