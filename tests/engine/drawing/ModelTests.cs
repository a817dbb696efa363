/*
 * Draws cubes through the real renderer and judges them by the colors in the picture or by the
 * renderer's counts of models drawn, models held and atlases. Cube makes a mesh and Model a
 * command that places it in game pixels; commands go into the inherited List, which Draw renders
 * and reads back, while tests that need only counts call Renderer.Draw. A test of several frames
 * clears the list, calls SetCamera and only then Model, because a command takes its camera from
 * Flat.
 */
namespace Awning.Tests;

public class ModelTests : Pixels
{
    /// <summary>A cube of one color with its front face towards the viewer, one unit wide.</summary>
    static Mesh Cube(string name, byte red, byte green, byte blue)
    {
        List<ModelVertex> vertices = [];
        List<int> triangles = [];
        var (x, y, z) = (Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);
        foreach (var face in (ReadOnlySpan<Vector3>)[x, -x, y, -y, z, -z])
        {
            // Shifting the axes gives a side at a right angle to the face: x gives z, y gives x, z
            // gives y. As side × other is the face again, all six faces wind the same way.
            var side = new Vector3(face.Y, face.Z, face.X);
            var other = Vector3.Cross(face, side);
            // Taken before the four corners go in, so the indices below point at this face's own
            // corners. Faces share none, or they could not each have a flat normal: 24 vertices
            // and 36 indices in all.
            var first = vertices.Count;
            foreach (var (a, b) in (ReadOnlySpan<(int, int)>)[(-1, -1), (1, -1), (1, 1), (-1, 1)])
            {
                vertices.Add(new ModelVertex
                {
                    Position = (face + side * a + other * b) / 2,
                    NormalX = (sbyte)(face.X * 127),
                    NormalY = (sbyte)(face.Y * 127),
                    NormalZ = (sbyte)(face.Z * 127),
                    Red = red,
                    Green = green,
                    Blue = blue,
                    Occlusion = 255,
                    Shadow = 255,
                });
            }
            foreach (var corner in (ReadOnlySpan<int>)[0, 1, 2, 2, 3, 0]) triangles.Add(first + corner);
        }
        return new Mesh(name, [.. vertices], [.. triangles]);
    }

    /// <summary>
    /// Scaling comes before the translation, so the size does not stretch the place: size 300 at x
    /// 500 covers 350 to 650. Flat is read here, so a command made before SetCamera would carry the
    /// number of an earlier camera.
    /// </summary>
    DrawCommand Model(Mesh mesh, float x, float y, float size, float depth = 0) => new()
    {
        Model = mesh,
        ModelToWorld = Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(x, y, 0),
        Camera = Flat,
        DepthGroup = 1,
        Depth = depth,
    };

    [Fact]
    public void A_lit_model_shows_its_color_and_the_nearer_one_covers_the_farther()
    {
        // The near cube goes in first, so painting in list order would leave blue at 500, where
        // both overlap. At 700 there is only the far one, which covers 450 to 750, and at 200
        // neither.
        List.Add(Model(Cube("near", 220, 30, 30), 500, 900, 300, depth: 1));
        List.Add(Model(Cube("far", 30, 30, 220), 600, 900, 300, depth: 2));
        var picture = Draw();

        var (near, far) = (At(picture, 500, 900), At(picture, 700, 900));
        Assert.True(near.R > 0.6f && near.B < 0.3f, $"Saw {near.Hex}.");
        Assert.True(far.B > 0.6f && far.R < 0.3f, $"Saw {far.Hex}.");
        Same(Renderer.Backdrop, At(picture, 200, 900));
    }

