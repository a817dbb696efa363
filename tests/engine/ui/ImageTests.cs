/*
 * Checks images by the mesh they build, plus late atlases and the materials of models. Two helpers
 * read a mesh: Area sums its triangles, and PixelAt tells which atlas pixel a corner shows. They
 * rely on the shared set-up, an atlas of 100 by 100 pixels and a rectangle of 200 by 100 whose
 * pivot is its lower left corner, so that mesh positions count from 0.
 */
namespace Awning.Tests;

public class ImageTests : Headless
{
    readonly Texture texture = new("atlas", 100, 100);
    readonly RectNode rect;

    public ImageTests() => rect = new RectNode("rect") { Size = new Vector2(200, 100), Pivot = Vector2.Zero };

    /// <summary>
    /// The sprite covers the pixels from 10 to 50 across and from 20 to 40 upwards.
    /// </summary>
    Sprite Sprite(Border border = default) => new("s", texture, Box.At(10, 20, 40, 20), new Vector2(0.5f), border);

    /// <summary>Area that the mesh covers, by its triangles; each of them has to face the viewer.</summary>
    static float Area(UiMesh mesh)
    {
        var sum = 0f;
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
        {
            Vector3 Corner(int corner) => mesh.Vertices[mesh.Triangles[corner]].Position;
            var (a, b, c) = (Corner(i), Corner(i + 1), Corner(i + 2));
            // Corners in clockwise order face the viewer and have a negative cross product, hence
            // the sign. The small tolerance below lets triangles without area pass.
            var area = -Vector3.Cross(b - a, c - a).Z / 2;
            Assert.True(area >= -0.01f, "A triangle shows its back.");
            sum += area;
        }
        return sum;
    }

    /// <summary>Pixel of the atlas that is shown at a point of the rectangle.</summary>
    static Vector2 PixelAt(UiMesh mesh, Vector2 point)
    {
        // Finds a pixel only where the mesh has a corner; within a face it throws.
        foreach (var v in mesh.Vertices)
            if (Vector2.Distance(new Vector2(v.Position.X, v.Position.Y), point) < 0.01f) return Vector2.Round(v.Uv0 * 100);
        throw new InvalidOperationException($"No corner at {point}.");
    }

    [Fact]
    public void Borders_keep_their_size_and_a_bar_is_cut_not_squeezed()
    {
        var image = rect.Add(new Image { Sprite = Sprite(new Border(10, 5, 10, 5)), Kind = ImageKind.Sliced });
        Assert.Equal(new Vector2(20, 25), PixelAt(image.Mesh, new Vector2(10, 5)));
        Assert.Equal(new Vector2(40, 35), PixelAt(image.Mesh, new Vector2(190, 95)));
        Assert.Equal(new Vector2(50, 40), PixelAt(image.Mesh, new Vector2(200, 100)));
        image.Fill = 0.5f;
        Assert.Equal(200 * 100 / 2, Area(image.Mesh), 1f);
        Assert.Equal(new Vector2(20, 25), PixelAt(image.Mesh, new Vector2(10, 5)));
        // The cut runs through the middle, where the stretched part shows pixel 30, halfway
        // between 20 and 40. A squeezed bar would show the sprite's right end, 50, here.
        Assert.Equal(new Vector2(30, 40), PixelAt(image.Mesh, new Vector2(100, 100)));

        // Too small for its borders, it shares the room between them.
        image.Fill = 1;
        // Borders of 10 and 10 do not fit into a width of 10 and get 5 each, while the height has
        // room and keeps its 5.
        rect.Size = new Vector2(10, 100);
        Assert.Equal(new Vector2(20, 25), PixelAt(image.Mesh, new Vector2(5, 5)));
    }

    [Theory]
    [InlineData(FillWay.Right)]
    [InlineData(FillWay.Left)]
    [InlineData(FillWay.Up)]
    [InlineData(FillWay.Down)]
    [InlineData(FillWay.Clockwise)]
    [InlineData(FillWay.CounterClockwise)]
    public void Fill_shows_that_share_whatever_the_way(FillWay way)
    {
        var image = rect.Add(new Image { Sprite = Sprite(), FillWay = way });
        // Amounts are held between 0 and 1, and NaN counts as 0. It stands last on purpose of the
        // tween below, which starts from that 0 and is at 0.25 halfway to 0.5.
        foreach (var (amount, share) in new[] { (0.5f, 0.5f), (0.25f, 0.25f), (7f, 1f), (-1f, 0f), (1f, 1f), (float.NaN, 0f) })
        {
            image.Fill = amount;
            Assert.Equal(share, image.Fill);
            Assert.Equal(200 * 100 * share, Area(image.Mesh), 1f);
        }
        image.FillTo(0.5f, 1).Ease(Ease.Linear);
        Engine.StepFor(0.5, 0.1);
        Assert.Equal(0.25f, image.Fill, 3);
    }

