using System.Text.Json;

namespace Varnlake.Server;

/// <summary>
/// Answers whatever the game asks of its servers: races, accounts and saved games. It keeps nothing in memory, so any number of them
/// can stand before one store.
/// </summary>
public sealed class GameServer(IRows rows)
{
    internal const int BadRequest = 400, NoSuchThing = 404, TooLarge = 413;

    /// <summary>Letters of a question. Only saves are longer.</summary>
    const int LongestQuestion = 16 << 10;

    readonly Accounts accounts = new(rows);

    /// <param name="token">From the login of whoever asks; empty without one.</param>
    /// <param name="body">Empty when something is only asked for.</param>
    /// <returns>A reply as JSON. Refusals are replies, too.</returns>
    public async Task<string> Answer(string path, string token, string body, Visit visit)
    {
        IResponseData answer;
        try
        {
            answer = body.Length > LongestQuestion && path != Accounts.Update ? Refuse(TooLarge, "Nobody asks that much.")
                : Races.ByPath.TryGetValue(path, out var race) ? await race(body, rows, visit)
                : accounts.Find(path) is { } ask ? await ask(token, body, visit)
                : Refuse(NoSuchThing, "There is no " + path);
        }
        catch (JsonException) { answer = Refuse(BadRequest, "The request does not read."); }
        // By its own class, with all that this adds.
        return JsonText.Write<object>(answer);
    }

    /// <summary>Where the races of a device are kept. It may have any name, but its row is never somebody's account.</summary>
    public static string RowOfDevice(string? name) => "player/" + name;

    internal static IResponseData Refuse(int code, string why) => new() { code = code, msg = why };
}

/// <summary>Those of the game's tables that races go by: on which days, by what rules, against whom.</summary>
public sealed record RaceTables(
    IReadOnlyDictionary<int, ActDataConfig> Days, IReadOnlyDictionary<int, ActSystemConfig> Rules, IReadOnlyCollection<PersonNameConfig> People);

/// <summary>A request comes in: the rules as they are now, the region whose midnights count, and the time.</summary>
public sealed record Visit(RaceTables Tables, TimeZoneInfo Region, DateTime Utc)
{
    public long Now => Utc.ToUnix();
}
