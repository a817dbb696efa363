namespace Varnlake.UI.MainMenu;

/// <summary>What a streak of wins brings.</summary>
public sealed class SuccessiveTipUI : PopupUI
{
    [Part] Button BtnSure, BtnClose;
    [Part] Image Bg;
    [Part] Node RedCloth;
    [Part("Seconds_", 3, 1)] Label[] Seconds;
    [Part("Wins_", 3, 1)] Label[] Wins;

    public SuccessiveTipUI() => ClosesBeside = true;

    /// <summary>For one win, for two, and for all from the third on.</summary>
    protected override void ShowTexts()
    {
        var gained = Settings.SuccessiveInfo;
        for (var i = 0; i < Seconds.Length; i++)
        {
            Seconds[i].Text = $"+{gained.ElementAtOrDefault(i)}{Lang("Unit_Sec")}";
            Wins[i].Text = Lang("Ui.Wins").Replace("XX", (i + 1).ToString());
        }
    }

    protected override void OnCreate()
    {
        OnClick(BtnSure, Close);
        OnClick(BtnClose, Close);
        MyReportManage.Instance.OpenSuccessiveTipUI();
        RedCloth.Active = Player.CurrentLevelConfig.uiHard == 1;
        if (RedCloth.Active) Bg.SetSprite("Bg_Hard", "ahead");
    }
}
