namespace Varnlake.UI.MainMenu;

/// <summary>The way into a race: what can be won, how long it is open, and one button to join.</summary>
public abstract class RaceEntryUI : RaceUI
{
    [Part] Button btn_play;
    [Part] Label time_txt_;
    [Part] protected RectNode Content;
    [Part("Places_", 3)] Label[] Places;

    /// <summary>What a prize looks like.</summary>
    protected abstract RectNode Prize { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        OnClick(btn_play, Join);
        ShowTime();
        EverySecond(ShowTime, gameTime: false);
        ShowPrizes(Race.Prizes);
    }

    void ShowTime() => time_txt_.Text = Race.TimeToJoin;

    /// <summary>The places of each chest, and all that is in the first.</summary>
    void ShowPrizes(List<SystemListRewardConfig> prizes)
    {
        for (var i = 0; i < Places.Length; i++)
            Places[i].Text = i >= prizes.Count ? "" : string.Join("-", prizes[i].Interval.Distinct());
        Prize.Active = false;
        foreach (var item in prizes.FirstOrDefault()?.Rewards ?? []) Add<SparkRewardItem>(Prize, Content).SetData(item);
    }

    protected abstract void ShowStanding();

    void Join()
    {
        Game.gameModel.Solename ??= Game.sortModel.LocalPerson.name;
        Race.Seen = null;
        ActControl.I.ToServer_SendTimeRequestData(Race.System);
        leadsOn = true;
        ShowStanding();
        Close();
    }
}

public sealed class SparkleUI : RaceEntryUI
{
    [Part] RectNode SparkRewardItem;

    private protected override Race Race => Race.Stars;
    protected override RectNode Prize => SparkRewardItem;

    protected override void OnCreate()
    {
        base.OnCreate();
        MyReportManage.Instance.OpenStarMatchUI();
    }

    protected override void ShowStanding()
    {
        UIQueueManager.Instance.ShowDirect<SparkleStartUI>();
        MyReportManage.Instance.OpenStarMatch(true);
    }
}

public sealed class ThunderUI : RaceEntryUI
{
    [Part] RectNode RewardItem;

    private protected override Race Race => Race.Lightning;
    protected override RectNode Prize => RewardItem;

    protected override void OnCreate()
    {
        base.OnCreate();
        MyReportManage.Instance.OpenLightMatchUI();
    }

    protected override void ShowStanding()
    {
        UIQueueManager.Instance.ShowDirect<ThunderStartUI>();
        MyReportManage.Instance.OpenLightMatch(true);
    }
}
