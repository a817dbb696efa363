namespace GameFrame;

/// <summary>
/// All timers of the game, with ids from one sequence. Clock timers go on whatever the game does; frame timers and loop timers
/// count the time of its frames and stand while the window has no focus.
/// </summary>
/// <remarks>
/// A timer moves on, or leaves its table, before its handler is called. A handler that fails ends the pass and its failure
/// reaches the caller, but nobody is called twice because of it.
/// </remarks>
public sealed partial class TimeModule : GameFrameModule
{
    sealed class State
    {
        public bool hasFocus = true;
        public DateTime start = TimeHelper.Origin;
        public DateTime currentTime;

        /// <summary>The server's time minus that of this device, in milliseconds.</summary>
        public double serverOffset;
        public bool hasServerTime;
    }

    static State My => RunningGame.Get<State>();

    int lastId;

    public override int Priority => ModulePriority.TimeModule;

    public override void Init()
    {
        My.start = TimeHelper.Origin;
        Clear();
        Ready();
    }

    public override void Start()
    {
        MsgDispatcher.AddEventListener(GlobalEventType.NewGamePause, OnGamePause);
        MsgDispatcher.AddEventListener(GlobalEventType.GameFocus, OnGameFocus);
    }

    public override void Update(float elapse, float realElapse)
    {
        My.currentTime = Clock.Now;
        RealtimeSinceStartup = Clock.RealTime * 1000;
        RunDeadlines();
        RunIntervals();
        if (!My.hasFocus) return;
        RunLoopTimers(elapse, realElapse);
        RunFrameTimers(elapse, realElapse);
    }

    public override void Shutdown()
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.NewGamePause, OnGamePause);
        MsgDispatcher.RemoveEventListener(GlobalEventType.GameFocus, OnGameFocus);
        Clear();
        IsInit = false;
    }

    void Clear()
    {
        deadlines.Clear();
        everySecond.Clear();
        everyMilliSecond.Clear();
        everyMinute.Clear();
        loopTimers.Clear();
        frameOnce.Clear();
        frameSecond.Clear();
        frameMinute.Clear();
        lastId = 0;
        lastSecondTick = lastMilliSecondTick = lastMinuteTick = RealNow;
    }

    void OnGamePause(object[]? args)
    {
        if (args is not [true, ..]) return;
        foreach (var timer in loopTimers) timer.OnGamePause();
    }

    void OnGameFocus(object[]? args) => My.hasFocus = args is not [false, ..];
}
