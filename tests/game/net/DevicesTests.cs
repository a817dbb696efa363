using System.Text.Json;
using Awning.Tests;
using CommonGameModule.Login;
using Varnlake.Server;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Net;

/// <summary>
/// Players with several devices, in random orders of play, logins, deleted accounts, kills and bad networks, against the real server.
/// Each play has a number and knows the one before it. So it shows when an older copy takes the place of a newer one.
/// </summary>
public sealed partial class DevicesTests : SavedGameTest
{
    /// <summary>A number holds how far the player is, and then a serial.</summary>
    const int Serials = 100_000;

    public sealed class PurseMode : WalletMode
    {
        protected internal override long ProgressOf(string text) => text == "" ? 0 : NumberIn(text) / Serials;
        protected internal override string PlayedIn(string text) => $"{NumberIn(text)}";
    }

    /// <summary>Changed by purchases only, and always together with the purse.</summary>
    public sealed class GoodsMode : WalletMode
    {
        protected internal override string PlayedIn(string text) => $"{NumberIn(text)}";
    }

    /// <summary>Looks at each saved game that comes to the server.</summary>
    sealed class Rows(DevicesTests test) : IRows
    {
        readonly Dictionary<string, string> texts = [];

        public Task Change(string name, Func<string?, string?> change)
        {
            lock (texts)
            {
                var before = texts.GetValueOrDefault(name);
                if (change(before) is not { } after) texts.Remove(name);
                else if (after != before) test.Check(name, Find<PurseMode>(name), Find<GoodsMode>(name), texts[name] = after);
            }
            return Task.CompletedTask;
        }

        public int Find<T>(string name)
        {
            lock (texts)
                return texts.TryGetValue(name, out var row) && JsonText.ReadObject<Account>(row)!.data.TryGetValue(typeof(T).Name, out var copy)
                    ? NumberIn(copy.text) : 0;
        }

        /// <summary>How far each of them is.</summary>
        public Dictionary<string, int> All()
        {
            lock (texts) return texts.Keys.Where(name => !IsDeleted(name)).ToDictionary(name => name, Find<PurseMode>);
        }

        public bool IsDeleted(string name)
        {
            lock (texts) return texts.TryGetValue(name, out var row) && JsonText.ReadObject<Account>(row)!.isDeleted;
        }

        public void Clear() => texts.Clear();
    }

    sealed record Play(int Before, string Owner, bool IsPurchase);

    readonly Dictionary<int, Play> plays = [];
    readonly List<string> story = [], faults = [];

    /// <summary>The codes that the player knows. A deleted one gives way to a new one.</summary>
    readonly string[] codes = ["anna", "ben"];

    /// <summary>Guests, whose play may go over to an account.</summary>
    readonly HashSet<string> guests = [];
    readonly Rows rows;
    readonly GameServer game;
    readonly LocalServer server;
    readonly Random delays = new(5);
    readonly RaceTables noTables = new(new Dictionary<int, ActDataConfig>(), new Dictionary<int, ActSystemConfig>(), []);
    Random chance = new();
    FsmManager machines = null!;
    volatile string weather = "fine";
    volatile int busy;
    int device, serial, logins, code, starts, deletedCode = -1;
    string deletedAccount = "";

    public DevicesTests()
    {
        game = new GameServer(rows = new Rows(this));
        server = new LocalServer(Answer);
        Desktop.Answer("showLogin", true);
        Desktop.Answer("loginComStatic", _ => Choose());
    }

    static PurseMode Purse => DataManagerPool.Instance.GetModel<PurseMode>()!;
    static GoodsMode Goods => DataManagerPool.Instance.GetModel<GoodsMode>()!;
    static int Here => Purse.Data!.coin;
    static bool IsIn => ILoginProcedure.IsUseServer;
    static bool IsGuest => LoginCtr.Instance.SdkUser?.type == LoginUserData.Tourist;

    string Account => codes[code];

    static int NumberIn(string text) => JsonDocument.Parse(text).RootElement.GetProperty("coin").GetInt32();

    // ---- what was played on top of what

    IEnumerable<int> Line(int number)
    {
        for (; number != 0; number = plays[number].Before) yield return number;
    }

    bool Includes(int late, int early) => early == 0 || Line(late).Contains(early);
    int LastPurchase(int number) => Line(number).FirstOrDefault(play => plays[play].IsPurchase);

    int Add(int before, string owner, bool isPurchase)
    {
        var number = (before / Serials + (isPurchase ? 0 : 1)) * Serials + ++serial;
        plays.Add(number, new Play(before, owner, isPurchase));
        return number;
    }

    // ---- the server

