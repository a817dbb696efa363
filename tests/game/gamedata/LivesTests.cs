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

    [Theory]
    // The program is closed, and somebody turns the clock.
    [InlineData(0, 600, true, "15:00")]
    [InlineData(0, -600, true, "15:00")]
    // It is killed: a moment of play is forgotten, but never all.
    [InlineData(1, 5, false, "14:59")]
    [InlineData(14, 5, false, "14:59")]
    [InlineData(20, 5, false, "14:44")]
    [InlineData(20, 5, true, "14:40")]
    [InlineData(900, 0, true, "")]
    public void The_time_of_a_free_booster_is_time_of_play(int played, double away, bool isSaved, string left)
    {
        Events.AddPropTime_AddStar(10);
        Events.AddPropTime_AddStar(5);
        for (var i = 0; i < played; i++) Events.CountFreeTime([PropType.AddStar]);
        if (isSaved) DataManagerPool.Instance.SaveData();
        Start();
        Time.UtcNow = Time.UtcNow.AddMinutes(away);
        Load();
        Assert.Equal((left != "", left), (Events.IsPropTime_AddStar, Events.GetPropTime_AddStar()));
    }

    [Theory]
    [InlineData(9.5, "09:30")]
    [InlineData(-5, "")]
    // The clock was set back since then.
    [InlineData(1e6, "01:00:00")]
    public void What_was_left_of_one_in_an_older_version_stays(double minutes, string left)
    {
        Time.Zone = TimeSpan.FromHours(2);
        Events.UpdateDataCallBack(JsonText.Write(new ActivityData { propTime_Magnet = Engine.Clock.Now.AddMinutes(minutes) }));
        Assert.Equal(left, Events.GetPropTime_Magnet());
        Leave(5);
        Assert.Equal(left, Events.GetPropTime_Magnet());
    }
}
