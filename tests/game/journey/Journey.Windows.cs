namespace Varnlake.Tests.Journeys;

// What the player does with windows.
partial class Journey
{
    /// <summary>They want nothing from the player.</summary>
    static readonly string[] Quiet =
        ["GameUI", "BlackMaskUI", "EmptyQueueUI", "EmptyQueue2UI", "BotTagUI", "BotWhiteUI", "ComboNumUI", "FlyTipUI", "ToastUI", "LoadUI", "StepAddUI", "TipAddUI", "TurnamentAddUI"];

    /// <summary>The ways on, best first.</summary>
    static readonly string[] WaysOn =
    [
        "BtnTip", "BtnStart", "BtnPlay", "BtnGet", "BtnJoin", "collectBtn", "HandBtn", "Btn", "BtnNext", "NextBtn", "BtnContinue", "BtnRestart",
        "BtnGiveUp", "BtnClose", "CloseBtn", "Btn_Close", "BtnDirect",
    ];

    /// <summary>Seconds before a first press, in which all buttons come.</summary>
    const double Reading = 2;

    BaseUI? looksAt;
    double since;

    /// <summary>Windows without a way out, and how often they were met.</summary>
    public Dictionary<string, int> DeadEnds { get; } = [];

    /// <summary>Everything that came up, in its order.</summary>
    public List<string> Seen { get; } = [];

    /// <summary>The one that lies on top of the others, if any wants an answer.</summary>
    static BaseUI? FindWindow() => Windows.UIList.Values.Where(window => !Quiet.Contains(window.GetType().Name))
        .OrderBy(window => window.UINode).LastOrDefault();

    void Press(BaseUI window)
    {
        var name = window.GetType().Name;
        if (looksAt != window)
        {
            (looksAt, since) = (window, time.Seconds);
            Seen.Add($"{Player.Level}:{name}");
            Pass(Reading);
        }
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

    Button? WayOn(BaseUI window)
    {
        if (Windows.GetUINode(window.UINode.ToString())?.Find(window.GetType().Name) is not { } view) return null;
        var buttons = view.GetAllBelow<Button>().Where(button => button.Node.IsActive && button.Node.IsVisible()).ToList();
        if (buttons.Find(button => button.Node.Name == "BtnBuy") is { } goOn && window.GetType().Name.EndsWith("FailUI"))
        {
            var canPay = Player.Coin >= Player.RevivePrice;
            if (looksAt != wished) Ledger.Wish(canPay);
            wished = looksAt;
            if (canPay) return goOn;
        }
        // Levels with few moves go on until the player has had enough.
        if (Player.IsStep && buttons.Find(button => button.Node.Name == "BtnHome") is { } home) return home;
        return WaysOn.Select(name => buttons.Find(button => button.Node.Name == name)).FirstOrDefault(button => button != null);
    }

    BaseUI? wished;
}