    (int, string)? Answer(LocalServer.Request request)
    {
        Interlocked.Increment(ref busy);
        try
        {
            if (isDead) return (500, "");
            if (weather == "down") return (503, "");
            if (weather == "hotel") return (200, "<html>Sign in</html>");
            if (weather == "slow") Thread.Sleep(delays.Next(12));
            var answer = Ask(request.Path, request.Headers.GetValueOrDefault("token", ""), request.Body);
            // It has done what it was asked, and nobody hears of it.
            return weather == "mute" && request.Path.StartsWith("/data", StringComparison.Ordinal) ? (500, "") : (200, answer);
        }
        finally { Interlocked.Decrement(ref busy); }
    }

    string Ask(string path, string token, string body) =>
        game.Answer(path, token, body, new Visit(noTables, Time.Region, Time.UtcNow)).Result;

    void Check(string row, int purse, int goods, string text)
    {
        var data = JsonText.ReadObject<Account>(text)!.data;
        if (!data.TryGetValue(nameof(PurseMode), out var now)) return;
        var (number, bought) = (NumberIn(now.text), data.TryGetValue(nameof(GoodsMode), out var copy) ? NumberIn(copy.text) : 0);
        if (number == purse && bought == goods) return;
        story.Add($"    server {row[^3..]}: {purse} -> {number}, goods {goods} -> {bought}");
        if (LastPurchase(number) != bought) Fault("half a purchase at the server");
        if (number != purse && Includes(purse, number) && !(hasLostNotes && number / Serials == purse / Serials))
            Fault("older play over newer at the server");
        if (!Includes(number, purse) && number / Serials < purse / Serials) Fault("the server keeps the one who is behind");
        if (Line(number).Select(play => plays[play].Owner).Where(IsSomebody).Distinct().Count() > 1) Fault("two accounts are mixed");
    }

    /// <summary>What was played by nobody, as a guest or in an account that is no more may go along into another one.</summary>
    bool IsSomebody(string owner) => owner != "" && !guests.Contains(owner) && !rows.IsDeleted($"account/{owner}");

    /// <summary>Another device of the player, with a good network: it takes the newest copy and goes on from there.</summary>
    void PlayElsewhere()
    {
        var login = Held<ResponseLoginInfo>(Ask("/auth/login", "", JsonText.Write(new RequestLogin { userId = Account, deviceID = "phone" })));
        var row = $"account/{login.uid}";
        var number = rows.Find<PurseMode>(row);
        if (number == 0) return;
        for (var count = chance.Next(1, 8); count > 0; count--)
        {
            number = Add(number, $"{login.uid}", isPurchase: chance.Next(3) == 0);
            var texts = new Dictionary<string, string> { [nameof(PurseMode)] = TextOf(number) };
            if (plays[number].IsPurchase) texts.Add(nameof(GoodsMode), TextOf(number));
            Ask("/data/private/update", login.token!, JsonText.Write(new RequestSendGameData { Datas = texts }));
        }
        story.Add($"  the phone of {Account} comes to {number}");
    }

    static T Held<T>(string reply) where T : class => JsonText.ReadObject<ResponseData<T>>(reply)!.data!;
    static string TextOf(int number) => JsonText.Write(new WalletMode.Record { coin = number });

    // ---- this device

    /// <summary>Only who has no account yet can be a guest, each on a device of their own.</summary>
    object? Choose()
    {
        var user = Util.ReadLoginUserInfo() == null && chance.Next(2) == 0 ? $"userId=guest {device}, type=0" : $"userId={Account}, type=7";
        story.Add("    " + user);
        Engine.NamedCalls.Send("KVNSDKManager", "loginCallback", $$"""{"code":"1","userInfo":"{{{user}}}"}""");
        return null;
    }

    void Boot()
    {
        machines = Started<FsmManager>();
        DataManagerPool.Instance.AddModel(new PurseMode());
        DataManagerPool.Instance.AddModel(new GoodsMode());
        // The game notes something by itself whenever it is opened, and not always on the right day.
        Time.UtcNow = Time.UtcNow.AddDays(chance.Next(-2, 3));
        Purse.Data!.filling = Goods.Data!.filling = $"{++starts}";
        LoginCtr.Instance.Init(server.Address, "");
    }

    /// <summary>The process is gone: nothing is sent or written any more.</summary>
    void Die()
    {
        Engine.Scenes.Find("HttpManager")?.DestroyNow();
        Engine.Scenes.Find("WebRequestManager")?.DestroyNow();
        MsgDispatcher.ClearEvent();
        for (Thread.Sleep(1); busy > 0; Thread.Sleep(1)) { }
    }

    void Frame(double seconds)
    {
        if (isDead) throw new Killed();
        Engine.Step(seconds);
        machines.Update((float)Engine.Clock.Delta, (float)Engine.Clock.UnscaledDelta);
    }

    void Frames(int count)
    {
        for (; count > 0; count--) Frame(0.02);
    }

