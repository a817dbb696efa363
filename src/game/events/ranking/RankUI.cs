namespace Varnlake.UI.MainMenu;

/// <summary>
/// The rankings as a page of the menu: those of the season, by levels or by stars, and that of the week, which has prizes. As long as
/// no server answers, the week is all there is.
/// </summary>
public sealed class RankUI : MenuPageUI
{
    /// <summary>The server tells so many places. All others are somewhere behind them.</summary>
    const int Known = 200;
    const int OfWeek = 0;
    const float FirstQuery = .5f, Climb = 1, Search = .4f;

    [Part] Toggle Toggle_Level, Toggle_Star, Toggle_Week;
    [Part] DynamicList dynamicList;
    [Part] Label Name, Rank, Gained, Score_Txt, rankType_txt, residue_txt;
    [Part] Image MyArea;
    [Part] Node GainedTag, Tabs, NotServer, Load, notserver_txt, Winners, Prizes, WeekPrizeItem, OwnStar;
    [Part] Button BottomInfo;
    [Part] RectNode Climber;
    [Part("Top", 3, 1)] SeasonWinner[] winners;

    readonly DynamicListProvider<DynamicRankItem.Data> places = new();
    readonly List<WeekPrizeItem> prizes = [];
    DynamicRankItem climber = null!;
    RankType rankType = RankType.LevelRank;

    /// <summary>The player looks at the week, whatever is known of the season.</summary>
    bool isWeek;

    /// <summary>The season that is shown; none while it is the week.</summary>
    GetRankQueryResponseData.Data? rankData;
    long lastAsked;

    /// <summary>Where the player has seen himself here last.</summary>
    (int Ranking, int Place) seen;

    public RankUI() => (OpenAnim, CloseAnim) = (EUIAnim.ScaleIn, EUIAnim.ScaleOut);

    /// <summary>Above its ribbon: below the list stands the player.</summary>
    internal override float? RoomForToast => base.RoomForToast == null ? null : 903;

    protected override void OnCreate()
    {
        dynamicList.InitRendererList<DynamicRankItem, DynamicRankItem.Data>(places);
        climber = Add<DynamicRankItem>(Climber);
        EndClimb();
        Name.Text = Ranking.LocalPerson.name;
        MyArea.ShowFlag(Ranking.LocalPerson.area);
        foreach (var chest in Player.RankChestList) prizes.Add(Add<WeekPrizeItem>(WeekPrizeItem).Show(chest));
        WeekPrizeItem.Active = false;
        Bind(Toggle_Level, () => TurnTo(RankType.LevelRank));
        Bind(Toggle_Star, () => TurnTo(RankType.StarRank));
        Bind(Toggle_Week, TurnToWeek);
        OnClick(BottomInfo, FindPlayer);
        Listen(GameEvent.RequestRankBack, args => ShowSeason(((GetRankQueryResponseData)args![0]).data));
        EverySecond(ShowTimeLeft, gameTime: false);
        if (!RankControl.I.HasServer)
        {
            DoWithoutServer();
            return;
        }
        Listen(GlobalEventType.HttpWebRequestError, DoWithoutServer);
        After(Settings.NotNewPopTime, DoWithoutServer, gameTime: false);
        // Until there is news, what was known before is better than nothing.
        if (RankControl.I.LastSeason is { } known && known.endTime > TimeData.severTime) ShowSeason(Recall(known), isNews: false);
        // What was won since the last visit has arrived before the question.
        RankControl.I.SendRankDataUpdateInfo();
        After(FirstQuery, SendQuery, gameTime: false);
    }

    void Bind(Toggle tab, Action turn) => tab.Changed.Add(isOn =>
    {
        if (!isOn) return;
        ClickSound();
        turn();
    });

    /// <summary>What is there stays until the answer comes.</summary>
    void TurnTo(RankType type)
    {
        (rankType, isWeek) = (type, false);
        SendQuery();
    }

    void TurnToWeek()
    {
        isWeek = true;
        ShowWeek();
    }

