namespace Varnlake.UI.MainMenu;

// Giving up: the level begins anew. Whoever has a streak of wins hears first what is lost, and sees it run out.
public abstract partial class ReviveUI
{
    const float StreakEnds = 1.2f;

    void InitRetrieve()
    {
        var bonuses = ConfigMgr.Instance.setConfig.SuccessiveInfo;
        for (var i = 0; i < StreakTxts.Length; i++) StreakTxts[i].Text = i < bonuses.Length ? $"+{bonuses[i]}" : "";
        Show(OriginBg);
    }

    /// <summary>The life stands on the button, and stars come again with the next attempt: only a streak is worth a question.</summary>
    void OnClickGiveUp()
    {
        if (isDecided) return;
        if (!Player.GetDesignMode() || !Events.HasStreak) Restart();
        else if (giveUpClicks++ == 0) Show(RetrieveBg_1.Node);
        else EndStreak();
    }

    void EndStreak()
    {
        Show(RetrieveBg_2.Node);
        // Nobody has to confirm it once more. A video would be watched for nothing by now.
        Root.Need<CanvasGroup>().Interactable = false;
        foreach (var way in (Control[])[BtnBuy, BtnAD, BuyGrey, GiveUp]) way.Node.ScaleTo(0, .2).Ease(Ease.InBack).RealTime();
        After(StreakEnds, Restart, gameTime: false);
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
    void Restart()
    {
        isDecided = true;
        InsertManager.Instance.CallEvent(NOTFICTION.Level_Fail_Restart);
        GamControl.AfterAdvert(DoRestart, Vanish);
    }

    void DoRestart()
    {
        Game.GiveUp(keepsHard: !EndsHardLevel);
        Close();
    }

    /// <summary>Whoever loses a hard level plays the plain one.</summary>
    protected virtual bool EndsHardLevel => true;
}
