/*
 * Checks how the game takes in two files from the streaming assets: a JSON list of games and an
 * encrypted table of servers. A test writes the file first, starts the reading and then steps
 * frames until an expected line is in the log, because the values can be asked for only after
 * that.
 */
using System.Text;

namespace Varnlake.Tests.Core;

public sealed class HostTableTests : GameTest
{
    public HostTableTests() => Directory.CreateDirectory(AppFolders.StreamingAssets);

    public override void Dispose()
    {
        // This setting belongs to the whole process, so the next test would otherwise find the
        // path of a deleted file.
        AppContext.SetData("Varnlake.DomainTable", null);
        base.Dispose();
    }

    /// <summary>Frames until the file has been read; reading takes real time.</summary>
    void WaitFor(string line)
    {
        for (var end = Environment.TickCount64 + 5000; !Lines.Have(line) && Environment.TickCount64 < end; Thread.Yield())
            Engine.Step();
        Assert.True(Lines.Have(line), line);
    }

    void Load(byte[] table, string line)
    {
        var path = AppFolders.StreamingAssets + "/domains";
        File.WriteAllBytes(path, table);
        AppContext.SetData("Varnlake.DomainTable", path);
        GameFrameMono.Instance.StartStoredValueRoutine();
        WaitFor(line);
    }

    [Fact]
    public void The_games_of_the_collection_are_read_at_the_start()
    {
        File.WriteAllText(AppFolders.StreamingAssets + "/GADConfig", """[{"GameName":"packed","GPAssetPackType":3}]""");
        GameFrameMono.Init();
        WaitFor("加载多玩法信息配置表成功[{");
        Assert.Equal(3, GameFrameEntry.GetAssetPackType("packed"));
    }

    [Fact]
    public void A_damaged_table_of_servers_leaves_the_one_before()
    {
        // The second entry for the same game and "rank" wins, and the null entry does no harm.
        var table = """{"Datas":[{"GN":"game","BN":"rank","TD":"one"},{"GN":"game","BN":"rank","TD":"two"},null]}""";
        Load(XXTEAHelper.Encrypt(Encoding.UTF8.GetBytes(table), GameConst.TextKey), "加载域名表成功");
        Assert.Equal("two", GameFrameMono.Instance.GetDomainValue("game", DType.TD, "rank"));
        Load([1, 2, 3, 4, 5, 6, 7, 8], "加载域名错误:");
        Assert.Equal("two", GameFrameMono.Instance.GetDomainValue("game", DType.TD, "rank"));
    }
}
