namespace Varnlake.Tests.Journeys;

// What must hold, whatever the player does.
partial class Journey
{
    /// <summary>Seconds for which it may be dark without a window, or hands be kept off.</summary>
    const double LongestDark = 2, LongestLock = 8;

    /// <summary>Where these buttons are, somebody plays.</summary>
    static readonly string[] OnField = ["GameUI", "TipAddUI", "TurnamentAddUI", "BotWhiteUI", "ComboNumUI"];

    /// <summary>Those settings lie across the shop of a level.</summary>
    static readonly string[] OverShop = ["SetUI", "ChangeNameUI"];

    readonly HashSet<string> found = [];
    Dictionary<string, int> known = [];
    double watchedAt, lightAt, freeAt;
    bool isWatching;

    static Dictionary<string, int> Holdings() => new()
    {
        ["levels"] = Player.Level,
        ["coins"] = Player.Coin,
        ["stars"] = Player.Star,
        ["lives"] = Known.Events.Hp,
        ["keys"] = Player.Ckey,
        ["saved coins"] = Player.SavingGoldCount,
        ["boosters"] = Player.PropList.Sum(prop => prop.count),
    };

    void BeginWatching()
    {
        (known, isWatching) = (Holdings(), true);
        watchedAt = lightAt = freeAt = Engine.Clock.UnscaledTime;
    }

    void Tick(double seconds)
    {
        Engine.Step(seconds);
        if (isWatching && Engine.Clock.UnscaledTime - watchedAt > .2) Watch();
    }

    void Watch()
    {
        watchedAt = Engine.Clock.UnscaledTime;
        var has = Holdings();
        foreach (var (what, count) in has)
            if (count < 0) Find($"Less than no {what}");
        if (has["levels"] < known["levels"]) Find("The road leads back");
        known = has;
        if (Windows.GetUI("BlackMaskUI") == null || Windows.IsGameCovered || Windows.IsSomebodyComing) lightAt = watchedAt;
        if (!Engine.Pointer.IsLocked) freeAt = watchedAt;
        if (watchedAt - lightAt > LongestDark) Find("Dark without a window");
        if (watchedAt - freeAt > LongestLock) Find("Hands off for ever");
    }

    void Find(string what)
    {
        if (found.Add(what))
            Errors.Add($"{what}: act {acts} of player {seed}, level {Player.Level}, {Game.GameState}, {string.Join(' ', Windows.UIList.Keys)}, "
                + $"after {string.Join(", ", lately)}");
    }

    /// <summary>Once everything has come to its end.</summary>
    void CheckRest()
    {
        // Some things take longer, such as a little film and what it was watched for.
        const double Rests = 7, Longer = 6;
        var rests = Rests;
        // One that was just asked for has to come first.
        Wait(1);
        for (; Windows.GetUI("LittleShowUI") != null; rests = Rests + Longer) Wait(1);
        Wait(rests);
        if (IsAnyCountOff() || Pressable().Count == 0) Wait(Longer);
        if (IsAnyCountOff()) Find("A counter doesn't tell how many coins there are");
        var all = Pressable();
        // The dark behind a window can be seen between its parts.
        var windows = all.Where(IsInWindow).Select(WindowOf).Distinct().Except(["BotTagUI", "ToastUI", "BlackMaskUI"]).ToList();
        if (windows.Count > 1 && !windows.Exists(OverShop.Contains)) Find($"{string.Join(" and ", windows)} lie across each other");
        if (windows is ["MainUI"] && !all.Exists(node => node.Name == "BtnStart")) Find("The menu leads to no level");
        if (windows.Count == 0 && !CanPlay()) Find("At rest nothing can be pressed");
    }

    static bool IsAnyCountOff()
    {
        string[] others = ["StarConvertUI", "SuccessUI", "RankSuccessUI", "StepWinUI", "TurnamentWinUI"];
        // Some are still in a present.
        var seen = Player.Coin - Game.FirstCoins - Windows.UIList.Values.OfType<IPresent>().Sum(present => present.CoinsInside);
        return !Known.Events.HasLatePrizes && Windows.canvas!.GetAllBelow<Label>().Exists(label => label.Node.Name == "CoinTxt" && label.Node.IsSeen()
            && !others.Contains(WindowOf(label.Node)) && label.Text != $"{seen}");
    }

    // ---- what lies under the pointer

    static Vector2 MiddleOf(Node node) => ((RectNode)node).ToScreen(((RectNode)node).Box.Center);

    /// <summary>All that would hear a click in its middle.</summary>
    static List<Node> Pressable() => Engine.Pointer.IsLocked ? [] : [.. Windows.canvas!.GetAllBelow<IClickHandler>().OfType<Component>()
        .Where(part => part.IsLive && part is not Control { Interactable: false }).Select(part => part.Node).Distinct()
        .Where(node => node is RectNode && node.IsSeen() && MiddleOf(node) is var at && Engine.Screen.Contains(at)
            && Hearing(Engine.Pointer.HitAt(at)) == node)];

    static Node? Hearing(Node? hit)
    {
        Node? heard = null;
        for (var at = hit; at != null; at = at.Parent)
        {
            if (at.Get<CanvasGroup>() is { IsLive: true, Interactable: false }) return null;
            foreach (var part in at.Components)
                if (part is IClickHandler && part.IsLive) heard ??= at;
        }
        return heard;
    }

    /// <summary>The view that it belongs to.</summary>
    static string WindowOf(Node node)
    {
        while (node.Parent is { } above && !Enum.IsDefined(typeof(EUINode), above.Name)) node = above;
        return node.Name.Replace("(Clone)", "");
    }

    static bool IsInWindow(Node node) =>
        WindowOf(node) is var window && (window == "StepAddUI" ? node.Name == "BtnStart" : !OnField.Contains(window));

    static Vector2 OnScreen(Vector3 place)
    {
        var seen = BoxContent.Instance!.sceneCamera!.ToScreen(place);
        return new Vector2(seen.X, seen.Y);
    }

    /// <summary>Some good lies within reach.</summary>
    static bool CanPlay() => Game.GameState == GameState.Gaming && !Game.IsInTheMainUI && BoxContent.Instance?.Board is { IsWon: false } board
        && board.Reachable.Select(good => OnScreen(good.EffectPos)).Any(at => Engine.Screen.Contains(at) && !Engine.Pointer.IsOverInterface(at));
}
