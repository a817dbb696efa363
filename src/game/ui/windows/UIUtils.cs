using System.Collections;

namespace GameFrame;

/// <summary>What all windows do alike.</summary>
public static partial class UIUtils
{
    /// <summary>The standard ways to come and to go, also while the game stands. Ends when the motion does.</summary>
    public static IEnumerator ObjectAnim(Node? target, EUIAnim anim, float time)
    {
        if (!target.Exists() || anim is EUIAnim.None or EUIAnim.Customize) yield break;
        // One that goes while it still comes would be drawn both ways.
        target.StopScaling();
        switch (anim)
        {
            case EUIAnim.ScaleIn: target.ScaleFrom(0, time).Ease(Ease.OutBack).RealTime(); break;
            case EUIAnim.ScaleOut: target.ScaleTo(0, time).Ease(Ease.InBack).RealTime(); break;
            default: Fade(target, anim == EUIAnim.FadeIn, time); break;
        }
        yield return Wait.RealSeconds(time);
    }

    static void Fade(Node target, bool isIn, float time)
    {
        if (target.Get<CanvasGroup>() is not { } group)
        {
            FadeGraphics(target, isIn, time);
            return;
        }
        CLog.UILog($"target[{target}]找到了CanvasGroup，优先使用CanvasGroup控制UI渐隐");
        group.StopTweens();
        if (isIn) group.FadeTo(1, time).From(0).RealTime();
        else group.FadeTo(0, time).RealTime();
    }

    /// <summary>From nothing to what each has now, or to nothing. The last one first.</summary>
    internal static void FadeGraphics(Node target, bool isIn, float time)
    {
        var graphics = target.GetAllBelow<Graphic>();
        for (var i = graphics.Count - 1; i >= 0; i--)
        {
            // One that goes while it still comes would come back at the end.
            if (!isIn) graphics[i].StopTweens();
            if (isIn) graphics[i].FadeTo(graphics[i].Color.A, time).From(0).RealTime();
            else graphics[i].FadeTo(0, time).RealTime();
        }
    }
}
