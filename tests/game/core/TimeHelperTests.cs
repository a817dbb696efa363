/*
 * Fixes how durations are written and that a date survives the way to a timestamp and back.
 */
namespace Varnlake.Tests.Core;

public sealed class TimeHelperTests
{
    [Fact]
    public void Times_read_as_players_expect()
    {
        Assert.Equal("1:02:05", TimeHelper.ToHHMMSS(3725));
        // Hours go on past a day and do not wrap to zero.
        Assert.Equal("24:00:00", TimeHelper.ToHHMMSS(86400));
        Assert.Equal("5.042", TimeHelper.MSecondToString(5042));
        Assert.Equal("1:05.042", TimeHelper.MSecondToString(65042));
        Assert.Equal("04:09", TimeHelper.ToMMSS([4, 9]));
        Assert.Equal("", TimeHelper.ToMMSS(null));
        // 90061 is 86400 + 3600 + 60 + 1, one of each unit.
        Assert.Equal([1, 1, 1, 1], TimeHelper.ToDDHHMMSSByArray(90061));
    }

    [Fact]
    public void Timestamps_go_there_and_back()
    {
        var time = new DateTime(2026, 7, 14, 21, 30, 15, 250);
        // Whole seconds lose the 250 milliseconds; the long form keeps them.
        Assert.Equal(time.AddMilliseconds(-250), TimeHelper.ToDateTime(TimeHelper.ToTimestamp(time)));
        Assert.Equal(time, TimeHelper.ToDateTime(TimeHelper.ToTimestampLong(time)));
        // Zero falls on eight in the morning, so dates are read as eight hours ahead of UTC.
        Assert.Equal(0, TimeHelper.ToTimestamp(new DateTime(1970, 1, 1, 8, 0, 0)));
        Assert.Equal("2026-07-14 21:30", TimeHelper.ToSDKNotificationformat(time));
    }
}
