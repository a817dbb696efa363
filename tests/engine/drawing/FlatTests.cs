namespace Awning.Tests;

public class FlatTests : Pixels
{
    static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    [Fact]
    public void Pictures_lie_in_order_and_blend_by_their_alpha()
    {
        var half = new Texture("half", 2, 1, [0, 0, 255, 255, 0, 255, 0, 0]) { Smooth = false };
        Quad(Box.At(100, 100, 400, 400), Red);
        Quad(Box.At(200, 200, 400, 400), Green.WithAlpha(0.5f));
        Quad(Box.At(600, 100, 400, 400), Color.White, new DrawCommand { Texture = half });
        var picture = Draw();

        Same(Red, At(picture, 150, 150));
        Same(new Color(0.5f, 0.5f, 0), At(picture, 300, 300));
        Same(Blue, At(picture, 700, 300));
        Same(Renderer.Backdrop, At(picture, 900, 300));
    }

    [Fact]
    public void A_sheet_fades_as_one_and_the_picture_before_as_a_whole()
    {
        var sheet = Box.At(200, 200, 600, 600);
        Quad(Box.At(0, 0, 1080, 1920), Red);
        List.Add(new DrawCommand { Sheet = SheetUse.Keep, Clip = sheet });
        Quad(Box.At(200, 200, 600, 600), Green);
        Quad(Box.At(300, 300, 200, 200), Blue);
        List.Add(new DrawCommand { Sheet = SheetUse.Return, Clip = sheet, Faded = .25f });
        List.Add(new DrawCommand { Sheet = SheetUse.KeepAll });
        var picture = Draw();
        Same(Red, At(picture, 100, 100));
        Same(new Color(.25f, .75f, 0), At(picture, 700, 700));
        Same(new Color(.25f, 0, .75f), At(picture, 400, 400));

        List.Clear();
        SetCamera();
        Quad(Box.At(0, 0, 1080, 1920), Blue);
        List.Add(new DrawCommand { Sheet = SheetUse.ReturnAll, Faded = .5f });
        picture = Draw();
        Same(new Color(.5f, 0, .5f), At(picture, 100, 100));
        Same(new Color(.125f, .375f, .5f), At(picture, 700, 700));
    }

    [Fact]
    public void Clips_masks_and_holes_cut()
    {
        Quad(Box.At(0, 0, 1080, 400), Red, new DrawCommand { Clip = Box.At(200, 100, 300, 200) });

        // A mask inside a mask, something in both, and a cover that leaves the inner one free.
        Quad(Box.At(0, 800, 600, 600), Color.White, new DrawCommand { Mask = MaskUse.Write, MaskValue = 1 });
        Quad(Box.At(300, 800, 600, 300), Color.White, new DrawCommand { Mask = MaskUse.Write, MaskValue = 3 });
        Quad(Box.At(0, 800, 1080, 600), Green, new DrawCommand { Mask = MaskUse.Inside, MaskValue = 3 });
        Quad(Box.At(0, 800, 1080, 600), Blue, new DrawCommand { Mask = MaskUse.Outside, MaskValue = 3 });
        Quad(Box.At(300, 800, 600, 300), Color.White, new DrawCommand { Mask = MaskUse.Erase, MaskValue = 3 });
        Quad(Box.At(0, 800, 600, 600), Color.White, new DrawCommand { Mask = MaskUse.Erase, MaskValue = 1 });
        // Nothing may be left of them for the next one.
        Quad(Box.At(0, 1600, 1080, 100), Red, new DrawCommand { Mask = MaskUse.Inside, MaskValue = 1 });
        var picture = Draw();

        Same(Red, At(picture, 300, 200));
        Same(Renderer.Backdrop, At(picture, 150, 200));
        Same(Renderer.Backdrop, At(picture, 300, 350));
        Same(Green, At(picture, 450, 900));
        foreach (var (x, y) in new[] { (100, 900), (450, 1300), (750, 900) }) Same(Blue, At(picture, x, y));
        Same(Renderer.Backdrop, At(picture, 500, 1650));
    }

