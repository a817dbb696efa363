namespace Varnlake.Tests.Journeys;

// What the player does with windows.
partial class Journey
{
    /// <summary>They want nothing from the player.</summary>
    static readonly string[] Quiet =
    [
        "GameUI", "BlackMaskUI", "EmptyQueueUI", "EmptyQueue2UI", "BotTagUI", "BotWhiteUI", "ComboNumUI", "FlyTipUI", "ToastUI", "LoadUI",
        "LittleShowUI", "PurseUI", "StepAddUI", "TipAddUI", "TurnamentAddUI",
    ];

    /// <summary>The ways on, best first.</summary>
    static readonly string[] WaysOn =
    [
        "BtnTip", "BtnClaim", "btn_Claim", "BtnReceive", "Get_Btn", "BtnStart", "BtnPlay", "btn_play", "BtnGet", "BtnJoin",
        "BtnCollect", "BtnOpen", "collectBtn", "HandBtn", "Btn", "BtnNext", "NextBtn", "BtnContinue", "BtnRestart", "BtnGiveUp",
        "BtnClose", "CloseBtn", "Btn_Close", "btn_Close", "Close_Btn", "BtnDirect",
    ];

    /// <summary>Where the menu leads besides the next level.</summary>
    static readonly string[] Sights =
    [
        "BtnSign", "BtnSavingPot", "BtnCollect", "BtnEvents", "BtnStarChallenge", "BtnBarrier", "BtnStarX", "BtnContinuousExchange", "BtnLightning",
        "Tog_Shop", "Tog_Theme", "Tog_Champion", "Tog_Rank",
    ];

    /// <summary>Seconds before a first press, in which all buttons come.</summary>
    const double Reading = 2;

    /// <summary>What the player has looked into since the last level.</summary>
    readonly HashSet<string> visited = [];

    BaseUI? looksAt, wished;
    double since;

    /// <summary>Windows without a way out, and how often they were met.</summary>
    public Dictionary<string, int> DeadEnds { get; } = [];

    /// <summary>Everything that came up, in its order.</summary>
    public List<string> Seen { get; } = [];

    /// <summary>The one that lies on top of the others, if any wants an answer.</summary>
    static BaseUI? FindWindow() => Windows.UIList.Values.Where(window => !Quiet.Contains(window.GetType().Name))
        .OrderBy(window => window.UINode).ThenBy(window => window.GetType().Name != "MainUI").LastOrDefault();

    void Press(BaseUI window)
    {
        var name = window.GetType().Name;
        if (looksAt != window)
        {
            (looksAt, since) = (window, time.Seconds);
            Seen.Add($"{Player.Level}:{name}");
            // In the menu people wait for what comes up by itself.
            Pass(name == "MainUI" ? 2 * Reading : Reading);
            if (FindWindow() != window || ComesByItself) return;
        }
        if (WayOn(window) is { } way) Click(way);
        Pass(.5);
        if (time.Seconds - since < Patience || Windows.GetUI(name) != window) return;
        DeadEnds[name] = DeadEnds.GetValueOrDefault(name) + 1;
        Windows.CloseForName(name);
    }

