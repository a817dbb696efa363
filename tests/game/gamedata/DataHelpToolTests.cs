using Varnlake.Tests.Core;

namespace Varnlake.Tests.GameData;

public sealed class DataHelpToolTests : GameTest
{
    [Fact]
    public void Lists_are_mixed_as_much_as_asked_for()
    {
        List<int> numbers = [.. Enumerable.Range(0, 100)];
        int Moved(List<int> mixed)
        {
            Assert.Equal(numbers, mixed.Order());
            return mixed.Where((number, i) => number != i).Count();
        }
        Assert.Equal(0, Moved(DataHelpTool.RangeList(numbers, 0)));
        Assert.InRange(Moved(DataHelpTool.RangeList(numbers, 2)), 1, 20);
        Assert.InRange(Moved(DataHelpTool.RangeList(numbers, 20)), 50, 100);
        Assert.InRange(Moved(DataHelpTool.RangeList(numbers)), 80, 100);
        Assert.Equal((3, 99), (DataHelpTool.Range(3, 3), DataHelpTool.ReverseList(numbers)[0]));
        Assert.Empty(DataHelpTool.RangeList(new List<int>()));
    }

    [Fact]
    public void Goods_of_a_name_come_together()
    {
        List<Image> goods = [.. "b a b c".Split(' ').Select(name => new RectNode(name).Add(new Image()))];
        Assert.Equal(["b", "b", "a", "c"], DataHelpTool.GetSortList(goods).Select(good => good.Node.Name));
        Assert.Equal([goods[0], goods[2]], DataHelpTool.GetSortDic(goods)["b"]);
        Assert.Equal("<color=#FF0080FF>x</color>", DataHelpTool.AddColor("x", 1, 0, .5f, 1));
    }
}
