namespace GameFrame;

/// <summary>
/// A window that grows in over the others and shrinks away. The back key presses its "BtnClose"; one without that cannot be
/// left so.
/// </summary>
public abstract class PopupUI : BaseUI
{
    protected PopupUI() => (UINode, OpenAnim, CloseAnim) = (EUINode.UIPopup, EUIAnim.ScaleIn, EUIAnim.ScaleOut);

    protected override bool OnBack()
    {
        if (objectList.GetValueOrDefault("BtnClose") is { IsActive: true } close && close.IsVisible())
            Engine.Current.Pointer.Submit(close);
        return true;
    }
}
