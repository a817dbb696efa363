namespace Varnlake.Content;

/// <summary>The horseshoe magnet that pulls goods off the racks.</summary>
static class Magnet
{
    /// <summary>The game squeezes the magnet around this size whenever a good arrives.</summary>
    const float Size = .35f;

    /// <summary>Where its ends are, from its middle.</summary>
    const float EndX = .25f, EndY = -.34f;

    /// <summary>Tells the field where it is. It comes in from the right when it is needed.</summary>
    public static Node Make(BoxContent field)
    {
        var body = new Node("Magnet")
        {
            LocalScale = new Vector3(Size),
            With =
            {
                Materials.Props.On("magnet"),
                Trembling(),
                Rays(),
            },
        };
        body.Get<ClipAnimator>()!.Enabled = false;
        (field.Magnet_Left, field.Magnet_Right) = (End("Magnet_Left", -EndX), End("Magnet_Right", EndX));
        return field.Magnet = new Node("Magnet")
        {
            LocalPosition = new Vector3(7, 1.2f, -1.2f),
            Active = false,
            With = { body, field.Magnet_Left, field.Magnet_Right },
        };
    }

    static ClipAnimator Trembling() => Motion.Endless("magnet")
        .Move("", MotionOf.Angle, (0, 0), (.08f, 3), (.16f, -3), (.25f, 2), (.33f, -3), (.41f, 3), (.5f, 0))
        .Move("", MotionOf.X, (0, 0), (.12f, .012f), (.25f, -.012f), (.37f, .01f), (.5f, 0)).ToAnimator();

    static Node End(string name, float x) => new(name) { LocalPosition = new Vector3(x, EndY, 0) };

    static Node Rays() => new("Effect")
    {
        LocalPosition = new Vector3(0, EndY - .5f, 0) / Size,
        Active = false,
        With = { FieldMotions.Pull(EndX * 2, Size) },
    };
}
