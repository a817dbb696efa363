using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// The tournament: three duels in a row, each with a prize that the player takes before the next one. The first tournament is free,
/// a key opens another one, and all others cost coins, or a video for those who haven't enough.
/// </summary>
public sealed class TurnamentUI : MenuPageUI
{
    const int LevelsOfRound = 5;

    /// <summary>Seconds in which one sees what was won, before its chest comes up.</summary>
    const float Glance = .5f;

    [Part] RectNode Sheet, Cup, Triumph, LargeCup, Praise;
    [Part] RectNode TopBg;
    [Part] Node BtnGroup, Hand;
    [Part] Button BtnClose, BtnBuy, BtnOpen, BtnNext, BtnAgain, BtnClaim, BtnGiveUp, BtnKey;
    [Part] UIVideoBtn BtnAD, BtnTime;
    [Part] Label CoinTxt, keyCount, CoinGetTxt;
    [Part] UILangText InfoTxt;
    [Part] Image LeftArea;
    [Part("", 3, 1)] TurnamentBattle[] battles;

    Sequence? explained;

    /// <summary>Battles won in this tournament.</summary>
    static int Won => Player.ChampionAddLevel;

    /// <summary>Of a battle that is won.</summary>
    internal static bool HasPrize => Won >= 1 && Player.ChampionRewardLevel == Won;

    /// <summary>The player has left the battle after his first move. It costs what it would after any other defeat.</summary>
    static bool IsLost => Won >= 0 && !HasPrize && Player.IsBattleLost;

    public TurnamentUI() => (OpenAnim, CloseAnim) = (EUIAnim.FadeIn, EUIAnim.FadeOut);

