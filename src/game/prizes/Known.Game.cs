namespace Varnlake;

public static partial class Known
{
    /// <summary>The course of the game: into a level, out of it, home.</summary>
    public static GamControl Game => GamControl.I;
}
