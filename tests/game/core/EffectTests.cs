/*
 * Checks the placing and the lifetime of LineEffect with a prefab made for the test. The
 * constructor packs an empty beam into the content folder and starts the modules; Beam creates an
 * effect, Pass lets time go by, and Shown finds the loaded copy by its name. Effects that finish
 * by themselves end up in the list.
 */
namespace Varnlake.Tests.Core;

public sealed class EffectTests : InterfaceTest
{
    const float Unit = 1 / Canvas.Density;

    readonly List<BaseEffect> ended = [];

    public EffectTests()
    {
        AppSetting.VireRaziName = "Varnlake";
        var folder = Directory.CreateDirectory(AppSetting.StreamingAssetsPath + "effect/line").FullName;
        Pack(folder + "/beam.prefab.engine3d", ("beam", () => new RectNode()));
        Screen.Tag = "GFUICanvas";
        Started<UIModule>();
        Started<EffectModule>();
        Started<ResourcesModule>();
    }

    /// <summary>
    /// A duration of 0 means no end: such a beam stays until it is stopped.
    /// </summary>
    LineEffect Beam(Vector3 end, double duration = 0)
    {
        var root = GameFrameEntry.GetModule<EffectModule>().LineEffectRoot;
        var row = new EffectData { id = 1, type = (int)EffectType.Line, res = "beam", duration = duration };
        return new LineEffect(row, root, Vector3.Zero, Vector3.Zero, Vector3.Zero, end) { onComplete = ended.Add };
    }

    Node? Shown => GameFrameEntry.GetModule<EffectModule>().LineEffectRoot.Find("beam(Clone)");

    void Pass(double seconds)
    {
        // ResourcesModule is updated by hand beside the engine. Rounding in the subtraction can
        // add one more step, so tests should not depend on the exact moment.
        for (var left = seconds; left > 0; left -= 0.05)
        {
            Engine.Step(0.05);
            GameFrameEntry.GetModule<ResourcesModule>().Update(0.05f, 0.05f);
        }
    }

    [Fact]
    public void A_beam_reaches_from_one_point_to_the_other()
    {
        Beam(new Vector3(256 * Unit, 0, 0));
        Pass(0.5);
        // A beam is 256 units long along its own Y at scale 1, so its tip (0, 256, 0) must lie on
        // the end point.
        Assert.Equal(1, Shown!.LocalScale.Y, 3);
        Assert.True(Vector3.Distance(new Vector3(256 * Unit, 0, 0), Shown.ToWorld(new Vector3(0, 256, 0))) < 0.001f);
        Pass(10);
        Assert.NotNull(Shown);
    }

    [Fact]
    public void A_beam_between_equal_points_has_no_length()
    {
        Beam(Vector3.Zero);
        Pass(0.5);
        Assert.Equal(0, Shown!.LocalScale.Y);
    }

    [Fact]
    public void It_ends_by_itself_and_tells_once_or_is_closed_and_does_not()
    {
        var beam = Beam(Vector3.UnitY, duration: 1);
        Pass(0.5);
        Assert.Empty(ended);
        Pass(1);
        Assert.Null(Shown);
        Assert.Same(beam, Assert.Single(ended));

        var closed = Beam(Vector3.UnitY, duration: 1);
        Pass(0.5);
        closed.Stop();
        // Two seconds are well past the duration, so a stopped beam that still reported its end
        // would show as a second entry.
        Pass(2);
        Assert.Single(ended);
    }
}
