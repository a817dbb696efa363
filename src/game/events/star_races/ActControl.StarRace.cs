namespace Varnlake;

/// <summary>The star race through the week: open for some days, then a prize for those who have raced.</summary>
partial class ActControl
{
    /// <summary>Days of the star race that are left after today.</summary>
    public int staRremainingDay { get; private set; }

    /// <summary>The star race is in its last hour.</summary>
    public bool StarLast { get; internal set; }

    /// <summary>Whether the star race can be seen, and in which state that leaves it.</summary>
    public bool isOpenStarLevel()
    {
        var days = GetActivityOpenDay(ActivitySystem.StarLevel);
        if (Player.Level < Settings.StarLevelOpen)
        {
            TurnStarRace(StarOpenType.hide);
            return false;
        }
        if (days != Closed) (staRremainingDay, Events.StarIsOpen) = (days - 1, true);
        TurnStarRace(NextStarState(isOpenToday: days != Closed));
        return days != Closed || Events.StarOpenState == StarOpenType.last;
    }

    /// <summary>A race that is over keeps its prize, also when the next one is open already. Nobody gets one without a race.</summary>
    StarOpenType NextStarState(bool isOpenToday)
    {
        var (state, now) = (Events.StarOpenState, serverTime);
        switch (state)
        {
            case StarOpenType.normal: return isOpenToday && (Events.StarEndTime == 0 || Events.StarEndTime > now) ? state : StarOpenType.last;
            // The prize has been taken; the race comes back with its next days.
            case StarOpenType.hide: return isOpenToday && Math.Max(Events.StarEndTime, Events.StarAEndTime) <= now ? StarOpenType.notjoin : state;
            case StarOpenType.last: return state;
            // The server may know of a race that the player has not heard of: joining once more leads there.
            default: return StarOpenType.notjoin;
        }
    }

    static void TurnStarRace(StarOpenType state)
    {
        if (Events.StarOpenState != state) Events.StarOpenState = state;
    }

    /// <summary>Its last day is over.</summary>
    public void CheckStarEndActive()
    {
        if (Events.StarOpenState != StarOpenType.normal || serverTime < Events.StarAEndTime) return;
        Events.StarOpenState = StarOpenType.last;
        MsgDispatcher.SendMessage(GameEvent.ISSTARTOPEN);
    }

    /// <summary>Looks again a little later.</summary>
    public void RefreshStarFrist() => TimeData.DelayAction(1.1f, () =>
    {
        isOpenStarLevel();
        MsgDispatcher.SendMessage(GameEvent.ISSTARTOPEN);
    });
}
