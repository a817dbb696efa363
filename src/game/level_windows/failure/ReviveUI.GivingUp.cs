namespace Varnlake.UI.MainMenu;

// Giving up: what is lost comes first, then the streak, then the level begins anew.
public abstract partial class ReviveUI
{
    void InitRetrieve()
    {
        var bonuses = Settings.SuccessiveInfo;
        for (var i = 0; i < StreakTxts.Length; i++) StreakTxts[i].Text = i < bonuses.Length ? $"+{bonuses[i]}" : "";
        Show(OriginBg);
    }

    void OnClickGiveUp()
    {
        if (IsDecided) return;
        if (!Player.GetDesignMode()) Restart();
        else if (++giveUpClicks == 1) Show(RetrieveBg_1.Node);
        else if (giveUpClicks == 2 && Events.HasStreak) Show(RetrieveBg_2.Node);
        else Restart();
    }

    /// <summary>The buttons stay where they are; only what stands above them changes, and the title with it.</summary>
    void Show(Node panel)
    {
        foreach (var one in (Node[])[OriginBg, RetrieveBg_1.Node, RetrieveBg_2.Node]) one.Active = one == panel;
        if (panel == OriginBg) return;
        Tittle.Key = panel == RetrieveBg_2.Node ? "Ui.Streak" : RetrieveBg_1.IsFree ? "Ui.Again" : "ExitLevel";
        panel.SpringIn();
        panel.Need<CanvasGroup>().FadeTo(1, .12).From(0).RealTime();
    }

    /// <summary>If an advert may come, the window goes at once, and what follows waits until that has had its chance.</summary>
    void Restart() => Decide(() =>
    {
        InsertManager.Instance.CallEvent(NOTFICTION.Level_Fail_Restart);
        GamControl.AfterAdvert(DoRestart, Vanish);
    });

    void DoRestart()
    {
        Game.GiveUp(keepsHard: !EndsHardLevel);
        Close();
    }

    /// <summary>Whoever loses a hard level plays the plain one.</summary>
    protected virtual bool EndsHardLevel => true;
}
