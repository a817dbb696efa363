using System.Collections;

namespace GameFrame;

// A window that makes room for another one, and comes back when that has left.
public abstract partial class BaseUI
{
    /// <summary>Seconds in which it makes room.</summary>
    const double Steps = .12;

    double steppedBack;

    /// <summary>Steps back for another window: out of reach at once, out of sight a moment later.</summary>
    protected void StepBack()
    {
        SetVisible(false);
        Root.ScaleTo(0, Steps).From(Vector3.One).Ease(Ease.InQuad).RealTime();
        steppedBack = Now + Steps;
    }

    /// <summary>The other one waits for that.</summary>
    internal bool IsSteppingBack => Now < steppedBack;

    private protected static double Now => Engine.Current.Clock.UnscaledTime;

    /// <summary>Comes again when that has left.</summary>
    protected void StepForward() => Run(ComeAgain());

    IEnumerator ComeAgain()
    {
        yield return Wait.Until(static () => !Module.IsMakingRoom);
        SetVisible(true);
        Root.Pop(.28).RealTime();
    }
}
