namespace Awning.Tests;

public class LabelTests : Headless
{
    Label Add(string text, float width = 900, float height = 200) =>
        new RectNode("label") { Size = new Vector2(width, height) }.Add(new Label(text));

    /// <summary>Cuts every letter into five bands, as a gradient of three colors does.</summary>
    sealed class Bands : MeshEffect, IMeshModifier
    {
        [NotSaved] public List<UiVertex> Seen = [];

        public void Modify(UiMesh mesh)
        {
            Seen.Clear();
            mesh.CopyStream(Seen);
            mesh.Clear();
            for (var i = 0; i < Seen.Count * 5; i++) mesh.Add(Seen[i / 5] with { Color = 0xFF0000FF });
            for (var i = 0; i < mesh.Count; i += 3) mesh.AddTriangle(i, i + 1, i + 2);
        }
    }

    [Fact]
    public void A_modifier_gets_six_corners_a_letter_and_never_the_outlines()
    {
        var label = Add("A B");
        var bands = label.Node.Add<Bands>();
        Assert.Equal(60, label.Mesh.Count);
        Assert.Equal(12, bands.Seen.Count);
        for (var i = 0; i < 12; i += 6)
        {
            var q = bands.Seen.GetRange(i, 6).ConvertAll(v => new Vector2(v.Position.X, v.Position.Y));
            var (left, right, top, bottom) = (q.Min(p => p.X), q.Max(p => p.X), q.Max(p => p.Y), q.Min(p => p.Y));
            Assert.Equal(
                [new(left, top), new(right, top), new(right, bottom), new(right, bottom), new(left, bottom), new(left, top)], q);
        }
        label.Style = TextStyle.Toy(Color.Black);
        Assert.Equal(2 * 4 + 60, label.Mesh.Count);
        Assert.Equal(12, bands.Seen.Count);
        label.Text = "";
        Assert.Equal((0, 0), (label.Mesh.Count, bands.Seen.Count));
    }

    [Fact]
    public void Half_a_character_does_not_cost_the_rest_of_the_text() =>
        Assert.NotEqual(0, Add("Lena \uD83D Marsh").Mesh.Count);

    [Fact]
    public void Outlines_lie_below_all_letters_and_bend_with_them()
    {
        var label = Add("ab");
        label.Style = TextStyle.Toy(new Color(1, 0, 0));
        label.Color = new Color(0, 0, 1);
        var flat = label.Mesh.Vertices.ToArray();
        var colors = new List<UiVertex>();
        label.Mesh.CopyStream(colors);
        Assert.Equal([.. Enumerable.Repeat(0xFF0000FFu, 12), .. Enumerable.Repeat(0xFFFF0000u, 12)], colors.Select(v => v.Color));
        label.Node.Add(new Bend { Rise = 40 });
        var bent = label.Mesh.Vertices.ToArray();
        Assert.Equal(flat.Length, bent.Length);
        Assert.All(bent.Zip(flat), p => Assert.NotEqual(p.First.Position, p.Second.Position));
    }

    [Theory]
    [InlineData("plain", "plain", "")]
    [InlineData("a<b>b</b>c", "abc", "b")]
    [InlineData("<color=#FF0000>r</color><color=#00FF0080>g</color><color=blue>b</color>w", "rgbw", "FF0000FF 00FF0080 0000FFFF")]
    [InlineData("<color=red>a<color=lime>b</color>c</color>", "abc", "FF0000FF 00FF00FF FF0000FF")]
    [InlineData("1 < 2 <i>x</i> <color=nothing>y</color> </b> <", "1 < 2 <i>x</i> <color=nothing>y</color> </b> <", "")]
    public void Known_marks_are_read_and_all_others_stay(string text, string plain, string said)
    {
        var marks = new TextMarks();
        Assert.Equal(plain, marks.Read(text));
        var marked = marks.Spans.Where(s => s.Bold || s.Color != null);
        Assert.Equal(said, string.Join(' ', marked.Select(s => s.Bold ? "b" : s.Color!.Value.Hex[1..])));
    }

