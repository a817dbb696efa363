using System.Collections;

namespace GameFrame;

/// <summary>
/// A window that grows in over the others, alone, and shrinks away. The back key presses its cross; one without that cannot
/// be left so.
/// </summary>
public abstract class PopupUI : BaseUI
{
    protected PopupUI() =>
        (UINode, OpenAnim, CloseAnim, StandsAlone) = (EUINode.UIPopup, EUIAnim.ScaleIn, EUIAnim.ScaleOut, true);

    /// <summary>Nobody loses anything by that: a press on the dark beside it closes it, too.</summary>
    protected bool ClosesBeside { get; set; }

    /// <summary>As its cross does, if that can be seen.</summary>
    internal void PressBeside()
    {
        if (!ClosesBeside || FindCross() == null) return;
        ClickSound();
        CloseBeside();
    }

    protected virtual void CloseBeside() => Close();

    /// <summary>Goes at once, also while the game stands. For ways out that wait for something before they close it.</summary>
    protected void Vanish()
    {
        CloseAnim = EUIAnim.None;
        Root.StopScaling();
        Root.ScaleTo(0, 0.2).Ease(Ease.InBack).RealTime().Then(() => SetActive(false));
    }

    /// <summary>Those without a motion of their own fade in quickly: what springs in is there at once, yet not with a bang.</summary>
    private protected override IEnumerator? OpenMotion()
    {
        const double Dusk = .1;
        if (OpenAnim == EUIAnim.None) Root.FadeIn(Dusk).RealTime();
        else foreach (var part in BesideSheet) part.FadeIn(Dusk).RealTime();
        return base.OpenMotion();
    }

    /// <summary>And out again.</summary>
    protected override IEnumerator? ClearAway() => CloseAnim == EUIAnim.None && IsVisible ? FadeAway() : null;

    private protected override IEnumerator? CloseMotion()
    {
        const double Fades = .12;
        foreach (var part in BesideSheet) part.Need<CanvasGroup>().FadeTo(0, Fades).RealTime();
        return base.CloseMotion();
    }

    /// <summary>It neither grows nor shrinks with the sheet: a purse fades over its like in the level.</summary>
    IEnumerable<Node> BesideSheet =>
        viewObject.Exists() && Moving is { } sheet && sheet.Parent == viewObject
            ? viewObject.Children.ToArray().Where(part => part != sheet) : [];

    protected override bool OnBack() => base.OnBack() || true;
}
