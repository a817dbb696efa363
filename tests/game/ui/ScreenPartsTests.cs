using Varnlake.Tests.Core;

namespace Varnlake.Tests.UI;

public sealed class ScreenPartsTests : GameTest
{
    [Theory]
    [InlineData(1080, 2400, true, 0, 85, 0, 85)]
    [InlineData(1080, 2160, true, 0, 0, 0, 0)]
    [InlineData(2400, 1080, false, 85, 0, 85, 0)]
    public void Panels_stay_clear_of_a_notch(
        float width, float height, bool upright, float left, float bottom, float right, float top)
    {
        Engine.Screen.Size = new Vector2(width, height);
        AppSetting.IsPortrait = upright;
        var panel = new RectNode("panel", new RectNode("root") { Size = Engine.Screen.Size }).Stretch();
        panel.Add(new AdaptiveBangs { IsNeedAdaptiveBangs = true, IsDoubleEnded = true });
        Engine.Step();
        Assert.Equal(new Vector2(left, bottom), panel.OffsetMin);
        Assert.Equal(-new Vector2(right, top), panel.OffsetMax);
        Assert.Equal(left + bottom > 0, AppSetting.IsBangs);
    }

    [Theory]
    [InlineData(1080, 2340, 1.21875f)]
    [InlineData(1536, 2048, 1)]
    public void Long_screens_see_the_whole_width(float width, float height, float factor)
    {
        Engine.Screen.Size = new Vector2(width, height);
        var flat = Helper.CreateHelper<Camera>();
        var deep = Helper.CreateHelper<Camera>();
        (flat.IsFlat, flat.HalfHeight, deep.Angle) = (true, 4, 40);
        flat.Node.Add<CameraAdjust>();
        deep.Node.Add<CameraAdjust>();
        Engine.Step();
        Assert.Equal((4 * factor, 40 * factor), (flat.HalfHeight, deep.Angle));
    }

    [Theory]
    [InlineData(1920, 1080, 3)]
    [InlineData(1080, 1920, 6.4f)]
    public void Narrow_screens_see_the_whole_play_field(float width, float height, float halfHeight)
    {
        Engine.Screen.Size = new Vector2(width, height);
        var camera = new Node { With = { new Camera { IsFlat = true, HalfHeight = 3 }, new ScreenFitCamera() } }.Get<Camera>()!;
        Engine.Step();
        Assert.Equal(halfHeight, camera.HalfHeight, 0.001f);
    }
}