    [Fact]
    public void Materials_gray_disguise_and_outline_a_model()
    {
        var mesh = Cube("toy", 220, 30, 30);
        Material With(Action<Material> set)
        {
            var material = new Material("goods", ShaderNames.Standing);
            set(material);
            return material;
        }
        var gray = With(m => m.SetColor("_Color", new Color(0.33f, 0.33f, 0.33f)));
        var disguised = With(m => { m.SetFloat("_Pure", 1); m.SetColor("_PureColor", new Color(0, 0.5f, 0)); });
        List.Add(Model(mesh, 250, 400, 200) with { Material = gray });
        List.Add(Model(mesh, 750, 400, 200) with { Material = disguised });
        // At size 800 the left edge is at 540 - 400 = 140. The check at 132 lies 8 pixels outside
        // it, where the white can only be outline.
        List.Add(Model(mesh, 540, 1400, 800) with { Outline = Color.White });
        List.Add(Model(mesh, 250, 700, 200));
        List.Add(Model(mesh, 750, 700, 200) with { Faded = 0.5f });
        var picture = Draw();

        // The cube's own red and blue are 190 / 255, about 0.75, apart, so a gap below 0.25 shows
        // that the material took the color out.
        var back = At(picture, 250, 400);
        Assert.True(MathF.Abs(back.R - back.B) < 0.25f, $"Saw {back.Hex}.");
        Same(new Color(0, 0.5f, 0), At(picture, 750, 400), 0.1f);
        Same(Color.White, At(picture, 540 - 408, 1400), 0.1f);
        Same(Color.Mix(At(picture, 250, 700), Renderer.Backdrop, 0.5f), At(picture, 750, 700), 0.06f);
    }

    /// <summary>Its picture is made where that of a larger one was made before.</summary>
    [Fact]
    public void A_shadow_fades_without_a_line()
    {
        const float Size = 202, Pixel = 2.4f;
        Screen.WindowSize = new Vector2(450, 800);
        List.Add(Model(Cube("large", 220, 30, 30), 540, 900, 900));
        Draw();
        List.Clear();
        SetCamera();
        Quad(Box.At(0, 0, 1080, 1920), Color.White);
        List.Add(Model(Cube("small", 220, 30, 30), 540, 900, Size));
        var picture = Draw();
        // The right edge is at 540 + 101 = 641, and a window pixel is 1080 / 450 = 2.4 game
        // pixels. The samples run from 645.8 to 715.4 in steps of one window pixel, so that even a
        // thin line is met.
        var away = Enumerable.Range(2, 30).Select(i => At(picture, 540 + Size / 2 + i * Pixel, 900).G).ToArray();
        Assert.True(away[0] < .8f && away[^1] == 1, "There is a shadow, and it ends.");
        // Sorting changes nothing only if the brightness never drops on the way out, as it would
        // at a dark line.
        Assert.Equal(away.Order(), away);
    }

    [Fact]
    public void A_resting_model_is_drawn_once_and_goes_anywhere_a_turning_one_in_every_frame()
    {
        var (mesh, memory) = (Cube("toy", 220, 30, 30), new ModelMemory());
        Texture Show(float x, float degrees)
        {
            List.Clear();
            SetCamera();
            var command = Model(mesh, x, 900, 300) with { Memory = memory };
            // The turn stands first, so the cube turns about its own middle. Put last, it would
            // swing the cube around the world's origin.
            command.ModelToWorld = Matrix4x4.CreateRotationY(degrees * MathF.PI / 180) * command.ModelToWorld;
            List.Add(command);
            return Draw();
        }
        WarmUp();
        for (var i = 0; i < 10; i++) Show(300, 0);
        // Read after ten frames at rest; the moves from 300 to 660 must add nothing to it.
        var rested = Renderer.Work.ModelsDrawn;
        for (var i = 0; i < 10; i++) Show(300 + i * 40, 0);
        Assert.Equal(rested, Renderer.Work.ModelsDrawn);
        Assert.True(At(Show(700, 0), 700, 900).R > 0.6f);

        // Nine degrees more in each frame, and one drawing for each. The count still starts from
        // rested, so the Show(700, 0) above must not have drawn the model either.
        for (var i = 1; i <= 10; i++) Show(700, i * 9);
        Assert.Equal(rested + 10, Renderer.Work.ModelsDrawn);
    }

