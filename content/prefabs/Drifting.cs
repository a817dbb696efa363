namespace Varnlake.Content;

/// <summary>What moves through the room in most themes, between the wall and the racks. A round takes eight seconds.</summary>
static class Drifting
{
    const float Round = 8, Depth = .40f;

    public static IEnumerable<Piece> All => [Make(1, Gulls), Make(2, Snow), Make(3, Sweets), Make(4, Butterflies), Make(5, Lanterns)];

    static Piece Make(int theme, Func<Motion, IEnumerable<Node>> things) => Piece.Template($"Prefabs/ClothEffect/E_{theme}", () =>
    {
        var motion = Motion.Endless("drift");
        var all = things(motion).ToList();
        return new Node { Layer = 31, With = { motion.ToAnimator(), all } };
    });

    static Node Thing(string name, string model, float x, float y, float size) => new(name)
    {
        Layer = 31,
        LocalPosition = new Vector3(x, y, Depth),
        LocalScale = new Vector3(size),
        With = { new ModelView { Mesh = Meshes.Of(Models.Find(model)), SharedMaterial = Materials.Props.Asset } },
    };

    /// <summary>From one side of the room to the other. It starts on its way when the round does, and ends there.</summary>
    static Motion Cross(this Motion motion, string name, MotionOf axis, float from, float to, float start)
    {
        var (edge, here) = (Round * (1 - start), from + (to - from) * start);
        return motion.Move(name, axis, (0, here), (edge, to, Ease.Linear), (edge, from), (Round, here, Ease.Linear));
    }

    /// <summary>To and fro around a value, so many times a round.</summary>
    static Motion Sway(this Motion motion, string name, MotionOf what, float middle, float reach, int times, float start = 0)
    {
        const int Steps = 4;
        var keys = new Motion.Key[times * Steps + 1];
        for (var i = 0; i < keys.Length; i++)
            keys[i] = (Round * i / (keys.Length - 1), middle + reach * MathF.Sin((i / (float)Steps + start) * MathF.Tau), Ease.Linear);
        return motion.Move(name, what, keys);
    }

    static IEnumerable<Node> Gulls(Motion motion)
    {
        for (var i = 0; i < 3; i++)
        {
            var (name, y) = ($"Gull_{i + 1}", 2.75f - i * .62f);
            motion.Cross(name, MotionOf.X, -2.9f, 2.9f, i * .37f % 1).Sway(name, MotionOf.Y, y, .07f, 3, i * .3f).Sway(name, MotionOf.Angle, 0, 6, 3, i * .3f + .25f);
            yield return Thing(name, "gull", 0, y, .62f - i * .1f);
        }
    }

    static IEnumerable<Node> Snow(Motion motion)
    {
        for (var i = 0; i < 16; i++)
        {
            var (name, x) = ($"Flake_{i + 1}", (i * 7 % 16 / 15f - .5f) * 3.9f);
            motion.Cross(name, MotionOf.Y, 4.1f, -2.2f, i * .618f % 1).Sway(name, MotionOf.X, x, .1f, 1 + i % 2, i * .2f);
            if (i % 3 != 0) motion.Sway(name, MotionOf.Angle, 0, 40, 1, i * .1f);
            yield return Thing(name, i % 3 == 0 ? "snow_2" : "snow_1", x, 0, i % 3 == 0 ? .6f : .42f + i % 4 * .07f);
        }
    }

    static IEnumerable<Node> Sweets(Motion motion)
    {
        ReadOnlySpan<(float X, float Y)> places = [(-1.55f, 2.9f), (-.2f, 2.55f), (1.5f, 2.2f), (.62f, .47f), (-.62f, -.45f), (1.72f, -.46f), (-1.72f, .48f), (.6f, 2.95f)];
        var things = new List<Node>();
        for (var i = 0; i < places.Length; i++)
        {
            var name = $"Sweet_{i + 1}";
            motion.Sway(name, MotionOf.Y, places[i].Y, .06f, 2, i * .23f).Sway(name, MotionOf.Angle, i % 2 * 24 - 12, 14, 1, i * .31f);
            things.Add(Thing(name, $"sweet_{i % 3 + 1}", places[i].X, places[i].Y, .85f));
        }
        return things;
    }

    static IEnumerable<Node> Butterflies(Motion motion)
    {
        for (var i = 0; i < 4; i++)
        {
            var (name, y) = ($"Butterfly_{i + 1}", 2.8f - i * .95f);
            motion.Sway(name, MotionOf.X, 0, 1.65f, 1, i * .28f).Sway(name, MotionOf.Y, y, .3f, 2, i * .4f).Sway(name, MotionOf.Angle, 0, 16, 2, i * .2f);
            motion.Sway(name, MotionOf.ScaleX, .62f, .22f, 26, i * .1f);
            yield return Thing(name, $"butterfly_{i % 2 + 1}", 0, y, .8f);
        }
    }

    static IEnumerable<Node> Lanterns(Motion motion)
    {
        for (var i = 0; i < 5; i++)
        {
            // Hung by their string, so that they swing from there.
            var (name, length) = ($"Lantern_{i + 1}", i % 2 == 0 ? .55f : .85f);
            motion.Sway(name, MotionOf.Angle, 0, 5, 2, i * .35f);
            var lantern = Thing("Shape", $"lantern_{i % 2 + 1}", 0, -length, 1.15f);
            lantern.LocalPosition = lantern.LocalPosition with { Z = 0 };
            yield return new Node(name) { Layer = 31, LocalPosition = new Vector3((i - 2) * .84f, 3.35f, Depth), With = { lantern } };
        }
    }
}