    [Fact]
    public void What_a_player_types_is_shown_as_typed()
    {
        var label = Add("<b>x</b>");
        label.ReadsMarks = false;
        Assert.Equal(8 * 4, label.Mesh.Count);
    }

    [Fact]
    public void Measures_answer_at_once_and_text_shrinks_into_its_place()
    {
        var label = Add("Level complete!", 200, 60);
        label.Size = 60;
        var wide = label.PreferredWidth;
        Assert.InRange(wide, 300, 700);
        Assert.Equal(75, label.PreferredHeight);
        label.Wraps = true;
        Assert.Equal(wide, label.PreferredWidth);
        Assert.Equal(225, label.PreferredHeight);
        label.Text = "Level";
        Assert.InRange(label.PreferredWidth, 100, wide / 2);

        label.Text = "Level complete!";
        foreach (var wraps in new[] { false, true })
        {
            (label.Wraps, label.Shrinks) = (wraps, true);
            Assert.All(label.Mesh.Vertices.ToArray(),
                v => Assert.True(MathF.Abs(v.Position.X) <= 104 && MathF.Abs(v.Position.Y) <= 38, $"{v.Position}"));
        }
    }

    [Fact]
    public void Another_alignment_breaks_the_lines_anew()
    {
        Label Wrapping(TextAlign align)
        {
            var label = Add("one two three four five six seven", 400);
            (label.Wraps, label.Align) = (true, align);
            return label;
        }
        float[] Places(Label label) => [.. label.Mesh.Vertices.ToArray().Select(v => v.Position.X)];

        var (changed, centered) = (Wrapping(TextAlign.Left), Wrapping(TextAlign.Center));
        var atLeft = Places(changed);
        changed.Align = TextAlign.Center;
        Assert.Equal(Places(centered), Places(changed));
        changed.Align = TextAlign.Left;
        Assert.Equal(atLeft, Places(changed));
    }

    [Fact]
    public void A_caret_goes_where_it_is_put()
    {
        var label = Add("one two three four\n\n三个相同的商品", 160);
        (label.Wraps, label.Align) = (true, TextAlign.UpperLeft);
        Vector2? before = null;
        for (var i = 0; i <= label.Text.Length; i++)
        {
            var caret = label.CaretAt(i);
            Assert.Equal(i, label.IndexAt(caret.Center));
            // To the right, or down to the start of a line.
            if (before is { } b)
                Assert.True(caret.Center.Y < b.Y - 10 ? caret.Center.X == -80 : caret.Center.X > b.X, $"{i}: {b} {caret.Center}");
            before = caret.Center;
        }
        Assert.Equal(0, label.IndexAt(new Vector2(-500, 500)));
        Assert.Equal(label.Text.Length, label.IndexAt(new Vector2(500, -500)));
        label.Text = "";
        Assert.Equal((-80, 0), (label.CaretAt(0).Center.X, label.IndexAt(Vector2.Zero)));
    }

    [Fact]
    public void A_running_clock_draws_no_letter_twice_and_stands_still()
    {
        var label = Add("00:00");
        (label.SteadyDigits, label.Style) = (true, TextStyle.Toy(Color.Black));
        var texts = Enumerable.Range(0, 100).Select(i => $"{i / 60:00}:{i % 60:00}").ToArray();
        void Run()
        {
            foreach (var text in texts)
            {
                label.Text = text;
                Engine.Step();
                _ = label.Mesh;
            }
        }
        var colon = label.CaretAt(3).Center;
        Run();
        Assert.Equal(colon, label.CaretAt(3).Center);
        var drawn = Engine.GlyphCache.Drawn;
        Assert.Equal(0, Garbage.Of(Run));
        Assert.Equal(drawn, Engine.GlyphCache.Drawn);
        var version = Engine.VisualVersion;
        label.Text = new string(label.Text);
        Assert.Equal(version, Engine.VisualVersion);
    }