    [Fact]
    public void Of_many_models_that_appear_at_once_some_come_a_frame_later()
    {
        // This becomes vertex 24 of each mesh, after the cube's own. The 9000 indices that name it
        // make 3000 triangles without area, which add work but cover no pixel.
        var corner = new ModelVertex { Red = 220, NormalZ = -127, Occlusion = 255, Shadow = 255 };
        // Many triangles without a size, and a cube that can be seen.
        var models = Enumerable.Range(0, 12).Select(i => Cube($"toy {i}", 220, 30, 30)).Select(cube =>
            new Mesh(cube.Name, [.. cube.Vertices, corner], [.. cube.Triangles, .. Enumerable.Repeat(cube.Vertices.Length, 9000)])).ToArray();
        for (var i = 0; i < models.Length; i++) List.Add(Model(models[i], 100 + i * 80, 900, 60) with { Memory = new ModelMemory() });
        int Seen(Texture picture) => Enumerable.Range(0, models.Length).Count(i => At(picture, 100 + i * 80, 900).R > .6f);

        // The same list is drawn four times. The first picture must show some models but not all,
        // the number may never fall, and the fourth must show all twelve.
        var seen = Enumerable.Range(0, 4).Select(_ => Seen(Draw())).ToArray();
        Assert.InRange(seen[0], 1, models.Length - 1);
        Assert.Equal(seen.Order(), seen);
        Assert.Equal(models.Length, seen[^1]);
    }

    [Fact]
    public void Of_many_models_that_start_to_turn_at_once_a_few_get_a_new_picture_in_each_frame()
    {
        var (mesh, memories) = (Cube("rack", 220, 30, 30), Enumerable.Range(0, 12).Select(_ => new ModelMemory()).ToArray());
        int Draws(float degrees)
        {
            List.Clear();
            SetCamera();
            var before = Renderer.Work.ModelsDrawn;
            for (var i = 0; i < memories.Length; i++)
            {
                var command = Model(mesh, 100 + i * 80, 900, 200) with { Memory = memories[i] };
                command.ModelToWorld = Matrix4x4.CreateRotationY(degrees * MathF.PI / 180) * command.ModelToWorld;
                List.Add(command);
            }
            Renderer.Draw(List, Screen);
            return Renderer.Work.ModelsDrawn - before;
        }
        for (var i = 0; i < 30; i++) Draws(0);
        // Twelve models at four a frame take three frames. Steps of .05 degrees are too small to
        // ask for more: a model drawn at 2 degrees is left alone even at 2.15, hence the 0.
        Assert.Equal([4, 4, 4, 0], Enumerable.Range(0, 4).Select(frame => Draws(2 + frame * .05f)));
    }

    [Fact]
    public void However_many_models_turn_at_once_each_shows_the_side_that_comes_to_the_front()
    {
        var (cube, memories) = (Cube("toy", 220, 30, 30), Enumerable.Range(0, 12).Select(_ => new ModelMemory()).ToArray());
        // Red in front, blue at the sides.
        var mesh = new Mesh("toy", [.. cube.Vertices.ToArray().Select(corner => corner.NormalX == 0 ? corner : corner with { Red = 30, Blue = 220 })],
            [.. cube.Triangles]);
        (float X, float Y) Place(int i) => (150 + i % 4 * 250, 500 + i / 4 * 300);
        Texture Show(float degrees)
        {
            List.Clear();
            SetCamera();
            for (var i = 0; i < memories.Length; i++)
            {
                var command = Model(mesh, Place(i).X, Place(i).Y, 150) with { Memory = memories[i] };
                List.Add(command with { ModelToWorld = Matrix4x4.CreateRotationY(degrees * MathF.PI / 180) * command.ModelToWorld });
            }
            return Draw();
        }
        for (var i = 0; i < 10; i++) Show(0);
        var picture = Show(0);
        // The last picture is judged at once, with no frames to catch up. Past 45 degrees the blue
        // side faces the viewer more than the red front does, so red in the middle at 80 would
        // mean an outdated picture.
        for (var degrees = 8; degrees <= 80; degrees += 8) picture = Show(degrees);
        for (var i = 0; i < memories.Length; i++)
        {
            var seen = At(picture, Place(i).X, Place(i).Y);
            Assert.True(seen.B > seen.R, $"{i} shows {seen.Hex}.");
        }
    }