    protected override void OnCreate()
    {
        MyReportManage.Instance.OpenChampionUI();
        TopBg.Active = false;
        Sheet.FrameIn();
        BtnGroup.ScaleFrom(.6f, .36).Ease(Ease.OutBack);
        for (var i = 0; i < battles.Length; i++) battles[i].ShowPrize(PrizeOf(i));
        RefreshPage();
        // Whoever comes from a battle has pressed for his prize already: it opens by itself, and no button asks for it once more.
        if (HasPrize) BtnClaim.Node.SetVisible(false);
        // A second press on what ended the last tournament must not pay for the next.
        if (GetArg<bool>(0)) BtnGroup.Active = false;
        Listen(GameEvent.OnCoinChange, ShowCoins);
        OnClick(BtnClose, onClickBtnClose_Self);
        OnClick(BtnBuy, Buy);
        OnClick(BtnOpen, () => Enter(() => Player.Ckey--));
        OnVideo(BtnAD, () => Enter(() => { }));
        OnClick(BtnNext, () => Leave(StartBattle));
        OnClick(BtnAgain, PlayAgain);
        OnVideo(BtnTime, () => Leave(WinTime));
        OnClick(BtnClaim, TakePrize);
        OnClick(BtnGiveUp, GiveUp);
        OnClick(BtnKey, ExplainKey);
        // Whoever opened it, the bar shows where the player is.
        if (MainUI.IsOpen) MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Champion);
    }

    protected override void OpenLater()
    {
        TopBg.Active = true;
        TopBg.SlideIn(new Vector2(0, Above), .24).Ease(Ease.OutQuad).RealTime();
        GetSearchReady();
        if (HasPrize) After(Glance, TakePrize);
        if (!BtnGroup.Active) After(Glance, () =>
        {
            BtnGroup.Active = true;
            BtnGroup.Pop(.28);
        });
    }

    /// <summary>So that it covers the screen at once, while the level is still being built.</summary>
    void GetSearchReady()
    {
        var resources = GameFrameEntry.GetModule<ResourcesModule>();
        resources.LoadPrefab("UI/MainMenu/" + nameof(TurnamentLoadUI), view => AtEnd(() =>
        {
            if (Module.GetUI<TurnamentLoadUI>() == null) resources.UnloadUnusedBundle(view);
        }));
    }

    /// <summary>For a moment, in place of what a battle is about.</summary>
    void ExplainKey()
    {
        const double Read = 3;
        explained?.Finish();
        explained = StartSequence();
        Say("Ui.KeyInfo");
        explained.Insert(Read, () => Say("Ui.DuelInfo"));

        void Say(string words)
        {
            InfoTxt.Key = words;
            InfoTxt.Node.Pop(.2);
        }
    }

    static GiftRewardConfig? PrizeOf(int battle) =>
        battle < Settings.ChampionReward.Length ? Events.GetRewardConfig((int)Settings.ChampionReward[battle]) : null;

    // ---- what it shows

    void RefreshPage()
    {
        ShowButtons();
        Hand.Active = Player.Level == Settings.ChampionLevel && !Player.HasEnterChampion;
        keyCount.Text = Player.Ckey.ToString();
        // Without one there is nothing to count.
        BtnKey.Node.Active = Player.Ckey > 0;
        ShowCoins();
        LeftArea.ShowFlag(Ranking.LocalPerson.area);
        for (var i = 0; i < battles.Length; i++) battles[i].Show(i + 1, Won, HasPrize, IsLost);
    }

    void ShowButtons()
    {
        foreach (var button in BtnGroup.Children) button.Active = false;
        var isRunning = Player.IsChampion || Won != GameMode.NoRun;
        if (!isRunning) Player.ChampionRewardLevel = GameMode.NoRun;
        var hasKey = Player is { HasEnterChampion: true, Ckey: > 0 };
        // Over the menu the tabs lead away.
        BtnClose.Node.Active = !isRunning && !MainUI.IsOpen;
        (BtnBuy.Node.Active, BtnOpen.Node.Active) = (!isRunning && !hasKey, !isRunning && hasKey);
        BtnAD.Node.Active = BtnBuy.Node.Active && !CanPay;
        (BtnClaim.Node.Active, BtnNext.Node.Active) = (isRunning && HasPrize, isRunning && !HasPrize && !IsLost);
        BtnAgain.Node.Active = isRunning && IsLost;
        // Nobody throws away a battle that he has won.
        BtnGiveUp.Node.Active = isRunning && (Won <= 0 || IsLost);
    }

    static bool CanPay => !Player.HasEnterChampion || Player.Coin >= Player.ChampionPrice;

    void ShowCoins()
    {
        Game.ShowCoins(CoinTxt);
        ShowTexts();
        BtnAgain.ShowPrice(Player.ChampionRevivePrice);
    }

    protected override void ShowTexts()
    {
        if (Player.HasEnterChampion) BtnBuy.ShowPrice(Player.ChampionPrice);
        else CoinGetTxt.Text = Lang("Ui.Free");
    }

    // ---- into a tournament

    void Buy()
    {
        if (!CanPay) GoShopping(Player.ChampionPrice);
        else if (!Player.HasEnterChampion) Enter(() => { });
        else Enter(() => Player.CoinChange(false, Player.ChampionPrice));
    }

    static void GoShopping(int price) => CoinPayment.Refuse(price, MainUI.IsOpen ? CoinPayment.TurnToShop : null,
        () => MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Champion));

    void Enter(Action pay) => Leave(() =>
    {
        pay();
        Player.ChampionLevel = LevelsOfRound * DataHelpTool.Range(0, Player.DicLevelChampion.Count / LevelsOfRound) + 1;
        (Player.ChampionAddLevel, Player.ChampionRewardLevel) = (0, GameMode.NoRun);
        (Player.ChampionTime, Player.HasEnterChampion) = (TimeData.GetNowDateTime(), true);
        Player.OnSave();
        StartBattle();
        MyReportManage.Instance.EnterChampion();
    });

    void PlayAgain()
    {
        var price = Player.ChampionRevivePrice;
        if (Player.Coin < price) GoShopping(price);
        else Leave(() =>
        {
            Player.PayBattle(price);
            StartBattle();
        });
    }

    static void StartBattle()
    {
        Player.IsChampion = true;
        MsgDispatcher.SendMessage(GameEvent.MainMenuStart);
    }

    /// <summary>More of it for the tournament, for builds in which it runs out.</summary>
    static void WinTime()
    {
        Player.ChampionTime = TimeData.GetNowDateTime().AddMinutes(Settings.ChampionAddTime);
        Player.OnSave();
        StartBattle();
    }

    // ---- the prize of a battle

    /// <summary>With the third one the tournament is over. It is noted before it is shown: nobody gets it twice.</summary>
    void ClaimStageReward()
    {
        if (!HasPrize) return;
        var (won, prize) = (Won, (int)Settings.ChampionReward.Take(Won).LastOrDefault());
        DataManagerPool.Instance.Transact(() =>
        {
            (Player.ChampionBackCycle, Player.ChampionRewardLevel) = (Game.GameCycle, GameMode.NoRun);
            if (won >= battles.Length) (Player.IsChampion, Player.ChampionAddLevel) = (false, GameMode.NoRun);
            Events.AddReward(prize);
            Player.OnSave();
        });
        MyReportManage.Instance.ChampionReward();
        Events.ShowRewardUI(prize, GiftType.Champion, () =>
        {
            if (m_isDispose) return;
            if (won >= battles.Length) Cup.Kick(1.3f);
            RefreshPage();
        });
    }

    /// <summary>Whoever has won all battles gets the cup first, and then what is in its chest.</summary>
    void TakePrize()
    {
        if (!HasPrize || Triumph.Active) return;
        if (Won >= battles.Length) RaiseCup();
        else ClaimStageReward();
    }

    /// <summary>It grows out of its place above the page, and waits a while for a press. The dark stays till the chest stands before it.</summary>
    void RaiseCup()
    {
        const double Dusk = .2, Rises = .5, Goes = .2, Stands = 5;
        const float Covered = .4f;
        Triumph.Active = true;
        PlaySound(AudioParams.Win);
        var story = Entrance();
        story.Insert(0, Triumph.FadeIn(Dusk));
        story.Insert(0, LargeCup.SlideTo(LargeCup.Anchored, Rises).From(Cup.Spot(Triumph)).Ease(Ease.OutBack));
        story.Insert(0, LargeCup.ScaleFrom(Cup.Height / LargeCup.Height, Rises).Ease(Ease.OutBack));
        story.Insert(Rises / 2, Praise.Pop(.3));
        story.Insert(Rises, () => PlaySound(AudioParams.CaiDai));
        foreach (var part in (Node[])[LargeCup, Praise]) story.Insert(Stands - Goes, part.ScaleTo(0, Goes).Ease(Ease.InBack));
        story.Insert(Stands, () =>
        {
            ClaimStageReward();
            After(Covered, () => Triumph.Active = false, gameTime: false);
        });
    }

    /// <summary>With what is won already, if anything.</summary>
    void GiveUp()
    {
        if (HasPrize)
        {
            TakePrize();
            return;
        }
        Leave(() =>
        {
            Player.EndTournament();
            if (MainUI.IsOpen) MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Main);
        });
    }

    // ---- out of here

    protected override IEnumerator? ClearAway() => TurnamentLoadUI.IsComing ? TurnamentLoadUI.WaitUntilShut() : null;

    /// <summary>The menu shows what is left, and whether something waits here.</summary>
    protected override void CloseBefore() => MsgDispatcher.SendMessage(GameEvent.OnCoinChange);

    /// <summary>The player turns to another page.</summary>
    public override void onClickBtnClose()
    {
        if (IsDecided) return;
        Player.IsChampion = false;
        Leave(() => { });
    }

    void onClickBtnClose_Self()
    {
        (Player.WinBackHome, Player.IsChampion) = (true, false);
        if (MainUI.IsOpen) MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Main);
        Leave(() => { });
    }

    /// <summary>Nothing is paid twice, and no level begins twice.</summary>
    void Leave(Action first) => Decide(() =>
    {
        first();
        // Whoever is quick turns to another page before this one is there.
        if (IsViewReady && !TurnamentLoadUI.IsComing)
            TopBg.SlideYTo(TopBg.Anchored.Y + Above, .16).Ease(Ease.InQuad).RealTime().Then(() => TopBg.Active = false);
        Close();
    });
}

