using static Varnlake.Content.ModelSketch;

namespace Varnlake.Content;

/// <summary>
/// The stall on the market, which grows with the player: a rack, then two of them under one awning, then wider ones. What it sells
/// are pictures of their own, seen from the same side.
/// </summary>
static class Kiosk
{
    const double Yaw = -16, Pitch = 12;

    /// <summary>From the floor of one rack to that of the next.</summary>
    const float Storey = .74f;

    /// <summary>Room for any good that takes one place, in units of the play field, and its foot in it.</summary>
    const float GoodWidth = .44f, GoodHeight = .74f, GoodFoot = .10f;

    /// <summary>Pixels for a unit.</summary>
    public const int GoodScale = 480;

    /// <summary>How wide and how high it is, in racks, and the pixels for a unit.</summary>
    public readonly record struct Size(int Cells, int Floors, int Scale)
    {
        public int Width => (int)(Room.X * Scale);
        public int Height => (int)(Room.Y * Scale);

        /// <summary>Its lowest corner, seen from the middle of the picture.</summary>
        public float Foot => Seen(new Vector3(RackPlan.Width(Cells) / 2, -.383f, -.34f)).Y;

        string Rack => Cells == 3 ? "base_0" : "base_10";
        Vector2 Room => new(RackPlan.Width(Cells) + .46f, .80f + (Floors - 1) * Storey + .24f);

        /// <summary>The racks lie round their middles.</summary>
        float Middle => (Floors - 1) * Storey / 2;

        public Drawing Draw(string name, int look)
        {
            var (rack, awning, size) = (Thing(Rack), Skins.Awning(Theme.All[look], Cells), this);
            return new(name, () => size.Draw(rack, awning));
        }

        Snapshot Draw(ModelEntry rack, ModelEntry awning)
        {
            var parts = Enumerable.Range(0, Floors).Select(i => (Meshes.Of(rack), Matrix4x4.CreateTranslation(0, i * Storey, 0)))
                .Append((Meshes.Of(awning), Matrix4x4.CreateTranslation(0, (Floors - 1) * Storey, 0)));
            var view = new Viewpoint
            {
                Facing = Facing.Player,
                Yaw = Yaw,
                Pitch = Pitch,
                Height = Room.Y,
                Center = new Vector2(0, Middle),
            };
            var picture = ModelPicture.Draw(Arrangement.Join("kiosk", parts), Width, Height, view);
            using var s = new Sketch(picture.Width, picture.Height);
            s.Soft(Shape.Oval(picture.Width * .06f, picture.Height - .23f * Scale, picture.Width * .9f, .17f * Scale),
                Color.Parse("1F4A3A").WithAlpha(.45f), .035f * Scale);
            s.Put(picture, 0, 0, 0);
            return s.ToPicture();
        }

        /// <summary>Where the foot of a good lies, from the middle of the picture, up and to the right.</summary>
        public Vector2 Spot(int floor, int cell) =>
            Seen(new((cell - (Cells - 1) / 2f) * RackPlan.Cell, RackPlan.FrontY + floor * Storey, RackPlan.FrontZ));

        Vector2 Seen(Vector3 place)
        {
            var seen = Vector3.Transform(place, new Viewpoint { Facing = Facing.Player, Yaw = Yaw, Pitch = Pitch }.Matrix);
            return new Vector2(seen.X, seen.Y - Middle) * Scale;
        }
    }

    /// <summary>For beginners, for those who know a dozen goods, and for those who know a lot.</summary>
    public static readonly IReadOnlyList<Size> Sizes = [new(3, 1, 560), new(3, 2, 415), new(4, 2, 400)];

    public static Vector2 GoodSize => new((int)(GoodWidth * GoodScale), (int)(GoodHeight * GoodScale));

    /// <summary>Whoever stands in a picture of this size stands so far above its lower edge.</summary>
    public static float Foot => GoodFoot / GoodHeight;

    public static Drawing Good(string model)
    {
        var thing = Thing(model);
        return new(model, () =>
        {
            var (width, height) = ((int)GoodSize.X, (int)GoodSize.Y);
            var picture = ModelPicture.Draw(Meshes.Of(thing), width, height, new Viewpoint
            {
                Yaw = Yaw,
                Pitch = Pitch,
                Height = GoodHeight,
                Center = new Vector2(0, GoodHeight / 2 - GoodFoot),
            });
            using var s = new Sketch(width, height);
            s.Soft(Shape.Oval(width * .14f, height - (GoodFoot + .045f) * GoodScale, width * .72f, .085f * GoodScale),
                Color.Parse("123A4E").WithAlpha(.5f), .014f * GoodScale);
            s.Put(picture, 0, 0, 0);
            return s.ToPicture();
        });
    }
}
