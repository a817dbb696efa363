using Varnlake.Tests.Core;
using Varnlake.Tests.Level;

namespace Varnlake.Tests.GameData;

/// <summary>Five lives, of which one comes back every half hour.</summary>
public sealed class LivesTests : SavedGameTest
{
    const long Hour = 3600 * 1000;

    public LivesTests() => Load();

    static void Load()
    {
        Started<TimeModule>();
        SampleGame.Begin();
    }

    /// <summary>The game is closed for so long.</summary>
    void Leave(double minutes)
    {
        DataManagerPool.Instance.SaveData();
        Start();
        Time.UtcNow = Time.UtcNow.AddMinutes(minutes);
        Load();
        Events.InitHp();
    }

    /// <summary>The game goes on, second by second.</summary>
    void Play(int minutes)
    {
        for (var i = 0; i < minutes * 60; i++)
        {
            Time.Advance(1);
            GameFrameEntry.GetModule<TimeModule>().Update(1, 1);
        }
    }

    static void Lose(int levels)
    {
        for (var i = 0; i < levels; i++) Events.ReduceHp();
    }

    /// <summary>The server's clock goes ahead of this device's by so much.</summary>
    void HearServerTime(long ahead) =>
        ActControl.I.OnServerTime(new DateTimeOffset(Time.UtcNow).ToUnixTimeMilliseconds() + ahead);

    [Theory]
    [InlineData(1, 65, 5)]
    [InlineData(4, 29, 1)]
    // One more than two half hours make, as a welcome.
    [InlineData(3, 65, 5)]
    [InlineData(5, 1e8, 5)]
    // Somebody has set the clock back.
    [InlineData(2, -600, 3)]
    public void Lives_come_back_while_nobody_plays(int lost, double minutes, int left)
    {
        Lose(lost);
        Leave(minutes);
        Assert.Equal(left, Events.Hp);
    }

    [Fact]
    public void They_come_back_one_by_one_in_the_game()
    {
        Events.InitHp();
        Play(25);
        // The half hour begins with the first life lost, not with the second.
        Lose(1);
        Play(20);
        Lose(1);
        Assert.Equal("10:00", Events.GetHpTime());
        Play(10);
        Assert.Equal((4, "30:00"), (Events.Hp, Events.GetHpTime()));
        Time.UtcNow = Time.UtcNow.AddHours(-5);
        Assert.Equal("30:00", Events.GetHpTime());
        Play(30);
        Assert.Equal(5, Events.Hp);
    }

    [Theory]
    [InlineData(300, 5, "30:00")]
    [InlineData(65, 2, "25:00")]
    public void All_that_are_due_come_back_when_the_computer_has_slept(int minutes, int left, string next)
    {
        Events.InitHp();
        Lose(5);
        Time.UtcNow = Time.UtcNow.AddMinutes(minutes).AddSeconds(-1);
        Time.Advance(1);
        GameFrameEntry.GetModule<TimeModule>().Update(1, 1);
        Assert.Equal(left, Events.Hp);
        if (left < 5) Assert.Equal(next, Events.GetHpTime());
    }

    [Fact]
    public void Some_lost_levels_cost_nothing()
    {
        Player.Level = 1;
        Lose(1);
        (Player.Level, Player.IsChampion) = (2, true);
        Lose(1);
        Assert.Equal(5, Events.Hp);
        Player.IsChampion = false;
        Lose(9);
        Assert.Equal(0, Events.Hp);
    }

    [Fact]
    public void Lives_without_end_need_a_server_that_knows_the_time()
    {
        Lose(2);
        Events.AddInfiniteTime(60);
        Assert.Equal((3, "3"), (Events.Hp, Events.GetHp()));

        HearServerTime(ahead: Hour / 2);
        Assert.Equal((5, "", "30:00"), (Events.Hp, Events.GetHp(), Events.GetHpTime()));
        Lose(3);
        HearServerTime(ahead: 2 * Hour);
        Assert.Equal(5, Events.Hp);
        Lose(1);
        Assert.Equal(4, Events.Hp);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(long.MaxValue)]
    public void A_server_that_does_not_know_the_time_changes_nothing(long time)
    {
        ActControl.I.OnServerTime(time);
        Assert.Equal((Engine.Clock.Now, false), (TimeData.GetNowDateTime(), TimeData.connect));
    }

    [Fact]
    public void A_booster_that_still_runs_goes_on_for_longer()
    {
        Time.Zone = TimeSpan.FromHours(2);
        Events.AddPropTime_Magnet(30);
        Time.Advance(20);
        Events.AddPropTime_Magnet(30);
        Assert.Equal("00:40", Events.GetPropTime_Magnet());
        Time.Advance(40);
        Assert.True(Events.IsPropTime_Magnet);
        Time.Advance(1);
        Assert.Equal((false, ""), (Events.IsPropTime_Magnet, Events.GetPropTime_Magnet()));

        // Going online changes nothing where the device's clock is right, in whatever part of the world.
        Events.AddPropTime_AddStar(24 * 60 + 5);
        HearServerTime(ahead: 0);
        Assert.Equal("01:00:05", Events.GetPropTime_AddStar());
        Leave(5);
        Assert.Equal("01:00:00", Events.GetPropTime_AddStar());
    }
}