    /// <summary>Everything on its way arrives.</summary>
    void Settle()
    {
        for (Frames(8); WebRequestManager.Instance.Count > 0; Thread.Sleep(1)) Frame(0.001);
    }

    void PlayHere()
    {
        var number = Add(Here, GlobalData.LoginUserID, isPurchase: chance.Next(3) == 0);
        story.Add($"  {device} of {GlobalData.LoginUserID} plays {Here} -> {number}{(plays[number].IsPurchase ? ", a purchase" : "")}");
        DataManagerPool.Instance.Transact(() =>
        {
            Purse.Data!.coin = number;
            Purse.OnSave();
            if (!plays[number].IsPurchase) return;
            Goods.Data!.coin = number;
            Goods.OnSave();
        });
        Live();
    }

    void LogIn(bool change)
    {
        logins++;
        // The last one may have found no server.
        if (!change) for (var i = 0; i < 12; i++) Frame(1);
        var (before, owner, accounts) = (Here, GlobalData.LoginUserID, rows.All());
        // Whoever has begun to save into an account from here may go on with that.
        var visited = Directory.GetDirectories(GamePath.Instance.VireRaziDataBasePath).Select(Path.GetFileName).ToHashSet();
        story.Add($"  {device} of {owner} with {before} {(change ? $"changes to {Account}" : "logs in")}, {weather}");
        if (change) LoginCtr.Instance.CutoverLogin();
        else LoginCtr.Instance.CheckServerConnection();
        var (machine, takesAlong) = (machines.GetFsm<LoginProcedureBase>()!, false);
        while (machine.CurrentState is not (IdelState or LoginSuccess))
        {
            // The question whether a guest takes along what was played.
            if (machine.CurrentState is LoginServer && LoginCtr.Instance.Uid != 0 && chance.Next(5) == 0)
                machine.FireEvent(this, LoginFSMEvent.LoginBindResult, takesAlong = chance.Next(3) > 0);
            if (chance.Next(60) == 0) PlayHere();
            if (chance.Next(80) == 0) PlayElsewhere();
            if (chance.Next(400) == 0)
            {
                Restart(quits: false);
                return;
            }
            Frame(WebRequestManager.Instance.Count > 0 ? 0.001 : 0.5);
            Thread.Sleep(1);
        }
        story.Add($"  {device} is {GlobalData.LoginUserID}, {ILoginProcedure.accountType}, has {Here} and {Goods.Data!.coin}");
        if (LoginCtr.Instance.IsLogining) Fault("a login hangs");
        if (LastPurchase(Here) != Goods.Data.coin) Fault("half a purchase on the device");
        if (IsGuest && IsIn) guests.Add(GlobalData.LoginUserID);
        if (owner != "" && GlobalData.LoginUserID == "" && (!Includes(Here, before) || !rows.IsDeleted($"account/{owner}")))
            Fault("a deleted account takes along what was played here");
        if (takesAlong && !Includes(Here, before)) Fault("a guest's play does not come along");
        if (owner == "" && accounts.GetValueOrDefault($"account/{GlobalData.LoginUserID}") is not 0 and var there)
        {
            if (!hasLostNotes && Includes(before, there) && Here / Serials < before / Serials)
                Fault("what was played since a login that was cut off is lost");
            if (!visited.Contains(GlobalData.LoginUserID) && before != 0 && Includes(Here, before) && !Line(before).Intersect(Line(there)).Any())
                Fault("nobody's play goes over an account");
        }
        if (owner == "" || owner != GlobalData.LoginUserID) return;
        if (before != Here && Includes(before, Here)) Fault("older play over newer on the device");
        if (!Includes(Here, before) && Here / Serials < before / Serials) Fault("the device goes on with the one who is behind");
    }

    /// <summary>The player wants to begin anew.</summary>
    void Delete()
    {
        var (owner, before) = (GlobalData.LoginUserID, Here);
        (deletedAccount, deletedCode, safe) = (owner, Array.IndexOf(codes, Util.ReadLoginUserInfo()?.userId), ("nobody", 0));
        story.Add($"  {device} of {owner} with {before} deletes the account, {weather}");
        HttpManager.Instance.Send((int)HttpProtocolType.LoginOut, new LoginOutData());
        Settle();
        RenewCode();
        story.Add($"  {device} is {GlobalData.LoginUserID}, has {Here} and {Goods.Data!.coin}");
        if (!hasLostNotes && GlobalData.LoginUserID == "" && Here != 0 && Includes(before, Here)) Fault("what was deleted comes back");
        if (LastPurchase(Here) != Goods.Data.coin) Fault("half a purchase after an account is deleted");
    }

    void RenewCode()
    {
        if (deletedCode >= 0 && rows.IsDeleted($"account/{deletedAccount}")) codes[deletedCode] += "+";
        deletedCode = -1;
    }

