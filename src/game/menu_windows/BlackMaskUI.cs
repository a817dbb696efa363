using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// Darkens everything behind the pop-ups and keeps the pointer off it. The game shows it as long as there is one.
/// </summary>
public sealed class BlackMaskUI : BaseUI
{
    const int AboveOtherWindows = 200;
    const float Dawn = 0.35f;

    [Part] Button Beside;

    double pressed = double.NegativeInfinity;

    public BlackMaskUI() => (OpenAnim, CloseAnim) = (EUIAnim.FadeIn, EUIAnim.Customize);

    protected override void OnCreate() => Beside.AddClick(() =>
    {
        pressed = Now;
        Module.UIList.Values.OfType<PopupUI>().LastOrDefault(static window => window.IsVisible)?.PressBeside();
    });

    public override void Refresh() => Root.Get<Canvas>()!.Order = AboveOtherWindows;

    /// <summary>To a window below it that brings the same dark along: nobody sees which of both it is.</summary>
    /// <returns>False when it isn't there, or is still needed.</returns>
    internal static bool HandOver()
    {
        if (Module.IsGameCovered || Module.GetUI<BlackMaskUI>() is not { IsViewReady: true } mask) return false;
        mask.SetVisible(false);
        Module.Close<BlackMaskUI>();
        return true;
    }

    /// <param name="isDark">Or one sees what lies behind the pop-ups.</param>
    internal static void Darken(bool isDark)
    {
        const float Light = .3f;
        if (Module.GetUI<BlackMaskUI>() is { IsViewReady: true, IsLeaving: false } mask)
            mask.Root.Need<CanvasGroup>().FadeTo(isDark ? 1 : Light, Dawn).RealTime();
    }

    /// <summary>
    /// What comes to light can be used before the last shade is gone, but not by who has just pressed beside a window: that may have been a
    /// double click.
    /// </summary>
    protected override void CloseBefore()
    {
        if (viewObject.Exists()) viewObject.Need<CanvasGroup>().TakesHits = Now < pressed + Dawn;
    }

    /// <summary>In real time: many pop-ups go while the game stands.</summary>
    protected override IEnumerator CloseAnimCustomize()
    {
        if (!viewObject.Exists()) yield break;
        var all = viewObject.Need<CanvasGroup>();
        all.StopTweens();
        all.FadeTo(0, Dawn).RealTime();
        yield return Wait.RealSeconds(Dawn);
    }
}
