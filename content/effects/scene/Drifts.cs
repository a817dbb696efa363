using Varnlake.Content.Modelling;

namespace Varnlake.Content;

/// <summary>
/// What drifts past between the wall and the racks in the themes: slowly, in rounds without a seam. A full level
/// leaves only the strip below its racks free, so most of it passes there. Above and below are the bars, and nothing distracts from
/// those. Things keep their side to the player: moving, leaning and squashing are cheap, turning is not.
/// </summary>
static class Drifts
{
    const float Round = 8, SeldomRound = 48, Depth = .4f;

    /// <summary>Just outside of the screen, even when the camera stands far off; in units of the field.</summary>
    const float Side = 2.7f;

    /// <summary>Between the bars.</summary>
    const float Ceiling = 1.85f, Ground = -2.3f;

    /// <summary>Behind everything that stands in the room, before the room itself.</summary>
    const int InTheAir = -5;

    public static IEnumerable<Piece> All =>
    [
        Theme("E_1", Glints,
            Gull(1.62f, 5, .7f), Gull(1.74f, 22, .6f, toLeft: true), Gull(1.55f, 37, .65f)),
        Theme("E_2", Snowfall,
        [
            Passing("snow_1", -2.02f, .2f, 1.3f), Passing("snow_2", -1.94f, .5f, 1), Passing("snow_1", -1.98f, .8f, 1),
            // As small as that nobody takes them for goods between the racks.
            .. Many(14, i => Flake(i % 3 == 1 ? "snow_2" : "snow_1", Spread(i, 1.95f), Part(i), .4f + i * 7 % 10 * .04f)),
        ]),
        Theme("E_3", Sprinkles,
        [
            // Smaller than any good that is for sale.
            Passing("sweet_1", -2.06f, .3f, .75f), Passing("sweet_3", -2, .62f, .8f), Passing("sweet_2", -2.04f, .95f, .7f),
            .. Many(9, i => Rising($"sweet_{i % 3 + 1}", Spread(i, 1.8f), Part(i), .5f + i * 3 % 5 * .06f, 14)),
        ]),
        Theme("E_4", Petals,
            Butterfly(1, -1.96f, .05f, 1.3f), Butterfly(2, -2, .4f, 1.2f), Butterfly(1, -1.9f, .7f, 1), Butterfly(2, 1.6f, .3f, 1.1f),
            Butterfly(1, -1.98f, .9f, 1.1f), Butterfly(1, .95f, .45f, .9f), Butterfly(2, -.1f, .7f, .9f), Butterfly(1, -1, .2f, .85f)),
        Theme("E_5", Fireflies,
        [
            Passing("lantern_1", -2.04f, .25f, 1), Passing("lantern_2", -2.08f, .58f, .9f), Passing("lantern_1", -2, .9f, .85f),
            // Far away, or the player takes them for goods.
            .. Many(10, i => Rising($"lantern_{i % 2 + 1}", Spread(i, 1.75f), Part(i), .3f + i * 3 % 5 * .05f, 6)),
        ]),
        Theme("E_6", Leaves,
        [
            Passing("leaf_1", -2.04f, .15f, .8f), Passing("leaf_2", -1.96f, .48f, .7f), Passing("leaf_1", -2, .78f, .65f),
            .. Many(11, i => Falling($"leaf_{i % 2 + 1}", Spread(i, 1.9f), Part(i), .36f + i * 7 % 10 * .03f)),
        ]),
    ];

    /// <summary>A thing, and how it goes once it has its name in the whole.</summary>
    readonly record struct Thing(string Model, float Scale, Action<Motion, string> Move);

    static Piece Theme(string name, Func<ParticleEffect> air, params Thing[] things) => Piece.Template("Prefabs/ClothEffect/" + name, () =>
    {
        var (root, motion) = (new Node(), Motion.Endless(name));
        _ = new Node("Air", root) { LocalPosition = new Vector3(0, 0, Depth), With = { air() } };
        for (var i = 0; i < things.Length; i++)
        {
            var thing = new Node($"{things[i].Model} {i + 1}", root) { LocalPosition = new Vector3(0, 0, Depth) };
            thing.LocalScale = new Vector3(things[i].Scale);
            thing.Add(Materials.Props.On(things[i].Model));
            things[i].Move(motion, thing.Name);
        }
        root.Add(motion.ToAnimator());
        return root;
    });

    // ---- models

    static Thing[] Many(int count, Func<int, Thing> make) => [.. Enumerable.Range(0, count).Select(make)];

    /// <summary>Neighbors in number are far from each other, on the way as well as from side to side.</summary>
    static float Part(int i) => (i * .7549f + .1f) % 1;

    static float Spread(int i, float half) => ((i * .5698f + .13f) % 1 * 2 - 1) * half;

    /// <summary>Once in a while one flies past high above. Most of the time there is none: the player searches.</summary>
    static Thing Gull(float height, float start, float scale, bool toLeft = false) => new("gull", scale, (motion, name) => motion
        .Move(name, MotionOf.X, Once(start, [(0, toLeft ? Side : -Side), (Round, toLeft ? -Side : Side, Ease.Linear)]))
        .Move(name, MotionOf.Y, Once(start, Waves(height, .08f, 3, 0)))
        .Move(name, MotionOf.Angle, Once(start, Waves(toLeft ? 5 : -5, 7, 3, .25f)))
        .Move(name, MotionOf.ScaleY, Once(start, Waves(scale * .92f, scale * .2f, 12, 0))));

