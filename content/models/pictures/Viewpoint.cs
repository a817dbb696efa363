using static Varnlake.Content.Modelling.Blend;

namespace Varnlake.Content.Modelling;

/// <summary>How a model is looked at: always from far away, so that nothing is distorted.</summary>
public sealed record Viewpoint
{
    /// <summary>Turns the model, degrees; positive shows more of its left side.</summary>
    public double Yaw { get; init; }

    /// <summary>Looks down by so many degrees.</summary>
    public double Pitch { get; init; } = 9;

    /// <summary>The model's front looks away from the player, as that of goods does, and is turned round first.</summary>
    public Facing Facing { get; init; } = Facing.Away;

    /// <summary>Units of the play field from the top to the bottom edge; 0 = the model fills the picture.</summary>
    public double Height { get; init; }

    /// <summary>What lies in the middle of the picture, when a height is given.</summary>
    public Vector2 Center { get; init; }

    /// <summary>Free share at each edge when the model fills the picture.</summary>
    public double Margin { get; init; } = .04;

    /// <summary>From the axes of the game to those of the picture: x right, y up, z towards the eye.</summary>
    internal Matrix4x4 Matrix => (Facing == Facing.Away ? Matrix4x4.CreateScale(-1, 1, 1) : Matrix4x4.CreateScale(1, 1, -1))
        * Matrix4x4.CreateRotationY((float)Yaw * Degree)
        * Matrix4x4.CreateRotationX((float)Pitch * Degree);

    /// <summary>Back from the picture to upright space, where the light is.</summary>
    internal Matrix4x4 Upright => Matrix4x4.CreateRotationX(-(float)Pitch * Degree);
}
