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
        Assert.Equal((pig, lives), (Tables.setConfig.PigMax, Tables.setConfig.HpMax));
        Assert.Equal(online == "[]", Lines.Have("设置表在线参数不对"));
    }

    [Fact]
    public void What_is_missing_is_empty_and_nothing_is_read_twice()
    {
        Ship(("LvBConfig", Levels));
        Assert.True(Lines.Have("配置文件不存在LvAConfig") && Lines.Have("配置文件不存在SetConfig"));
        Assert.Equal((0, 2, 0), (Tables.dicLvA.Count, Tables.dicLvB.Count, Tables.setConfig.HpMax));
        Online["varnlake_levelhard"] = "[]";
        Tables.Initialize();
        Assert.Equal(2, Tables.dicLvB.Count);
    }
}
