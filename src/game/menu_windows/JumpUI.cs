namespace Varnlake.UI.MainMenu;

/// <summary>
/// Covers a level that is won while its racks hop away. A touch, or the end of that, leads on; both may come together.
/// </summary>
public sealed class JumpUI : BaseUI
{
    [Part] Button BtnBg;

    protected override void OnCreate()
    {
        BtnBg.AddClick(Close);
        Listen(GameEvent.CloseJumpSlotUI, Close);
        MsgDispatcher.SendMessage(GameEvent.JumpSlot);
    }

    protected override void Close()
    {
        if (IsLeaving) return;
        ClickSound();
        base.Close();
    }
}