    [Fact]
    public void Letters_are_drawn_for_the_real_pixels_once_a_resize_rests()
    {
        var label = Add("A");
        float Pixels() => (label.Mesh.Vertices[1].Uv0.X - label.Mesh.Vertices[0].Uv0.X) * label.Texture!.Width;
        Engine.Step();
        var (pixels, drawn) = (Pixels(), Engine.GlyphCache.Drawn);
        for (var i = 1; i <= 20; i++)
        {
            Engine.Screen.WindowSize = new Vector2(1080, 1920) * (1 + i / 20f);
            Engine.Step();
            _ = label.Mesh;
        }
        Assert.Equal(drawn, Engine.GlyphCache.Drawn);
        Engine.StepFor(0.3);
        Assert.Equal(2, Pixels() / pixels, 0.1);
    }

    [Fact]
    public void Outlines_and_shadows_add_up_fade_and_switch()
    {
        var label = Add("x");
        var quads = () => label.Mesh.Count / 4;
        var outline = label.Node.Add<Outline>();
        label.Node.Add<Outline>();
        label.Node.Add<Shadow>();
        Assert.Equal(4, quads());
        outline.Enabled = false;
        Assert.Equal(3, quads());
        outline.Enabled = true;
        outline.Color = new Color(1, 1, 1);
        outline.ColorTo(new Color(1, 1, 1, 0), 0.1);
        Engine.StepFor(0.2);
        // The first outline lies right below the letter.
        Assert.Equal(0x00FFFFFFu, label.Mesh.Vertices[4 + 8].Color);
        var copy = label.Node.Copy().Get<Label>()!;
        Assert.Equal(("x", 16), (copy.Text, copy.Mesh.Count));
    }

    [Fact]
    public void Letters_stand_on_whole_pixels_wherever_their_label_is()
    {
        Engine.Screen.WindowSize = new Vector2(540, 960);
        var canvas = Canvas.ForScreen();
        var rect = new RectNode("label", canvas.Node) { Size = new Vector2(401, 99), Anchored = new Vector2(33.3f, -17.1f) };
        var label = rect.Add(new Label("sharp") { Size = 33 });
        float[] Offsets() => [.. Engine.View.List.Vertices.ToArray()
            .SelectMany(v => new[] { v.Position.X * 50 + 270, v.Position.Y * 50 + 480 })
            .Select(p => MathF.Abs(p - MathF.Floor(p) - 0.5f))];
        Engine.Step();
        // Half a pixel of the clear edge is cut off.
        Assert.Equal(40, Offsets().Length);
        Assert.All(Offsets(), o => Assert.Equal(0, o, 0.01));
        label.Node.LocalScale = new Vector3(1.1f);
        Engine.Step();
        Assert.Contains(Offsets(), o => o > 0.1f);
    }

    [Fact]
    public void On_a_canvas_in_the_scene_letters_are_as_fine_as_the_camera_sees_them()
    {
        new Node("eye") { Position = new Vector3(0, 0, -10) }.Add(new Camera { IsFlat = true, HalfHeight = 3.2f });
        var sign = new RectNode("sign") { Size = new Vector2(200, 100), LocalScale = new Vector3(0.01f) };
        sign.Add(new Canvas { Kind = CanvasKind.World });
        float Pixels(Label l) => (l.Mesh.Vertices[1].Uv0.X - l.Mesh.Vertices[0].Uv0.X) * l.Texture!.Width;
        var near = new RectNode("label", sign) { Size = new Vector2(200, 100) }.Add(new Label("A"));
        // 1920 pixels show 6.4 units, so a hundredth of one is 3 pixels.
        Assert.InRange(Pixels(near) / Pixels(Add("A")), 2.5, 3.5);
    }
}
