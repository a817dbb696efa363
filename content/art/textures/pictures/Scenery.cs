using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Landscapes of painted ground with models standing on it.</summary>
static class Scenery
{
    /// <summary>Stands with its foot on a line of the picture, as high as told, with a shadow on the ground.</summary>
    /// <param name="x">Of its middle.</param>
    public static void Stand(this Sketch s, ModelEntry thing, float x, float foot, int height, double yaw = 0,
        double pitch = 9) =>
        s.Stand(Meshes.Of(thing), thing.Facing, x, foot, height, yaw, pitch);

    public static void Stand(this Sketch s, Mesh mesh, Facing facing, float x, float foot, int height, double yaw = 0,
        double pitch = 9)
    {
        // Room for all of it however it is turned; the picture is then hung by what there is of it.
        var size = mesh.Max - mesh.Min;
        var room = 1.4f * MathF.Max(size.Y * 1.2f, new Vector2(size.X, size.Z).Length());
        var box = (int)(height * room / size.Y);
        var picture = ModelPicture.Draw(mesh, box, new Viewpoint
        {
            Facing = facing,
            Yaw = yaw,
            Pitch = pitch,
            Height = room,
            Center = new Vector2(0, mesh.Min.Y + size.Y / 2),
        });
        var (left, right, _, bottom) = picture.Edges(clear: 128);
        var wide = right - left;
        s.Soft(Shape.Oval(x - wide * .46f, foot - wide * .075f, wide * 1.0f, wide * .15f), Color.Parse("1F4052").WithAlpha(.42f),
            wide * .028f);
        s.Put(picture, x - (left + right) / 2f, foot - bottom, 0);
    }

    /// <summary>A rack with its awning and three goods on it, as one thing.</summary>
    public static Mesh Stall(ModelEntry[] rack, ModelEntry[] goods) => Arrangement.Join("stall",
    [
        .. rack.Select(part => (Meshes.Of(part), Matrix4x4.Identity)),
        .. goods.Select((good, i) => (Meshes.Of(good), Matrix4x4.CreateRotationY(MathF.PI)
            * Matrix4x4.CreateTranslation((i - 1) * RackPlan.Cell, RackPlan.FrontY, RackPlan.FrontZ))),
    ]);

    public static void Cloud(this Sketch s, float x, float y, float size) => s.Cloud(x, y, size, Color.White, Color.Parse("DDF1FD"));

    public static void Cloud(this Sketch s, float x, float y, float size, Color high, Color low)
    {
        // All three stand on the same line, which runs on between them.
        var cloud = Shape.Disc(x, y - size * .02f, size * .5f).Join(Shape.Disc(x + size * .55f, y + size * .12f, size * .36f))
            .Join(Shape.Disc(x - size * .55f, y + size * .14f, size * .34f))
            .Join(Shape.Box(x - size * .55f, y + size * .1f, size * 1.1f, size * .38f));
        s.Soft(cloud.Moved(0, size * .07f), Color.Parse("4FA8DC").WithAlpha(.28f), size * .05f);
        s.Fill(cloud, new Tone(high, .1f), new Tone(low, 1));
        s.Inside(cloud, () => s.Soft(Shape.Disc(x - size * .1f, y - size * .12f, size * .34f),
            Color.Mix(high, Color.White, .3f).WithAlpha(.9f), size * .08f));
    }

    /// <summary>A hill from edge to edge, with a bright rim of grass.</summary>
    public static void Hill(this Sketch s, string ridge, Color high, Color low)
    {
        var hill = Shape.Drawn(ridge);
        s.Fill(hill, high, low);
        s.Inside(hill, () => s.Edge(hill, Color.White.WithAlpha(.30f), 11, 2.5f));
    }

    /// <summary>Fallen ones, which lie flat.</summary>
    public static void Leaves(this Sketch s, int seed, int count, SKRect where)
    {
        var chance = new Random(seed);
        Color[] colors = [Color.Parse("E8702A"), Color.Parse("FFC24A"), Color.Parse("C8402E"), Color.Parse("F7983A")];
        for (var i = 0; i < count; i++)
        {
            var (x, y) = (where.Left + chance.NextSingle() * where.Width, where.Top + chance.NextSingle() * where.Height);
            var leaf = Shape.Leaf(x, y, 13 + (y - where.Top) / where.Height * 9).Turned(chance.Next(360), x, y).Scaled(1, .6f, x, y);
            s.Soft(leaf.Moved(0, 4), Color.Parse("5A3A1E").WithAlpha(.35f), 2);
            s.Fill(leaf, Color.Mix(colors[i % 4], Color.White, .2f), colors[i % 4]);
        }
    }

    public static void Flowers(this Sketch s, int seed, int count, SKRect where, params Color[] petals)
    {
        var chance = new Random(seed);
        Color[] leaves = petals.Length > 0 ? petals : [Color.White, Color.Parse("FFE0EC"), Color.Parse("FFF3B0")];
        for (var i = 0; i < count; i++)
        {
            var (x, y) = (where.Left + chance.NextSingle() * where.Width, where.Top + chance.NextSingle() * where.Height);
            var size = 10 + (y - where.Top) / where.Height * 8;
            s.Soft(Shape.Oval(x - size, y + size * .5f, size * 2, size * .8f), Color.Parse("1F5A3A").WithAlpha(.3f), 2);
            for (var leaf = 0; leaf < 5; leaf++)
            {
                var (across, up) = MathF.SinCos(leaf * MathF.Tau / 5);
                s.Fill(Shape.Oval(x + size * (.58f * across - .42f), y - size * (.46f * up + .36f), size * .84f, size * .72f), leaves[i % 3]);
            }
            s.Fill(Shape.Oval(x - size * .3f, y - size * .26f, size * .6f, size * .52f), Hue.Sun.Face);
        }
    }
}