    void SendQuery() => RankControl.I.SendRankQuery((int)rankType, 0, false);

    // ---- the two rankings

    /// <param name="isNews">If not, places gained are seen once the server says how many they are.</param>
    void ShowSeason(GetRankQueryResponseData.Data season, bool isNews = true)
    {
        // The player may have turned to the other ranking meanwhile.
        if (isWeek || season.list.Count == 0 || season.id != 0 && season.id != (int)rankType) return;
        // He is still on his way up in the one before.
        if (climber.Root.Active && rankData?.id == season.id)
        {
            After(Climb, () => ShowSeason(season), gameTime: false);
            return;
        }
        rankData = season;
        var isStars = rankType == RankType.StarRank;
        Fill(season.list.Select(entry => new DynamicRankItem.Data
        {
            rank = entry.no,
            score = entry.score,
            // The server may not have heard yet of a new name.
            name = entry.no == season.PlayerNo ? Ranking.LocalPerson.name : entry.name,
            rankType = isStars ? "" : Lang("Ui.ThisSeason"),
            area = entry.no == season.PlayerNo ? Ranking.LocalPerson.area : SortPerson.BadgeOf(entry.country),
            isPlayer = entry.no == season.PlayerNo,
        }));
        places.CenteredWithIndex(Math.Max(0, OwnRow), 0);
        (Score_Txt.Text, rankType_txt.Text, OwnStar.Active) = (season.playerScore.ToString(), Lang("Ui.ThisSeason"), isStars);
        var place = season.PlayerNo is >= 1 and <= Known ? season.PlayerNo : Known + 1;
        if (isNews) ShowPlace((int)rankType, place);
        else
        {
            Rank.Text = Write((int)rankType, place);
            Ranking.SeePlace((int)rankType, place);
        }
        (Tabs.Active, NotServer.Active) = (true, false);
    }

    /// <summary>
    /// An answer from before the last wins: with all that the player has won by now, and him where he last saw himself. From there he
    /// climbs once there is news.
    /// </summary>
    static GetRankQueryResponseData.Data Recall(GetRankQueryResponseData.Data season)
    {
        var (isStars, others) = (season.id == (int)RankType.StarRank, season.list.FindAll(entry => entry.no != season.PlayerNo));
        var score = Math.Max(season.playerScore, isStars ? Player.StarSeasonTotal : Player.LevelSeasontotal);
        var place = Ranking.LastPlace(isStars ? season.id : (int)RankType.LevelRank);
        if (place is < 1 or > Known)
            place = score > season.playerScore ? others.Count(entry => entry.score > score) + 1 : season.PlayerNo;
        if (place >= 1 && place <= Math.Min(Known, others.Count + 1)) others.Insert(place - 1, new() { score = score });
        return new()
        {
            id = season.id,
            endTime = season.endTime,
            PlayerNo = place,
            playerScore = score,
            list = [.. others.Take(Known).Select((entry, i) => new GetRankQueryResponseData.Entry
            {
                name = entry.name,
                score = entry.score,
                no = i + 1,
                country = entry.country,
            })],
        };
    }

    /// <summary>Nobody has answered. Whoever does so later is still welcome.</summary>
    void DoWithoutServer()
    {
        if (rankData != null || isWeek || notserver_txt.Active) return;
        ShowWeek();
        (Tabs.Active, NotServer.Active, Load.Active, notserver_txt.Active) = (false, true, false, true);
    }

    void ShowWeek()
    {
        rankData = null;
        Fill(Ranking.PersonList.Select(person => new DynamicRankItem.Data
        {
            rank = person.rank,
            score = Ranking.StarsOf(person),
            name = person.name,
            area = person.Badge,
            isPlayer = person == Ranking.LocalPerson,
        }));
        (Score_Txt.Text, rankType_txt.Text, OwnStar.Active) = (Ranking.StarsOf(Ranking.LocalPerson).ToString(), Lang("Ui.ThisWeek"), true);
        places.CenteredWithIndex(Ranking.LocalPerson.rank - 1, 0);
        ShowPlace(OfWeek, Ranking.LocalPerson.rank);
        foreach (var prize in prizes) prize.Mark(Ranking.LocalPerson.rank);
    }