    [Fact]
    public void Beside_the_game_a_wider_picture_goes_on_and_comes_back_where_it_ends()
    {
        Screen.WindowSize = new Vector2(600, 480);
        // Red, green, blue from left to right; the game lies over the green.
        var wide = new Texture("wide", 3, 1, [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255]) { Smooth = false };
        Texture Show(Color over)
        {
            List.Clear();
            SetCamera();
            Quad(Box.At(-500, -500, 3000, 3000), Color.White);
            List.Add(new DrawBeside(wide, wide.Version, Color.White, Box.At(-540, 0, 2160, 1920)), Screen.Height);
            if (over.A > 0) List.Add(new DrawBeside(null, 0, over, Box.At(0, 0, 1080, 960)), Screen.Height);
            List.Complete();
            return Draw();
        }
        for (var i = 0; i < 3; i++)
        {
            // The game lies from 165 to 435, the picture from 30 to 570.
            var picture = Show(Color.Clear);
            Same(Red, picture[100, 440]);
            Same(Blue, picture[500, 40]);
            Same(Red, picture[10, 240]);
            Assert.True(picture[163, 240].R is > .5f and < .8f);
            // Only below, and gone again in the next frame.
            picture = Show(Color.White.WithAlpha(.5f));
            Same(Red, picture[100, 440]);
            Assert.True(picture[100, 40].G is > .4f and < .6f);
        }
    }

    /// <summary>Also once much of the picture is kept, and while models are painted for it.</summary>
    [Fact]
    public void What_comes_in_beside_the_game_does_so_out_of_the_backdrop()
    {
        Screen.WindowSize = new Vector2(600, 480);
        var corner = new ModelVertex { Red = 220 };
        var toy = new Mesh("toy", [corner, corner with { Position = Vector3.UnitX }, corner with { Position = Vector3.One }], [0, 1, 2]);
        var (memory, moved) = (new ModelMemory(), new Texture("moved", 1, 1, [255, 255, 255, 255]));
        for (var frame = 0; frame < 30; frame++)
        {
            List.Clear();
            SetCamera();
            Quad(Box.At(0, 0, 1080, 1920), Color.White);
            Quad(Box.At(frame * 3, 100, 600, 900), Red, new DrawCommand { Texture = moved });
            var turn = Matrix4x4.CreateRotationY(frame * .1f) * Matrix4x4.CreateScale(100);
            List.Add(new DrawCommand { Model = toy, Memory = memory, Camera = Flat, DepthGroup = 1, ModelToWorld = turn });
            var sight = .3f + frame * .01f;
            List.Add(new DrawBeside(null, 0, Green.WithAlpha(sight), Box.At(0, 0, 1080, 1920)), Screen.Height);
            List.Complete();
            Same(Color.Mix(Renderer.Backdrop, Green, sight), Draw()[9, 240]);
        }
    }

    [Fact]
    public void Above_and_below_the_game_lies_the_backdrop_or_what_goes_on_there()
    {
        const int Width = 270, Height = 800, Top = 160;
        Screen.WindowSize = new Vector2(Width, Height);
        Quad(Box.At(-500, -500, 3000, 3000), Red);
        var picture = Draw();

        Same(Red, picture[2, Height - Top - 3]);
        Same(Red, picture[Width - 3, Top + 2]);
        Same(Renderer.Backdrop, picture[0, Top - 2]);
        Same(Renderer.Backdrop, picture[Width - 1, Height - Top + 2]);

        // One reaches both edges of the game, the other only the lower one.
        List.Add(new DrawBeside(null, 0, Green, Box.At(0, 0, 1080, 1920)), Screen.Height);
        List.Add(new DrawBeside(null, 0, Blue, Box.At(0, -200, 1080, 400)), Screen.Height);
        List.Complete();
        picture = Draw();
        Same(Blue, picture[9, 4]);
        Same(Green, picture[9, Height - 4]);
        Same(Red, picture[9, Top + 2]);
    }

    [Fact]
    public void Pixels_and_triangles_are_sent_only_when_they_changed()
    {
        var picture = new Texture("picture", 4, 4, Enumerable.Repeat((byte)255, 64).ToArray());
        void Fill()
        {
            List.Clear();
            SetCamera();
            Quad(Box.At(0, 0, 1080, 1920), Color.White, new DrawCommand { Texture = picture });
        }
        Fill();
        WarmUp();
        // Then what it was made ready with is gone.
        for (var i = 0; i < 60; i++) Draw();
        var before = Renderer.Work;
        for (var i = 0; i < 30; i++) Draw();
        Assert.Equal(before, Renderer.Work);

        picture.Write(0, 0, 4, 2, new byte[32]);
        Fill();
        var shown = Draw();
        Assert.Equal(before.PicturesSent + 1, Renderer.Work.PicturesSent);
        Same(Renderer.Backdrop, At(shown, 540, 100));
        Same(Color.White, At(shown, 540, 1800));

        picture.Unload();
        List.Clear();
        for (var i = 0; i < 100; i++) Draw();
        Assert.Equal(before.PicturesHeld - 1, Renderer.Work.PicturesHeld);
    }