    [Fact]
    public void Tiles_repeat_at_their_size_and_sprites_measure_and_hit()
    {
        var image = rect.Add(new Image { Sprite = Sprite(), Kind = ImageKind.Tiled });
        // Tiles of 40 by 20 fill the rectangle in five columns and five rows, with four corners
        // each.
        Assert.Equal(5 * 5 * 4, image.Mesh.Count);
        Assert.Equal(200 * 100, Area(image.Mesh), 1f);
        image.SetNativeSize();
        Assert.Equal(new Vector2(40, 20), rect.Size);

        rect.Size = new Vector2(200, 100);
        image.Kind = ImageKind.Simple;
        image.MinimumAlpha = 0.3f;
        Assert.False(image.IsHit(new Vector2(150, 50)));
        // An alpha of 100 out of 255 is about 0.39 and passes the minimum of 0.3. Each atlas pixel
        // covers 5 by 5 units here, so pixel 40, 30 reaches from 150 to 155 across: 152 hits it
        // and 157 lies on the next one.
        texture.Write(40, 30, 1, 1, [0, 0, 0, 100]);
        Assert.True(image.IsHit(new Vector2(152, 52)));
        Assert.False(image.IsHit(new Vector2(157, 52)));
    }

    [Fact]
    public void One_question_brings_an_atlas_to_all_images_that_still_wait()
    {
        var canvas = Canvas.ForScreen();
        var asked = new List<(string Tag, Action<SpriteAtlas?> Answer)>();
        var early = canvas.Node.Put(() => new RectNode("early") { Size = new Vector2(9) }).Add<Image>();
        // Asked before anyone listens, so this question reaches nobody.
        early.SetLate("icons", "s");
        Engine.View.Atlases.Asked += (tag, answer) => asked.Add((tag, answer));
        RectNode Icon(int i) => new($"{i}") { Size = new Vector2(9), With = { new Image() } };
        var images = Enumerable.Range(0, 2).Select(i => canvas.Node.Put(() => Icon(i)).Get<Image>()!).ToArray();
        foreach (var image in images) image.SetLate("icons", "s");
        Assert.Equal("icons", Assert.Single(asked).Tag);
        Engine.Step();
        Assert.Equal(0, Engine.View.List.Commands.Length);

        // The answer comes after one of the waiting images is gone; it must pass over that one
        // without an error.
        images[0].Node.DestroyNow();
        var sprite = Sprite();
        asked[0].Answer(new SpriteAtlas("icons", [sprite]));
        Assert.Same(sprite, images[1].Sprite);
        Engine.Step();
        // Six indices are one quad: the remaining image alone is drawn.
        Assert.Equal(6, Engine.View.List.Commands[0].IndexCount);
        Assert.Empty(Errors);

        // Lost before anybody listened, it is asked for again as soon as the image shows up once more.
        early.Enabled = false;
        early.Enabled = true;
        // An answer without an atlas is allowed and leaves the image without a sprite.
        asked[1].Answer(null);
        Assert.Null(early.Sprite);
    }

    [Fact]
    public void A_model_changes_its_own_material_alone()
    {
        var shared = new Material("toy", "toy");
        ModelView Good() => new Node("good").Add(new ModelView { SharedMaterial = shared });
        var (a, b) = (Good(), Good());
        // Reading Material gives the model a material of its own, which SharedMaterial returns
        // from then on, so the change stays away from the other model.
        a.Material!.SetFloat("_Pure", 1);
        Assert.Same(shared, b.SharedMaterial);
        Assert.Equal(0, shared.GetFloat("_Pure"));
        Assert.Same(a.Material, a.SharedMaterial);

        var copy = a.Node.Copy().Get<ModelView>()!;
        // The copied node must have a separate material and keep the 1 it was copied with.
        a.Material.SetFloat("_Pure", 0.5f);
        Assert.Equal(1, copy.SharedMaterial!.GetFloat("_Pure"));

        var (lent, before) = (a.SharedMaterial, b.SharedMaterial);
        // Lending a's material to b and putting the old one back must change neither material.
        b.SharedMaterial = lent;
        Assert.Equal(0.5f, b.SharedMaterial!.GetFloat("_Pure"));
        b.SharedMaterial = before;
        Assert.Equal((0.5f, 0f), (a.SharedMaterial!.GetFloat("_Pure"), b.SharedMaterial!.GetFloat("_Pure")));
    }
}
