namespace GameFrame;

/// <summary>A button with two meanings: one while a video is ready, another while none is.</summary>
public sealed class KVNVideoBtn : Button
{
    BtnState btnState = BtnState.Active;

    /// <summary>For clicks without a video.</summary>
    public Action? TSonClick { get; set; }

    public void SetButtonState(BtnState state) => btnState = state;

    public override void OnClick(PointerEvent e)
    {
        if (btnState == BtnState.Active) base.OnClick(e);
        else if (btnState == BtnState.ActiveNotClick && Interactable) TSonClick?.Invoke();
    }
}
