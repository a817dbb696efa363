namespace Varnlake.UI.MainMenu;

/// <summary>A window with the standing of a race, which has to be asked of the server first.</summary>
public abstract class RaceRankUI : RaceUI
{
    /// <summary>From the foot of a bubble to the middle of the chest.</summary>
    const float AboveChest = 66;

    [Part] Node NotServer, Load, ServerData, notserver_txt;
    [Part] protected DynamicList Content;

    readonly List<SparkRewardItem> prizes = [];
    int opened;

    private protected RaceRanking Ranking { get; }

    /// <summary>The server has told all it knows, which may be nothing.</summary>
    protected bool HasAnswer { get; private set; }

    protected abstract RectNode Bubble { get; }

    protected RaceRankUI() => Ranking = new RaceRanking(Race) { OnChest = ShowPrize };

    protected override void OnCreate()
    {
        base.OnCreate();
        Content.InitRendererList<ThunderDataItem, GetRankinglRequestData.Entry>(Ranking);
        (NotServer.Active, ServerData.Active, notserver_txt.Active, Bubble.Active) = (true, false, false, false);
        After(Settings.NotNewPopTime, EndWait, gameTime: false);
        Listen(GameEvent.INITRANK, args =>
        {
            if (args is [ActivitySystem system, GetRankinglRequestData { data: { } standing }, ..] && system == Race.System)
                Take(standing);
        });
        Listen(GameEvent.REBUBBLE, HideBubble);
        // What the server missed while nobody could reach it. It takes requests in any order, so the second one waits a little.
        ActControl.I.SendStarsToRaces();
        After(.2f, Ask, gameTime: false);
    }

    protected void Ask() => ActControl.I.ToServer_SendRanklRequestData(Race.System, Race.IsLongOver);

    /// <summary>Nobody has answered so far. Whoever does so later is still welcome.</summary>
    protected virtual void EndWait() => (Load.Active, notserver_txt.Active) = (false, true);

    /// <summary>What is shown stays so, whatever the server tells later.</summary>
    protected virtual bool IsFinal => false;

    protected void Take(GetRankinglRequestData.Data standing)
    {
        HasAnswer = true;
        // The beginning tells devices apart; whoever knows all of it could log in as this player.
        GamHelp.printf(string.Concat(Player.DeviceId.Take(6)));
        // The server has lost the race, which is no fault of the player's.
        if (standing.list.Count == 0 && Race.IsOver) standing = Race.LastStanding;
        if (standing.list.Count == 0 || Ranking.IsClimbing || IsFinal) return;
        if (!ServerData.Active) ServerData.FadeIn(.2).RealTime();
        (NotServer.Active, ServerData.Active) = (false, true);
        Ranking.Take(standing);
        ShowStanding();
    }

    /// <summary>The list has just come, or has come anew.</summary>
    protected abstract void ShowStanding();

    // ---- what is in the chests

    /// <summary>Above the chest; a second press takes it away.</summary>
    void ShowPrize(ThunderDataItem row)
    {
        var isOpen = Bubble.Active && opened == row.Place;
        HideBubble();
        if (isOpen || Race.GiftsOf(row.Place) is not [.., var last] gifts) return;
        opened = row.Place;
        var sample = (RectNode)Bubble.Find("Prizes/Prize")!;
        UIUtils.RefreshList(prizes, gifts, (cell, item) => cell.SetData(item, hasNext: item != last), item =>
        {
            var cell = Add<SparkRewardItem>(sample);
            cell.SetData(item, hasNext: item != last);
            prizes.Add(cell);
        });
        var chest = row.btn_award.Rect.Spot(Bubble.Parent!);
        Bubble.Anchored = chest + new Vector2(SpeechBubble.Tail - Bubble.Width / 2, Bubble.Height / 2 + AboveChest);
        Bubble.Active = true;
        Bubble.Pop(.22);
    }

    void HideBubble() => Bubble.Active = false;
}
