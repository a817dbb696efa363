namespace GameFrame;

/// <summary>
/// A window that grows in over the others, alone, and shrinks away. The back key presses its cross; one without that cannot
/// be left so.
/// </summary>
public abstract class PopupUI : BaseUI
{
    protected PopupUI() =>
        (UINode, OpenAnim, CloseAnim, StandsAlone) = (EUINode.UIPopup, EUIAnim.ScaleIn, EUIAnim.ScaleOut, true);

    /// <summary>Goes at once, also while the game stands. For ways out that wait for something before they close it.</summary>
    protected void Vanish()
    {
        CloseAnim = EUIAnim.None;
        Root.StopScaling();
        Root.ScaleTo(0, 0.2).Ease(Ease.InBack).RealTime().Then(() => SetActive(false));
    }

    protected override bool OnBack() => base.OnBack() || true;
}
