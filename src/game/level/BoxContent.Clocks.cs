using Varnlake.UI.MainMenu;

namespace Varnlake;

// Racks against the clock, as far as the rest of the game has to do with them, and racks that a video opens.
public sealed partial class BoxContent
{
    const int Stars = 6;

    /// <summary>Who has moved nothing for so long is not about to.</summary>
    const double Rest = 1.8;

    /// <summary>Seconds after its own in which an emptied rack still gives its stars.</summary>
    const int Grace = 8;

    void ListenForRacks()
    {
        Listen(GameEvent.TimeSlot_Revive, args => EndClocks(goesOn: args is [true, ..]));
        Listen(GameEvent.TimeSlot_FlyStar, args =>
            FlyStars((int)args![0], args is [_, _, true, ..] ? 0 : Settings.TimeSlotReward, (Vector3)args[1]));
        Listen(GameEvent.JumpSlot, _ => LeaveField());
        Listen(GameEvent.SlotParentScale, args => Bounce(args is [Action then, ..] ? then : null));
        Listen(GameEvent.InsertUI_FlyStar, args => FlyStars((int)args![0], (int)args[0], fieldCenter));
    }

    // ---- clocks

    void RunClock(BoxItem rack)
    {
        var (shown, late) = (view!, 0);
        // Before it is explained the clock doesn't run. A window would swallow his next moves, so it waits.
        AtRest(shown, () => !Player.timeSlotTip && board!.slotList.Exists(rack => rack.timeStarted), () => ExplainClocks());
        Wait();

        void Wait() => shown.Later(1, () =>
        {
            if (!rack.timeStarted) return;
            // It stands whenever the player can't play or has yet to begin, while time is frozen, and until he knows what it is for.
            if (ClocksRun && !Game.insertPause && Player.timeSlotTip)
            {
                if (rack.timeLeft > 0) board!.Tick(rack);
                else if (++late >= Grace && !RackControl!.IsHolding) board!.GiveUpClock(rack);
                Follow();
            }
            if (view == shown) Wait();
        });
    }

    static bool ClocksRun => Game.TimeRuns && !Player.isFreezing;

    /// <summary>The first time, a window tells what the clock is for: before the first move, if the player leaves it the time.</summary>
    bool ExplainClocks()
    {
        if (Player.timeSlotTip || RackControl!.IsHolding || !board!.slotList.Exists(rack => rack.timeSlot)) return false;
        Player.timeSlotTip = true;
        Game.PauseFor(nameof(TagTipUI));
        return true;
    }

    /// <param name="isWanted">There is still a reason for it.</param>
    /// <param name="rest">Seconds in which the player does nothing.</param>
    internal void AtRest(Func<bool> isWanted, Action then, double rest = Rest) => AtRest(view!, isWanted, then, rest: rest);

    /// <summary>For windows that come in the midst of play.</summary>
    /// <param name="shown">What he plays on; with it all this ends.</param>
    /// <param name="isWanted">There is still a reason for it.</param>
    /// <param name="pointer">Where it was at the last look: who moves it is about to take a good.</param>
    /// <param name="rested">Seconds since something happened.</param>
    /// <param name="rest">How many there have to be.</param>
    void AtRest(BoardView shown, Func<bool> isWanted, Action then, Vector2 pointer = default, double rested = 0, double rest = Rest)
    {
        const double Glance = .1;
        if (view != shown || board!.IsWon || !isWanted()) return;
        var now = Engine.Input.Position;
        if (now != pointer || !ClocksRun || RackControl!.IsHolding || shown.IsBursting) rested = 0;
        if (rested >= rest) then();
        else shown.Later(Glance, () => AtRest(shown, isWanted, then, now, rested + Glance, rest));
    }

    /// <summary>Of racks whose time is up; or they get some more.</summary>
    void EndClocks(bool goesOn)
    {
        board?.TimeSlotRevive(goesOn);
        Follow();
    }

    /// <summary>
    /// A run of sets is not torn for it: whoever empties the rack meanwhile was only a little late, and who plays on and on has other things
    /// in mind than its stars. With the window all stands, or the time of the level could run out, too.
    /// </summary>
    void TellTime(ClockTicked ticked)
    {
        const double Pause = 6;
        if (ticked is not { Left: 0, Rack: { timeStarted: true } rack }) return;
        AtRest(view!, () => IsLate(rack), () =>
        {
            if (!IsNearlyDone(rack))
            {
                board!.GiveUpClock(rack);
                Follow();
                return;
            }
            Game.OnGamePause();
            Game.Open(nameof(TagFailUI), otherwise: () =>
            {
                EndClocks(goesOn: false);
                Game.OnGameResume();
            });
        }, rest: Pause);
    }

    static bool IsLate(BoxItem rack) => rack is { timeStarted: true, timeLeft: 0 };

    /// <summary>Only then a little more time would have been enough. Nobody is stopped for a rack that he has left alone.</summary>
    static bool IsNearlyDone(BoxItem rack) => IsLate(rack) && rack.AllModelCount <= rack.frontMax;

    /// <summary>Its stars come out of the rack that was emptied in time. They have counted since then: the level may be won by it.</summary>
    internal void PayClock(Vector3 at)
    {
        if (IsPlayed) MsgDispatcher.SendMessage(GameEvent.TimeSlot_FlyStar, Settings.TimeSlotReward, at, true);
    }

    /// <param name="shown">So many are seen to come.</param>
    /// <param name="worth">So many are won.</param>
    /// <param name="from">Where.</param>
    void FlyStars(int shown, int worth, Vector3 from)
    {
        PlaySound(AudioParams.TimeSlotSuccess);
        Game.AddStarCount(worth);
        MsgDispatcher.SendMessage(GameEvent.StarCount, CalWorldPositionToLocalRect(null, from), "+" + Game.Doubled(shown), CountType.Star);
        view!.OpenRing(from, Stars, places =>
        {
            for (var i = 0; i < Stars; i++)
                MsgDispatcher.SendMessage(GameEvent.PlayStarEffect,
                    places[i], (float)i, (float)Stars, (float)shown / Stars, (int)StarPathType.Normal);
        });
    }

    // ---- locked racks

    /// <summary>By a video.</summary>
    internal void BreakAllChain(BoxItem rack)
    {
        if (Board == null || !rack.isChain) return;
        // Nobody explains to him what he has just seen.
        Player.chainShowTip = true;
        // What he has watched for isn't undone by leaving.
        MsgDispatcher.SendMessage(GameEvent.SetInsertPause, false);
        board!.BreakAllChain(rack);
        LetNewsGo();
        Follow();
    }
}
