namespace Varnlake.Content.Tests;

[Collection("builder")]
public class AtlasTests
{
    [Fact]
    public void Pictures_lie_apart_on_as_few_pixels_as_they_need()
    {
        var sizes = Enumerable.Range(0, 60).Select(i => (20 + i * 37 % 300, 20 + i * 53 % 200)).ToList();
        var places = AtlasPages.Place(sizes);
        Assert.Equal(sizes, places.Select(p => (p.Width, p.Height)));
        bool IsApart(AtlasPlace a, AtlasPlace b) => a.X > b.Right || b.X > a.Right || a.Y > b.Top || b.Y > a.Top;
        for (var i = 0; i < places.Length; i++)
            for (var j = 0; j < i; j++)
                Assert.True(IsApart(places[i], places[j]), $"{places[i]} meets {places[j]}");
        Assert.All(places, p => Assert.True(p is { Page: 0, X: > 0, Y: > 0 } && p.Right <= 2048 && p.Top <= 2048));
        // Of the copy for the smallest windows, too.
        Assert.All(places, p => Assert.All([p.X, p.Y, p.Right, p.Top], edge => Assert.Equal(0, edge % 4)));
        Assert.Equal(2, AtlasPages.Place([.. Enumerable.Repeat((1000, 1000), 5)]).Max(p => p.Page) + 1);
        Assert.Throws<ContentException>(() => AtlasPages.Place([(2048, 10)]));
    }

    [Fact]
    public void A_sprite_shows_its_picture_with_the_top_up_and_its_edge_repeated()
    {
        var half = new SpritePlan("half", 8, 8, s => s.Fill(Shape.Box(0, 0, 8, 4), Color.Parse("FF000080"))).ToDrawing();
        var red = new SpritePlan("red", 30, 10, s => s.Fill(Shape.Box(0, 0, 30, 10), Color.Parse("FF0000"))).ToDrawing();
        var atlas = new Atlas("test", red, half with { Border = new Border(1, 2, 3, 4), Pivot = new Vector2(0, 1) });
        var (sprite, page) = (atlas["half"], atlas["half"].Texture);
        Assert.Equal((new Vector2(8), new Border(1, 2, 3, 4), new Vector2(0, 1)), (sprite.Size, sprite.Border, sprite.Pivot));
        var (left, bottom) = ((int)sprite.Area.Min.X, (int)sprite.Area.Min.Y);
        Assert.Equal(0, page[left, bottom].A);
        Assert.Equal("#FF000080", page[left + 7, bottom + 7].Hex);
        Assert.Equal(page[left + 7, bottom + 7], page[left + 11, bottom + 11]);
        Assert.Equal(Color.Parse("#FF0000"), page[(int)atlas["red"].Area.Min.X, (int)atlas["red"].Area.Min.Y]);
    }
}
