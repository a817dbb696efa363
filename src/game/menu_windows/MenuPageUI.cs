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

    private protected override Node? Moving => viewObject is { Children: [.., var front] } ? front : null;

    /// <summary>The player turns to another page.</summary>
    public virtual void onClickBtnClose() => Close();

    /// <summary>Another page follows, and needs the ground until its own is there.</summary>
    protected virtual void KeepGround() { }

    private protected override IEnumerator? OpenMotion()
    {
        if (!Module.IsLeaving<MenuPageUI>()) Root.Need<CanvasGroup>().FadeTo(1, Dusk).From(0).RealTime();
        return base.OpenMotion();
    }

    private protected override IEnumerator? CloseMotion()
    {
        // By the next frame the page that follows has been asked for.
        yield return null;
        var next = Module.UIList.Values.OfType<MenuPageUI>().LastOrDefault();
        if (viewObject.Exists())
        {
            if (next != null) KeepGround();
            else
            {
                viewObject.Need<CanvasGroup>().FadeTo(0, Dusk).RealTime();
                if (CloseAnim == EUIAnim.None) yield return Wait.RealSeconds(Dusk);
            }
        }
        yield return base.CloseMotion();
        if (next != null) yield return next.AwaitIEnumerator();
    }
}
