using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// A page of the menu, which the tab bar opens and closes: a ground that covers everything, and as the last part of the view all that
/// lies on it. All pages have the same ground. From one to the next it stays, and only what lies on it moves.
/// </summary>
public abstract class MenuPageUI : BaseUI
{
    /// <summary>Seconds in which the ground comes over the menu, and leaves it.</summary>
    const double Dusk = .2;

    bool isCleared;

    protected MenuPageUI() => StandsAlone = true;

    /// <summary>For another page. Over pop-ups on their way out it may come at once, unless it is one itself.</summary>
    private protected override bool HasToWait =>
        base.HasToWait && (UINode == EUINode.UIPopup || Module.IsLeaving<MenuPageUI>());

    /// <summary>The next page comes when the ground is clear.</summary>
    internal override bool HoldsNext => !isCleared;

    private protected override Node? Moving => Front;

    /// <summary>The player turns to another page.</summary>
    public virtual void onClickBtnClose() => Close();

    /// <summary>The one that the player has turned to. By the frame after the press it has been asked for.</summary>
    protected static MenuPageUI? NextPage => Module.UIList.Values.OfType<MenuPageUI>().LastOrDefault();

    private protected override IEnumerator? OpenMotion()
    {
        if (viewObject is { Children: [var ground, _, ..] }) ground.Need<Shade>();
        if (OpenAnim != EUIAnim.None && !Module.IsLeaving<MenuPageUI>()) Root.Need<CanvasGroup>().FadeTo(1, Dusk).From(0).RealTime();
        return base.OpenMotion();
    }

    private protected override IEnumerator? CloseMotion()
    {
        yield return null;
        var next = NextPage;
        if (next == null && CloseAnim != EUIAnim.None && viewObject.Exists()) viewObject.Need<CanvasGroup>().FadeTo(0, Dusk).RealTime();
        yield return base.CloseMotion();
        isCleared = true;
        if (next == null) yield break;
        yield return next.AwaitIEnumerator();
        // It may show something else than a ground.
        if (viewObject.Exists()) yield return FadeAway();
    }
}
