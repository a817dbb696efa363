namespace Varnlake.UI.MainMenu;

/// <summary>What the next star box holds, how many stars it still wants, and the way to win them.</summary>
public sealed class StarBoxPreviewUI : PopupUI
{
    [Part] Image Fill;
    [Part] Label FillTxt;
    [Part] Node Prizes, RewardItem;
    [Part] Button BtnClose, BtnPlay;

    public StarBoxPreviewUI() => ClosesBeside = true;

    protected override void OnCreate()
    {
        var (have, need) = (Player.StarsCollected, Player.StarsWanted);
        FillTxt.Text = $"{have}/{need}";
        Fill.Fill = (float)have / need;
        // From now on it is certain.
        Events.SetStarBoxID();
        foreach (var prize in Events.GetStarRewardConfig()?.ActivityReward ?? []) Add<GiftItem>(RewardItem, Prizes).Show(prize);
        RewardItem.Active = false;
        OnClick(BtnClose, Close);
        OnClick(BtnPlay, Close);
    }
}
