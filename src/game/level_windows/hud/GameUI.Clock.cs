namespace Varnlake.UI.MainMenu;

// The clock of the level. Whatever counts in seconds of play does so in its tick.
public sealed partial class GameUI
{
    const int LastSeconds = 30, TimeToGoOn = 61;
    const float Rock = 20;
    const double WindUpTime = 0.5;

    [Part] RectNode Clock;
    [Part] Label CountDownTxt;
    [Part] Image CountDownFill;

    int secondTimerId, insertCountdown;

    /// <summary>What the level allows, and what is left of it.</summary>
    int fullDuration, gameDuration;
    Sequence? clockShake;

    /// <summary>Seconds played in this attempt.</summary>
    public int realCostTime;

    /// <summary>For what flies there or comes from there; none while there is none to be seen.</summary>
    internal static RectNode? SeenClock =>
        Module.GetUI<GameUI>() is { IsViewReady: true, Clock: { IsActive: true } clock } ? clock : null;

    /// <summary>Some levels are played without hurry.</summary>
    bool HasLimit => fullDuration > 0;

    static TimeModule Timers => GameFrameEntry.GetModule<TimeModule>();

    void SetUpClock()
    {
        Listen(GameEvent.AddTime, AddTime);
        Listen(GameEvent.AddTimeRevive, () => SetTime(Math.Max(gameDuration, TimeToGoOn)));
        AtEnd(() => GameFrameEntry.HaveModule<TimeModule>()?.RemoveEngineTimer(secondTimerId));
    }

    void StartClock()
    {
        Timers.RemoveEngineTimer(secondTimerId);
        (whiteTipTime, realCostTime, insertCountdown, HasGiftComing) = (Player.WhiteTipCD, 0, Settings.InserCD, false);
        fullDuration = gameDuration = Player.CurrentLevelConfig.duration;
        EndFreeze();
        ClearFrost();
        StopClockShake();
        TakeUpClock();
        ShowTime();
        if (HasLimit) WindUp();
        secondTimerId = Timers.AddEngineEverySecondTimer(true, Tick);
    }

    /// <summary>Seconds, and one more; a minute without any.</summary>
    public void AddTime(object[]? args) => SetTime(gameDuration + (args is [int seconds, ..] ? seconds + 1 : TimeToGoOn));

    void SetTime(int seconds)
    {
        if (!HasLimit) return;
        gameDuration = seconds;
        StopClockShake();
        ShowTime();
    }

    void Tick()
    {
        if (!Game.TimeRuns || Game.insertPause) return;
        Events.CountFreeTime(Game.FreeBoosters);
        if (HasLimit && freezeTime <= 0) CountClock();
        CountFreeze();
        eggDelay = 0;
        CountTips();
        CountToOffer();
        ShowTime();
        CheckTime();
    }

    void CheckTime()
    {
        if (HasLimit && gameDuration <= 0) Game.OnTimeoutFail();
    }

    void CountClock()
    {
        if (--gameDuration == LastSeconds + 1) StartClockShake();
        if (gameDuration <= LastSeconds) Beat(Clock);
        if (gameDuration is > 0 and <= HurrySeconds) BeatHurry();
        else if (gameDuration <= LastSeconds) Beat(CountDownTxt.Node);
        if (--insertCountdown > 0) return;
        insertCountdown = Settings.InserCD;
        InsertManager.Instance.CallEvent(NOTFICTION.Insert_Time);
    }

    /// <summary>A new attempt has all its time again.</summary>
    void WindUp()
    {
        CountDownFill.FillUp(0, (float)gameDuration / fullDuration, WindUpTime);
        CountDownTxt.CountTo(0, gameDuration, WindUpTime, Minutes);
    }

    void ShowTime()
    {
        CountDownFill.StopTweens();
        CountDownTxt.StopTweens();
        CountDownTxt.Text = HasLimit ? Minutes(Math.Max(0, gameDuration)) : "";
        CountDownFill.Node.Active = HasLimit;
        if (HasLimit) HurryFill.Fill = CountDownFill.Fill = Math.Max(0, gameDuration) / (float)fullDuration;
    }

    static string Minutes(int seconds) => $"{seconds / 60:D2}:{seconds % 60:D2}";

    static void Beat(Node part, float size = 1.2f) => part.ScaleTo(size, 0.2).Legs(2, backAndForth: true);

    // ---- the clock rocks as long as time is short

    void StartClockShake()
    {
        StopClockShake();
        // Now nothing else matters.
        if (!freeze.IsLocked && offered != freeze) HideTip();
        ShowTip(freeze);
        clockShake = new Sequence(Clock).Interval(1.7);
        foreach (var lean in (float[])[-Rock, Rock, -Rock, Rock])
            clockShake.Append(Clock.TurnTo(new Vector3(0, 0, lean), 0.1).Ease(Ease.Linear));
        clockShake.Append(Clock.TurnTo(Vector3.Zero, 0.1).Ease(Ease.OutBounce)).Interval(0.7).Endless();
    }

    void StopClockShake()
    {
        if (tipped == freeze) EndTip();
        clockShake?.Stop();
        clockShake = null;
        Clock.StopTweens();
        (Clock.LocalScale, Clock.LocalAngles) = (Vector3.One, Vector3.Zero);
    }

    // ---- a gift in the middle of the level

    /// <summary>From the match that brings it until the player rests: nobody wants to be stopped for it.</summary>
    internal bool HasGiftComing { get; private set; }

    /// <summary>Every so often the next match brings it.</summary>
    void CountToOffer()
    {
        realCostTime++;
        if (Player.InsertInterval <= 0 || realCostTime % Player.InsertInterval != 0 || realCostTime == fullDuration) return;
        if (Game.GameState == GameState.Gaming && Player.CurrentLevelConfig.insert == 1 && BoxContent.Instance is { } field)
            field.removeAction += OfferGift;
    }

    void OfferGift()
    {
        // Who only looks for the next good is playing.
        const double Pause = 5;
        var field = BoxContent.Instance!;
        // Whoever can't move any more is offered help for that at once, and the gift waits for another set.
        if (field is { totalCount: > 0, Board.HasMove: false }) return;
        field.removeAction = null;
        if (Game.GameState != GameState.Gaming || field.totalCount == 0 || HasGiftComing) return;
        HasGiftComing = true;
        field.AtRest(() => HasGiftComing, () =>
        {
            HasGiftComing = false;
            Game.PauseFor(nameof(StickUI));
        }, Pause);
    }
}
