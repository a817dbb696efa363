using Varnlake.Tests.Core;
using Varnlake.Tests.Resources;

namespace Varnlake.Tests.UI;

public sealed class LineEffectTests : InterfaceTest
{
    const float Unit = 1 / Canvas.Density;

    readonly List<BaseEffect> ended = [];

    public LineEffectTests()
    {
        StartInterface(new Package().Add("effect/line/beam.prefab.engine3d", Package.Box("beam")));
        Started<EffectModule>();
    }

    LineEffect Beam(Vector3 end, double duration = 0)
    {
        var root = GameFrameEntry.GetModule<EffectModule>().LineEffectRoot;
        var row = new EffectData { id = 1, type = (int)EffectType.Line, res = "beam", duration = duration };
        return new LineEffect(row, root, Vector3.Zero, Vector3.Zero, Vector3.Zero, end) { onComplete = ended.Add };
    }

    Node? Shown => GameFrameEntry.GetModule<EffectModule>().LineEffectRoot.Find("beam(Clone)");

    [Fact]
    public void A_beam_reaches_from_one_point_to_the_other()
    {
        Beam(new Vector3(256 * Unit, 0, 0));
        Engine.StepFor(0.5);
        Assert.Equal(1, Shown!.LocalScale.Y, 3);
        Assert.True(Vector3.Distance(new Vector3(256 * Unit, 0, 0), Shown.ToWorld(new Vector3(0, 256, 0))) < 0.001f);
        Engine.StepFor(10);
        Assert.NotNull(Shown);
    }

    [Fact]
    public void A_beam_between_equal_points_has_no_length()
    {
        Beam(Vector3.Zero);
        Engine.StepFor(0.5);
        Assert.Equal(0, Shown!.LocalScale.Y);
    }

    [Fact]
    public void It_ends_by_itself_and_tells_once_or_is_closed_and_does_not()
    {
        var beam = Beam(Vector3.UnitY, duration: 1);
        Engine.StepFor(0.5);
        Assert.Empty(ended);
        Engine.StepFor(1);
        Assert.Null(Shown);
        Assert.Same(beam, Assert.Single(ended));

        var closed = Beam(Vector3.UnitY, duration: 1);
        Engine.StepFor(0.5);
        closed.Stop();
        Engine.StepFor(2);
        Assert.Single(ended);
    }
}
