namespace Awning;

/// <summary>The display and the window on it. What the system doesn't tell is null.</summary>
public sealed record ScreenFacts
{
    public readonly record struct Mode(int Width, int Height, int RefreshRate)
    {
        public override string ToString() => $"{Width} x {Height} @ {RefreshRate}Hz";
    }

    public Mode? Current { get; init; }
    public IReadOnlyList<Mode> Modes { get; init; } = [];

    /// <summary>Of the window, in real pixels.</summary>
    public Vector2 Size { get; init; }
    public float? Dpi { get; init; }
    public string Orientation => Size.X > Size.Y ? "Landscape" : "Portrait";
    public bool IsFullScreen { get; init; }

    /// <summary>Seconds until the screen goes dark; -1 is never, -2 as the system is set.</summary>
    public int SleepTimeout { get; init; } = -1;
    public bool CursorVisible { get; init; } = true;

    /// <summary>Free of notches and rounded corners.</summary>
    public Box SafeArea => new(Vector2.Zero, Size);
}