    [Fact]
    public void Pixels_out_of_a_file_are_read_again_when_they_are_needed_after_all()
    {
        var reads = 0;
        byte[] Read()
        {
            reads++;
            return [255, 0, 0, 255];
        }
        var picture = new Texture("picture", 1, 1, Read()) { Source = Read };
        Quad(Box.At(0, 0, 1080, 1920), Color.White, new DrawCommand { Texture = picture });
        Same(Red, At(Draw(), 540, 960));
        Assert.Equal((Red, 2), (picture[0, 0], reads));

        // What was written stands in no file.
        picture.Write(0, 0, 1, 1, [0, 255, 0, 255]);
        Same(Green, At(Draw(), 540, 960));
        Assert.Equal((Green, 2), (picture[0, 0], reads));
    }

    [Fact]
    public void What_stays_below_is_kept_and_still_changes_when_it_has_to()
    {
        void Show(Color below, float x)
        {
            List.Clear();
            SetCamera();
            Quad(Box.At(0, 0, 1080, 1920), below);
            Quad(Box.At(100, 100, 200, 200), Green);
            Quad(Box.At(x, 800, 100, 100), Blue, new DrawCommand { Texture = new Texture("new", 1, 1, [255, 255, 255, 255]) });
        }
        for (var i = 0; i < 40; i++)
        {
            Show(Red, i * 20);
            Draw();
        }
        // Only what moves is drawn.
        Assert.Equal(1, Renderer.Work.Calls);
        var kept = Draw();
        Same(Blue, At(kept, 790, 850));
        Same(Red, At(kept, 740, 850));
        Same(Green, At(kept, 200, 200));

        Show(Color.White, 0);
        Same(Color.White, At(Draw(), 740, 850));
    }

    [Theory]
    [InlineData(270, 480)]
    [InlineData(270, 700)]
    [InlineData(590, 480)]
    public void Only_what_changed_is_drawn_and_gives_the_same_picture(int width, int height)
    {
        Screen.WindowSize = new Vector2(width, height);
        Texture[] textures = [new("a", 2, 2, [.. Enumerable.Repeat((byte)200, 16)]), new("b", 1, 1, [255, 0, 0, 128])];
        // A crowd of which in each frame a few move, fade, come and go, some of them cut by a clip or a mask.
        List<Texture> Play(bool keeps)
        {
            Renderer.KeepsWhatStays = keeps;
            var random = new Random(5);
            var crowd = Enumerable.Range(0, 60).Select(_ => (At: new Vector2(random.Next(1000), random.Next(1800)), Size: 80f)).ToList();
            var pictures = new List<Texture>();
            for (var frame = 0; frame < 60; frame++)
            {
                for (var i = 0; i < frame % 4; i++)
                    crowd[random.Next(crowd.Count)] = (new Vector2(random.Next(1000), random.Next(1800)), random.Next(20, 200));
                if (frame % 7 == 0) crowd.RemoveAt(random.Next(crowd.Count));
                if (frame % 9 == 0) crowd.Add((new Vector2(500), 60));
                if (frame % 30 == 0) textures[0].Write(0, 0, 1, 1, [(byte)(frame * 4), 9, 9, 255]);
                Show(crowd, hasMask: frame is > 20 and < 45);
                pictures.Add(Draw());
            }
            return pictures;
        }
        byte[] Game(Texture window) =>
            window.Read((int)Screen.Area.Min.X, (int)Screen.Area.Min.Y, (int)Screen.Area.Width, (int)Screen.Area.Height);
        void Show(List<(Vector2 At, float Size)> crowd, bool hasMask)
        {
            List.Clear();
            SetCamera();
            Quad(Box.At(0, 0, 1080, 1920), Blue);
            if (hasMask) Quad(Box.At(300, 300, 500, 900), Color.White, new DrawCommand { Mask = MaskUse.Write, MaskValue = 1 });
            for (var i = 0; i < crowd.Count; i++)
                Quad(Box.At(crowd[i].At.X, crowd[i].At.Y, crowd[i].Size, 90), new Color(1, i / 60f, 0.5f, 0.7f), new DrawCommand
                {
                    Texture = textures[i / 8 % 2],
                    Clip = i is > 20 and < 30 ? Box.At(200, 200, 600, 600) : null,
                    Mask = hasMask && i > 40 ? MaskUse.Inside : MaskUse.None,
                    MaskValue = hasMask && i > 40 ? (byte)1 : (byte)0,
                });
            if (hasMask) Quad(Box.At(300, 300, 500, 900), Color.White, new DrawCommand { Mask = MaskUse.Erase, MaskValue = 1 });
        }
        var (parts, whole) = (Play(keeps: true), Play(keeps: false));
        for (var i = 0; i < parts.Count; i++)
        {
            // What lies beside the game may follow later.
            var (seen, expected) = (Game(parts[i]), Game(whole[i]));
            var worst = seen.Zip(expected, (a, b) => Math.Abs(a - b)).Max();
            Assert.True(worst <= 6, $"Frame {i} is off by {worst}.");
        }
    }