    public void OpenTournament()
    {
        Pass(2 * Reading);
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Champion);
        Until(() => Windows.GetUI("TurnamentUI") != null, "the tournament");
    }

    /// <summary>Out of a running level by its pause: "BtnHome" or "BtnRestart".</summary>
    public void LeaveLevel(string way)
    {
        // What the last one has brought comes first.
        for (var at = Minutes; FindWindow() != null || Game.GameState != GameState.Gaming; PlayOn())
            if (Minutes - at > LongestLevel) throw new TimeoutException($"The level never came: {Describe()}");
        // Levels with few moves show first what they want.
        if (Player.IsLevelStep && Controls("StepAddUI").Find(one => one.Node.Name == "BtnStart") is { } start) Click(start);
        PressIn(Player.IsChampion ? "TurnamentAddUI" : Player.IsLevelStep ? "StepAddUI" : "GameUI", "BtnSet");
        PressIn("GameSetUI", way);
        Pass(Reading);
    }

    public void PressIn(string window, string button)
    {
        Control? Find() => Controls(window).Find(one => one.Node.Name == button);
        Until(() => Find() != null, $"{button} of {window}");
        Pass(Reading);
        Click(Find()!);
    }

    void Click(Control control)
    {
        Engine.Input.Click(control.Node);
        while (Engine.Input.IsPlaying) Pass(Frame);
    }

    /// <summary>All that can be pressed.</summary>
    static List<Control> Controls(string name) => Windows.GetUI(name) is not { } window ? []
        : [.. Windows.GetUINode(window.UINode.ToString())?.Find(name)?.GetAllBelow<Control>()
            .Where(control => control.Interactable && control.Node.IsActive && control.Node.IsVisible()) ?? []];

    Control? WayOn(BaseUI window)
    {
        var name = window.GetType().Name;
        var controls = Controls(name);
        if (name == "MainUI" && IsCurious && FindSight(controls) is { } sight) return sight;
        if (Find("BtnBuy") is { } goOn && CanPay(name)) return goOn;
        if (name == "TurnamentFailUI" && Find("BtnAgain") is { } again && Player.Coin >= Player.ChampionRevivePrice) return again;
        // The piggy bank and a life are worth a little show. On a win it stops the pointer.
        if (name is "PigUI" or "BuyHpUI" or "SuccessUI" or "RankSuccessUI" or "StepWinUI" && Find("BtnAD") is { } show) return show;
        if (name == "ItemTipUI" && IsStuck && Find("BtnClose") is { } giveUp) return giveUp;
        if (name == "TurnamentUI" && (!IsCurious || Find("BtnOpen") != null && !visited.Add(name))) return FindTab("Tog_Main");
        // Levels with few moves go on until the player has had enough.
        if (Player.IsStep && Find("BtnHome") is { } home) return home;
        // Pages of the menu are left by its bar.
        return WaysOn.Select(Find).FirstOrDefault(way => way != null) ?? FindTab("Tog_Main");

        Control? Find(string way) => controls.Find(control => control.Node.Name == way && !IsCovered(control.Node.Parent!));
    }

    /// <summary>Nothing fits anywhere, and the booster for it is used up.</summary>
    static bool IsStuck => BoxContent.Instance?.Board is { HasMove: false } && Player.GetPropData(PropType.Refresh).count <= 0;

    static Control? FindTab(string name) => Controls("BotTagUI").Find(tab => tab.Node.Name == name);

    /// <summary>A gift of a list that is still locked, or has been taken.</summary>
    static bool IsCovered(Node gift)
    {
        string[] covers = ["ImgLock", "Item_Mask"];
        // The card may lie below the button that takes it.
        Node[] cards = [gift, .. gift.Children];
        return cards.Any(card => covers.Any(name => card.Find(name) is { IsActive: true } cover && cover.IsVisible()));
    }

    /// <summary>Going on with a lost level is what coins are for. The curious also pay for the tournament, and with stars.</summary>
    bool CanPay(string window)
    {
        if (window == "StarConvertUI") return true;
        // The first one is free, then one between two levels, also for those with a key.
        if (window == "TurnamentUI")
            return !Player.HasEnterChampion || IsCurious && Player.Coin >= Player.ChampionPrice && visited.Add(window);
        if (!window.EndsWith("FailUI")) return false;
        var canPay = Player.Coin >= (window == "TurnamentFailUI" ? Player.ChampionRevivePrice : Player.RevivePrice);
        if (looksAt != wished && !Player.IsChampion) Ledger.Wish(canPay);
        wished = looksAt;
        return canPay;
    }

    /// <summary>Something in the menu that the player hasn't looked into since the last level.</summary>
    Control? FindSight(List<Control> menu)
    {
        var next = menu.Concat(Controls("BotTagUI")).Where(sight => Sights.Except(visited).Contains(sight.Node.Name))
            .OrderBy(_ => random.Next()).FirstOrDefault();
        if (next != null) visited.Add(next.Node.Name);
        return next;
    }
}
