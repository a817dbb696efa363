namespace Varnlake.UI.MainMenu;

/// <summary>How many stars the next box still wants, and the way to win them.</summary>
public sealed class StarBoxPreviewUI : PopupUI
{
    [Part] Image Fill;
    [Part] Label FillTxt;
    [Part] Button BtnClose, BtnPlay;

    protected override void OnCreate()
    {
        var player = Player;
        var (have, need) = (player.Star - player.CostStar, player.TargetStar - player.CostStar);
        FillTxt.Text = $"{have}/{need}";
        Fill.Fill = (float)have / need;
        OnClick(BtnClose, Close);
        OnClick(BtnPlay, Close);
    }
}