    /// <summary>None for whoever stands behind the places that are known.</summary>
    int OwnRow => places.datas.FindIndex(row => row.isPlayer);

    /// <summary>From wherever the list was scrolled to.</summary>
    void FindPlayer() => places.CenteredWithIndex(OwnRow is >= 0 and var row ? row : places.datas.Count - 1, Search);

    void Fill(IEnumerable<DynamicRankItem.Data> rows)
    {
        EndClimb();
        places.datas.Clear();
        places.datas.AddRange(rows);
        places.UpdateList();
        for (var i = 0; i < winners.Length; i++) winners[i].Show(places.datas.ElementAtOrDefault(i));
        if (!BottomInfo.Node.Active)
            foreach (var part in (Node[])[dynamicList.Node, BottomInfo.Node]) part.FadeIn(.2).RealTime();
        // The week has its prizes there instead.
        var stage = rankData == null && prizes.Count > 0 ? Prizes : Winners;
        if (!stage.Active) foreach (var step in stage.Children) step.Pop();
        (Winners.Active, Prizes.Active, BottomInfo.Node.Active) = (stage == Winners, stage == Prizes, true);
        ShowTimeLeft();
    }

    /// <summary>Places that were gained since the last visit are gained before the player's eyes.</summary>
    void ShowPlace(int ranking, int place)
    {
        // An answer without news leaves there what he has gained.
        if (seen == (ranking, place)) return;
        seen = (ranking, place);
        var before = Ranking.SeePlace(ranking, place);
        // From behind the known places nobody can tell how many they were.
        GainedTag.Active = before > place && (ranking == OfWeek || before <= Known);
        // It may still count up to the place of the other ranking.
        Rank.StopTweens();
        Rank.Node.LocalScale = Vector3.One;
        if (before <= place)
        {
            Rank.Text = Write(ranking, place);
            return;
        }
        Rank.CountTo(before, place, Climb, at => Write(ranking, at));
        Gained.Text = $"+{before - place}";
        GainedTag.Pop().Delay(Climb);
        PlaySound(AudioParams.RankStar);
        places.CenteredWithIndex(Math.Min(before, places.datas.Count) - 1, 0);
        places.CenteredWithIndex(place - 1, Climb);
        if (OwnRow >= 0) Overtake(Math.Min(before, places.datas.Count) - 1, OwnRow);
    }

    static string Write(int ranking, int place) => place > Known && ranking != OfWeek ? $"+{Known}" : place.ToString();

    /// <summary>The player's row stays in sight. Below it the others go to their new places, and leave a gap for it.</summary>
    void Overtake(int from, int to)
    {
        var (own, row) = (places.datas[to], (RectNode)climber.Root);
        climber.Fill(own);
        own.isAway = true;
        places.UpdateItemData(to);
        row.Active = true;
        var at = (float)from;
        // Rows that come into view are passed like the others.
        dynamicList.OnNewItemRender = Pass;
        row.Animate(_ => at, (_, place) =>
        {
            at = place;
            climber.ShowPlace((int)MathF.Round(at) + 1);
            row.Anchored = new Vector2(0, dynamicList.InSight(at));
            Pass();
        }, to, Climb).From(from).Ease(Ease.Linear).Then(() =>
        {
            EndClimb();
            own.isAway = false;
            places.UpdateItemData(to);
        });

        void Pass()
        {
            for (var i = to + 1; i <= from; i++) dynamicList.Lift(i, Math.Clamp(at - i + 1, 0, 1));
        }
    }

    void EndClimb()
    {
        climber.Root.StopTweens();
        climber.SetActive(false);
        dynamicList.OnNewItemRender = null;
    }

