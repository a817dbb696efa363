namespace Varnlake.Tests.UI;

public sealed class DynamicListTests : ListTest
{
    /// <summary>What should be seen, worked out the slow way from what the view says.</summary>
    string Expected(DynamicList.Direction direction, int perLine, float[] spaces)
    {
        var (isVertical, expected) = (direction == DynamicList.Direction.Vertical, new List<string>());
        for (var i = 0; i < Data.datas.Count; i++)
        {
            var scrolled = isVertical ? Content.Anchored.Y : -Content.Anchored.X;
            var along = i / perLine * 110 + spaces.Take(i / perLine + 1).Sum() - scrolled;
            var across = i % perLine * 110;
            var (length, width) = isVertical ? (View.Height, View.Width) : (View.Width, View.Height);
            if (along < length && along + 100 > 0 && across < width) expected.Add("w" + i);
        }
        return string.Join(" ", expected);
    }

    [Theory]
    [InlineData(DynamicList.Direction.Vertical, 1)]
    [InlineData(DynamicList.Direction.Vertical, 3, 20, 0, 70)]
    [InlineData(DynamicList.Direction.Vertical, 4)]
    [InlineData(DynamicList.Direction.Horizontal, 1, 30)]
    [InlineData(DynamicList.Direction.Horizontal, 2)]
    public void Whatever_happens_the_rows_in_view_are_those_of_the_data(
        DynamicList.Direction direction, int perLine, params int[] extra)
    {
        var spaces = Array.ConvertAll(extra, space => (float)space);
        Make(direction, perLine, spaces);
        Fill(200);
        var chance = new Random(7);
        for (var step = 0; step < 300; step++)
        {
            var what = chance.Next(10);
            if (what == 0) Fill(chance.Next(4) == 0 ? chance.Next(4) : chance.Next(300));
            else if (what == 1) View.Size = new Vector2(chance.Next(50, 900), chance.Next(50, 900));
            else if (what == 2) List.CenteredWithIndex(chance.Next(Math.Max(1, Data.datas.Count)), chance.Next(2) * 0.1f);
            else if (what < 6) Scroll.Position = new Vector2(chance.NextSingle(), chance.NextSingle());
            else Scroll.Position += new Vector2(0.01f * chance.Next(-3, 4));
            Engine.StepFor(0.05);
            Engine.Step();
            Assert.True(Expected(direction, perLine, spaces) == Shown, $"step {step}, {what}: {Shown}");
            Assert.Equal(Rows.Count(), Row.All.Count(row => row.IsOn));
        }
    }

    [Fact]
    public void A_line_further_one_row_is_filled_anew()
    {
        Make();
        Fill(100);
        Assert.Equal(7, Row.All.Count);
        Assert.Equal("w0 w1 w2 w3 w4", Shown);
        Assert.Equal((0, 4, 11000), (List.ShowMinIdx, List.ShowMaxIdx, Content.Height));
        Content.Anchored = new Vector2(0, 110);
        Engine.Step();
        Assert.Equal("w1 w2 w3 w4 w5", Shown);
        Assert.Equal(6, Row.All.Sum(row => row.Renders));
        Assert.Equal((null, 5), (List.GetItem(0), List.GetItem(5)!.Index));
        Assert.Equal(new Vector2(0, -650), Row.All.Single(row => row.IsOn && row.Index == 5).Place);

        Data.datas[5] = new Word("new");
        Data.UpdateItemData(5);
        Data.UpdateItemData(50);
        Assert.Equal("w1 w2 w3 w4 new", Shown);
        Data.RefreshSoft();
        Assert.Equal(12, Row.All.Sum(row => row.Renders));
    }

    [Fact]
    public void A_short_list_rests_and_an_empty_one_shows_nothing()
    {
        Make();
        Fill(3);
        Assert.Equal((3, false), (Row.All.Count, Scroll.Vertical));
        Fill(50);
        Assert.True(Scroll.Vertical);
        Data.Centered2Bottom(0);
        Fill(2);
        Assert.Equal("w0 w1", Shown);
        // Also when it was on its way to an element that is gone.
        Fill(50);
        Data.Centered2Bottom(0.5f);
        Engine.StepFor(0.2);
        Fill(2);
        Engine.StepFor(1);
        Assert.Equal("w0 w1", Shown);
        Fill(0);
        Assert.Equal(("", -1, -1), (Shown, List.ShowMinIdx, List.ShowMaxIdx));
        Data.Centered2Bottom(0);
        Assert.False(Lines.Have("Locate Index Error"));
    }

