using Varnlake.Tests.Core;
using Varnlake.Tests.Level;

namespace Varnlake.Tests.GameEvents;

/// <summary>A thousand places on this device, which the player climbs within a week.</summary>
public sealed class WeekRankingTests : SavedGameTest
{
    public WeekRankingTests()
    {
        Time.UtcNow = new DateTime(2030, 7, 3, 10, 0, 0, DateTimeKind.Utc);
        Load();
    }

    static void Load()
    {
        Started<UIModule>();
        for (var id = 1; id <= 1100; id++) Tables.dicPersonName.Add(id, new PersonNameConfig { Id = id, Name = $"P{id}", Area = id % 30 });
        SampleGame.Begin();
        Settings.RankSpeed = [500, 20, 40, 100, 5, 10, 10, 1, 3];
        Tables.dicUseItem.Add(8001, new UseItemConfig { id = 8001, type = (int)ItemGroup.RankChest, wholesalePrice = [1, 3], propParams = ["801"] });
        Tables.dicUseItem.Add(8002, new UseItemConfig { id = 8002, type = (int)ItemGroup.RankChest, wholesalePrice = [3, 9], propParams = ["802"] });
        Tables.dicGiftReward.Add(801, Coins(801, 300));
        Tables.dicGiftReward.Add(802, Coins(802, 200));
    }

    static GiftRewardConfig Coins(int id, int amount) => new() { Id = id, ActivityReward = [new() { datas = [2001, amount] }] };

    /// <summary>The program ends without a chance to save.</summary>
    static void Crash()
    {
        Start();
        Load();
    }

    static int Coin => Player.Coin;

    static void PutAt(int place)
    {
        Ranking.LocalPerson.rank = place;
        Ranking.OnSave();
        Crash();
    }

    static string Table() => string.Join(' ', Ranking.PersonList.Select(person => $"{person.rank}{person.name}"));

    [Theory]
    [InlineData(970, 20, 40)]
    [InlineData(501, 20, 40)]
    [InlineData(500, 5, 10)]
    [InlineData(50, 1, 3)]
    [InlineData(8, 1, 1)]
    [InlineData(1, 0, 0)]
    public void Who_climbs_passes_the_others_and_everybody_keeps_a_place(int place, int least, int most)
    {
        PutAt(place);
        var others = Ranking.PersonList.Where(person => person != Ranking.LocalPerson).ToList();
        Ranking.AddLocalRank();
        Assert.InRange(Ranking.addCount, least, most);
        Assert.Equal((place - Ranking.addCount, Ranking.LocalPerson), (Ranking.LocalPerson.rank, Ranking.PersonList[Ranking.LocalPerson.rank - 1]));
        Assert.Equal(Enumerable.Range(1, 1000), Ranking.PersonList.Select(person => person.rank));
        Assert.Equal(others, Ranking.PersonList.Where(person => person != Ranking.LocalPerson));

        // The next start finds the same people in the same places.
        var table = Table();
        Ranking.OnSave();
        Crash();
        Assert.Equal(table, Table());
    }

    [Theory, InlineData(0, 20, 30), InlineData(1000, 30, 40)]
    public void Who_wins_more_stars_climbs_further(int stars, int least, int most)
    {
        PutAt(970);
        Ranking.AddLocalRank(stars);
        Assert.InRange(Ranking.addCount, least, most);
    }

    [Fact]
    public void Whoever_is_first_gets_ahead_in_an_evening_and_is_pursued_again_the_next_day()
    {
        PutAt(1);
        for (var win = 0; win < 40; win++)
        {
            Ranking.AddLocalRank(400);
            Time.UtcNow += TimeSpan.FromMinutes(3);
        }
        Assert.InRange(Second(), .3, .5);
        Time.UtcNow += TimeSpan.FromHours(20);
        Ranking.AddLocalRank(400);
        Assert.InRange(Second(), .92, .9999);

        static double Second()
        {
            var stars = Ranking.PersonList.Take(20).Select(Ranking.StarsOf).ToList();
            Assert.Equal(stars.OrderDescending(), stars);
            return (double)stars[1] / stars[0];
        }
    }

