/*
 * Exercises the timer module in simulated time. Frame moves the clock and then updates the module,
 * handing over scaled time first and real time second; Pass repeats this in tenths of a second.
 * Handlers write words into calls, so order and number are checked together. The tests keep apart
 * timers that measure a span, those that wait for a date and those that add up frames, as each
 * reacts differently to a changed clock, to scale and to lost focus.
 */
namespace Varnlake.Tests.Core;

public sealed class TimerTests : GameTest
{
    readonly TimeModule timers;
    readonly List<string> calls = [];

    public TimerTests() => timers = Started<TimeModule>();

    /// <summary>Frames of a tenth of a second.</summary>
    void Pass(double seconds)
    {
        // Rounded, because a product that lands just above a whole number would add a frame.
        for (var i = 0; i < Math.Round(seconds * 10); i++) Frame(0.1);
    }

    void Frame(double seconds, float scale = 1)
    {
        // The clock moves first, so that a timer reading it during the update sees the end of the
        // frame.
        Time.Advance(seconds);
        timers.Update((float)seconds * scale, (float)seconds);
    }

    [Fact]
    public void A_count_down_ticks_every_second_and_ends_once()
    {
        // Puts the start of the countdown half a second after that of the module; the seconds have
        // to be counted from its own start.
        Pass(0.5);
        timers.SetCountDown(3, _ => calls.Add("end"), (_, left) => calls.Add($"{left}"));
        Pass(5);
        Assert.Equal(["2", "1", "0", "end"], calls);
    }

    [Fact]
    public void Setting_the_clock_back_stops_nothing_that_lasts()
    {
        timers.SetEveryMilliSecond((_, _) => calls.Add("ms"), 1);
        timers.SetCountDownByMillisecond(1000, _ => calls.Add("end"));
        Pass(0.5);
        calls.Clear();
        // An hour back on the clock would stall a timer that compares dates. Both timers measure a
        // span, so one fires in the next frame and the other ends after 1.1 seconds.
        Time.UtcNow = Time.UtcNow.AddHours(-1);
        Frame(0.1);
        Assert.Equal(["ms"], calls);
        Pass(0.5);
        Assert.Contains("end", calls);
    }

    [Fact]
    public void A_date_follows_the_date_and_the_server()
    {
        var noon = timers.GetNowTimeInt() + 3600;
        timers.SetDeadLine(noon, _ => calls.Add("noon"));
        Frame(0.1);
        Assert.Empty(calls);
        // Only 0.2 seconds of frames have passed, yet the date is reached because this kind
        // follows the clock.
        Time.UtcNow = Time.UtcNow.AddHours(1);
        Frame(0.1);
        Assert.Equal(["noon"], calls);

        timers.SetServerTime(1_000_000);
        // The server's time is given in seconds, while GetNowTime answers in milliseconds.
        Assert.Equal(1_000_000_000, timers.GetNowTime(), 3);
        // The date lies 1.5 seconds after the server's time: 1.4 seconds fall short of it, and 1.6
        // are enough.
        timers.SetDeadLineStr("1000001.5", _ => calls.Add("server"));
        Pass(1.4);
        Assert.Single(calls);
        Pass(0.2);
        Assert.Equal("server", calls[^1]);
    }

    [Fact]
    public void A_date_far_away_counts_right()
    {
        var left = 0;
        // Thirty days are 2,592,000,000 milliseconds, more than an int can hold, so the sum has to
        // stay a double. The handler gets what is left in seconds.
        timers.SetDeadLineMs(timers.GetNowTime() + 30 * 86400_000.0, _ => { }, (_, remaining) => left = remaining);
        Frame(1);
        Assert.Equal(2_591_999, left);
    }

    [Fact]
    public void A_failing_handler_makes_nobody_run_twice()
    {
        timers.SetCountDown(1, _ => calls.Add("first"));
        timers.SetCountDown(1, _ => throw new InvalidOperationException());
        timers.SetCountDown(1, _ => calls.Add("last"));
        timers.AddEngineTimer(1, false, () => throw new InvalidOperationException(), null, () => calls.Add("tick"));
        timers.AddEngineTimer(1.5f, false, () => calls.Add("done"), _ => throw new InvalidOperationException());
        // Exceptions may leave the update, and the loop swallows them. Four seconds are long
        // enough for a timer that was not taken out to show up a second time.
        for (var i = 0; i < 40; i++)
        {
            try { Frame(0.1); }
            catch (InvalidOperationException) { }
        }
        // Sorted, since only the number of calls matters here: one of each, in spite of the
        // failing neighbours.
        Assert.Equal(["done", "first", "last", "tick"], calls.Order());
    }

