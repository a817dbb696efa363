namespace Varnlake.UI.MainMenu;

/// <summary>
/// Darkens everything behind the pop-ups and keeps the pointer off it. The game shows it as long as there is one.
/// </summary>
public sealed class BlackMaskUI : BaseUI
{
    const int AboveOtherWindows = 200;

    public BlackMaskUI() => (OpenAnim, CloseAnim) = (EUIAnim.FadeIn, EUIAnim.FadeOut);

    public override void Refresh() => Root.Get<Canvas>()!.Order = AboveOtherWindows;

    /// <summary>What comes to light can be used before the last shade is gone.</summary>
    protected override void CloseBefore()
    {
        if (viewObject.Exists()) viewObject.Need<CanvasGroup>().TakesHits = false;
    }
}
