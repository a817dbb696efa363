using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.Journeys;

// What the player does with windows.
partial class Journey
{
    /// <summary>They want nothing from the player.</summary>
    static readonly string[] Quiet =
        ["GameUI", "BlackMaskUI", "EmptyQueueUI", "EmptyQueue2UI", "BotTagUI", "BotWhiteUI", "ComboNumUI", "FlyTipUI", "ToastUI", "LoadUI", "LittleShowUI", "StepAddUI", "TipAddUI", "TurnamentAddUI"];

    /// <summary>The ways on, best first.</summary>
    static readonly string[] WaysOn =
    [
        "BtnTip", "BtnStart", "BtnPlay", "BtnGet", "BtnJoin", "collectBtn", "HandBtn", "Btn", "BtnNext", "NextBtn", "BtnContinue", "BtnRestart",
        "BtnGiveUp", "BtnClose", "CloseBtn", "Btn_Close", "BtnDirect",
    ];

    /// <summary>Seconds before a first press, in which all buttons come.</summary>
    const double Reading = 2;

    BaseUI? looksAt, wished;
    double since;

    /// <summary>Windows without a way out, and how often they were met.</summary>
    public Dictionary<string, int> DeadEnds { get; } = [];

    /// <summary>Everything that came up, in its order.</summary>
    public List<string> Seen { get; } = [];

    /// <summary>The one that lies on top of the others, if any wants an answer.</summary>
    static BaseUI? FindWindow() => Windows.UIList.Values.Where(window => !Quiet.Contains(window.GetType().Name))
        .OrderBy(window => window.UINode).ThenBy(window => window is not MainUI).LastOrDefault();

    void Press(BaseUI window)
    {
        var name = window.GetType().Name;
        if (looksAt != window)
        {
            (looksAt, since) = (window, time.Seconds);
            Seen.Add($"{Player.Level}:{name}");
            // In the menu people wait for what comes up by itself.
            Pass(window is MainUI ? 2 * Reading : Reading);
            if (FindWindow() != window || Windows.GetUI("EmptyQueueUI") != null) return;
        }
        if (LeavesTournament(window)) return;
        if (WayOn(window) is { } button)
        {
            Engine.Input.Click(button.Node);
            while (Engine.Input.IsPlaying) Pass(Frame);
        }
        Pass(.5);
        if (time.Seconds - since < Patience || Windows.GetUI(name) != window) return;
        DeadEnds[name] = DeadEnds.GetValueOrDefault(name) + 1;
        Windows.CloseForName(name);
    }

    /// <summary>Out of a running level by its pause: "BtnHome" or "BtnRestart".</summary>
    public void LeaveLevel(string way)
    {
        Until(() => FindWindow() == null && Game.GameState == GameState.Gaming, "the level");
        PressIn(Player.IsChampion ? nameof(TurnamentAddUI) : nameof(GameUI), "BtnSet");
        PressIn("GameSetUI", way);
        Pass(Reading);
    }

    void PressIn(string window, string button)
    {
        Button? Find() => Windows.GetUI(window) is { } open ? Buttons(open).Find(one => one.Node.Name == button) : null;
        Until(() => Find() != null, $"{button} of {window}");
        Pass(Reading);
        Engine.Input.Click(Find()!.Node);
        while (Engine.Input.IsPlaying) Pass(Frame);
    }

    static List<Button> Buttons(BaseUI window) =>
        [.. Windows.GetUINode(window.UINode.ToString())?.Find(window.GetType().Name)?.GetAllBelow<Button>()
            .Where(button => button.Node.IsActive && button.Node.IsVisible()) ?? []];

    Button? WayOn(BaseUI window)
    {
        var buttons = Buttons(window);
        if (window is TurnamentUI) return WayOnInTournament(buttons);
        if (buttons.Find(button => button.Node.Name == "BtnBuy") is { } goOn && window.GetType().Name.EndsWith("FailUI"))
        {
            var canPay = Player.Coin >= Player.RevivePrice;
            if (looksAt != wished) Ledger.Wish(canPay);
            wished = looksAt;
            if (canPay) return goOn;
        }
        // The piggy bank is worth a little show.
        if (window is PigUI && buttons.Find(button => button.Node.Name == "BtnAD") is { } show) return show;
        // Levels with few moves go on until the player has had enough.
        if (Player.IsStep && buttons.Find(button => button.Node.Name == "BtnHome") is { } home) return home;
        return WaysOn.Select(name => buttons.Find(button => button.Node.Name == name)).FirstOrDefault(button => button != null);
    }
}
