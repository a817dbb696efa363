namespace Varnlake.UI.MainMenu;

/// <summary>The way into the car race, with what the winner gets.</summary>
public sealed class ObstacleUI : EventUI
{
    [Part] Button BtnClose, BtnStart;
    [Part] Label TimeTxt;
    [Part] RectNode Sheet, Content, RewardItem;
    [Part("Car_", 2)] RectNode[] Cars;

    /// <summary>It also comes up after a race, whose prize lands first.</summary>
    private protected override bool HasToWait => base.HasToWait || PurseUI.IsFilling;

    protected override void OnCreate()
    {
        base.OnCreate();
        MyReportManage.Instance.OpenBarrierUI();
        ShowTime(TimeTxt, ActControl.I.GetBarrierLeftTime);
        ShowRewards();
        OnClick(BtnStart, Start);
        OnClick(BtnClose, GoBack);
        ComeIn(Sheet, [.. Content.Children, BtnStart.Node]);
        foreach (var car in Cars) car.SlideIn(new Vector2(-800, 0), 1).Ease(Ease.OutQuad);
    }

    void ShowRewards()
    {
        var first = Events.GetGift(Player.GetBarrierChestConfig);
        foreach (var prize in first?.ActivityReward ?? []) Add<GiftItem>(RewardItem, Content).Show(prize);
        RewardItem.Active = false;
    }

    /// <summary>The race opens in its place.</summary>
    void Start()
    {
        Events.StartBarrier();
        Close();
    }
}
