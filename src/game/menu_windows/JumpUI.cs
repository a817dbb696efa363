namespace Varnlake.UI.MainMenu;

/// <summary>
/// Covers a level while its racks hop into place. A touch, or the end of that, lets the level go on; both may come together.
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
