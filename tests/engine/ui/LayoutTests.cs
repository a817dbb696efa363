/*
 * Checks where Row, Column and Grid put their children and how SizeFitter and AspectKeeper set
 * sizes. The tests build a small tree, run the layout through Engine.Step or a direct LayOut call
 * and compare the result with worked-out numbers. Places can measure from the upper left corner
 * because Parent puts the pivot there.
 */
namespace Awning.Tests;

public class LayoutTests : Headless
{
    /// <summary>
    /// Left, bottom, right, top: the centred row in Cases is 310 wide and 50 high, so it starts at
    /// 10 + (500 - 40 - 310) / 2 = 85 and 40 + (200 - 60 - 50) / 2 = 85.
    /// </summary>
    static readonly Border Padding = new(10, 20, 30, 40);

    RectNode Parent(LayoutPart layout, int children, Vector2 size) =>
        new Node("top").Put(() => new RectNode("parent")
        {
            Size = size,
            Pivot = new Vector2(0, 1),
            With = { layout, Enumerable.Range(0, children).Select(i => new RectNode($"{i}") { Size = new Vector2(100, 50) }) },
        });

    /// <summary>Left and top edge of each child, from the parent's upper left corner.</summary>
    static string Places(RectNode parent) => string.Join(' ', parent.Children.ToArray().Cast<RectNode>()
        .Select(c => $"{c.LocalPosition.X + c.Box.Min.X:0},{-c.LocalPosition.Y - c.Box.Max.Y:0}"));

    [Fact]
    public void A_row_closes_up_keeps_gaps_and_stays_when_switched_off()
    {
        var row = new Row { Spacing = 5 };
        var parent = Parent(row, 3, new Vector2(400, 100));
        Engine.Step();
        Assert.Equal("0,0 105,0 210,0", Places(parent));
        parent.ChildAt(1).Active = false;
        Engine.Step();
        Assert.Equal("0,0 105,0 105,0", Places(parent));
        parent.ChildAt(1).Active = true;
        // Unlike an inactive child, one scaled to zero keeps its place in the row, so the third
        // goes back to 210.
        parent.ChildAt(1).LocalScale = Vector3.Zero;
        Engine.Step();
        Assert.Equal("0,0 105,0 210,0", Places(parent));

        // What is moved by hand stays until the layout has a reason to run.
        ((RectNode)parent.ChildAt(0)).Anchored += new Vector2(7, 0);
        Engine.Step();
        Assert.Equal("7,0 105,0 210,0", Places(parent));
        row.Enabled = false;
        parent.ChildAt(2).SiblingIndex = 0;
        Engine.Step();
        Assert.Equal("210,0 7,0 105,0", Places(parent));
        row.Enabled = true;
        // Index 1 now holds the child at 7. The row leaves it out, and the other two close up to 0
        // and 105.
        parent.ChildAt(1).Add<IgnoreLayout>();
        Engine.Step();
        Assert.Equal("0,0 7,0 105,0", Places(parent));
    }

