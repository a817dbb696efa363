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

    /// <summary>What hangs above the sheet comes from above, and goes there.</summary>
    private protected const float Above = 200;

    bool isCleared;

    /// <summary>It stands still while the sheet grows, so that it stays where the menu has the same. From page to page it is changed.</summary>
    private protected virtual RectNode? Hanging => null;

    /// <summary>Between the sheet and the tabs.</summary>
    internal override float? RoomForToast => Module.UIList.Values.Any(static window => window is PopupUI) ? null : -725;

    protected MenuPageUI() => StandsAlone = true;

    /// <summary>For another page. Over pop-ups on their way out it may come at once, unless it is one itself.</summary>
    private protected override bool HasToWait =>
        base.HasToWait && (UINode == EUINode.UIPopup || Module.IsLeaving<MenuPageUI>());

    /// <summary>The next page comes when the ground is clear.</summary>
    internal override bool HoldsNext => !isCleared;

    private protected override Node? Moving => Front;

    /// <summary>Its ground covers the menu.</summary>
    private protected virtual bool IsGrounded => viewObject.Exists() && viewObject.Get<CanvasGroup>() is null or { Alpha: 1 };

    /// <summary>That of the page before still lies there, so that the next one only takes it over.</summary>
    protected static bool IsGroundLaid => Module.IsLeaving<MenuPageUI>(static page => page.IsGrounded);

    /// <summary>The player turns to another page.</summary>
    public virtual void onClickBtnClose() => Close();

    /// <summary>The one that the player has turned to. By the frame after the press it has been asked for.</summary>
    internal static MenuPageUI? NextPage
    {
        get
        {
            MenuPageUI? last = null;
            foreach (var window in Module.UIList.Values) last = window as MenuPageUI ?? last;
            return last;
        }
    }

    private protected override IEnumerator? OpenMotion()
    {
        if (viewObject is { Children: [var ground, _, ..] }) ground.Need<Shade>();
        if (IsGroundLaid) Hanging?.SlideIn(new Vector2(0, Above), .28).RealTime();
        else if (OpenAnim != EUIAnim.None) Root.FadeIn(Dusk).RealTime();
        return base.OpenMotion();
    }

    private protected void LiftHanging()
    {
        if (Hanging is { } part && part.Exists()) part.SlideYTo(part.Anchored.Y + Above, .16).Ease(Ease.InQuad).RealTime();
    }

    private protected override IEnumerator? CloseMotion()
    {
        yield return null;
        var next = NextPage;
        if (next != null) LiftHanging();
        if (next == null && CloseAnim != EUIAnim.None && viewObject.Exists()) viewObject.Need<CanvasGroup>().FadeTo(0, Dusk).RealTime();
        yield return base.CloseMotion();
        isCleared = true;
        next = NextPage;
        if (next != null)
        {
            var isLaid = IsGrounded;
            yield return next.AwaitIEnumerator();
            // It may show something else than a ground. Until the next one has come in, the menu stays covered.
            if (!isLaid) yield return Wait.RealSeconds(Dusk);
        }
        if (viewObject.Exists() && viewObject.Get<CanvasGroup>() is not { Alpha: 0 }) yield return FadeAway();
    }
}