    /// <summary>Where no server brings players together nobody shall take the others for people.</summary>
    static string SeasonEnds => Engine.Current.LocalHosts.Has(ServerConst.ServerMyRootURL_Login) ? "Ui.SeasonAlone" : "Rank Residue Time";

    void ShowTimeLeft()
    {
        if (places.datas.Count == 0) return;
        var left = rankData == null ? Ranking.GetTime().TotalSeconds : (rankData.endTime - TimeData.severTime) / 1000;
        if (rankData != null && rankData.endTime <= TimeData.severTime && lastAsked != rankData.endTime)
        {
            // The next season has begun.
            lastAsked = rankData.endTime;
            RankControl.I.SendRankDataUpdateInfo();
            SendQuery();
        }
        if (TimeData.GetCorrespondingTimeStr((int)Math.Clamp(left, 0, int.MaxValue), true) is { } time)
            residue_txt.Text = Lang(rankData != null ? SeasonEnds : Ranking.LocalPerson.rank > 1 ? "Ui.WeekInfo" : "Ui.WeekFirst").Replace("XX", time);
    }
}

/// <summary>Somebody on the podium of the season. Who has no flag there shows his medal.</summary>
public sealed class SeasonWinner : PartGroup
{
    [Part("*_area")] Image area = null!;
    [Part("*_name")] Label name = null!;
    [Part("*_score")] Label score = null!;
    [Part("*_crown")] Node crown = null!;

    /// <param name="row">None while nobody has got so far.</param>
    public void Show(DynamicRankItem.Data? row)
    {
        area.Node.Active = row != null;
        crown.Active = row?.area >= 0;
        (name.Text, score.Text) = (row?.name ?? "", row?.score.ToString() ?? "");
        if (row == null) return;
        if (row.area >= 0) area.ShowFlag(row.area);
        else area.ShowMedal(row.rank);
    }
}

/// <summary>What some places of the week win.</summary>
public sealed class WeekPrizeItem : BaseItem
{
    [Part] Label Places;
    [Part] Node Reached, WeekGift;

    UseItemConfig chest = null!;

    public WeekPrizeItem Show(UseItemConfig chest)
    {
        this.chest = chest;
        Places.Text = chest.wholesalePrice is [var first, var last, ..] ? first == last ? $"{first}" : $"{first}-{last}" : "";
        foreach (var prize in Events.GetGift(chest)?.ActivityReward ?? []) Add<GiftItem>(WeekGift).Show(prize);
        WeekGift.Active = false;
        return this;
    }

    public void Mark(int place) => Reached.Active = chest.IsForPlace(place);
}

/// <summary>A place of a ranking.</summary>
public sealed class DynamicRankItem : DynamicRow<DynamicRankItem.Data>
{
    public sealed class Data
    {
        public int rank, score;
        public string name = "";

        /// <summary>What the score counts; none for stars, which say it without a word.</summary>
        public string rankType = "";

        /// <summary>The flag; -1 for none.</summary>
        public int area = -1;
        public bool isPlayer;

        /// <summary>On its way here. As long as that takes there is a gap.</summary>
        public bool isAway;
    }

    const float AboveWord = 18;

    [Part] Node Mine, Star;
    [Part] Image RankIcon, Area;
    [Part] Label no_txt, PlayerName, RankTypeTxt, Score;

    protected override void Show(Data row)
    {
        SetVisible(!row.isAway);
        Fill(row);
    }

    public void ShowPlace(int place) => RankIcon.ShowPlace(no_txt, place);

    public void Fill(Data row)
    {
        ShowPlace(row.rank);
        PlayerName.Text = row.name;
        (RankTypeTxt.Text, Score.Text) = (row.rankType, row.score.ToString());
        (Mine.Active, Star.Active, Area.Node.Active) = (row.isPlayer, row.rankType == "", row.area >= 0);
        Score.Rect.Anchored = Score.Rect.Anchored with { Y = Star.Active ? 0 : AboveWord };
        if (row.area >= 0) Area.ShowFlag(row.area);
    }
}