    /// <summary>
    /// The column ends at the lower right padding: 500 - 30 - 100 = 370 and 200 - 20 - 160 = 20.
    /// Filled children are (500 - 40 - 10) / 3 = 150 wide, so they start 155 apart.
    /// </summary>
    public static TheoryData<LayoutPart, string> Cases => new()
    {
        { new Row { Padding = Padding, Align = new Vector2(0.5f, 0.5f), Spacing = 5 }, "85,85 190,85 295,85" },
        { new Column { Padding = Padding, Align = new Vector2(1, 0), Spacing = 5 }, "370,20 370,75 370,130" },
        {
            new Row { Padding = Padding, ChildWidth = ChildSize.Fill, ChildHeight = ChildSize.Fill, Spacing = 5 },
            "10,40 165,40 320,40"
        },
        {
            new Grid
            {
                // Two cells and a gap take 420 of the 460 between the paddings. Each line is
                // aligned by itself: the full one starts at 10 + 40 / 2 = 30, the single cell at
                // 10 + 260 / 2 = 140.
                Padding = Padding,
                Cell = new Vector2(200, 60),
                Spacing = new Vector2(20, 10),
                Align = new Vector2(0.5f, 1),
            },
            "30,40 250,40 140,110"
        },
        { new Grid { Cell = new Vector2(200, 60), Columns = 1, Align = Vector2.Zero }, "0,20 0,80 0,140" },
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Children_go_where_padding_spacing_and_alignment_say(LayoutPart layout, string places)
    {
        var parent = Parent(layout, 3, new Vector2(500, 200));
        parent.LayOut();
        Assert.Equal(places, Places(parent));
    }

    sealed class Words : Component, IMeasured
    {
        public float Length = 300;
        public float PreferredWidth => Length;
        /// <summary>
        /// Works like wrapped text: 300 in a width of 140 gives three lines of 20. Max avoids a
        /// division by a width of zero.
        /// </summary>
        public float PreferredHeight => MathF.Ceiling(Length / MathF.Max(1, Rect.Width)) * 20;
    }

    [Fact]
    public void A_group_that_shows_nothing_leaves_no_gap()
    {
        var list = new Node("top").Put(() => new RectNode("list")
        {
            With =
            {
                new Column { Spacing = 10 },
                new SizeFitter { Height = true },
                new RectNode("first") { Size = new Vector2(50) },
                new RectNode("group")
                {
                    With = { new Row(), new SizeFitter { Height = true }, new RectNode("off") { Active = false } },
                },
                new RectNode("last") { Size = new Vector2(50) },
            },
        });
        Engine.Step();
        Assert.Equal(110, list.Height);
        list.ChildAt(1).ChildAt(0).Active = true;
        ((RectNode)list.ChildAt(1).ChildAt(0)).Size = new Vector2(30);
        Engine.Step();
        Assert.Equal(50 + 10 + 30 + 10 + 50, list.Height);
    }

    [Fact]
    public void What_appears_stands_inside_a_group_that_had_closed_up()
    {
        var group = Parent(new Row { Align = new Vector2(0.5f) }, 1, new Vector2(120, 50));
        group.Add(new SizeFitter { Height = true });
        group.ChildAt(0).Active = false;
        Engine.Step();
        Assert.Equal(0, group.Height);
        group.ChildAt(0).Active = true;
        Engine.Step();
        // The height has to be back at 50 before the child is centred; against the old 0 its top
        // would be at -25.
        Assert.Equal("10,0", Places(group));
    }

    [Fact]
    public void Fitters_follow_their_content_through_all_levels_in_one_run()
    {
        // A list as wide as its parent, as high as its rows; a row is as high as its text wraps.
        var list = new Node("top").Put(() => new RectNode("list")
        {
            Size = new Vector2(150, 0),
            With =
            {
                new Column { ChildWidth = ChildSize.Fill, Padding = new Border(5, 5, 5, 5), Spacing = 10 },
                new SizeFitter { Height = true },
            },
        });
        for (var i = 0; i < 2; i++)
            list.Put(() => new RectNode("row") { With = { new SizeFitter { Height = true }, new Words() } });
        // Widths have to be settled before heights, because Words takes its height from its width:
        // each row gets 150 - 10 = 140, then three lines.
        Engine.Step();
        Assert.Equal(new Vector2(150, 5 + 60 + 10 + 60 + 5), list.Size);
        Assert.Equal(new Vector2(140, 60), ((RectNode)list.ChildAt(1)).Size);
        // Length is a plain field that announces nothing, hence the direct LayOut call.
        list.GetBelow<Words>()!.Length = 100;
        list.LayOut();
        Assert.Equal(5 + 20 + 10 + 60 + 5, list.Height);

        var shape = new Node("top").Put(() => new RectNode("shape")
        {
            Size = new Vector2(100, 50),
            With = { new AspectKeeper { Ratio = 0.5f } },
        });
        shape.LayOut();
        // Ratio is width by height: 100 / 0.5 = 200, and later 80 * 0.5 = 40.
        Assert.Equal(new Vector2(100, 200), shape.Size);
        shape.Get<AspectKeeper>()!.Mode = AspectMode.HeightControlsWidth;
        shape.Height = 80;
        Engine.Step();
        Assert.Equal(new Vector2(40, 80), shape.Size);
    }
}
