using Varnlake.Tests.Core;
using Varnlake.Tests.Level;

namespace Varnlake.Tests.GameData;

/// <summary>Five lives, of which one comes back every half hour.</summary>
public sealed class LivesTests : SavedGameTest
{
    const long Hour = 3600 * 1000;

    public LivesTests() => Load();

    static ActMode Lives => DataManagerPool.Instance.GetModel<ActMode>()!;
    static GameMode Player => DataManagerPool.Instance.GetModel<GameMode>()!;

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
        Lives.InitHp();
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
        for (var i = 0; i < levels; i++) Lives.ReduceHp();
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
        Assert.Equal(left, Lives.Hp);
    }

    [Fact]
    public void They_come_back_one_by_one_in_the_game()
    {
        Lives.InitHp();
        Play(25);
        // The half hour begins with the first life lost, not with the second.
        Lose(1);
        Play(20);
        Lose(1);
        Assert.Equal("10:00", Lives.GetHpTime());
        Play(10);
        Assert.Equal((4, "30:00"), (Lives.Hp, Lives.GetHpTime()));
        Time.UtcNow = Time.UtcNow.AddHours(-5);
        Assert.Equal("30:00", Lives.GetHpTime());
        Play(30);
        Assert.Equal(5, Lives.Hp);
    }

    [Theory]
    [InlineData(300, 5, "30:00")]
    [InlineData(65, 2, "25:00")]
    public void All_that_are_due_come_back_when_the_computer_has_slept(int minutes, int left, string next)
    {
        Lives.InitHp();
        Lose(5);
        Time.UtcNow = Time.UtcNow.AddMinutes(minutes).AddSeconds(-1);
        Time.Advance(1);
        GameFrameEntry.GetModule<TimeModule>().Update(1, 1);
        Assert.Equal(left, Lives.Hp);
        if (left < 5) Assert.Equal(next, Lives.GetHpTime());
    }

    [Fact]
    public void Some_lost_levels_cost_nothing()
    {
        Player.Level = 1;
        Lose(1);
        (Player.Level, Player.IsChampion) = (2, true);
        Lose(1);
        Assert.Equal(5, Lives.Hp);
        Player.IsChampion = false;
        Lose(9);
        Assert.Equal(0, Lives.Hp);
    }

    [Fact]
    public void Lives_without_end_need_a_server_that_knows_the_time()
    {
        Lose(2);
        Lives.AddInfiniteTime(60);
        Assert.Equal((3, "3"), (Lives.Hp, Lives.GetHp()));

        HearServerTime(ahead: Hour / 2);
        Assert.Equal((5, "", "30:00"), (Lives.Hp, Lives.GetHp(), Lives.GetHpTime()));
        Lose(3);
        HearServerTime(ahead: 2 * Hour);
        Assert.Equal(5, Lives.Hp);
        Lose(1);
        Assert.Equal(4, Lives.Hp);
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
        Lives.AddPropTime_Magnet(30);
        Time.Advance(20);
        Lives.AddPropTime_Magnet(30);
        Assert.Equal("00:40", Lives.GetPropTime_Magnet());
        Time.Advance(40);
        Assert.True(Lives.IsPropTime_Magnet);
        Time.Advance(1);
        Assert.Equal((false, ""), (Lives.IsPropTime_Magnet, Lives.GetPropTime_Magnet()));

        // Going online changes nothing where the device's clock is right, in whatever part of the world.
        Lives.AddPropTime_AddStar(24 * 60 + 5);
        HearServerTime(ahead: 0);
        Assert.Equal("01:00:05", Lives.GetPropTime_AddStar());
        Leave(5);
        Assert.Equal("01:00:00", Lives.GetPropTime_AddStar());
    }
}
