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
