namespace Varnlake.UI.MainMenu;

/// <summary>The pause of a level. Whoever wants to leave it is told first what that costs, and that home costs nothing.</summary>
public sealed class GameSetUI : PauseUI
{
    [Part] UILangText Tittle;
    [Part] Node OriginBg, BtnGroup_1, BtnGroup_2, BtnGroup_3;
    [Part] RetrieveBg_1 RetrieveBg_1;
    [Part] RetrieveBg_2 RetrieveBg_2;
    [Part] Button BtnClose_Restart, BtnContinue_Restart, BtnClose_Home, BtnContinue_Home, BtnSave;

    /// <summary>What leaving costs; hidden where it costs nothing.</summary>
    [Part] Label CostsTxt;
    [Part("LifeCost_", 2)] Node[] LifeCosts;

    int restartPresses, homePresses;

    static bool Warns => Player.GetDesignMode() && Player.SetRetrive_1 && !Game.isUntouched;

    public GameSetUI() => ClosesBeside = true;

    protected override bool OffersBoosters => Player.IsPreviousOpen && Player.SetRetrive_2;

    protected override void OnCreate()
    {
        base.OnCreate();
        BtnGroup_2.Active = BtnGroup_3.Active = RetrieveBg_1.Node.Active = RetrieveBg_2.Node.Active = false;
        // Who has played elsewhere should not have to win these levels again to get to the menu.
        BtnSave.Node.Active = Player.LoginOpen && Player.Level <= Player.BackHomeLimit && Util.ReadLoginUserInfo() == null;
        OnClick(BtnSave, LoginCtr.Instance.ChooseAccount);
        Listen(GlobalEventType.LoginSynDataOver, () => BtnSave.Node.Active = false);
        OnClick(BtnContinue_Restart, Continue);
        OnClick(BtnContinue_Home, Continue);
        OnClick(BtnClose_Restart, Restart);
        OnClick(BtnClose_Home, GoHome);
    }

    /// <summary>Where players are warned, going home in spite of it gives the level up.</summary>
    protected override bool KeepsLevel => base.KeepsLevel && !Warns;

    protected override void ShowTexts()
    {
        var isFree = Game.isUntouched;
        var costs = (Player.IsChampion, Events.LossCostsLife, Events.HasStreak) switch
        {
            (true, _, _) => "Ui.LeaveBattle",
            (_, true, true) => "Ui.RestartBoth",
            (_, true, _) => "Ui.RestartCosts",
            (_, _, true) => "Ui.RestartStreak",
            _ => KeepsLevel && !isFree ? "Ui.RestartAnew" : "",
        };
        string[] told = isFree ? [costs == "" ? "" : "Ui.LeaveFree"] : [costs, KeepsLevel ? "Ui.HomeKeeps" : ""];
        CostsTxt.Text = string.Join('\n', told.Where(key => key != "").Select(Lang));
        CostsTxt.Node.Active = CostsTxt.Text != "";
        LifeCosts[0].Active = Events.LossCostsLife && !isFree;
        LifeCosts[1].Active = LifeCosts[0].Active && !KeepsLevel;
    }

    protected override void Restart()
    {
        if (!Warns) base.Restart();
        else if (++restartPresses == 1) Warn(RetrieveBg_1.Node, BtnGroup_2);
        else if (restartPresses == 2 && Events.HasStreak) Warn(RetrieveBg_2.Node, BtnGroup_2);
        else base.Restart();
    }

    /// <summary>Where boosters are offered before a level, those who would leave get a fresh start with them instead.</summary>
    protected override void GoHome()
    {
        if (!Warns || Player.IsChampion) base.GoHome();
        else if (++homePresses == 1) Warn(RetrieveBg_1.Node, BtnGroup_3);
        else if (homePresses == 2 && Events.HasStreak) Warn(RetrieveBg_2.Node, BtnGroup_3);
        else if (homePresses == 2 ? OffersBoosters : Player.IsPreviousOpen) base.Restart();
        else base.GoHome();
    }

    void Warn(Node panel, Node buttons)
    {
        Tittle.Key = "ExitLevel";
        OriginBg.Active = RetrieveBg_1.Node.Active = RetrieveBg_2.Node.Active = false;
        BtnGroup_1.Active = BtnGroup_2.Active = BtnGroup_3.Active = false;
        panel.Active = buttons.Active = true;
    }
}
