namespace Varnlake.UI.MainMenu;

/// <summary>What a streak of wins brings.</summary>
public sealed class SuccessiveTipUI : PopupUI
{
    [Part] Button BtnSure, BtnClose;
    [Part] Image Bg;

    protected override void OnCreate()
    {
        OnClick(BtnSure, Close);
        OnClick(BtnClose, Close);
        MyReportManage.Instance.OpenSuccessiveTipUI();
        if (Player.CurrentLevelConfig.uiHard == 1) Bg.SetSprite("Bg_Hard", "ahead");
    }
}
