using Varnlake.UI.MainMenu;

namespace Varnlake;

// Levels that can't be won any more, the ways to go on with them, and the way out.
public sealed partial class GamControl
{
    int failGiftIndex;

    /// <summary>Which gift is offered after a defeat; the next question gets the next one.</summary>
    public int GameFailGiftIndex
    {
        get
        {
            var index = failGiftIndex++;
            if (failGiftIndex >= Settings.Giftpush.Length) failGiftIndex = 0;
            return index;
        }
    }

    // ---- the ends of a level

    public void OnTimeoutFail()
    {
        if (WasPaid) TimeRevive();
        else if (Stop()) Open(nameof(TimeFailUI), otherwise: () => GiveUp());
    }

    /// <summary>Nothing fits anywhere. Whoever knows the booster for it is offered that.</summary>
    public void OnStuckFail()
    {
        if (WasPaid)
        {
            StuckRevive();
            return;
        }
        if (!Stop()) return;
        if (Player.Level >= Player.RefreshConfig.unlockedLevel) MsgDispatcher.SendMessage(GameEvent.OpenStuckTip);
        else Open(nameof(TrapFailUI), otherwise: () => GiveUp());
    }

    public void OnStepFail()
    {
        if (WasPaid) StepRevive();
        else if (Stop()) Open(nameof(StepFailUI), otherwise: () => GiveUp());
    }

    public void OnChampionFail()
    {
        if (Stop()) LoseDuel();
    }

    /// <summary>Also for whoever is stuck and would rather not go on.</summary>
    public void LoseDuel()
    {
        UIModule.Close<TurnamentAddUI>();
        Open(nameof(TurnamentFailUI), otherwise: GoBackHome);
    }

    /// <summary>Only a level that runs can be lost.</summary>
    bool Stop()
    {
        if (GameState is GameState.Success or GameState.Pause) return false;
        OnGamePause();
        ChangeBgm(false);
        UIAudioManager.PlaySound(AudioParams.Timeout);
        return true;
    }

    // ---- going on, once that is paid for

    bool isPaid;

    /// <summary>The program has ended before the player got what he had paid for.</summary>
    bool WasPaid => isPaid && GameState == GameState.Gaming;

    /// <summary>Written down before the coins are gone.</summary>
    internal void NotePaid()
    {
        isPaid = true;
        BoxContent.Instance?.Save(atOnce: true);
    }

    public void TimeRevive() => GoOnWith(GameEvent.AddTimeRevive);
    public void StuckRevive() => GoOnWith(GameEvent.UseRefreshProp, true);
    public void StepRevive() => GoOnWith(GameEvent.StepRevive);
    public void SlotRevive() => GoOnWith(GameEvent.AddSlot);

    /// <summary>The last move may have been the slip. That costs nothing.</summary>
    internal void TakeBackMove()
    {
        OnGameResume();
        ChangeBgm(true);
        BoxContent.Instance?.TakeBack();
    }

    void GoOnWith(string help, params object[] args)
    {
        isPaid = false;
        MsgDispatcher.SendMessage(help, args);
        ReportRevive();
        OnGameResume();
        ChangeBgm(true);
    }

    // ---- giving up

    /// <summary>The last defeat has cost one.</summary>
    public bool HasLostLife { get; private set; }

    /// <summary>What a defeat costs.</summary>
    public void OnGameFail()
    {
        ForgetLevel();
        HasLostLife = Events.LossCostsLife;
        Events.ReduceHp();
        if (Player.IsOnRoad && !Player.IsHard) Events.SuccessiveLevel = 0;
        // An extra level has nothing to lose.
        if (Player.IsHard) Events.BankEggs();
        Events.CollectCount_Level = 0;
        Player.ClearHardGrade();
        Events.NoteLoss();
    }

    /// <summary>Boosters that the player has given for this attempt.</summary>
    internal List<PropType> PaidBoosters { get; set; } = [];

    /// <summary>Those that have come because they were free. While it is played their time runs.</summary>
    internal List<PropType> FreeBoosters { get; set; } = [];

    /// <summary>Home by the pause, as if the program had ended: the player goes on later where he has stopped.</summary>
    /// <returns>False when there is nothing to go on with: it has not begun, or is one that can't be put aside.</returns>
    internal bool PutAside()
    {
        // Ice waits for the first move, too.
        if (isUntouched && !Player.isFreezing) return false;
        BoxContent.Instance?.Save(atOnce: true);
        return FindLeft(Player.Mode) != null;
    }

    /// <summary>The attempt ends in its pause. Until the first move that costs nothing, and boosters come back.</summary>
    internal void LeaveLevel()
    {
        if (!isUntouched)
        {
            // Whoever begins anew finds the same ones again.
            Events.CollectCount_Level = 0;
            OnGameFail();
            return;
        }
        ForgetLevel();
        HasLostLife = false;
        foreach (var booster in PaidBoosters) Player.AddProp(booster, 1);
        PaidBoosters = [];
    }

    /// <summary>The player has had enough of this attempt: the level counts as lost and begins anew.</summary>
    /// <param name="keepsHard">A hard level comes again; if not, the normal one in its place.</param>
    public void GiveUp(bool keepsHard = false)
    {
        // The same eggs are there again.
        if (keepsHard) Events.CollectCount_Level = 0;
        OnGameFail();
        ReportGameFail();
        Player.IsHard &= keepsHard;
        TryAgain(RestartType.None);
        OnGameResume();
        EnterNextLevel();
    }

    /// <summary>The same, but he wants to see something else.</summary>
    public void GiveUpAndGoHome()
    {
        OnGameFail();
        ReportGameFail();
        BreakOff();
    }

    /// <summary>Home from the midst of a level.</summary>
    internal void BreakOff()
    {
        if (Player.IsLevelStep) UIModule.Close<StepAddUI>();
        ClearUILimit();
        GoBackHome();
    }

    /// <summary>The level is built anew after a defeat. Its windows ask for that as soon as they come.</summary>
    public void TryAgain(RestartType type)
    {
        ReportGameRestart(type);
        previousFailCycle = GameCycle + 1;
        OnGameRestart(type);
    }
}