    [Fact]
    public void Frame_timers_count_the_time_they_were_asked_to()
    {
        timers.AddEngineTimer(2, false, () => calls.Add("real"));
        timers.AddEngineTimer(2, true, () => calls.Add("scaled"));
        Frame(1.5);
        Pass(0.4);
        Frame(1, 0);
        // The scaled timer stands at 1.5 + 0.4 + 0 = 1.9 of 2 seconds. The other has seen 2.9 real
        // seconds and has not ended either, so long frames do not count in full for it.
        Assert.Empty(calls);
        // 0.2 seconds at double speed add 0.4 and bring the scaled timer to 2.3.
        Frame(0.2, 2);
        Assert.Equal(["scaled"], calls);
        Pass(0.6);
        Assert.Equal(["scaled", "real"], calls);
    }

    [Fact]
    public void A_companion_stops_with_its_timer()
    {
        timers.AddEngineTimer(2.05f, true, () => calls.Add("end"), null, () => calls.Add("tick"));
        Pass(6);
        // Ticks fall at one and two seconds, the end shortly after 2.05; in the remaining time
        // there must be no third tick.
        Assert.Equal(["tick", "tick", "end"], calls);
    }

    [Fact]
    public void A_removed_timer_never_calls_again()
    {
        timers.RemoveEngineTimer(timers.AddEngineTimer(0, true, () => calls.Add("born and gone")));
        timers.RemoveLoopTimer(timers.AddLoopTimer(0, _ => calls.Add("born and gone"), true, true));
        var second = 0;
        // The closure reads second when it runs, by which time it holds the ID from the next line.
        // A timer removed earlier in the same frame must not get its turn.
        timers.AddEngineEverySecondTimer(false, () => timers.RemoveTime(second));
        second = timers.AddEngineEverySecondTimer(false, () => calls.Add("removed by the one before"));
        var other = 0;
        timers.SetEverySecond((_, _) => timers.RemoveTime(other), 1);
        other = timers.SetEverySecond((_, _) => calls.Add("removed by the one before"), 1);
        Pass(3);
        Assert.Empty(calls);
    }

    [Fact]
    public void Without_focus_play_stands_and_dates_go_on()
    {
        var loop = timers.AddLoopTimer(60, null, true, false);
        timers.AddEngineTimer(5, true, () => calls.Add("play"));
        timers.SetCountDown(8, _ => calls.Add("clock"));
        Pass(2);
        MsgDispatcher.SendMessage("GF_GameFocus", false);
        Pass(10);
        Assert.Equal(["clock"], calls);
        // The loop timer kept its 2 seconds through ten without focus, while the countdown of 8
        // ran out.
        Assert.Equal(2, timers.GetLoopTimerValue(loop));
        MsgDispatcher.SendMessage("GF_GameFocus", true);
        // 2 seconds before and 3.1 after the break pass the 5 that were asked for.
        Pass(3.1);
        Assert.Equal(["clock", "play"], calls);
    }

    [Fact]
    public void A_loop_timer_reports_steps_pauses_and_its_end()
    {
        var loop = timers.AddLoopTimer(3, true, seconds => calls.Add($"{seconds}"), true, false);
        Pass(4.6);
        MsgDispatcher.SendMessage("GF_NewGamePause", true, 0);
        MsgDispatcher.SendMessage("GF_NewGamePause", false, 0);
        // After 4.6 seconds the full step of 3 has been told, and the pause tells the whole second
        // out of the remaining 1.6.
        Assert.Equal(["3", "1"], calls);

        timers.PauseLoopTimer(loop);
        Pass(5);
        timers.PlayLoopTimer(loop);
        Pass(1.2);
        timers.RemoveLoopTimer(loop, seconds => calls.Add($"end {seconds}"));
        // The second told at the pause is not told again: counting on from 1.6 would give 2.8, and
        // so 2. The five paused seconds don't count either.
        Assert.Equal("end 1", calls[^1]);
        Assert.Equal(0, timers.GetLoopTimerValue(loop));
        Assert.True(Lines.Have($"GetLoopTimerValue，未找到对应ID[{loop}]的数据类"));
    }

    [Fact]
    public void All_timers_draw_from_one_sequence_of_ids()
    {
        // A countdown without a handler is refused and uses up no ID, as the next timer gets 1.
        // Frame and loop timers accept null.
        Assert.Equal(-1, timers.SetCountDown(1, null));
        Assert.Equal(1, timers.AddEngineTimer(1, true, null));
        Assert.Equal(2, timers.AddLoopTimer(1, null, true, true));
        Assert.Equal(3, timers.SetCountDown(1, _ => { }));
        timers.Shutdown();
        Assert.Equal(1, timers.AddEngineEverySecondTimer(true, () => { }));
    }

    [Fact]
    public void The_first_word_of_the_server_makes_every_second_count()
    {
        timers.SetEverySecond((_, _) => calls.Add("tick"), 30);
        Pass(0.2);
        timers.SetServerTime(5);
        Frame(0.1);
        // The interval is 30 seconds and only 0.3 have passed, so the tick comes from the server's
        // time being set.
        Assert.Equal(["tick"], calls);
    }
}
