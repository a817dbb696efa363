using System.Text;

namespace Varnlake.Desktop;

/// <summary>
/// The server of races and rankings for those who play without one. It lives inside of the program and speaks as any other does:
/// the game can't tell the difference. What it knows lies in a file of its own; opponents go on while the game is closed.
/// </summary>
public sealed class ActivityServer
{
    const string Host = "activity.varnlake.internal", FileName = "ActivityServer.json";

    readonly Engine engine;
    readonly string path;
    ServerData? data;

    /// <summary>The request before: each has its turn, on whatever thread.</summary>
    Task last = Task.CompletedTask;

    ActivityServer(Engine engine) => (this.engine, path) = (engine, Path.Combine(engine.Folders.Data, FileName));

    /// <summary>From now on the platform sends the game here.</summary>
    public static void Open(Engine engine, DesktopPlatform platform)
    {
        engine.LocalHosts.Add(Host, new ActivityServer(engine).Take);
        platform.Answer("getGameBizDomainStatic", "http://" + Host);
    }

    Func<byte[]> Take(string path, byte[]? body)
    {
        var (visit, before, turn) = (new Visit(ConfigMgr.Instance, engine.Clock, engine.Clock.UtcNow), last, new TaskCompletionSource());
        last = turn.Task;
        return () =>
        {
            before.Wait();
            try { return Encoding.UTF8.GetBytes(Answer(path, Encoding.UTF8.GetString(body ?? []), visit)); }
            finally { turn.SetResult(); }
        };
    }

    string Answer(string path, string body, Visit visit)
    {
        data ??= Load();
        var before = JsonText.Write(data);
        var answer = Answers.To(path, body, data, visit);
        var after = JsonText.Write(data);
        if (after != before) Save(after);
        // By its own class, with all that this adds.
        return JsonText.Write<object>(answer);
    }

    ServerData Load() =>
        SafeFile.Read(path, file => JsonText.ReadObject<ServerData>(Encoding.UTF8.GetString(file))!,
            error => Log.Exception(error, FileName)) ?? new ServerData();

    void Save(string text)
    {
        try { SafeFile.Write(path, text); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It is known as long as the game runs.
            Log.Warning($"{FileName} is not saved: {error.Message}");
        }
    }
}

/// <summary>A request comes in: the rules as the game's tables have them, and the time.</summary>
sealed record Visit(ConfigMgr Tables, Clock Clock, DateTime Utc)
{
    public long Now => Milliseconds(Utc);

    public static long Milliseconds(DateTime utc) => new DateTimeOffset(utc, TimeSpan.Zero).ToUnixTimeMilliseconds();
}
