namespace Awning.Tests;

public class GlyphCacheTests : Headless
{
    Label Add(string text, float size = 40) =>
        new RectNode("label") { Size = new Vector2(900, 200) }.Add(new Label(text) { Size = size });

    [Theory]
    [InlineData("把三个相同的商品，拖到", 8, "把三个相同的商|品，拖到")]
    [InlineData("共有三（个）星", 4, "共有三|（个）星")]
    [InlineData("ゲームオーバー", 4, "ゲーム|オーバー")]
    [InlineData("半分たまったよ！今あける？", 9, "半分たまったよ！|今あける？")]
    [InlineData("1つ取ると次が飛び出すよ！", 9, "1つ取ると次が|飛び出すよ！")]
    [InlineData("今日はお店へ行くよ", 6, "今日はお店へ|行くよ")]
    [InlineData("半满了！现在打开吗？", 8, "半满了！|现在打开吗？")]
    [InlineData("第24关100%完成", 4, "第24关|100%完|成")]
    [InlineData("Drag three well-made cans", 5, "Drag|three|well-|made|cans")]
    [InlineData("from -5 to 1,240", 3, "from|-5 to|1,240")]
    [InlineData("게임을 시작하세요", 5, "게임을|시작하세요")]
    [InlineData("시작하세요시작", 4, "시작하세|요시작")]
    [InlineData("a\n\nb", 9, "a||b")]
    public void Lines_end_where_readers_of_the_language_expect(string text, float width, string expected)
    {
        var layout = new TextLayout();
        layout.Shape(text, Font.Default, 0, true, false, Engine.GlyphCache);
        layout.Break(width, even: false);
        var lines = new List<string>();
        foreach (var line in layout.Lines)
        {
            var start = line.First < layout.Letters.Length ? layout.Letters[line.First].Index : text.Length;
            lines.Add(text[start..(line.End < layout.Letters.Length ? layout.Letters[line.End].Index : text.Length)].Trim());
        }
        Assert.Equal(expected, string.Join('|', lines));
    }

    [Fact]
    public void Numbers_have_no_holes()
    {
        var layout = new TextLayout();
        layout.Shape("40", Font.Title, 0, true, false, Engine.GlyphCache);
        var (four, zero) = (layout.Letters[0], layout.Letters[1]);
        // A round 4 is hardly wider than a 0, whatever room its face gives it, and stays in the middle of it.
        Assert.InRange(four.Advance, 0.9f * zero.Advance, 1.1f * zero.Advance);
        Assert.True(four.ShiftX < 0);
    }

    [Theory]
    [InlineData("Größe Ğışçłą ñ é")]
    [InlineData("Уровень пройден")]
    [InlineData("关卡完成，开始游戏！“星星”")]
    [InlineData("關卡完成，設定。繁體")]
    [InlineData("レベルクリア、ゲーム開始")]
    [InlineData("레벨 완료")]
    public void Every_language_of_the_game_has_its_letters(string text)
    {
        foreach (var font in new[] { Font.Default, Font.Title })
        {
            var layout = new TextLayout();
            layout.Shape(text, font, 0, true, false, Engine.GlyphCache);
            Assert.All(layout.Letters.ToArray(), l => Assert.NotEqual(0, l.Glyph));
        }
        Assert.Empty(Logged);
    }

    [Fact]
    public void A_missing_font_is_told_once_and_the_next_best_shows()
    {
        Typeface[] wishes = [new("No Such Letters"), new("DejaVu Sans"), new("Noto Sans CJK SC")];
        foreach (var name in new[] { "a", "b" })
        {
            var font = new Font(name, wishes);
            Assert.NotEqual("No Such Letters", font.Main.Family);
            Assert.True(font.Main.Has('A'));
        }
        var warning = Assert.Single(Logged);
        Assert.Equal(LogKind.Warning, warning.Kind);
        Assert.Contains("No Such Letters", warning.Message);
    }

    [Fact]
    public void Chinese_signs_take_the_form_of_the_language()
    {
        ushort Glyph(string text)
        {
            var layout = new TextLayout();
            layout.Shape(text, Font.Default, 0, true, false, Engine.GlyphCache);
            return layout.Letters[0].Glyph;
        }
        var chinese = Glyph("直");
        Assert.NotEqual(chinese, Glyph("直す"));
        Engine.GlyphCache.Language = "ja";
        Assert.Equal(Glyph("直す"), Glyph("直"));
    }

    [Fact]
    public void A_hidden_label_follows_the_language_when_it_is_back()
    {
        var (hidden, shown) = (Add("直"), Add("直"));
        _ = hidden.Mesh;
        hidden.Node.Active = false;
        Engine.GlyphCache.Language = "ja";
        hidden.Node.Active = true;
        Assert.Equal(Pixels(shown), Pixels(hidden));
    }

    [Fact]
    public void A_full_page_keeps_what_is_shown_and_drops_the_rest()
    {
        var kept = Add("Kept", 90);
        var before = Pixels(kept);
        var passing = Add("abcdefghijklmnopqrstuvwxyz", 60);
        for (var size = 60; size < 160; size++)
        {
            passing.Size = size;
            Assert.Same(kept.Texture, passing.Texture);
        }
        Assert.Equal(before, Pixels(kept));
        Assert.True(Engine.GlyphCache.Drawn > 2600);

        // Nothing can go while all of it is on show: then there are more pages.
        var all = Enumerable.Range(100, 60).Select(s => Add("abcdefghijklmnopqrstuvwxyz", s)).ToList();
        Assert.True(all.Select(l => l.Texture).Distinct().Count() > 1);
        Assert.Equal(before, Pixels(kept));
        Assert.Equal(7 * 4, Add("Too much", 900).Mesh.Count);
        all.ForEach(l => l.Node.DestroyNow());
        Assert.Same(kept.Texture, Add("xyz", 155).Texture);
    }

    /// <summary>What the label's letters look like on their page.</summary>
    byte[] Pixels(Label label)
    {
        var page = label.Texture!;
        Engine.GlyphCache.DrawNew();
        var bytes = new List<byte>();
        var corners = label.Mesh.Vertices;
        for (var i = 0; i < corners.Length; i += 4)
        {
            var (from, to) = (corners[i + 3].Uv0 * page.Width, corners[i + 1].Uv0 * page.Width);
            bytes.AddRange(page.Read((int)from.X, (int)from.Y, (int)(to.X - from.X), (int)(to.Y - from.Y)));
        }
        return [.. bytes];
    }
}
