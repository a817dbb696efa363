namespace Varnlake.UI.MainMenu;

/// <summary>Before a level, with the streak of wins and what it brings, or with a kind word for who has just lost a life.</summary>
public sealed class Ahead2UI : AheadUI
{
    [Part] Node SuccessiveBg, HpBg, HpInfo;
    [Part] Image SuccessiveFill;
    [Part] Button BtnSuccessiveTip;
    [Part("time_txt", 3, 1)] Label[] StreakTxts;
    [Part] Label HpLostTxt, HpLeftTxt;
    [Part] Image HpLostIcon;

    protected override (float Hole, float High, float Low) TipHeights => (-100, 200, 114);
    protected override float CoveredByAdvert => 0;

    private protected override Node[] TipRoom => [.. base.TipRoom, SuccessiveBg, HpBg];

    protected override void ShowTexts()
    {
        base.ShowTexts();
        HpLostTxt.Text = Lang(Game.HasLostLife ? "Ui.LifeLost" : "Ui.LifeKept");
        HpLeftTxt.Node.Active = !Events.IsInfiniteHp;
        HpInfo.Active = Game.HasLostLife;
        if (!Game.HasLostLife) HpLostIcon.SetSprite(Events.HeartSprite, "useitem");
    }

    /// <summary>The drivers of the car race are there instead.</summary>
    private protected override void ShowNobody()
    {
        if (Events.IsBarrierRacing) ShowRacers();
    }

    protected override void ShowLevelInfo()
    {
        base.ShowLevelInfo();
        var bonuses = Settings.SuccessiveInfo;
        for (var i = 0; i < StreakTxts.Length; i++) StreakTxts[i].Text = i < bonuses.Length ? $"+{bonuses[i]}" : "";
        OnClick(BtnSuccessiveTip, ExplainStreak);
    }

    /// <summary>A loss is told once.</summary>
    protected override void InitCloseState()
    {
        base.InitCloseState();
        var hasLost = Game.previousFailCycle == Game.GameCycle;
        HpBg.Active = hasLost && Events.HasLives;
        SuccessiveBg.Active = !HpBg.Active;
        if (hasLost) Game.previousFailCycle = -1;
        // They come back while the player looks.
        if (HpBg.Active) NowAndEverySecond(ShowLives, gameTime: false);
        else SuccessiveFill.FillUp((Streak - 1f) / ActMode.LongestStreak, (float)Streak / ActMode.LongestStreak, 1);
    }

    void ShowLives() => HpLeftTxt.Text = Lang("Ui.LivesLeft").Replace("XX", Events.GetHp());

    /// <summary>The player has just lost a life, and may have had enough.</summary>
    internal bool TellsOfLoss => HpBg.Active;

    static int Streak => Events.SuccessiveLevel;

    void ExplainStreak()
    {
        StepBack();
        Module.Show<SuccessiveTipUI>()!.CloseAction += StepForward;
    }

    protected override void OnClickClose(bool isJoining)
    {
        if (!isJoining || Module.GetUI<BotTagUI>() == null) Module.Show<BotTagUI>();
        base.OnClickClose(isJoining);
    }
}