    [Fact]
    public void When_many_models_change_their_look_at_once_all_stay_in_sight_and_a_few_are_drawn_in_each_frame()
    {
        var (mesh, memories) = (Cube("rack", 220, 30, 30), Enumerable.Range(0, 12).Select(_ => new ModelMemory()).ToArray());
        int Draws(Color outline)
        {
            List.Clear();
            SetCamera();
            var before = Renderer.Work.ModelsDrawn;
            for (var i = 0; i < memories.Length; i++)
            {
                var command = Model(mesh, 150 + i % 4 * 250, 500 + i / 4 * 300, 150) with { Memory = memories[i], Outline = outline };
                command.ModelToWorld = Matrix4x4.CreateRotationY(i * .2f) * command.ModelToWorld;
                List.Add(command);
            }
            var picture = Draw();
            // Checked in every frame, so a model that still waits for its new outline has to stay
            // visible meanwhile.
            for (var i = 0; i < memories.Length; i++) Assert.True(At(picture, 150 + i % 4 * 250, 500 + i / 4 * 300).R > .5f, $"{i} is gone.");
            return Renderer.Work.ModelsDrawn - before;
        }
        for (var i = 0; i < 30; i++) Draws(Color.Clear);
        Assert.Equal([4, 4, 4, 0], Enumerable.Range(0, 4).Select(_ => Draws(Color.White)));
    }

    [Fact]
    public void A_model_that_long_was_only_a_picture_leaves_the_card_and_turns_again()
    {
        var (toy, other, memory) = (Cube("toy", 220, 30, 30), Cube("other", 30, 30, 220), new ModelMemory());
        Texture Show(int frame, float degrees)
        {
            List.Clear();
            SetCamera();
            var turn = Matrix4x4.CreateRotationY(degrees * MathF.PI / 180);
            var (model, moving) = (Model(toy, 300, 900, 300) with { Memory = memory }, Model(other, 800, 900, 300));
            List.Add(model with { ModelToWorld = turn * model.ModelToWorld });
            // This one turns in every frame and so stays in use as a mesh, while the toy rests.
            List.Add(moving with { ModelToWorld = Matrix4x4.CreateRotationY(frame * .1f) * moving.ModelToWorld });
            return Draw();
        }
        for (var i = 0; i < 700; i++) Show(i, 0);
        Assert.Equal(1, Renderer.ModelsHeld);
        // The toy must be seen in the very frame in which it turns again, not one later; then both
        // models are held.
        Assert.True(At(Show(700, 40), 300, 900).R > .6f);
        Assert.Equal(2, Renderer.ModelsHeld);
    }

    [Fact]
    public void Room_that_only_a_crowded_moment_needed_is_given_back()
    {
        const int Few = 2;
        var models = Enumerable.Range(0, 14).Select(i => Cube($"toy {i}", 220, 30, 30)).ToArray();
        void Show(ReadOnlySpan<Mesh> shown, int frame)
        {
            List.Clear();
            SetCamera();
            foreach (var model in shown) List.Add(Model(model, 540, 900, 900));
            // The square moves on in each frame, so no two frames in a row are alike even though
            // the models rest.
            Quad(Box.At(frame % 100, 100, 50, 50), Color.White);
            Renderer.Draw(List, Screen);
        }
        for (var i = 0; i < 20; i++) Show(models, i);
        Assert.InRange(Renderer.Work.Atlases, 2, 9);
        for (var i = 0; i < 2400; i++) Show(models.AsSpan(^Few..), i);
        Assert.Equal(1, Renderer.Work.Atlases);
    }