    void Restart(bool quits)
    {
        if (quits)
        {
            LoginCtr.Instance.Dispose();
            UserDataPrefs.OnSave();
            DataManagerPool.Instance.SaveData();
            if (chance.Next(2) == 0) HttpManager.Instance.OnQuit();
        }
        var before = (GlobalData.LoginUserID, Here, Goods.Data!.coin);
        hasLostNotes |= isDiskFull;
        Die();
        story.Add($"  {device} {(quits ? "quits" : "dies")} with {before}");
        Start();
        Boot();
        // Preferences are written when the program ends: who dies in a login may be another before it.
        if (before.LoginUserID == GlobalData.LoginUserID && !isDiskFull && before != (GlobalData.LoginUserID, Here, Goods.Data!.coin))
            Fault($"a restart loses play, {Here} {Goods.Data.coin}");
    }

    void TakeOtherDevice()
    {
        FillDisk(false);
        Restart(quits: chance.Next(3) > 0);
        Live();
        linesLeft = 0;
        Die();
        Directory.Move(Data, Data + device);
        device = 1 - device;
        if (Directory.Exists(Data + device)) Directory.Move(Data + device, Data);
        else Directory.CreateDirectory(Data);
        story.Add($"device {device}");
        Start();
        Boot();
    }

    void Fault(string what)
    {
        story.Add("    !!! " + what);
        faults.Add($"{what}\n{string.Join('\n', story.TakeLast(40))}");
    }

    void Begin(int seed)
    {
        Die();
        DeleteDevices();
        Directory.CreateDirectory(Data);
        rows.Clear();
        plays.Clear();
        story.Clear();
        story.Add($"seed {seed}");
        guests.Clear();
        (chance, serial, device, weather, code, codes[0], codes[1]) = (new Random(seed), 0, 0, "fine", 0, "anna", "ben");
        (thread, linesLeft, isDead, isDiskFull, hasLostNotes) = (Environment.CurrentManagedThreadId, 0, false, false, false);
        Start();
        Boot();
    }

    void Step()
    {
        try
        {
            Live();
            if (linesLeft == 0 && chance.Next(5) == 0) linesLeft = chance.Next(1, 150);
            Act();
            Live();
        }
        catch (Killed) { Recover(); }
    }

    void Act()
    {
        switch (chance.Next(15))
        {
            case 0 or 1:
                for (var count = chance.Next(1, 6); count > 0; count--)
                {
                    PlayHere();
                    Frames(chance.Next(4));
                }
                break;
            case 2:
                PlayHere();
                Settle();
                break;
            case 3: Settle(); break;
            case 4:
                HttpManager.Instance.OnFocus(true);
                Frames(chance.Next(1, 8));
                break;
            case 5 or 6 when !IsIn: LogIn(change: false); break;
            case 7 when IsIn && (IsGuest || chance.Next(3) == 0):
                if (!IsGuest) code = 1 - code;
                LogIn(change: true);
                break;
            case 8: Restart(quits: true); break;
            case 9: Restart(quits: false); break;
            case 10: TakeOtherDevice(); break;
            case 11: PlayElsewhere(); break;
            case 12:
                weather = chance.GetItems(["fine", "fine", "fine", "down", "mute", "slow", "hotel"], 1)[0];
                story.Add(weather);
                break;
            case 13 when IsIn && chance.Next(3) == 0: Delete(); break;
            case 14: FillDisk(chance.Next(3) == 0); break;
        }
    }

    /// <summary>More of a random test than fits into every run.</summary>
    internal static int NumberOf(string variable, int usual) =>
        int.TryParse(Environment.GetEnvironmentVariable(variable), out var number) ? number : usual;

    [Fact]
    public void Nobody_loses_what_they_have_played()
    {
        var (first, runs) = (NumberOf("VARNLAKE_SEED", 1), NumberOf("VARNLAKE_RUNS", 10));
        Log.Written += Watch;
        for (var seed = first; seed < first + runs; seed++)
        {
            Begin(seed);
            for (var step = 0; step < 60; step++) Step();
        }
        Console.WriteLine($"{runs} runs, {logins} logins");
        var kinds = faults.GroupBy(fault => fault.Split('\n')[0]).Select(kind => $"{kind.Count()} x {kind.First()}");
        Assert.True(faults.Count == 0, string.Join("\n", kinds) + "\n\n" + faults.FirstOrDefault());
    }

    public override void Dispose()
    {
        Log.Written -= Watch;
        Die();
        server.Dispose();
        DeleteDevices();
        Directory.CreateDirectory(Data);
        base.Dispose();
    }

    void DeleteDevices()
    {
        foreach (var folder in (string[])[Data, Data + 0, Data + 1, Wreck])
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }
}