/// <summary>A battle on the page: both flags, how it went, and its prize.</summary>
public sealed class TurnamentBattle : PartGroup
{
    const string Atlas = "turnament";

    [Part("BattleIcon_*")] Image icon = null!;
    [Part("LeftSlot_*")] Image player = null!;
    [Part("RightSlot_*")] Image opponent = null!;
    [Part("Right_*")] Image marker = null!;
    [Part("CoinIcon_*")] RectNode prize = null!;
    [Part("CoinTxt_*")] Label count = null!;
    [Part("More_*_", 2)] Image[] more = null!;
    [Part("MoreTxt_*_", 2)] Label[] moreCounts = null!;
    [Part("MoreLine_*_", 2)] Node[] moreLines = null!;
    [Part("Fill_*")] Node fill = null!;
    [Part("WinIcon_*")] Node tick = null!;
    [Part("LostIcon_*")] Node cross = null!;

    /// <summary>All that it holds, one below the other.</summary>
    public void ShowPrize(GiftRewardConfig? gift)
    {
        var items = gift?.ActivityReward ?? [];
        count.Text = items is [var first, ..] ? "x" + first.datas[1] : "";
        for (var i = 0; i < more.Length; i++)
        {
            moreLines[i].Active = i + 1 < items.Count;
            if (i + 1 >= items.Count) continue;
            more[i].ShowItem(items[i + 1].datas[0]);
            moreCounts[i].Text = PrizeSign.AmountOf(items[i + 1].datas[0], items[i + 1].datas[1]);
        }
    }

    /// <param name="number">Of this battle, from 1.</param>
    /// <param name="won">How many are won.</param>
    /// <param name="hasPrize">That of the last one waits.</param>
    /// <param name="isLost">The next one, at the first try.</param>
    public void Show(int number, int won, bool hasPrize, bool isLost)
    {
        var (isWon, isReached) = (number <= won, number <= Math.Max(0, won) + 1);
        var areas = Player.ChampionAreaList;
        icon.SetSprite(isReached ? "battleIcon" : "battleIcon_grey", Atlas);
        marker.SetSprite(isWon ? "right_grey" : $"right_{number}", Atlas);
        player.ShowFlag(Ranking.LocalPerson.area);
        if (isWon) opponent.ShowFlag(areas[number - 1]);
        else opponent.SetSprite("question", Atlas);
        fill.Active = tick.Active = isWon;
        cross.Active = isLost && number == won + 1;
        Beat(prize, hasPrize && number == won);
        Beat(icon.Node, !hasPrize && isReached && !isWon);
    }

    static void Beat(Node part, bool isOn)
    {
        part.StopTweens();
        part.LocalScale = Vector3.One;
        if (isOn) part.ScaleTo(1.5f, .2).Endless(backAndForth: true);
    }
}
