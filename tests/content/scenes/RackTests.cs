using static Varnlake.Content.LevelSample;

namespace Varnlake.Content.Tests;

/// <summary>What the play field takes for granted about racks and what hangs on them.</summary>
public class RackTests : KitTest
{
    [Theory]
    [InlineData("base_0", 3), InlineData("base_10", 4), InlineData("base_20", 6), InlineData("base_30", 3)]
    public void Racks_have_their_cells_inside_and_a_body_before_their_goods(string name, int cells)
    {
        var rack = LevelSample.Copy("Box/" + name);
        var (box, body) = (rack.Get<BoxItem>()!, rack.Get<BoxCollider>()!.Bounds);

        Assert.Equal((cells, cells), (box.frontMax, box.backMax));
        foreach (var row in new[] { box.frontTList, box.backTList })
        {
            Assert.Equal(cells, row.Count);
            Assert.Equal(row.OrderBy(slot => slot.LocalPosition.X), row);
            Assert.All(row, slot =>
            {
                Assert.Same(rack, slot.Parent);
                Assert.Equal((rack.Layer, 0), (slot.Layer, slot.ChildCount));
                Assert.InRange(MathF.Abs(slot.Position.X) + RackPlan.Cell / 2, 0, body.Max.X);
            });
        }
        Assert.True(body.Min.Z < LevelSample.Copy("Item/drink_7", box.frontTList[0]).Get<BoxCollider>()!.Bounds.Min.Z);
        Assert.Equal(name == "base_30", box.BlindCanvas.Exists());
    }

    [Fact]
    public void A_shutter_covers_all_goods_once_it_is_as_large_as_the_rack()
    {
        var box = LevelSample.Copy("Box/base_0").Get<BoxItem>()!;
        Assert.Equal(Vector3.Zero, box.Lid!.LocalScale);
        box.Lid.LocalScale = Vector3.One;
        var (door, at) = (box.Lid.Get<ModelView>()!.Mesh!, box.Lid.Position);
        var good = LevelSample.Copy("Item/drink_7", box.frontTList[2]).Get<BoxCollider>()!.Bounds;
        Assert.True(at.X + door.Min.X < box.frontTList[0].Position.X && at.X + door.Max.X > good.Max.X);
        Assert.True(at.Z + door.Max.Z < good.Min.Z);
    }

    [Fact]
    public void Chains_break_one_after_the_other_and_lie_as_they_were_when_used_again()
    {
        var chain = LevelSample.Copy("Scene/ChainPlane", LevelSample.Copy("Box/base_0")).Get<ChainLinkItem>()!;
        Assert.Equal(4, chain.animList.Count);
        Assert.Null(chain.Node.Get<BoxCollider>());
        var whole = chain.showList.Count(part => part.Active);

        foreach (var link in chain.animList)
        {
            link.Active = true;
            Engine.StepFor(0.6);
            Assert.False(link.Get<ClipAnimator>()!.IsPlaying);
            Assert.True(chain.showList.Count(part => part.Active) < whole);
        }
        Assert.DoesNotContain(chain.showList, part => part.Active);
        foreach (var link in chain.animList) link.Active = false;
        Assert.All(chain.showList, part => Assert.True(part.Active));
    }

    [Theory]
    [InlineData("base_0"), InlineData("base_10"), InlineData("base_20")]
    public void Chains_reach_from_end_to_end_of_every_rack(string name)
    {
        var rack = LevelSample.Copy("Box/" + name);
        var chain = LevelSample.Copy("Scene/ChainPlane", rack).Get<ChainLinkItem>()!;
        Engine.Step();
        var shapes = chain.showList.Select(part => part.Get<ModelView>()!.Mesh!).ToList();
        Assert.Equal(rack.Get<BoxCollider>()!.Size.X, shapes.Max(s => s.Max.X) - shapes.Min(s => s.Min.X), 0.1f);
    }
}
