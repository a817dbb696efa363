namespace Varnlake.Content.Modelling;

/// <summary>Where things are in a rack: from the middle of its front view, z away from the player.</summary>
public static class RackPlan
{
    /// <summary>Foot of the front row; the back row stands on a step.</summary>
    public const float FrontY = -.29f, BackY = -.24f;

    public const float FrontZ = -.10f, BackZ = .20f;

    /// <summary>From one cell to the next.</summary>
    public const float Cell = .34f;

    /// <summary>Where the shutter turns, and where it lies when shut.</summary>
    public const float ShutterZ = -.30f;

    /// <summary>Racks are 3, 4 or 6 cells wide.</summary>
    public static float Width(int cells) => cells switch { 3 => 1.1f, 4 => 1.46f, _ => 2.2f };
}
