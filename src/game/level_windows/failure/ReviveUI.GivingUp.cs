namespace Varnlake.UI.MainMenu;

// Giving up: what is lost comes first, then the streak, then the level begins anew.
public abstract partial class ReviveUI
{
    /// <summary>Where the way out makes room for the way home.</summary>
    const float BesideHome = 66;

    Node? shown;

    void InitRetrieve()
    {
        var bonuses = Settings.SuccessiveInfo;
        for (var i = 0; i < StreakTxts.Length; i++) StreakTxts[i].Text = i < bonuses.Length ? $"+{bonuses[i]}" : "";
        RetrieveBg_1.Node.Active = RetrieveBg_2.Node.Active = false;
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

    /// <summary>The buttons stay where they are; what stands above them changes, and the title with it.</summary>
    void Show(Node panel)
    {
        const double Goes = .08, Comes = .12;
        var last = shown;
        NameGiveUp(isOffer: Player.GetDesignMode() && panel == OriginBg);
        (shown, panel.Active) = (panel, true);
        if (last == null) return;
        StepBackWithOffers();
        ShowHome(panel);
        // A sheet knows what is lost once it is there.
        var title = panel == RetrieveBg_2.Node ? "Ui.Streak" : RetrieveBg_1.IsFree ? "Ui.TryAgain" : "Ui.RestartAsk";
        Fade(last, 0, Goes).Then(() => last.Active = false);
        Fade(Tittle.Node, 0, Goes).Then(() =>
        {
            Tittle.Key = title;
            Fade(Tittle.Node, 1, Comes);
        });
        panel.SpringIn().Delay(Goes);
        panel.Need<CanvasGroup>().Alpha = 0;
        Fade(panel, 1, Comes).Delay(Goes);
    }

    /// <summary>Whoever has declined is asked for his decision, not sold the same once more: the way out is the larger one now.</summary>
    void StepBackWithOffers()
    {
        const double Turn = .2;
        const float Less = .68f, More = 1.3f;
        WaysOn.ScaleTo(Less, Turn).Ease(Ease.OutQuad).RealTime();
        WayOut.ScaleTo(More, Turn).Ease(Ease.OutBack).RealTime();
    }

    /// <summary>After all that leaving costs has been said. From the first level the menu would only send him back.</summary>
    void ShowHome(Node panel)
    {
        const double Comes = .2;
        if (Player.Level == 1 || Events.HasStreak && panel != RetrieveBg_2.Node) return;
        BtnHome.Node.Active = true;
        BtnHome.Node.Pop(Comes).RealTime();
        WayOut.SlideXTo(BesideHome, Comes).Ease(Ease.OutQuad).RealTime();
    }

    /// <summary>An offer is declined. From then on the question is whether to begin anew, and what that costs.</summary>
    void NameGiveUp(bool isOffer)
    {
        GiveUp.Node.GetBelow<UILangText>(inactiveToo: true)!.Key =
            isOffer ? "Ui.NoThanks" : Player.IsHard && EndsHardLevel ? "Ui.PlainLevel" : "Ui.Restart";
        foreach (var cost in LifeCosts) cost.Active = !isOffer && Events.LossCostsLife;
        RunningGame.Get<DoubleClick>().TurnPage();
    }

    /// <summary>Whoever is quick turns round what is still on its way.</summary>
    static Tween Fade(Node part, float alpha, double seconds)
    {
        var all = part.Need<CanvasGroup>();
        all.StopTweens();
        return all.FadeTo(alpha, seconds).RealTime();
    }

    /// <summary>If an advert may come, the window goes at once, and what follows waits until that has had its chance.</summary>
    void Restart() => Decide(() =>
    {
        InsertManager.Instance.CallEvent(NOTFICTION.Level_Fail_Restart);
        GamControl.AfterAdvert(DoRestart, Vanish);
    });

    void GoHome() => Decide(() => GamControl.AfterAdvert(() =>
    {
        Close();
        Game.GiveUpAndGoHome();
    }, Vanish));

    void DoRestart()
    {
        Game.GiveUp(keepsHard: !EndsHardLevel);
        Close();
    }

    /// <summary>Whoever loses a hard level plays the plain one.</summary>
    protected virtual bool EndsHardLevel => true;
}
