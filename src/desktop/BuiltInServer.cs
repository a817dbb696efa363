using System.Text;
using System.Text.Json;
using Varnlake.Server;

namespace Varnlake.Desktop;

/// <summary>
/// The game's server for those who play without one. It lives inside of the program and speaks as any other does: the game can't tell
/// the difference. What it knows lies in a file of its own; opponents go on while the game is closed.
/// </summary>
public sealed class BuiltInServer
{
    const string Host = "server.varnlake.internal", FileName = "ActivityServer.json";

    readonly Engine engine;
    readonly GameServer server;

    /// <summary>The request before: each has its turn, on whatever thread.</summary>
    Task last = Task.CompletedTask;

    BuiltInServer(Engine engine) =>
        (this.engine, server) = (engine, new GameServer(new FileRows(Path.Combine(engine.Folders.Data, FileName))));

    /// <summary>Runs the races where the build names no server for them. Accounts are for going on elsewhere, which it can't offer.</summary>
    public static void StandIn(Engine engine)
    {
        if (ServerConst.ServerMyRootURL_Login == "") AppContext.SetData(ServerConst.ActivityServer, Open(engine));
    }

    /// <returns>Its address, for this program only.</returns>
    public static string Open(Engine engine)
    {
        engine.LocalHosts.Add(Host, new BuiltInServer(engine).Take);
        return "http://" + Host;
    }

    Func<byte[]> Take(string path, IReadOnlyDictionary<string, string> headers, byte[]? body)
    {
        var tables = new RaceTables(Known.Tables.dicActData, Known.Tables.dicActSystem, Known.Tables.dicPersonName.Values);
        var (visit, before, turn) = (new Visit(tables, engine.Clock.Source.Region, engine.Clock.UtcNow), last, new TaskCompletionSource());
        var token = headers.GetValueOrDefault("token", "");
        last = turn.Task;
        return () =>
        {
            before.Wait();
            try { return Encoding.UTF8.GetBytes(server.Answer(path, token, Encoding.UTF8.GetString(body ?? []), visit).Result); }
            finally { turn.SetResult(); }
        };
    }
}

/// <summary>All rows in one file, for the few players of one computer.</summary>
sealed class FileRows(string path) : IRows
{
    sealed class Content
    {
        /// <summary>By their devices, and their accounts.</summary>
        public Dictionary<string, JsonElement> players = [];
    }

    Content? content;

    public Task Change(string name, Func<string?, string?> change)
    {
        content ??= Load();
        var before = content.players.TryGetValue(name, out var row) ? row.GetRawText() : null;
        var after = change(before);
        if (after == before) return Task.CompletedTask;
        if (after == null) content.players.Remove(name);
        else content.players[name] = JsonElement.Parse(after);
        Save();
        return Task.CompletedTask;
    }

    Content Load()
    {
        var loaded = SafeFile.Read(path, file => JsonText.ReadObject<Content>(Encoding.UTF8.GetString(file))!,
            error => Log.Exception(error, Path.GetFileName(path))) ?? new Content();
        // Older versions of the game knew devices only, by their bare names.
        foreach (var device in loaded.players.Keys.Where(name => !name.Contains('/')).ToArray())
            if (loaded.players.Remove(device, out var row)) loaded.players[GameServer.RowOfDevice(device)] = row;
        return loaded;
    }

    void Save()
    {
        try { SafeFile.Write(path, JsonText.Write(content)); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It is known as long as the game runs.
            Log.Warning($"{Path.GetFileName(path)} is not saved: {error.Message}");
        }
    }
}
