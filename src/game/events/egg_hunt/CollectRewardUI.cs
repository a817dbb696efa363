namespace Varnlake.UI.MainMenu;

/// <summary>Enough eggs are gathered: the chest that was due, and the button to take what it holds.</summary>
public sealed class CollectRewardUI : PopupUI
{
    [Part("")] PrizeSign prize;
    [Part("More")] PrizeSign second;
    [Part] Node More;
    [Part] Button BtnCollect;

    private protected override bool HasToWait => base.HasToWait || PurseUI.IsFilling;

    protected override void OnCreate()
    {
        var gift = Events.GetCollectGift(Events.CollectID);
        prize.Show(gift.ElementAtOrDefault(0));
        second.Show(gift.ElementAtOrDefault(1));
        More.Active = gift.Count > 1;
        OnClick(BtnCollect, () =>
        {
            // After the largest basket a small one comes again.
            if (Events.CollectID == Player.CollectChestList.Count - 1) ToastManager.Instance.Show("Ui.EggsAnew");
            Events.GetCollectReward(prize.Place, second.Place);
            Close();
        });
    }

    /// <summary>Nobody leaves a prize behind.</summary>
    protected override Button BackButton => BtnCollect;
}
