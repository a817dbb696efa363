using System.Collections;

namespace GameFrame;

/// <summary>
/// A window that brings its own dark along, as the first part of its view; the last one is its frame. The dark comes and goes softly
/// where it is, and only the frame grows. In real time: the game stands meanwhile.
/// </summary>
public abstract class DimmedUI : BaseUI
{
    const double Dusk = .2;

    protected DimmedUI() => OpenAnim = CloseAnim = EUIAnim.Customize;

    protected override IEnumerator OpenAnimCustomize()
    {
        if (!viewObject.Exists()) yield break;
        viewObject.Need<CanvasGroup>().FadeTo(1, Dusk).From(0).RealTime();
        viewObject.Need<Shade>();
        if (viewObject.Children is [_, .., var frame]) frame.FrameIn().RealTime();
        yield return Wait.RealSeconds(Dusk);
    }

    protected override IEnumerator CloseAnimCustomize()
    {
        if (viewObject.Exists()) yield return FadeAway();
    }
}