    [Fact]
    public void Many_small_things_that_move_behind_others_take_few_calls_and_look_the_same()
    {
        Texture[] textures = [new("a", 1, 1, [200, 200, 200, 255]), new("b", 1, 1, [255, 0, 0, 128]), new("c", 1, 1, [9, 200, 9, 200])];
        List<Texture> Play(bool keeps)
        {
            Renderer.KeepsWhatStays = keeps;
            var pictures = new List<Texture>();
            for (var frame = 0; frame < 60; frame++)
            {
                List.Clear();
                SetCamera();
                Quad(Box.At(0, 0, 1080, 1920), Blue);
                for (var i = 0; i < 12; i++)
                    Quad(Box.At(i % 4 * 270, i / 4 * 600 + frame * 3, 150, 150), Color.White, new DrawCommand { Texture = textures[2] });
                for (var i = 0; i < 40; i++)
                    Quad(Box.At(i % 5 * 200, i / 5 * 230, 190, 200), new Color(1, i / 40f, 0, .6f), new DrawCommand { Texture = textures[i % 2] });
                pictures.Add(Draw());
            }
            return pictures;
        }
        WarmUp();
        var parts = Play(keeps: true);
        Assert.InRange(Renderer.Work.Calls, 2, 4);
        var whole = Play(keeps: false);
        for (var i = 0; i < parts.Count; i++)
        {
            var worst = parts[i].Pixels.ToArray().Zip(whole[i].Pixels.ToArray(), (a, b) => Math.Abs(a - b)).Max();
            Assert.True(worst <= 3, $"Frame {i} is off by {worst}.");
        }
    }

    [Fact]
    public void Where_much_lies_in_front_of_many_small_things_no_picture_takes_many_calls()
    {
        Texture[] textures = [new("a", 1, 1, [99, 0, 0, 99]), new("b", 1, 1, [0, 99, 0, 99])];
        for (var frame = 0; frame < 12; frame++)
        {
            List.Clear();
            SetCamera();
            for (var i = 0; i < 20; i++) Quad(Box.At(i % 4 * 270, i / 4 * 380 + frame * 3, 90, 90), Color.White);
            for (var i = 0; i < 24; i++) Quad(Box.At(0, 0, 1080, 1920), Color.White, new DrawCommand { Texture = textures[i % 2] });
            Draw();
            // Twice all there is, when some of it is kept for the next pictures.
            Assert.InRange(Renderer.Work.Calls, 1, 50);
        }
    }

    [Fact]
    public void What_goes_slowly_is_drawn_when_it_can_be_seen_and_exactly_once_it_rests()
    {
        bool Shows(float x, Color color)
        {
            List.Clear();
            SetCamera();
            Quad(Box.At(x, 800, 100, 100), color);
            List.Complete();
            if (Renderer.Shows(List, Screen)) return true;
            Draw();
            return false;
        }
        WarmUp();
        // A quarter of a real pixel for each of the game's.
        for (var i = 0; i < 10; i++) Shows(0, Red);
        Assert.True(Shows(0, Red));
        Assert.Equal([true, true, false, true], new[] { .5f, 1, 1.5f, 2 }.Select(x => Shows(x, Red)));
        Assert.False(Shows(2, Red));
        Assert.False(Shows(2, Green));
        Assert.False(Shows(60, Green));
        Same(Green, At(Renderer.Read(), 150, 850));
    }

    [Fact]
    public void An_unknown_shader_draws_plainly_and_is_reported_once()
    {
        var lines = new List<LogEntry>();
        void Keep(LogEntry e) => lines.Add(e);
        Log.Written += Keep;
        Quad(Box.At(0, 0, 1080, 1920), Red, new DrawCommand { Material = new Material("odd", "no such shader") });
        Draw();
        var picture = Draw();
        Log.Written -= Keep;

        Same(Red, At(picture, 540, 960));
        Assert.Single(lines, l => l.Kind == LogKind.Error);
    }
}
