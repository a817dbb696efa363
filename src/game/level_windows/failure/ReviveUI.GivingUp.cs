namespace Varnlake.UI.MainMenu;

// Giving up: what is lost comes first, then the level begins anew.
public abstract partial class ReviveUI
{
    /// <summary>To the right, where the way home stands beside it.</summary>
    const float BesideHome = 68;

    /// <summary>
    /// What a loss costs stands on the buttons. Where it costs nothing a sheet of its own says so. It stays so, also when endless lives end
    /// meanwhile.
    /// </summary>
    readonly bool asksAgain = Player.GetDesignMode() && !Events.LossCostsLife && !Events.HasStreak && Events.EggsAtStake == 0;

    [Part] Label StreakEnds, EggCost;

    Node? shown;
    string offerTitle = "";

    void InitRetrieve()
    {
        var bonuses = Settings.SuccessiveInfo;
        for (var i = 0; i < StreakTxts.Length; i++) StreakTxts[i].Text = i < bonuses.Length ? $"+{bonuses[i]}" : "";
        (RetrieveBg_1.Node.Active, RetrieveBg_2.Node.Active) = (false, Events.HasStreak);
        Show(OriginBg);
    }

    void OnClickGiveUp()
    {
        if (IsDecided) return;
        if (asksAgain && ++giveUpClicks == 1) Show(RetrieveBg_1.Node);
        else Restart(keepsHard: !EndsHardLevel);
    }

    /// <summary>He would rather go on after all: what helps is held out once more.</summary>
    void Reconsider()
    {
        if (IsDecided || giveUpClicks == 0) return;
        giveUpClicks = 0;
        Show(OriginBg);
    }

    void Show(Node panel)
    {
        const double Goes = .08, Comes = .12;
        var (last, isOffer) = (shown, panel == OriginBg);
        NameGiveUp(isOffer: asksAgain && isOffer);
        (shown, panel.Active) = (panel, true);
        if (last == null)
        {
            offerTitle = Tittle.Key;
            return;
        }
        ShowWays(isOffer);
        var title = isOffer ? offerTitle : LeavesHardLevel ? "Ui.NiceTry" : "Ui.TryAgain";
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

    /// <summary>
    /// Whoever has declined is asked for his decision, not sold the same once more: the way on lies behind the cross now. Home is there, too;
    /// from the first level the menu would only send him back.
    /// </summary>
    void ShowWays(bool isOffer)
    {
        const double Turn = .2;
        const float Second = .4f;
        var isHomeNamed = !isOffer && Player.Level > 1;
        Come(WaysOn, isOffer);
        Come(BtnBack.Node, !isOffer);
        Come(BtnAgain.Node, !isOffer && LeavesHardLevel);
        Come(BtnHome.Node, isHomeNamed);
        // Whoever is quick presses once more where he has just declined. There is nothing until he has seen what it says now.
        GiveUp.Node.StopTweens();
        (GiveUp.Node.Active, GiveUp.Node.LocalScale) = (isOffer, Vector3.One);
        if (!isOffer) After(Second, ShowGiveUpButton, gameTime: false);
        WayOut.SlideXTo(isHomeNamed ? BesideHome : 0, Turn).Ease(Ease.OutQuad).RealTime();

        static void Come(Node way, bool isThere)
        {
            if (way.Active == isThere) return;
            way.Active = isThere;
            if (isThere) way.Pop(Turn).RealTime();
        }
    }

    /// <summary>An offer is declined. From then on the question is whether to begin anew, and what that costs.</summary>
    void NameGiveUp(bool isOffer)
    {
        GiveUp.Node.GetBelow<UILangText>(inactiveToo: true)!.Key =
            isOffer ? "Ui.NoThanks" : LeavesHardLevel ? "Ui.PlainLevel" : "Ui.Restart";
        foreach (var cost in LifeCosts) cost.Active = !isOffer && Events.LossCostsLife;
        (EggCost.Node.Parent!.Active, EggCost.Text) = (!isOffer && !asksAgain && Events.EggsAtStake > 0, $"-{Events.EggsAtStake}");
        StreakEnds.Node.Active = !isOffer && !asksAgain && Events.HasStreak;
        var wins = Events.SuccessiveLevel;
        StreakEnds.Text = Lang(wins > 1 ? "Ui.StreakEnds" : "Ui.StreakAtStake").Replace("XX", wins.ToString());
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
    void Restart(bool keepsHard) => Decide(() =>
    {
        InsertManager.Instance.CallEvent(NOTFICTION.Level_Fail_Restart);
        GamControl.AfterAdvert(() =>
        {
            Game.GiveUp(keepsHard);
            Close();
        }, Vanish);
    });

    void GoHome() => Decide(() => GamControl.AfterAdvert(() =>
    {
        Close();
        Game.GiveUpAndGoHome();
    }, Vanish));

    /// <summary>Whoever loses a hard level plays the plain one, or tries it once more.</summary>
    protected virtual bool EndsHardLevel => true;

    bool LeavesHardLevel => Player.IsHard && EndsHardLevel;
}
