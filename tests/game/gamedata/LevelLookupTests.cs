using Varnlake.Content;

namespace Varnlake.Tests.GameData;

/// <summary>A hundred levels with milestones at 1, 20, 50 and 90, and thirty hard ones.</summary>
public sealed class LevelLookupTests : TableTest
{
    readonly GameMode player = new();

    /// <summary>A platform that is not 0 about anything.</summary>
    sealed class Review : IPlatformClass
    {
        public object Call(string method, object?[] arguments) => 1;
    }

    void Begin()
    {
        for (var id = 1; id <= 100; id++) Tables.dicLvA.Add(id, new LvAConfig { id = id, type = id });
        foreach (var id in (int[])[1, 20, 50, 90]) Tables.dicLvA[id].unlockItems = ["1"];
        for (var id = 1; id <= 30; id++)
            Tables.dicLvB.Add(id, new LvBConfig { id = id, type = 100 + id, purchase = 1, shop = 9 });
        Tables.dicLvD.Add(1, new LvDConfig { type = 7 });
        Tables.dicLvE.Add(1, new LvEConfig { type = 8, stepCount = 5 });
        DataManagerPool.Instance.AddModel(player);
    }

    [Theory]
    [InlineData(100, 100)]
    [InlineData(101, 11)]
    [InlineData(190, 100)]
    [InlineData(191, 11)]
    public void After_the_last_level_those_above_the_tenth_come_again(int level, int row)
    {
        Begin();
        Assert.Equal(row, player.GetLevelConfigByID(level).id);
    }

    [Fact]
    public void Hard_levels_bring_what_the_normal_one_beside_them_does()
    {
        Begin();
        (player.IsHard, player.HardLevel) = (true, 31);
        var hard = player.GetLevelConfigByID(20);
        Assert.Equal((31, 101, 0, 0, "1"), (hard.id, hard.type, hard.purchase, hard.shop, hard.unlockItems.Single()));
        Assert.Same(hard, player.GetLevelConfigByID(7));
        Assert.Equal((1, 1, 9), (Tables.dicLvB[1].id, Tables.dicLvB[1].purchase, Tables.dicLvB[1].shop));

        player.HardLevel = 60;
        Assert.Equal((130, "Hard", false), (player.CurrentLevelConfig.type, player.ModeName, player.IsLevelStep));
        (player.IsHard, player.IsStep) = (false, true);
        Assert.Equal((8, "Step", true), (player.CurrentLevelConfig.type, player.ModeName, player.IsLevelStep));
    }

    [Fact]
    public void Reviewers_see_levels_of_their_own()
    {
        Begin();
        Engine.Platform.Register("com.mirelth.game.GameActHelper", new Review());
        SDKOpenFunction.DesignMode.IsOpen(refresh: true);
        new Node("tool").Add(new MyCustomTool { IsIOS = true });
        Assert.Equal((7, 2), (player.GetLevelConfigByID(3).type, player.StepStartLevel));
        (player.IsHard, player.HardLevel) = (true, 3);
        Assert.Equal(7, player.CurrentLevelConfig.type);
        (player.IsHard, player.IsStep) = (false, true);
        Assert.Equal(8, player.CurrentLevelConfig.type);
    }

    [Theory]
    [InlineData(35, 20, 50, 35, 46, 50)]
    [InlineData(50, 20, 50, 50, 96, 100)]
    // After the last milestone the next one is the first that comes again.
    [InlineData(95, 90, 110, 95, 20, 25)]
    // In the second round, 11 comes after the 90 of the first.
    [InlineData(101, 90, 110, 101, 50, 55)]
    [InlineData(111, 20, 50, 21, 0, 3)]
    public void The_way_to_the_next_milestone(int level, int from, int to, int at, int before, int after)
    {
        Begin();
        Assert.Equal(("1", "1", from, to, at, before, after), player.GetModelProgress(level));
    }

    [Fact]
    public void In_the_menu_a_milestone_that_was_reached_lies_behind()
    {
        Begin();
        player.Level = 50;
        Assert.Equal(("1", "1", 50, 90, 50, 0, 0), player.GetModelProgress_ForMain());
    }

    [Theory]
    [InlineData("varnlake_level", "[]")]
    [InlineData("varnlake_level", "[{\"id\":5}]")]
    [InlineData("varnlake_levelhard", "[{\"id\":1,\"buildID\":-1}]")]
    [InlineData("varnlake_build", "[]")]
    [InlineData("varnlake_prop", "[{\"id\":1}]")]
    [InlineData("rack_setting", "[{}]")]
    public void Nonsense_that_is_set_online_keeps_nobody_from_playing(string key, string online)
    {
        Online[key] = online;
        Ship(Places.Package(new Problems()).Bundles[^1].Assets);
        DataManagerPool.Instance.AddModel(player);
        Assert.True(player.CurrentBuildConfig.Info.Count > 0 && player.RevivePrice > 0 && player.HintConfig.id != 0);
        player.IsHard = true;
        Assert.True(player.CurrentBuildConfig.Info.Count > 0);
    }

    /// <summary>Three rounds through the tables that the game ships.</summary>
    [Fact]
    public void Every_level_of_the_game_can_be_looked_up()
    {
        var problems = new Problems();
        Ship(Places.Package(problems).Bundles[^1].Assets);
        Assert.False(Lines.Have("配置文件") || Lines.Have("相同键"));
        DataManagerPool.Instance.AddModel(player);
        Action[] modes =
        [
            () => { },
            () => player.IsHard = true,
            () => (player.IsHard, player.IsStep) = (false, true),
            () => (player.IsStep, player.IsChampion) = (false, true),
        ];
        foreach (var choose in modes)
        {
            choose();
            for (var level = 1; level <= 300; level++)
            {
                (player.Level, player.HardLevel, player.StepLevel, player.ChampionLevel) = (level, level, level, level);
                Assert.True(player.CurrentBuildConfig.Info.Count >= 3 && player.CurrentLevelConfig.duration != 0);
                Assert.InRange(player.GetPopCount(), 0, 2);
                var (_, _, from, to, at, before, after) = player.GetModelProgress(level + 1);
                Assert.True(from < at && at <= to && before is >= 0 and < 100 && after is > 0 and <= 100);
            }
        }
    }
}
