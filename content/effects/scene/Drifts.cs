using Varnlake.Content.Modelling;

namespace Varnlake.Content;

/// <summary>What drifts past behind the racks in the themes: slowly, in rounds of eight seconds without a seam.</summary>
static class Drifts
{
    const float Round = 8;

    /// <summary>Just outside of the screen, in units of the field.</summary>
    const float Side = 2.6f, Top = 3.7f;

    public static IEnumerable<Piece> All =>
    [
        Theme("E_1", Across("gull", 2.45f, .1f, .5f), Across("gull", 1.7f, .62f, .34f), Across("gull", 2.9f, .82f, .26f)),
        Theme("E_2",
            Falling("snow_1", -1.4f, 0, .7f), Falling("snow_2", -.7f, .55f, .6f), Falling("snow_1", .1f, .3f, .5f),
            Falling("snow_2", .75f, .82f, .7f), Falling("snow_1", 1.35f, .62f, .8f), Falling("snow_2", -1.15f, .75f, .45f)),
        Theme("E_3",
            Floating("sweet_1", -1.35f, 2.5f, 0, .7f), Floating("sweet_3", 1.3f, 2.2f, .4f, .8f),
            Floating("sweet_2", .35f, 2.8f, .7f, .6f), Floating("sweet_3", -1.45f, -2.5f, .25f, .6f)),
        Theme("E_4", Across("butterfly_1", 2.3f, .2f, .5f), Across("butterfly_2", 1.5f, .7f, .42f)),
        Theme("E_5",
            Floating("lantern_1", -1.25f, 2.5f, 0, .9f), Floating("lantern_2", 1.25f, 2.55f, .5f, .9f),
            Floating("lantern_1", .1f, 2.85f, .25f, .6f)),
    ];

    /// <summary>A thing, and how it goes once it has its name in the whole.</summary>
    readonly record struct Thing(string Model, float Scale, Action<Motion, string> Move);

    static Piece Theme(string name, params Thing[] things) => Piece.Template("Prefabs/ClothEffect/" + name, () =>
    {
        var (root, motion) = (new Node(), Motion.Endless(name));
        for (var i = 0; i < things.Length; i++)
        {
            var mesh = Meshes.Of(Models.Find(things[i].Model));
            var thing = new Node($"{things[i].Model} {i + 1}", root) { LocalScale = new Vector3(things[i].Scale) };
            thing.Add(new ModelView { Mesh = mesh, SharedMaterial = Materials.Goods.Asset });
            things[i].Move(motion, thing.Name);
        }
        root.Add(motion.ToAnimator());
        return root;
    });

    /// <summary>From the left to the right, up and down a little.</summary>
    static Thing Across(string model, float height, float phase, float scale) => new(model, scale, (motion, name) => motion
        .Move(name, MotionOf.X, Way(-Side, Side, phase))
        .Move(name, MotionOf.Y, Waves(height, .12f, 3, phase))
        .Move(name, MotionOf.Angle, Waves(0, 5, 3, phase + .25f)));

    static Thing Falling(string model, float x, float phase, float scale) => new(model, scale, (motion, name) => motion
        .Move(name, MotionOf.Y, Way(Top, -Top, phase))
        .Move(name, MotionOf.X, Waves(x, .16f, 2, phase))
        .Move(name, MotionOf.Angle, Waves(0, 20, 1, phase)));

    static Thing Floating(string model, float x, float y, float phase, float scale) => new(model, scale, (motion, name) => motion
        .Move(name, MotionOf.X, Waves(x, .05f, 1, phase + .25f))
        .Move(name, MotionOf.Y, Waves(y, .1f, 2, phase))
        .Move(name, MotionOf.Angle, Waves(0, 7, 2, phase + .2f)));

    static Motion.Key[] Waves(float middle, float half, int count, float phase) => Motion.Waves(Round, middle, half, count, phase);

    /// <summary>Evenly from one end to the other, and again from the first. Begins somewhere on the way.</summary>
    static Motion.Key[] Way(float from, float to, float phase)
    {
        var (here, turn) = (from + (to - from) * phase, (1 - phase) * Round);
        return [(0, here, Ease.Linear), (turn, to, Ease.Linear), (turn + .001f, from, Ease.Linear), (Round, here, Ease.Linear)];
    }
}
