using System.Text.Json;
using Awning.Tests;

namespace Varnlake.Tests.Net;

/// <summary>Keeps accounts as the game's server does: the token of a request tells whose data is meant.</summary>
sealed class AccountServer : IDisposable
{
    public sealed class Account(long uid)
    {
        public long Uid { get; } = uid;
        public Dictionary<string, string> Data { get; } = [];
        public Dictionary<string, int> Versions { get; } = [];

        /// <summary>As another device of the player does it.</summary>
        public void Put(string key, string text)
        {
            Data[key] = text;
            Versions[key] = Versions.GetValueOrDefault(key) + 1;
        }
    }

    readonly LocalServer server;
    readonly Dictionary<string, Account> accounts = [];
    int waits;

    public AccountServer() => server = new LocalServer(Answer);

    public string Address => server.Address;

    /// <summary>Gets what is sent without a login.</summary>
    public Account Nobody { get; } = new(0);

    /// <summary>Paths that do what they are asked, but whose answers get lost.</summary>
    public HashSet<string> Silent { get; } = [];
    public volatile bool HasLost;

    /// <summary>Paths that answer only after <see cref="LetGo"/>.</summary>
    public HashSet<string> Slow { get; } = [];
    public ManualResetEventSlim LetGo { get; } = new();

    /// <summary>Paths that answer something else.</summary>
    public Dictionary<string, string> Says { get; } = [];

    public List<string> Asked { get; } = [];
    public string LastLogin { get; private set; } = "";
    public bool IsNewDevice { get; set; }

    public Account this[string userId] => accounts.TryGetValue(userId, out var known)
        ? known
        : accounts[userId] = new Account(101 + accounts.Count);

    /// <summary>Runs frames until everything that was asked has been answered.</summary>
    public void Finish(Action<double> step)
    {
        while (WebRequestManager.Instance.Count > 0) Wait(step);
    }

    /// <summary>
    /// One frame, of so many that no test waits for ever. Time flies while no answer is on its way; otherwise a frame takes as
    /// long as it lasts, however slow the machine.
    /// </summary>
    public void Wait(Action<double> step)
    {
        Assert.True(++waits < 30_000, "It never comes to an end.");
        var isAnswering = !HasLost && WebRequestManager.Instance.Count > 0;
        step(isAnswering ? 0.001 : 0.05);
        if (isAnswering) Thread.Sleep(1);
    }

    public void Dispose()
    {
        LetGo.Set();
        server.Dispose();
    }

    (int, string)? Answer(LocalServer.Request request)
    {
        if (Slow.Contains(request.Path)) LetGo.Wait();
        lock (accounts)
        {
            Asked.Add(request.Path);
            if (Says.TryGetValue(request.Path, out var said)) return (200, said);
            var token = request.Headers.GetValueOrDefault("token", "");
            var player = accounts.Values.FirstOrDefault(account => token == $"token-{account.Uid}") ?? Nobody;
            var answer = JsonSerializer.Serialize(new { code = 0, data = Holds(request, player) });
            HasLost |= Silent.Contains(request.Path);
            return Silent.Contains(request.Path) ? null : (200, answer);
        }
    }

    object Holds(LocalServer.Request request, Account player)
    {
        var body = request.Body == "" ? default : JsonDocument.Parse(request.Body).RootElement;
        switch (request.Path)
        {
            case "/auth/login":
                LastLogin = request.Body;
                var userId = body.GetProperty("userId").GetString()!;
                var isNewPlayer = !accounts.ContainsKey(userId);
                var uid = this[userId].Uid;
                return new { uid, isNewPlayer, isNewDevice = IsNewDevice, userId, token = $"token-{uid}" };
            case "/data/private/version":
                return new { version = player.Versions };
            case "/data/private/get":
                return new { data = player.Data, version = player.Versions };
            case "/data/private/update":
                var sent = body.GetProperty("Datas").EnumerateObject().ToList();
                foreach (var item in sent) player.Put(item.Name, item.Value.GetString()!);
                return new { version = sent.ToDictionary(item => item.Name, item => player.Versions[item.Name]) };
            case "/data/bind":
                var guestUid = body.GetProperty("guestUid").GetInt64();
                var guest = accounts.Values.First(account => account.Uid == guestUid);
                foreach (var (key, text) in guest.Data) player.Put(key, text);
                return new { uid = player.Uid, token = $"token-{player.Uid}" };
            case "/data/unreg":
                return new { state = 2 };
            default:
                return new { nowTime = 1 };
        }
    }
}
