using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Varnlake.Server;

/// <summary>An account as it is kept. Of what opens it there are only digests.</summary>
sealed class Account
{
    public sealed class Copy
    {
        public string text = "";

        /// <summary>Counts what has come in.</summary>
        public int version;
    }

    public string owner = "", token = "";

    /// <summary>Texts of the game's own, which mean nothing here.</summary>
    public string userExt = "", attachment = "";
    public List<string> devices = [];
    public Dictionary<string, Copy> data = [];

    /// <summary>Nothing else is left of it. Other devices of the player still know its name, and must not bring it back.</summary>
    public bool isDeleted;
}

/// <summary>
/// Accounts and the saved games in them. Who knows the name of an account may use it: it is a secret of the player's devices, not
/// something that others see. Only the device that has logged in last can write, so that none writes over play it has not seen.
/// </summary>
sealed partial class Accounts(IRows rows)
{
    public const string Update = "/data/private/update";

    /// <summary>Letters of all that is kept of a player; the game has six keys.</summary>
    const int LongestSave = 1 << 20, MostKeys = 100;

    /// <summary>None for what can't be asked.</summary>
    public Func<string, string, Visit, Task<IResponseData>>? Find(string path) => path switch
    {
        "/sys/nowTime" => (_, _, visit) => Task.FromResult(Reply(new ResponseServerTime { nowTime = visit.Now })),
        "/auth/login" => (_, body, _) => Login(JsonText.ReadObject<RequestLogin>(body)!),
        "/data/private/version" => (token, body, _) => Versions(token, JsonText.ReadObject<RequestList>(body)!.keys),
        "/data/private/get" => (token, body, _) => Get(token, JsonText.ReadObject<RequestList>(body)!.keys),
        Update => (token, body, _) => Keep(token, JsonText.ReadObject<RequestSendGameData>(body)!.Datas),
        "/data/bind" or "/auth/unsafe/bind" => (token, body, _) => Bind(token, JsonText.ReadObject<CutoverLoginData>(body)!),
        "/data/unreg" => (token, _, _) => Delete(token),
        "/data/visit/get" => (token, body, _) => Look(token, JsonText.ReadObject<RequestOtherList>(body)!),
        "/data/user/ext" => (token, body, _) => Describe(token, JsonText.ReadObject<UploadUserExtData>(body)!.userExt),
        "/data/user/uploaded" => (token, _, _) => HasData(token),
        "/data/attachment/get" => (token, _, _) => Attachment(token),
        _ => null,
    };

    Task<IResponseData> Login(RequestLogin asked)
    {
        if (string.IsNullOrEmpty(asked.userId)) return Task.FromResult(GameServer.Refuse(GameServer.BadRequest, "Whose account?"));
        var (uid, owner, device) = (UidOf(asked.userId), Digest(asked.userId), asked.deviceID ?? "");
        var token = $"{uid}-{Convert.ToHexString(RandomNumberGenerator.GetBytes(16))}";
        return rows.Change<Account>(RowOf(uid), account =>
        {
            // A guest's name is that of the computer, which has no other to begin anew with.
            if (account is { isDeleted: true } && asked.channel == RequestLogin.Tourist) account = null;
            if (account is { isDeleted: true })
                return (account, GameServer.Refuse(HttpErrorCode.ACCOUNT_DELETED, "This account was deleted."));
            var isNew = account == null;
            account ??= new Account { owner = owner };
            if (account.owner != owner) return (account, GameServer.Refuse(GameServer.BadRequest, "This account can't be made."));
            var isKnown = account.devices.Meet(device);
            account.token = Digest(token);
            return (account, Reply(new ResponseLoginInfo
            {
                uid = uid,
                shortId = $"{uid}",
                isNewPlayer = isNew,
                isDataUploaded = account.data.Count > 0,
                isNewDevice = !isKnown && account.data.Count > 0,
                userId = asked.userId,
                token = token,
                userExt = account.userExt,
            }));
        });
    }

    Task<IResponseData> Versions(string token, List<string> keys) => As(token, account =>
        Reply(new ResponseDataVersion { version = Of(account, keys).ToDictionary(copy => copy.Key, copy => copy.Value.version) }));

    Task<IResponseData> Get(string token, List<string> keys) => As(token, account => Reply(new ResponsePlayerData
    {
        data = Of(account, keys).ToDictionary(copy => copy.Key, copy => (string?)copy.Value.text),
        version = Of(account, keys).ToDictionary(copy => copy.Key, copy => copy.Value.version),
    }));