    /// <summary>Rests before and after.</summary>
    static Motion.Key[] Once(float start, Motion.Key[] flight) =>
        [(0, flight[0].Value), .. flight.Select(key => key with { Time = key.Time + start }), (SeldomRound, flight[^1].Value)];

    static Thing Flake(string model, float x, float phase, float scale) => new(model, scale, (motion, name) => motion
        .Move(name, MotionOf.Y, Way(Ceiling, Ground, phase))
        .Move(name, MotionOf.Scale, Grown(scale, phase))
        .Move(name, MotionOf.X, Waves(x, .16f, 2, phase))
        .Move(name, MotionOf.Angle, Waves(0, 24, 1, phase)));

    /// <summary>Rocks to and fro on its way down.</summary>
    static Thing Falling(string model, float x, float phase, float scale) => new(model, scale, (motion, name) => motion
        .Move(name, MotionOf.Y, Way(Ceiling, Ground, phase))
        .Move(name, MotionOf.Scale, Grown(scale, phase))
        .Move(name, MotionOf.X, Waves(x, .24f, 3, phase))
        .Move(name, MotionOf.Angle, Waves(0, 48, 3, phase + .08f)));

    /// <summary>Carried along by the air, below the racks.</summary>
    static Thing Passing(string model, float height, float phase, float scale) => new(model, scale, (motion, name) => motion
        .Move(name, MotionOf.X, Way(-Side, Side, phase))
        .Move(name, MotionOf.Y, Waves(height, .07f, 2, phase))
        .Move(name, MotionOf.Angle, Waves(0, 9, 2, phase + .25f)));

    static Thing Rising(string model, float x, float phase, float scale, float lean) => new(model, scale, (motion, name) => motion
        .Move(name, MotionOf.Y, Way(Ground, Ceiling, phase))
        .Move(name, MotionOf.Scale, Grown(scale, phase))
        .Move(name, MotionOf.X, Waves(x, .1f, 2, phase))
        .Move(name, MotionOf.Angle, Waves(0, lean, 2, phase + .25f)));

    /// <summary>To and fro in a lying eight, leaning the way it flies.</summary>
    static Thing Butterfly(int kind, float height, float phase, float scale) => new($"butterfly_{kind}", scale, (motion, name) => motion
        .Move(name, MotionOf.X, Waves(0, 1.6f, 1, phase))
        .Move(name, MotionOf.Y, Waves(height, .14f, 4, phase))
        .Move(name, MotionOf.Angle, Waves(0, -16, 1, phase + .25f))
        .Move(name, MotionOf.ScaleX, Waves(scale * .7f, scale * .3f, 22, phase)));

    static Motion.Key[] Waves(float middle, float half, int count, float phase) => Motion.Waves(Round, middle, half, count, phase);

    /// <summary>Evenly from one end to the other, and again from the first. Begins somewhere on the way.</summary>
    static Motion.Key[] Way(float from, float to, float phase)
    {
        var (here, turn) = (from + (to - from) * phase, (1 - phase) * Round);
        return [(0, here, Ease.Linear), (turn, to, Ease.Linear), (turn, from, Ease.Linear), (Round, here, Ease.Linear)];
    }

    /// <summary>Its way begins and ends in sight: it grows, and shrinks again.</summary>
    static Motion.Key[] Grown(float scale, float phase)
    {
        const float Share = .08f;
        float[] times = [0, 1, .. new[] { 0, Share, 1 - Share }.Select(way => (way - phase + 1) % 1)];
        return [.. times.Distinct().Order().Select(Key)];

        Motion.Key Key(float time)
        {
            var way = (phase + time) % 1;
            return (time * Round, scale * MathF.Min(1, MathF.Min(way, 1 - way) / Share), Ease.Linear);
        }
    }

    // ---- small things in the air behind them, which come and go anywhere

    static ParticleEffect Air(string sprite, float rate, float direction, float least, float most, params string[] colors) => new()
    {
        OwnOrder = true,
        Order = InTheAir,
        Sprite = Effects.Of(sprite),
        Burst = 0,
        Rate = rate,
        Round = Round,
        Loops = true,
        Area = new(4.4f, 3.2f),
        Direction = direction,
        Spread = 25,
        Speed = new(.08f, .2f),
        Spin = new(-50, 50),
        Life = new(3.5f, 5.5f),
        Size = new(least, most),
        Shrink = 1,
        FadeIn = .2f,
        FadeOut = .3f,
        Colors = Array.ConvertAll(colors, Color.Parse),
    };

    static ParticleEffect Glints()
    {
        var glints = Air("spark", 7, 90, .1f, .24f, "FFFFFF", "FFF6C8");
        (glints.Shines, glints.Life, glints.Spin, glints.FadeIn, glints.FadeOut) = (true, new(.8f, 1.6f), default, .45f, .5f);
        return glints;
    }

    static ParticleEffect Snowfall() => Air("flake", 10, -90, .05f, .12f, "FFFFFF");

    static ParticleEffect Sprinkles() => Air("paper", 8, -90, .07f, .12f, "FF6B9D", "FFFFFF", "FFD84A", "6ED3F0", "B184FF");

    static ParticleEffect Petals() => Air("petal", 7, -70, .08f, .15f, "FFFFFF", "FFC4DC", "FFE58A");

    static ParticleEffect Leaves() => Air("petal", 7, -110, .06f, .11f, "F0822E", "FFC64A", "D8502E");

    static ParticleEffect Fireflies()
    {
        var flies = Air("flash", 9, 90, .07f, .17f, "FFE27A", "FFC04A");
        (flies.Spread, flies.Life) = (180, new(2, 3.5f));
        return flies;
    }
}
