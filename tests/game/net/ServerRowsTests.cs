using Varnlake.Server;

namespace Varnlake.Tests.Net;

/// <summary>What the server keeps of a player, over many requests.</summary>
public sealed class ServerRowsTests : IRows
{
    readonly Dictionary<string, string?> rows = [];
    readonly GameServer server;

    public ServerRowsTests() => server = new GameServer(this);

    Task IRows.Change(string name, Func<string?, string?> change)
    {
        rows[name] = change(rows.GetValueOrDefault(name));
        return Task.CompletedTask;
    }

    async Task<string> Ask(string path, IRequesData asked, string token = "") => await server.Answer(path, token, JsonText.Write<object>(asked),
        new Visit(new RaceTables(new Dictionary<int, ActDataConfig>(), new Dictionary<int, ActSystemConfig>(), []), TimeZoneInfo.Utc, DateTime.UtcNow));

    async Task<ResponseLoginInfo> LogIn(string device) => JsonText.ReadObject<ResponseData<ResponseLoginInfo>>(
        await Ask("/auth/login", new RequestLogin { userId = "secret of anna", deviceID = device }))!.data!;

    [Fact]
    public async Task A_device_in_daily_use_stays_known_however_many_others_come()
    {
        var token = (await LogIn("desk")).token!;
        await Ask("/data/private/update", new RequestSendGameData { Datas = { ["Purse"] = "1" } }, token);
        for (var day = 0; day < 150; day++)
        {
            Assert.True((await LogIn($"borrowed {day}")).isNewDevice);
            Assert.False((await LogIn("desk")).isNewDevice);
        }
        Assert.True((await LogIn("borrowed 0")).isNewDevice);
    }

    [Fact]
    public async Task A_player_can_not_fill_the_server_with_names()
    {
        async Task<int> Rename(int times)
        {
            for (var i = 0; i < times; i++)
                await Ask(UserNetProtocolType.UpdateInfo.Path(), new SendPlayerUpdateInfo { uid = "desk", userName = $"Anna {1000 + i}" });
            return rows.Values.Single()!.Length;
        }
        Assert.Equal(await Rename(200), await Rename(400));
    }
}
