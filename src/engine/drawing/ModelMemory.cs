namespace Awning;

/// <summary>What the renderer remembers of one model of the scene between frames, to tell rest from motion.</summary>
sealed class ModelMemory
{
    public Pose Pose;
    public bool IsKnown;

    /// <summary>The last picture with it.</summary>
    public long SeenIn;

    /// <summary>What the player saw of it there.</summary>
    public Impostor? Shown;

    /// <summary>A picture that is drawn again and again while the model turns, for it alone.</summary>
    public Impostor? Own;
}
