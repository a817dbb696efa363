namespace Varnlake.UI.MainMenu;

/// <summary>Time is up. The clock that ran out comes back as a fresh minute, and flies home once that is taken.</summary>
public sealed class TimeFailUI : ReviveUI
{
    [Part] Button BtnRestart;

    protected override Button GiveUp => BtnRestart;

    protected override void OnCreate()
    {
        base.OnCreate();
        Game.HideBanner();
        AtEnd(() => { if (!Game.IsInTheMainUI) Game.ShowBanner(); });
    }

    protected override void BringGift(Sequence story)
    {
        // By then the sheet is as large as it will be.
        const double SheetStands = .24;
        if (GameUI.SeenClock is { } clock)
            story.Insert(SheetStands, Gift.SlideTo(Gift.Anchored, .34).From(Gift.Anchored + clock.Spot(Gift)).Ease(Ease.InOutQuad));
        story.Insert(SheetStands, Gift.ScaleFrom(0, .34).Ease(Ease.OutBack));
    }

    protected override void SendGift()
    {
        if (GameUI.SeenClock is not { } clock) return;
        var flying = (RectNode)Gift.Copy(Game.TipUIRoot);
        flying.Anchored = Gift.Spot(Game.TipUIRoot!);
        flying.SlideTo(clock.Spot(Game.TipUIRoot!), .4).Ease(Ease.InQuad);
        flying.ScaleTo(.5f, .4).Ease(Ease.InQuad).Then(flying.Destroy);
    }

    protected override void Revive() => Game.TimeRevive();
    protected override void ReportCoins() => MyReportManage.Instance.TimeFailRevive_Coin();
    protected override void ReportVideo() => MyReportManage.Instance.TimeFailRevive_AD();
}
