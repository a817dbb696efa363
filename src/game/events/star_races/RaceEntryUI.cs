namespace Varnlake.UI.MainMenu;

/// <summary>The way into a race: what can be won, how long it is open, and one button to join.</summary>
public abstract class RaceEntryUI : RaceUI
{
    [Part] Button btn_play;
    [Part] Label time_txt_;
    [Part] protected RectNode Content;
    [Part("Places_", 3)] Label[] Places;
    [Part("Chest_", 3)] Button[] Chests;
    [Part] Image Opened;

    readonly List<SparkRewardItem> items = [];
    int opened;

    /// <summary>What a prize looks like.</summary>
    protected abstract RectNode Prize { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Report();
        OnClick(btn_play, Join);
        CloseWhen(() => !ActControl.I.IsTimeOpen(Race.System));
        ShowTime(time_txt_, () => Race.TimeToJoin);
        ShowPlaces(Race.Prizes);
        Prize.Active = false;
        for (var i = 0; i < Chests.Length; i++)
        {
            var chest = i;
            OnClick(Chests[i], () => LookInto(chest));
        }
        Fill(0);
        ComeIn(Sheet, [.. Chests.Select(chest => chest.Node), .. Content.Children, btn_play.Node]);
    }

    /// <summary>That win each chest.</summary>
    void ShowPlaces(List<SystemListRewardConfig> prizes)
    {
        for (var i = 0; i < Places.Length; i++)
            Places[i].Text = i >= prizes.Count ? "" : string.Join("-", prizes[i].Interval.Distinct());
    }

    /// <summary>What was in the last one goes first.</summary>
    void LookInto(int chest)
    {
        const float Goes = .1f;
        Chests[chest].Node.Kick();
        if (chest == opened) return;
        opened = chest;
        foreach (var part in (Node[])[Opened.Node, Content]) part.ScaleTo(0, Goes);
        After(Goes, () =>
        {
            if (chest != opened) return;
            Fill(chest);
            foreach (var part in (Node[])[Opened.Node, Content]) part.ScaleTo(1, .25).Ease(Ease.OutBack);
        });
    }

    /// <summary>All that is in the chest.</summary>
    void Fill(int chest)
    {
        items.Dispose();
        Opened.SetSprite($"chest_{chest + 1}", "staract");
        foreach (var item in Race.Prizes.Skip(chest).Take(1).SelectMany(Race.ItemsOf))
        {
            items.Add(Add<SparkRewardItem>(Prize, Content));
            items[^1].SetData(item);
        }
    }

    /// <summary>For the makers of the game: somebody is here.</summary>
    protected abstract void Report();

    protected abstract void ShowStanding();

    void Join()
    {
        Player.Solename ??= Ranking.LocalPerson.name;
        Race.Seen = null;
        ActControl.I.ToServer_SendTimeRequestData(Race.System);
        ShowStanding();
        Close();
    }
}

public sealed class SparkleUI : RaceEntryUI
{
    [Part] RectNode SparkRewardItem;

    private protected override Race Race => Race.Stars;
    protected override RectNode Prize => SparkRewardItem;

    protected override void Report() => MyReportManage.Instance.OpenStarMatchUI();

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

    protected override void Report() => MyReportManage.Instance.OpenLightMatchUI();

    protected override void ShowStanding()
    {
        UIQueueManager.Instance.ShowDirect<ThunderStartUI>();
        MyReportManage.Instance.OpenLightMatch(true);
    }
}