    Task<IResponseData> Keep(string token, Dictionary<string, string> texts) => As(token, account => Put(account, texts)
        ?? Reply(new ResponseDataVersion { version = Of(account, texts.Keys).ToDictionary(copy => copy.Key, copy => copy.Value.version) }));

    /// <summary>What was played as a guest goes over to the account that asks, which has to know the guest's secret, too.</summary>
    async Task<IResponseData> Bind(string token, CutoverLoginData asked)
    {
        Dictionary<string, string> played = [];
        var (row, owner) = (RowOf(UidOf(asked.guestUserId ?? "")), Digest(asked.guestUserId ?? ""));
        await rows.Change<Account>(row, guest =>
        {
            if (guest?.owner == owner) played = guest.data.ToDictionary(copy => copy.Key, copy => copy.Value.text);
            return (guest, new IResponseData());
        });
        var answer = await As(token, account =>
        {
            if (Put(account, played) is { } refusal) return refusal;
            if (!string.IsNullOrEmpty(asked.attachment)) account.attachment = asked.attachment;
            return Reply(new ResponseCutoverLoginData { uid = UidIn(token), userId = asked.userId, token = token });
        });
        // Only now: whoever is a guest on that device again begins anew.
        if (answer.code == IResponseData.Success && row != RowOf(UidIn(token)))
            await rows.Change<Account>(row, guest => (guest?.owner == owner && !guest.isDeleted ? null : guest, answer));
        return answer;
    }

    /// <summary>The player wants to be forgotten.</summary>
    Task<IResponseData> Delete(string token) => As(token, account =>
    {
        (account.isDeleted, account.token, account.userExt, account.attachment) = (true, "", "", "");
        account.devices.Clear();
        account.data.Clear();
        return Reply(new ResponseLoginOut { uid = UidIn(token), state = ResponseLoginOut.Done });
    });

    /// <summary>For whoever has logged in last.</summary>
    Task<IResponseData> As(string token, Func<Account, IResponseData> answer)
    {
        if (token == "") return Task.FromResult(GameServer.Refuse(HttpErrorCode.TOKEN_NO, "Nobody is logged in."));
        return rows.Change<Account>(RowOf(UidIn(token)), account => (account,
            account is null or { isDeleted: true } ? GameServer.Refuse(HttpErrorCode.TOKEN_INVALID, "There is no such login.")
            : account.token != Digest(token) ? GameServer.Refuse(HttpErrorCode.TOKEN_Replaced, "Another device has logged in.")
            : answer(account)));
    }

    static IEnumerable<KeyValuePair<string, Account.Copy>> Of(Account account, IEnumerable<string> keys) =>
        account.data.Where(copy => keys.Contains(copy.Key));

    static bool Fits(Account account, Dictionary<string, string> texts) =>
        account.data.Keys.Union(texts.Keys).Count() <= MostKeys &&
        texts.Sum(text => (long)text.Key.Length + text.Value.Length)
        + account.data.Where(copy => !texts.ContainsKey(copy.Key)).Sum(copy => (long)copy.Key.Length + copy.Value.text.Length) <= LongestSave;

    /// <summary>All of it or nothing.</summary>
    /// <returns>Why not; none when it is there.</returns>
    static IResponseData? Put(Account account, Dictionary<string, string> texts)
    {
        if (texts.ContainsValue(null!)) return GameServer.Refuse(GameServer.BadRequest, "A save is a text.");
        if (!Fits(account, texts)) return GameServer.Refuse(GameServer.TooLarge, "That is more than a player has.");
        foreach (var (key, text) in texts)
        {
            if (!account.data.TryGetValue(key, out var copy)) account.data.Add(key, copy = new Account.Copy());
            (copy.text, copy.version) = (text, copy.version + 1);
        }
        return null;
    }

    static IResponseData Reply<T>(T data) where T : class => new ResponseData<T> { data = data };

    static string RowOf(long uid) => $"account/{uid}";

    /// <summary>0 for what is no token.</summary>
    static long UidIn(string token) => long.TryParse(token.Split('-')[0], out var uid) ? uid : 0;

    /// <summary>Follows from the account's name, so that nobody has to count accounts.</summary>
    static long UidOf(string userId) =>
        BinaryPrimitives.ReadInt64BigEndian(SHA256.HashData(Encoding.UTF8.GetBytes(userId))) & long.MaxValue;

    static string Digest(string secret) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
