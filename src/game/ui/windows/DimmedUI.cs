using System.Collections;

namespace GameFrame;

/// <summary>
/// A window that brings its own dark along, as the first part of its view; the last one is its frame. The dark comes and goes softly
/// where it is, and only the frame grows. In real time: the game stands meanwhile.
/// </summary>
public abstract class DimmedUI : BaseUI
{
    private protected override Node? Moving => Front;

    private protected override bool ClearsAir => true;

    private protected override bool HasToWait => base.HasToWait || Module.IsMakingRoom;

    private protected override IEnumerator? OpenMotion()
    {
        const double Dusk = .2, Dawn = .1;
        if (!viewObject.Exists()) return null;
        foreach (var part in viewObject.Children) part.FadeIn(part == Front ? Dawn : Dusk).RealTime();
        viewObject.Need<Shade>();
        if (OpenAnim == EUIAnim.None) Front!.FrameIn().RealTime();
        return base.OpenMotion();
    }

    protected override IEnumerator? ClearAway() => FadeAway();
}
