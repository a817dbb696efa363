namespace Varnlake.Tests.GameData;

public sealed class ConfigMgrTests : TableTest
{
    const string Levels = """{"Datas":[{"id":1,"type":2},{"id":2,"type":3}]}""";

    /// <param name="online">The parameter; none when it is not set.</param>
    /// <param name="types">Of the levels that count in the end.</param>
    /// <param name="said">A line of the log.</param>
    [Theory]
    [InlineData("", "2 3", "关卡表在线参数为空")]
    [InlineData("now: [{\"id\":5,\"type\":7},{\"id\":5,\"type\":8}]", "7", "表[varnlake_level]中有相同键(5)")]
    [InlineData("[]", "", "关卡表在线参数:[]")]
    [InlineData("[{\"id\":5,", "2 3", "关卡表在线参数不对")]
    [InlineData("[{\"id\":5},null]", "2 3", "关卡表在线参数不对")]
    public void Levels_can_be_changed_online(string online, string types, string said)
    {
        Online["varnlake_level"] = online;
        Ship(("LvAConfig", Levels));
        Assert.Equal(types, string.Join(' ', Tables.dicLvA.Values.Select(level => level.type)));
        Assert.True(Lines.Have(said));
    }

    [Theory]
    [InlineData("[]", 900, 5)]
    [InlineData("[{\"HpMax\":7},{\"HpMax\":8}]", 0, 7)]
    public void Settings_are_replaced_whole(string online, int pig, int lives)
    {
        Online["rack_setting"] = online;
        Ship(("SetConfig", """{"PigMax":900,"HpMax":5}"""));
        Assert.Equal((pig, lives), (Settings.PigMax, Settings.HpMax));
        Assert.Equal(online == "[]", Lines.Have("设置表在线参数不对"));
    }

    /// <param name="goods">Sets in each level, as set online.</param>
    /// <param name="taken">Those that are played.</param>
    [Theory]
    [InlineData(7, 7)]
    [InlineData(0, 8)]
    public void Levels_that_can_t_be_played_are_not_taken_from_online(int goods, int taken)
    {
        static string Rows(int count, Func<int, string> row) => $"[{string.Join(',', Enumerable.Range(1, count).Select(id => $"{{{row(id)}}}"))}]";
        static string Levels(int count, int goods) => Rows(count, id => $"\"id\":{id},\"duration\":60,\"buildID\":1,\"pop\":1,\"type\":4,"
            + $"\"easy\":1,\"itemCount\":{goods},\"unlockItems\":[{(id == 1 ? "\"a\",\"b\",\"c\",\"d\"" : "")}]");
        static string Whole(string rows) => $"{{\"Datas\":{rows}}}";
        Online["varnlake_level"] = Levels(11, goods);
        Ship(
            ("LvAConfig", Whole(Levels(11, 8))), ("LvBConfig", Whole(Levels(1, 8))), ("LvCConfig", Whole(Levels(1, 8))),
            ("LvEConfig", Whole(Levels(1, 8))),
            ("SceneMapConfig", Whole($"[{{\"id\":1,\"Size\":[3,3],\"Info\":{Rows(6, id => $"\"datas\":[0,{id},0]")}}}]")),
            ("PushRateConfig", Whole("[{\"id\":1,\"percentage\":[0,0]}]")),
            ("PrefabSizeConfig", Whole(Rows(4, id => $"\"id\":{id},\"size\":1,\"name\":\"{(char)('a' + id - 1)}\""))),
            ("UseItemConfig", Whole(Rows(7, id => $"\"id\":{3000 + id}"))),
            ("SetConfig", "{\"RevivePrice\":[1]}"));
        Assert.Equal(taken, Tables.dicLvA[5].itemCount);
        Assert.Equal(goods != taken, Lines.Have("it is ignored. level 1 has no goods."));
    }

    [Fact]
    public void What_is_missing_is_empty_and_nothing_is_read_twice()
    {
        Ship(("LvBConfig", Levels));
        Assert.True(Lines.Have("配置文件不存在LvAConfig") && Lines.Have("配置文件不存在SetConfig"));
        Assert.Equal((0, 2, 0), (Tables.dicLvA.Count, Tables.dicLvB.Count, Settings.HpMax));
        Online["varnlake_levelhard"] = "[]";
        Tables.Initialize();
        Assert.Equal(2, Tables.dicLvB.Count);
    }
}