    [Fact]
    public void It_finds_the_way_to_an_element()
    {
        Make(perLine: 2);
        Fill(100);
        List.CenteredWithIndex(40, 0);
        Assert.Equal(20.5f * 110 - 275, Content.Anchored.Y);
        List.CenteredWithIndex(400, 0);
        Assert.Equal(50 * 110 - 550, Content.Anchored.Y);
        Assert.True(Lines.Have("WLocate Index Error 400"));

        // The later of two ways wins.
        List.CenteredWithIndex(0, 1);
        Engine.StepFor(0.5);
        List.CenteredWithIndex(40, 0.3f);
        Engine.StepFor(2);
        Assert.Equal(20.5f * 110 - 275, Content.Anchored.Y, 0.01f);

        // A finger stops it.
        List.CenteredWithIndex(0, 1);
        Engine.StepFor(0.2);
        var middle = View.ToScreen(Vector2.Zero);
        PointerTo(InputKind.PointerPressed, middle);
        PointerTo(InputKind.PointerMoved, middle + new Vector2(0, 20));
        Engine.StepFor(0.1);
        var held = Content.Anchored;
        Engine.StepFor(0.5);
        Assert.Equal(held, Content.Anchored);
        PointerTo(InputKind.PointerReleased, middle);

        List.CenteredWithTwoIndex(40, 44, 0);
        Assert.Equal(21.5f * 110 - 275, Content.Anchored.Y);
        List.CenteredWithTwoIndex(0, 4, 0);
        Assert.Equal(0, Content.Anchored.Y);
        List.CenteredWithTwoIndex(98, 99, 0);
        Assert.Equal(50 * 110 - 550, Content.Anchored.Y);
        Assert.Equal(
            "Locate Index Error 100",
            Assert.Throws<ArgumentOutOfRangeException>(() => List.CenteredWithTwoIndex(100, -1, 0)).Message);
    }

    [Fact]
    public void In_a_normal_list_every_element_has_its_row()
    {
        Make(normal: true);
        Fill(30);
        Assert.Equal((30, 30), (Row.All.Count, Rows.Count()));
        List.UpdateList();
        Assert.True(Lines.Have("普通列表模式只能使用UpdateList<>泛型方法"));
        Fill(2);
        Assert.Equal("w0 w1", Shown);
    }

    [Fact]
    public void One_element_is_selected_in_view_or_not()
    {
        Make();
        Fill(40);
        Data.SetSelect(2, false, 0);
        Data.SetSelect(3, false, 0);
        Assert.Equal(3, Assert.Single(Row.All, row => row.LooksSelected).Index);
        Data.SetSelect(-1, true, 0);
        Data.SetSelect(30, false, 0);
        Assert.DoesNotContain(Row.All, row => row.LooksSelected);
        Data.Centered2Bottom(0);
        Engine.Step();
        Data.CenteredWithIndex(30, 0);
        Engine.Step();
        Assert.Equal(30, Assert.Single(Row.All, row => row.LooksSelected).Index);
        // The row that showed it shows another element now, and looks like it.
        Data.Centered2Top(0);
        Engine.Step();
        Assert.DoesNotContain(Row.All, row => row.LooksSelected);
        Data.KillSelect();
        Assert.DoesNotContain(Data.datas, word => word.Selected);
    }

    [Fact]
    public void Rows_outlive_their_list()
    {
        Make();
        Fill(40);
        var rows = Rows.ToArray();
        Row.All[0].FailsAtTheEnd = true;
        List.Remove();
        Assert.All(Row.All.Where(row => row.Text != ""), row => Assert.True(row.WasHidden));
        Assert.All(rows, row => Assert.Equal("Pool", row.Parent!.Name));
    }

    [Fact]
    public void Ten_thousand_rows_scroll_with_a_handful_of_objects_and_without_garbage()
    {
        Make();
        Fill(10_000);
        void Run(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                Scroll.Velocity = new Vector2(0, 4000);
                Engine.Step();
            }
        }
        Run(300);
        var renders = Row.All.Sum(row => row.Renders);
        Assert.Equal(0, Garbage.Of(() => Run(200)));
        Assert.True(Row.All.Sum(row => row.Renders) > renders + 100);
        Assert.Equal(7, Row.All.Count);
        Assert.InRange(Rows.Count(), 5, 6);
    }
}