    [Theory, InlineData(1), InlineData(2), InlineData(9)]
    public void With_more_stars_for_the_same_win_the_first_sees_nobody_else_move(int place)
    {
        PutAt(place);
        do Ranking.AddLocalRank(200);
        while (Ranking.LocalPerson.rank > 1);
        var others = Others();
        Ranking.AddLocalRank(600, isMore: true);
        Assert.Equal(others, Others());

        static List<int> Others() => [.. Ranking.PersonList.Take(20).Select(Ranking.StarsOf).Skip(1)];
    }

    [Fact]
    public void Nobody_falls_by_winning_whatever_the_table_says()
    {
        PutAt(980);
        Settings.RankSpeed = [1, -40, -30];
        Ranking.AddLocalRank();
        Assert.Equal((0, Ranking.LocalPerson), (Ranking.addCount, Ranking.PersonList[979]));
    }

    /// <summary>They are all in sight then.</summary>
    [Theory, InlineData(980, 25), InlineData(864, 10), InlineData(864, 49), InlineData(300, 120), InlineData(2, 60)]
    public void With_more_stars_for_the_same_win_only_those_are_passed_who_have_fewer(int place, int more)
    {
        PutAt(place);
        Ranking.AddLocalRank(50);
        var before = Ranking.PersonList.ToDictionary(person => person, Ranking.StarsOf);
        Ranking.AddLocalRank(more, isMore: true);
        var all = Ranking.PersonList.ConvertAll(Ranking.StarsOf);
        Assert.Equal(all.OrderDescending(), all);
        Assert.All(before, person => Assert.True(Ranking.StarsOf(person.Key) >= person.Value));
    }

    /// <summary>Whoever always wins few or many stars still finds a list in order, and nobody else loses any.</summary>
    [Theory, InlineData(30), InlineData(90), InlineData(260)]
    public void The_ranking_counts_the_stars_of_the_week(int stars)
    {
        PutAt(980);
        Assert.Equal(0, Ranking.StarsOf(Ranking.LocalPerson));
        for (var won = stars; Ranking.LocalPerson.rank > 1; won += stars)
        {
            var others = Ranking.PersonList.Where(person => person != Ranking.LocalPerson).ToList();
            var (before, last) = (others.ConvertAll(Ranking.StarsOf), Ranking.LocalPerson.rank - 1);
            Ranking.AddLocalRank(stars);
            Assert.Equal(won, Ranking.StarsOf(Ranking.LocalPerson));
            var all = Ranking.PersonList.ConvertAll(Ranking.StarsOf);
            Assert.Equal(all.OrderDescending(), all);
            Assert.Single(all, won);
            // A crowd with the same number would look made up.
            Assert.InRange(all.Where(score => score > 0).CountBy(score => score).Max(alike => alike.Value), 1, 3);
            // Only who had about as many as the player now, or more, may lose some.
            var (now, first) = (others.ConvertAll(Ranking.StarsOf), Ranking.LocalPerson.rank - 1);
            for (var i = 0; i < now.Count; i++)
                Assert.True(now[i] >= before[i] || first <= i && i < last && before[i] >= won - Ranking.addCount, $"{i + 1}: {before[i]} to {now[i]}");
        }
    }

