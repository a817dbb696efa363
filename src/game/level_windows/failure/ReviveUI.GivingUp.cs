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
        // A sheet with nothing on it would only ask twice for the streak.
        if (giveUpClicks == 0 && Events.HasStreak && !RetrieveBg_1.HasLoss) giveUpClicks++;
        if (!Player.GetDesignMode() || giveUpClicks == 0 && RetrieveBg_1.IsFree) Restart();
        else if (giveUpClicks++ == 0) Show(RetrieveBg_1.Node);
        else if (giveUpClicks == 2 && Events.HasStreak) Show(RetrieveBg_2.Node);
        else Restart();
    }

    /// <summary>The buttons stay where they are; only what stands above them changes, and the title with it.</summary>
    void Show(Node panel)
    {
        if (panel != OriginBg) Tittle.Key = panel == RetrieveBg_1.Node ? "ExitLevel" : "Ui.Streak";
        foreach (var one in (Node[])[OriginBg, RetrieveBg_1.Node, RetrieveBg_2.Node]) one.Active = one == panel;
        if (panel == OriginBg) return;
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
