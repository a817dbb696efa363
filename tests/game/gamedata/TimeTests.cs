/*
 * Checks local midnight, countdowns, weekly events and delayed actions against a clock that the
 * tests set. Be chooses the time zone and the device's time, and HearServer hands over a server
 * time, which from then on counts instead of the device's. The clock's UtcNow can be set to any
 * moment, as a player might do, whereas Advance lets time really pass. Engine.Step and StepFor run
 * the frames in which the game notices either.
 */
using Varnlake.Content;
using Varnlake.Tests.Level;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.GameData;

/// <summary>In several parts of the world, with a server and without one.</summary>
public sealed class TimeTests : WindowTest
{
    const int Hour = 3600;

    /// <summary>One hour ahead of UTC, two from the last Sunday of March to that of October.</summary>
    static readonly TimeZoneInfo Middle = Zone(1, TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
        DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1),
        TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new DateTime(1, 1, 1, 2, 0, 0), 3, 5, DayOfWeek.Sunday),
        TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new DateTime(1, 1, 1, 3, 0, 0), 10, 5, DayOfWeek.Sunday)));

    /// <summary>
    /// Without rules the zone has no summer time.
    /// </summary>
    static TimeZoneInfo Zone(int hours, params TimeZoneInfo.AdjustmentRule[] rules) =>
        TimeZoneInfo.CreateCustomTimeZone($"{hours}", TimeSpan.FromHours(hours), "", "", "", rules);

    /// <summary>
    /// Any other name, "+1" among them, gives the zone with summer time.
    /// </summary>
    static TimeZoneInfo ZoneOf(string name) => name switch { "-5" => Zone(-5), "+8" => Zone(8), _ => Middle };

    public TimeTests()
    {
        Begin(View<ADMaskView>());
        Started<LangModule>();
        SampleGame.Begin();
    }

    /// <summary>
    /// Parsing gives a time of no stated kind; SpecifyKind marks it as UTC without shifting it.
    /// </summary>
    void Be(string zone, string utc) =>
        (Time.Region, Time.UtcNow) = (ZoneOf(zone), DateTime.SpecifyKind(DateTime.Parse(utc), DateTimeKind.Utc));

    static void HearServer(DateTime utc) => ActControl.I.OnServerTime(new DateTimeOffset(utc).ToUnixTimeMilliseconds());

    /// <summary>
    /// From a full day on the text shows days, hours and minutes instead of hours, minutes and
    /// seconds. The night of March has a day of 23 hours, so at 0:30 22:30:00 are left; that of
    /// October has 25, which leaves 24 and a half hours, or "01:00:30".
    /// </summary>
    [Theory]
    [InlineData("-5", "2030-07-01 04:59:59", "2030-06-30 23:59:59", "00:01")]
    [InlineData("-5", "2030-07-01 05:00:00", "2030-07-01 00:00:00", "01:00:00")]
    [InlineData("+1", "2030-07-01 21:00:00", "2030-07-01 23:00:00", "01:00:00")]
    [InlineData("+1", "2030-01-01 21:00:00", "2030-01-01 22:00:00", "02:00:00")]
    [InlineData("+8", "2030-07-01 15:30:00", "2030-07-01 23:30:00", "30:00")]
    // Clocks are put forward, and back, in this very night.
    [InlineData("+1", "2030-03-30 23:30:00", "2030-03-31 00:30:00", "22:30:00")]
    [InlineData("+1", "2030-10-26 22:30:00", "2030-10-27 00:30:00", "01:00:30")]
    public void Midnight_is_that_of_the_player(string zone, string utc, string here, string left)
    {
        Be(zone, utc);
        Assert.Equal((DateTime.Parse(here), left), (TimeData.GetNowDateTime(), TimeData.DayLeftTime()));
        HearServer(Time.UtcNow);
        Assert.Equal((DateTime.Parse(here), left), (TimeData.GetNowDateTime(), TimeData.DayLeftTime()));
        // The device is wrong by hours, the server isn't.
        var rightTime = Time.UtcNow;
        // Seven hours too many on the device must give the same answers once the server has told
        // the right time.
        Time.UtcNow += TimeSpan.FromHours(7);
        HearServer(rightTime);
        Assert.Equal((DateTime.Parse(here), left), (TimeData.GetNowDateTime(), TimeData.DayLeftTime()));
    }

    [Fact]
    public void Clocks_that_change_while_the_game_runs_change_no_countdown()
    {
        // One minute before the clocks jump from 2:00 to 3:00 local time.
        Be("+1", "2030-03-31 00:59:00");
        HearServer(Time.UtcNow);
        var end = TimeData.severTime + 2 * Hour * 1000;
        Events.StarOpenState = StarOpenType.normal;
        Assert.Equal("2h0m", TimeData.TimeContrast(end, 1));
        Engine.Step();
        Time.Advance(120);
        // Two minutes and the frame just stepped are gone, a little less than 1h58m is left, and
        // minutes are rounded down. The local hour has gone from 1 to 3.
        Assert.Equal(("1h57m", 3), (TimeData.TimeContrast(end, 1), TimeData.GetNowDateTime().Hour));
        // Somebody sets the clock back, which the server's doesn't mind.
        Time.UtcNow -= TimeSpan.FromDays(1);
        Assert.Equal("1h57m", TimeData.TimeContrast(end, 1));
        Time.Region = ZoneOf("-5");
        Assert.Equal("1h57m", TimeData.TimeContrast(end, 1));
    }

    /// <summary>
    /// The colons drop the seconds from a day on: 90061 seconds are 1 day, 1 hour, 1 minute and 1
    /// second, shown as "01:01:01". A month counts as 30 days, so 40 days are 1 month and 10 days.
    /// </summary>
    [Theory]
    [InlineData(0, "00:00", "00m", null)]
    [InlineData(59, "00:59", "00m", "MinAndSecond 0 59")]
    [InlineData(120, "02:00", "02m", null)]
    [InlineData(3725, "01:02:05", "01h02m", "HourAndMin 1 2")]
    [InlineData(86400, "01:00:00", "01d00h", "DayAndHour 1 0")]
    [InlineData(90061, "01:01:01", "01d01h", "DayAndHour 1 1")]
    [InlineData(40 * 86400, "40:00:00", "40d00h", "MonthAndDay 1 10")]
    public void What_is_left_has_its_words(int seconds, string colons, string letters, string? words)
    {
        Assert.Equal((colons, letters), (TimeData.GetNormolTimeFormat(seconds), TimeData.GetTimeFormatWithoutSecond(seconds)));
        Assert.Equal(words?.Split(' ')[0], TimeData.GetCorrespondingTimeStr(seconds, withMonths: true));
    }

    [Fact]
    public void Events_tell_how_long_they_are_open_and_once_that_they_begin_anew()
    {
        // A Friday.
        Be("+1", "2030-07-05 20:00:00");
        Assert.Equal(("00:00:00", false), (ActControl.I.GetStarXLeftTime(), ActControl.I.IsStarXExpire()));
        foreach (var system in (int[])[4, 5]) Tables.dicActData.Add(system, new ActDataConfig { Id = system, OpenWeekTime = [5, 6] });
        Player.ContinuousExchangekey = 3;
        // It is 22:00 local time. One event runs to the end of Saturday, 26 hours away, the other
        // to midnight, 2 hours away.
        Assert.Equal(("01d02h", "02h00m"), (ActControl.I.GetStarXLeftTime(), ActControl.I.GetContinuousExchangeLeftTime()));
        Assert.Equal(0, Player.ContinuousExchangekey);
        Player.ContinuousExchangekey = 2;
        // The steps survive a week back and the return from it; the week after that is new and
        // clears them.
        foreach (var (days, steps) in ((int, int)[])[(0, 2), (-7, 2), (7, 2), (7, 0)])
        {
            Time.UtcNow = Time.UtcNow.AddDays(days);
            Engine.Step();
            ActControl.I.GetContinuousExchangeLeftTime();
            Assert.Equal((days, steps), (days, Player.ContinuousExchangekey));
        }
        // The first call answers true and uses the news up; a week later there is news again.
        Assert.Equal((true, false), (ActControl.I.IsStarXExpire(), ActControl.I.IsStarXExpire()));
        Time.Advance(7 * 24 * Hour);
        Assert.True(ActControl.I.IsStarXExpire());
    }

    [Fact]
    public void Days_away_are_counted_once_in_a_run()
    {
        HearServer(Time.UtcNow);
        Assert.Equal(-1, ActControl.I.LeaveTime);
        Time.UtcNow += TimeSpan.FromDays(3);
        HearServer(Time.UtcNow);
        // The three days passed within one run, so they don't count as days away.
        Assert.Equal(0, ActControl.I.LeaveTime);
    }

    [Fact]
    public void Delayed_actions_take_real_time_and_let_the_game_run()
    {
        var done = new List<string>();
        // Without a delay given, the action waits about half a second behind a mask, with the
        // pointer locked and the game's clock stopped.
        TimeData.DelayAction(() => done.Add("masked"));
        Assert.True(Engine.Pointer.IsLocked);
        TimeData.DelayAction(() => done.Add("later"), 1);
        TimeData.DelayAction(1.5f, () => done.Add($"last {Engine.Clock.Scale}"));
        Engine.StepFor(.45);
        Assert.Equal((0f, 0), (Engine.Clock.Scale, done.Count));
        Assert.True(Module.GetUI<ADMaskUI>()!.IsViewReady);
        // An hour more on the calendar must not bring any action forward.
        Time.UtcNow += TimeSpan.FromHours(1);
        Engine.StepFor(.1);
        Assert.Equal((1f, false, null), (Engine.Clock.Scale, Engine.Pointer.IsLocked, Module.GetUI<ADMaskUI>()));
        // Stopped by hand to tell the two kinds apart: the second action sets the clock running
        // again as it comes due after 1 second, while the third runs at 1.5 seconds and finds the
        // scale still 0.
        Engine.Clock.Scale = 0;
        Engine.StepFor(.5);
        Assert.Equal(1, Engine.Clock.Scale);
        Engine.Clock.Scale = 0;
        Engine.StepFor(.5);
        Assert.Equal(["masked", "later", "last 0"], done);
    }

    [Fact]
    public void Leaving_the_game_in_a_pause_leaves_nothing_frozen()
    {
        TimeData.InAction(() => Assert.Fail("too late"));
        Engine.StepFor(.2);
        // Destroying the node ends the wait halfway. The action must not run any more, yet clock,
        // pointer and mask have to be released.
        UpdateManager.Instance.Node.Destroy();
        Engine.StepFor(1);
        Assert.Equal((1f, false, null), (Engine.Clock.Scale, Engine.Pointer.IsLocked, Module.GetUI<ADMaskUI>()));
    }
}