    [Fact]
    public void However_long_new_models_come_there_is_one_spare_atlas_for_them()
    {
        var toys = Enumerable.Range(0, 80).Select(i => Cube($"toy {i}", 220, 30, 30)).ToArray();
        var spares = 0;
        for (var i = 0; i < toys.Length * 10; i++)
        {
            List.Clear();
            SetCamera();
            // Up to four toys are shown, and every ten frames the next one joins: at i = 45 they
            // are toys 1 to 4. The memories are new in each frame, so nothing is carried over in
            // them.
            for (var seen = Math.Max(0, i / 10 - 3); seen <= i / 10; seen++)
                List.Add(Model(toys[seen], 540, 900 + i % 10, 600) with { Memory = new ModelMemory() });
            Renderer.Draw(List, Screen);
            // Whatever the start has ordered is no matter.
            if (i == 100) spares = Renderer.Work.Spares;
            if (i > 100) Assert.InRange(Renderer.Work.Spares, 0, spares + 1);
        }
    }

    [Fact]
    public void Models_that_have_grown_are_drawn_anew_once_there_is_room_for_them()
    {
        var toys = Enumerable.Range(0, 12).Select(i => Cube($"toy {i}", 220, 30, 30)).ToArray();
        void Show(float size)
        {
            List.Clear();
            SetCamera();
            foreach (var toy in toys) List.Add(Model(toy, 540, 900, size));
            Renderer.Draw(List, Screen);
        }
        // Or the atlas that it has ordered would be left over.
        WarmUp();
        for (var i = 0; i < 10; i++) Show(700);
        Show(780);
        Assert.Equal(1, Renderer.Work.Atlases);
        var drawn = Renderer.Work.ModelsDrawn;
        // Goes on until the pace is no longer full. The limit of 1000 rounds lets a renderer that
        // never settles fail at the checks below instead of hanging.
        for (var wait = 0; wait < 1000 && Renderer.Pace == Pace.Full; wait++)
        {
            Thread.Sleep(5);
            Show(780);
        }
        Assert.Equal(2, Renderer.Work.Atlases);
        // The count was read after the first frame at 780, so toys drawn anew in that frame are
        // missing from it. The range of 8 to 12 leaves room for four of them.
        Assert.InRange(Renderer.Work.ModelsDrawn, drawn + toys.Length - 4, drawn + toys.Length);
    }

    [Fact]
    public void Frames_in_which_everything_moves_allocate_nothing()
    {
        var (mesh, memories) = (Cube("toy", 220, 30, 30), Enumerable.Range(0, 20).Select(_ => new ModelMemory()).ToArray());
        void Move(int frame)
        {
            List.Clear();
            SetCamera();
            for (var i = 0; i < memories.Length; i++)
            {
                var size = i == 0 ? 200 + frame : 200;
                List.Add(Model(mesh, 100 + i * 40 + frame, 300 + i * 60, size, depth: i) with { Memory = memories[i] });
            }
            Quad(Box.At(frame, 100, 400, 400), Color.White);
            Renderer.Draw(List, Screen);
        }
        // Ten rounds of the same 20 frames that are measured below, so that whatever grows with
        // use has its size before the counting starts.
        for (var i = 0; i < 200; i++) Move(i % 20);
        var step = 0;
        Assert.Equal(0, Garbage.OfFrames(() => Move(step++ % 20)));
    }

    [Fact]
    public void A_wall_shows_its_own_picture_whole()
    {
        var corner = new ModelVertex { Red = 255, Green = 255, Blue = 255 };
        ModelVertex At2(float x, float y) => corner with { Position = new Vector3(x, y, 0) };
        var wall = new Mesh("wall", [At2(0, 0), At2(0, 1), At2(1, 1), At2(1, 0)], [0, 1, 2, 2, 3, 0]);
        var halves = new Texture("halves", 2, 1, [255, 0, 0, 255, 0, 0, 255, 255]) { Smooth = false };
        // The wall starts at the origin and is 1080 wide, so the two pixels of its picture meet at
        // 540, and 270 and 810 are the middles of the halves. Without smoothing each half keeps
        // one pure color.
        List.Add(Model(wall, 0, 0, 1080) with { Material = new Material("wall", ShaderNames.Skin) { MainTexture = halves } });
        var picture = Draw();
        Same(new Color(1, 0, 0), At(picture, 270, 500), 0.05f);
        Same(new Color(0, 0, 1), At(picture, 810, 500), 0.05f);
    }
}
