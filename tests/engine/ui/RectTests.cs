/*
 * Checks that anchor, pivot, size, offsets and position of a RectNode stay in step: one of them is
 * set, then the edges are read through Edges. That helper needs a parent with its pivot in the
 * lower left corner, since positions are measured from there.
 */
namespace Awning.Tests;

public class RectTests : Headless
{
    /// <summary>Edges in the parent, whose lower left corner is the origin.</summary>
    static (float Left, float Bottom, float Right, float Top) Edges(RectNode rect)
    {
        var at = new Vector2(rect.LocalPosition.X, rect.LocalPosition.Y);
        return (at.X + rect.Box.Min.X, at.Y + rect.Box.Min.Y, at.X + rect.Box.Max.X, at.Y + rect.Box.Max.Y);
    }

    [Fact]
    public void Anchors_pivot_size_and_offsets_are_views_of_one_state()
    {
        var parent = new RectNode("parent") { Size = new Vector2(200, 100), Pivot = Vector2.Zero };
        var rect = new RectNode("rect", parent)
        {
            Anchor = Vector2.One,
            Pivot = new Vector2(1, 0),
            Size = new Vector2(50, 20),
            Anchored = new Vector2(-10, -30),
        };
        // The pivot is at (200, 100) + (-10, -30) = (190, 70), the lower right corner of the rect.
        // Offsets are its lower left and upper right corners seen from the anchor.
        Assert.Equal((140, 70, 190, 90), Edges(rect));
        Assert.Equal((new Vector2(-60, -30), new Vector2(-10, -10)), (rect.OffsetMin, rect.OffsetMax));

        rect.OffsetMin = new Vector2(-100, -50);
        Assert.Equal((100, 50, 190, 90), Edges(rect));
        rect.OffsetMax = Vector2.Zero;
        Assert.Equal((100, 50, 200, 100), Edges(rect));
        // The pivot stays in place, here on the right edge, so the left edge moves to 160.
        rect.Width = 40;
        Assert.Equal((160, 50, 200, 100), Edges(rect));
        rect.LocalPosition = new Vector3(50, 10, 7);
        Assert.Equal(((10, 10, 50, 60), 7f), (Edges(rect), rect.Anchored3D.Z));

        // Gaps to the left, bottom, right and top, which hold when the parent grows: 300 - 30 =
        // 270, 200 - 40 = 160.
        rect.Stretch(10, 20, 30, 40);
        Assert.Equal((10, 20, 170, 60), Edges(rect));
        parent.Size = new Vector2(300, 200);
        Assert.Equal((10, 20, 270, 160), Edges(rect));
        Assert.Equal(new Vector2(260, 140), rect.Size);
        rect.Size = new Vector2(100, 140);
        parent.Width = 400;
        // Setting Size leaves the stretched anchors alone, so the parent's extra 100 is still
        // added.
        Assert.Equal(200, rect.Width);
    }

    [Fact]
    public void A_graphic_on_a_plain_node_is_refused_at_once() =>
        Assert.Throws<InvalidOperationException>(() => new Node("plain").Add(new Image()));
}