    /// <summary>The player's name came from the same table as those of the others.</summary>
    [Fact]
    public void Nobody_else_has_a_name_that_is_or_was_the_players()
    {
        Ranking.LocalPerson.name = "Lena";
        Ranking.LeaveName("");
        var others = Ranking.PersonList.Where(person => person != Ranking.LocalPerson).Select(person => person.name).ToList();
        var (first, second) = (others[3], others[700]);
        Ranking.LocalPerson.name = first;
        Ranking.LeaveName("Somebody");
        Assert.Single(Ranking.PersonList, person => person.name == first);
        Ranking.LocalPerson.name = second;
        Ranking.LeaveName(first);
        Ranking.OnSave();
        Crash();
        Assert.DoesNotContain(Ranking.PersonList, person => person.name == first);
        Assert.Single(Ranking.PersonList, person => person.name == second);
        Assert.Equal(1000, Ranking.PersonList.Select(person => person.name).Distinct().Count());
        // All others stay where they are.
        var now = Ranking.PersonList.Where(person => person != Ranking.LocalPerson).Select(person => person.name).ToList();
        Assert.Equal(2, others.Where((name, i) => now[i] != name).Count());
    }

    [Fact]
    public void Weeks_are_counted_from_the_first_day_however_long_the_player_stays_away()
    {
        Assert.InRange(Ranking.LocalPerson.rank, 961, 980);
        Assert.Equal(new TimeSpan(6, 14, 0, 0), Ranking.GetTime());
        Assert.False(Ranking.CheckTime());
        Time.UtcNow = new DateTime(2030, 7, 23, 12, 0, 0, DateTimeKind.Utc);
        Assert.True(Ranking.CheckTime());
        Assert.Equal((new TimeSpan(12, 0, 0), false), (Ranking.GetTime(), Ranking.CheckTime()));
        // A clock that was years ahead is put right.
        Time.UtcNow = new DateTime(2029, 1, 1, 6, 0, 0, DateTimeKind.Utc);
        Assert.Equal(new TimeSpan(6, 18, 0, 0), Ranking.GetTime());
    }

    [Theory]
    [InlineData(2, 300)]
    [InlineData(3, 200)]
    [InlineData(10, 0)]
    public void A_place_is_paid_once_even_if_the_game_ends_before_it_is_told(int place, int coins)
    {
        Ranking.GetTime();
        PutAt(place);
        Time.UtcNow += TimeSpan.FromDays(8);
        for (var start = 0; start < 3; start++)
        {
            Ranking.CheckRankReward();
            Ranking.CheckRankReward();
            Assert.Equal(coins, Coin);
            Crash();
        }
        // The window begins the next week; without a prize nobody has to be told.
        Assert.Equal(coins > 0, Ranking.CheckTime());
        Assert.InRange(Ranking.LocalPerson.rank, 961, 980);
        Ranking.CheckRankReward();
        Assert.Equal(coins, Coin);
    }

    [Fact]
    public void Who_climbs_after_his_prize_does_so_in_the_next_week()
    {
        Ranking.GetTime();
        PutAt(8);
        Time.UtcNow += TimeSpan.FromDays(8);
        // There have been too many windows to tell of it.
        Game.LimitCount = 0;
        Ranking.CheckRankReward();
        Ranking.AddLocalRank();
        Assert.Equal(200, Coin);
        Assert.InRange(Ranking.LocalPerson.rank, 900, 980);
    }

    [Theory]
    [InlineData("""{"localPerson":{"name":"Lena","nameID":0,"rank":0,"area":7},"hasChangeName":true}""")]
    [InlineData("""
        {"localPerson":{"name":"Lena","rank":5000,"area":7},"hasChangeName":true,"nameOffset":-4,"lastWeek":2147483647,"seenPlaces":null}
        """)]
    public void The_record_of_a_version_without_places_gets_one(string save)
    {
        FileCrypto.SaveDataFile("OrderMode", save, perUser: true);
        Crash();
        Assert.Equal(("Lena", 7), (Ranking.LocalPerson.name, Ranking.LocalPerson.area));
        Assert.InRange(Ranking.LocalPerson.rank, 961, 980);
        Assert.Equal(1000, Ranking.PersonList.Count);
        Assert.InRange(Ranking.GetTime().TotalDays, 0, 7);
        Assert.Equal(0, Ranking.SeePlace(1, 40));
    }
}
