namespace Awning;

/// <summary>How many pictures a motion needs to look smooth. The quickest thing on the screen decides for all.</summary>
public enum Pace
{
    /// <summary>Sixty a second: whatever the player does or waits for.</summary>
    Full,

    /// <summary>Thirty, for decoration that flies past.</summary>
    Calm,

    /// <summary>Twenty, for decoration that hardly moves: a pulse, soft rays.</summary>
    Slow,
}

static class Paces
{
    /// <summary>Seconds that a frame may come early and still count as due.</summary>
    const double Slack = 1 / 120.0;

    /// <summary>Whether it is time for another picture.</summary>
    /// <param name="pace">Of what moves.</param>
    /// <param name="passed">Seconds since the last one.</param>
    public static bool IsDue(this Pace pace, double passed) =>
        passed >= pace switch { Pace.Full => 0, Pace.Calm => 1 / 30.0, _ => 1 / 20.0 } - Slack;
}
