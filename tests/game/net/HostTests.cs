using System.Diagnostics;
using System.Net;
using System.Text;

namespace Varnlake.Tests.Net;

/// <summary>The server for many players: a program of its own, asked over HTTP.</summary>
public sealed class HostTests : IDisposable
{
    const string Purse = "Purse", Goods = "Goods";

    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(60) };
    Process program = null!;
    string address = "";

    public HostTests() => Start();

    static string Host
    {
        get
        {
            var build = new DirectoryInfo(AppContext.BaseDirectory);
            return Path.Combine(build.Parent!.Parent!.FullName, "Varnlake.Host", build.Name, "Varnlake.Host.dll");
        }
    }

    /// <param name="pace">Requests a second from one address: all players of a test share theirs. 0 for no limit.</param>
    void Start(int pace = 0)
    {
        string[] arguments = [Host, "--urls", "http://127.0.0.1:0", "--data", folder + "/all.db", "--pace", $"{pace}"];
        program = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        address = program.StandardOutput.ReadLine()!.Split(' ').First(word => word.StartsWith("http", StringComparison.Ordinal));
    }

    void Kill()
    {
        program.Kill();
        program.WaitForExit();
        program.Dispose();
    }

    public void Dispose()
    {
        Kill();
        client.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    async Task<ResponseData<T>> Ask<T>(string path, string token, IRequesData? asked = null) where T : class =>
        await Answer<ResponseData<T>>(path, token, asked);

    Task<T> Race<T>(UserNetProtocolType protocol, IRequesData asked) where T : IResponseData => Answer<T>(protocol.Path(), "", asked);

    async Task<T> Answer<T>(string path, string token, IRequesData? asked) where T : IResponseData
    {
        using var request = new HttpRequestMessage(asked == null ? HttpMethod.Get : HttpMethod.Post, address + path);
        if (token != "") request.Headers.Add("token", token);
        if (asked != null) request.Content = new StringContent(JsonText.Write<object>(asked), Encoding.UTF8, "application/json");
        using var reply = await client.SendAsync(request);
        Assert.Equal(HttpStatusCode.OK, reply.StatusCode);
        return JsonText.ReadObject<T>(await reply.Content.ReadAsStringAsync())!;
    }

    async Task<ResponseLoginInfo> LogIn(string userId, string device = "desk", string channel = "1") =>
        (await Ask<ResponseLoginInfo>("/auth/login", "", new RequestLogin { userId = userId, deviceID = device, channel = channel })).data!;

    Task<ResponseData<ResponseDataVersion>> Save(string token, params (string Key, string Text)[] texts) => Ask<ResponseDataVersion>(
        "/data/private/update", token, new RequestSendGameData { Datas = texts.ToDictionary(text => text.Key, text => text.Text) });

    async Task<ResponsePlayerData> Load(string token) =>
        (await Ask<ResponsePlayerData>("/data/private/get", token, new RequestList { keys = [Purse, Goods] })).data!;

    [Fact]
    public async Task An_account_keeps_what_its_devices_bring()
    {
        var first = await LogIn("secret of anna");
        Assert.True(first is { isNewPlayer: true, isNewDevice: false, uid: > 0 });
        Assert.Empty((await Ask<ResponseDataVersion>("/data/private/version", first.token!, new RequestList { keys = [Purse] })).data!.version);
        const string Odd = "{\"a\":\"\\\"\n市场 🍎\"}";
        await Save(first.token!, (Purse, "1"), (Goods, Odd));
        Assert.Equal(2, (await Save(first.token!, (Purse, "2"))).data!.version[Purse]);
        var kept = await Load(first.token!);
        Assert.Equal(("2", Odd, 1), (kept.data[Purse], kept.data[Goods], kept.version[Goods]));

        var second = await LogIn("secret of anna", "laptop");
        Assert.True(second is { isNewPlayer: false, isNewDevice: true } && second.uid == first.uid);
        // The first device has not seen what the second one plays now.
        Assert.Equal(HttpErrorCode.TOKEN_Replaced, (await Save(first.token!, (Purse, "3"))).code);
        Assert.Equal(HttpErrorCode.TOKEN_INVALID, (await Save("1-x", (Purse, "3"))).code);
        Assert.Equal(HttpErrorCode.TOKEN_NO, (await Save("", (Purse, "3"))).code);
        Assert.Equal("2", (await Load(second.token!)).data[Purse]);
    }

    [Fact]
    public async Task A_deleted_account_stays_deleted()
    {
        var (anna, guest) = (await LogIn("secret of anna"), await LogIn("a computer", channel: RequestLogin.Tourist));
        foreach (var player in (ResponseLoginInfo[])[anna, guest])
        {
            await Save(player.token!, (Purse, "500"));
            var deleted = await Ask<ResponseLoginOut>("/data/unreg", player.token!, new LoginOutData());
            Assert.Equal(ResponseLoginOut.Done, deleted.data!.state);
            Assert.Equal(HttpErrorCode.TOKEN_INVALID, (await Save(player.token!, (Purse, "501"))).code);
        }
        Kill();
        Start();
        var ben = await LogIn("secret of ben");
        await Ask<ResponseCutoverLoginData>("/data/bind", ben.token!, new CutoverLoginData { guestUserId = "secret of anna" });
        var again = await Ask<ResponseLoginInfo>("/auth/login", "", new RequestLogin { userId = "secret of anna" });
        var visit = await Ask<OtherPlayerDataResponse>("/data/visit/get", ben.token!, new RequestOtherList { uid = anna.uid });
        Assert.Equal((HttpErrorCode.ACCOUNT_DELETED, 404), (again.code, visit.code));
        // A guest has no other name to begin anew with.
        guest = await LogIn("a computer", channel: RequestLogin.Tourist);
        Assert.True(guest is { isNewPlayer: true, isDataUploaded: false });
        Assert.Empty((await Load(guest.token!)).data);
    }

    [Fact]
    public async Task Only_who_knows_a_guest_gets_what_the_guest_has_played()
    {
        var guest = await LogIn("secret of the guest");
        await Save(guest.token!, (Purse, "500"));
        var thief = await LogIn("secret of the thief");
        await Ask<ResponseCutoverLoginData>("/data/bind", thief.token!, new CutoverLoginData { guestUserId = "guest", guestUid = guest.uid });
        Assert.Empty((await Load(thief.token!)).data);
        var anna = await LogIn("secret of anna");
        var bound = await Ask<ResponseCutoverLoginData>("/data/bind", anna.token!, new CutoverLoginData { guestUserId = "secret of the guest" });
        Assert.Equal((anna.uid, "500"), (bound.data!.uid, (await Load(anna.token!)).data[Purse]));
        Assert.True((await LogIn("secret of the guest")).isNewPlayer);
        // Nobody loses anything by taking over from themselves.
        await Ask<ResponseCutoverLoginData>("/data/bind", anna.token!, new CutoverLoginData { guestUserId = "secret of anna" });
        Assert.Equal("500", (await Load(anna.token!)).data[Purse]);
    }

    [Fact]
    public async Task An_account_holds_more_than_saves_and_can_be_visited()
    {
        var anna = await LogIn("secret of anna");
        Assert.Equal(404, (await Ask<ResponseServerTime>("/data/user/uploaded", anna.token!)).code);
        await Save(anna.token!, (Purse, "500"), (Goods, "hat"));
        Assert.Equal(IResponseData.Success, (await Ask<ResponseServerTime>("/data/user/uploaded", anna.token!)).code);
        await Ask<ResponseServerTime>("/data/user/ext", anna.token!, new UploadUserExtData { userExt = "likes red" });
        anna = await LogIn("secret of anna");
        Assert.Equal("likes red", anna.userExt);

        var bert = await LogIn("secret of bert");
        Task<ResponseData<OtherPlayerDataResponse>> Visit(string token, long uid) =>
            Ask<OtherPlayerDataResponse>("/data/visit/get", token, new RequestOtherList { uid = uid, keys = [Goods, "more"] });
        var seen = (await Visit(bert.token!, anna.uid)).data!;
        Assert.Equal((anna.uid, "hat", 1), (seen.uid, seen.data[Goods], seen.data.Count));
        Assert.Equal((404, HttpErrorCode.TOKEN_NO), ((await Visit(bert.token!, 1)).code, (await Visit("", anna.uid)).code));

        async Task<List<UserAttachmentInfo>> Attachments() => (await Ask<ResponseGetAttachement>("/data/attachment/get", bert.token!)).data!.list;
        Assert.Empty(await Attachments());
        await Ask<ResponseCutoverLoginData>("/auth/unsafe/bind", bert.token!, new CutoverLoginData { guestUserId = "nobody", attachment = "a gift" });
        Assert.Equal(("a gift", $"{bert.uid}"), ((await Attachments())[0].attachment, (await Attachments())[0].userId));
    }

    [Fact]
    public async Task Nobody_races_over_an_account()
    {
        var anna = await LogIn("secret of anna");
        await Save(anna.token!, (Purse, "500"));
        await Ask<IResponseData>("/mini-toplist/player/updateInfo", "", new SendPlayerUpdateInfo { uid = $"account/{anna.uid}" });
        Assert.Equal("500", (await Load(anna.token!)).data[Purse]);
    }

    [Fact]
    public async Task Races_go_on_when_the_server_starts_again()
    {
        Task<GetStartStarLvRequestData> Join(int system) => Race<GetStartStarLvRequestData>(
            UserNetProtocolType.SEND_APPLY, new SendStartStarLvRequestData { uid = "desk", systemId = system, userName = "Anna" });
        // One is open from Monday to Thursday, the other one from then on.
        int[] codes = [(await Join(1)).code, (await Join(2)).code];
        var open = Array.IndexOf(codes, IResponseData.Success) + 1;
        Assert.Equal([IResponseData.Success, 5010], codes.Order());
        // The game sets its count back before it has a room.
        var early = await Race<BarrierScoreResponse>(UserNetProtocolType.BarrierScore,
            new SendBarrierScoreRequestData { uid = "desk", systemId = 3 });
        var none = await Race<BarrierInfoResponse>(UserNetProtocolType.BarrierInfo, new SendBarrierInfoRequestData { uid = "desk", systemId = 3 });
        Assert.Equal((0, 0, null), (early.code, none.code, none.data));
        var room = await Race<BarrierStartResponse>(UserNetProtocolType.BarrierStart,
            new SendBarrierStartRequestData { uid = "desk", systemId = 3, userName = "Anna" });
        Assert.Equal((0, "Anna", 5), (room.playerIndex, room.data!.playerList[0].name, room.data.playerList.Count));
        await Race<IResponseData>(UserNetProtocolType.BarrierScore, new SendBarrierScoreRequestData { uid = "desk", systemId = 3, score = 4 });
        await Race<IResponseData>(UserNetProtocolType.UpdateInfo,
            new SendPlayerUpdateInfo { uid = "desk", userName = "Anna", levelSeasonTotal = 25 });
        Kill();
        Start();
        Assert.Equal(GetStartStarLvRequestData.HasJoined, (await Join(open)).code);
        var race = await Race<BarrierInfoResponse>(UserNetProtocolType.BarrierInfo, new SendBarrierInfoRequestData { uid = "desk", systemId = 3 });
        Assert.Equal(("Anna", 4), (race.data!.list[0].name, race.data.list[0].score));
        var season = (await Race<GetRankQueryResponseData>(UserNetProtocolType.Query, new SendQueryInfo { uid = "desk", id = 1, count = 2000 })).data;
        Assert.True(season.endTime > DateTimeOffset.UtcNow.ToUnixTimeMilliseconds());
        Assert.Equal(("Anna", 25), (season.list[season.PlayerNo - 1].name, season.list[season.PlayerNo - 1].score));
    }

    [Theory]
    [InlineData("--urls", "https://127.0.0.1:0")]
    [InlineData("--urls", "nowhere")]
    [InlineData("--pace", "many")]
    [InlineData("--data", "/dev/null/all.db")]
    public void A_setting_that_makes_no_sense_is_told_in_words(string setting, string value)
    {
        string[] arguments = [Host, "--urls", "http://127.0.0.1:0", "--data", folder + "/other.db", setting, value];
        using var failed = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardError = true })!;
        var told = failed.StandardError.ReadToEnd();
        failed.WaitForExit();
        Assert.Equal((1, true, false), (failed.ExitCode, told.StartsWith("The game server can't start: "), told.Contains("   at ")));
    }

    [Fact]
    public async Task Nobody_can_fill_the_server_or_keep_it_busy()
    {
        var anna = await LogIn("secret of anna");
        await Save(anna.token!, (Purse, "1"));
        (string, string)[] tooMany = [.. Enumerable.Range(0, 200).Select(i => ($"{i}", ""))];
        await Save((await LogIn("a guest")).token!, tooMany[..100]);
        int[] refusals =
        [
            (await Save(anna.token!, tooMany)).code,
            (await Save(anna.token!, (Purse, new string('x', 1 << 20)))).code,
            (await Save(anna.token!, (Purse, "2"), (Goods, null!))).code,
            (await Ask<ResponseCutoverLoginData>("/data/bind", anna.token!, new CutoverLoginData { guestUserId = "a guest" })).code,
            (await Ask<ResponseLoginInfo>("/auth/login", "", new RequestLogin { userId = new string('x', 1 << 20) })).code,
        ];
        Assert.Equal([413, 413, 400, 413, 413], refusals);
        Assert.Equal([Purse], (await Load(anna.token!)).data.Keys);
        using var endless = new HttpRequestMessage(HttpMethod.Post, address + "/auth/login") { Content = new ByteArrayContent(new byte[5 << 20]) };
        endless.Headers.ExpectContinue = true;
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, (await client.SendAsync(endless)).StatusCode);

        Kill();
        Start(pace: 1);
        var busy = Enumerable.Range(0, 40).Select(_ => client.GetAsync(address + "/sys/nowTime"));
        Assert.InRange((await Task.WhenAll(busy)).Count(reply => reply.IsSuccessStatusCode), 10, 30);
        // A proxy asks for somebody else.
        client.DefaultRequestHeaders.Add("X-Forwarded-For", "192.0.2.7");
        Assert.True((await client.GetAsync(address + "/sys/nowTime")).IsSuccessStatusCode);
    }

    [Fact]
    public async Task Whatever_was_answered_survives_a_kill()
    {
        const int Players = 40;
        var tokens = await Task.WhenAll(Enumerable.Range(0, Players).Select(async player => (await LogIn($"player {player}")).token!));
        var answered = new int[Players];
        var playing = Enumerable.Range(0, Players).Select(async player =>
        {
            try
            {
                for (var number = 1; ; number++)
                    if ((await Save(tokens[player], (Purse, $"{number}"), (Goods, $"{number}"))).code == 0) answered[player] = number;
            }
            catch (HttpRequestException) { }
        }).ToArray();
        Assert.True(SpinWait.SpinUntil(() => answered.Sum() > 10 * Players, TimeSpan.FromSeconds(60)));
        Kill();
        await Task.WhenAll(playing);
        Start();
        for (var player = 0; player < Players; player++)
        {
            var kept = (await Load(tokens[player])).data;
            Assert.Equal(kept[Purse], kept[Goods]);
            // The answer to the last one may have been on its way.
            Assert.InRange(int.Parse(kept[Purse]!), answered[player], answered[player] + 1);
        }
    }
}
