using System.Text.Json;

namespace GameFrame;

// What has been played here since this device and the server had the same.
public sealed partial class GameDataVersionMgr
{
    /// <summary>What has been played here and is not known to be at the server.</summary>
    internal List<string> FindChanges()
    {
        Load(GamePath.Instance.VireRaziDataPath);
        return [.. Synced.Select(model => model.DataKey).Where(HasChanged)];
    }

    /// <summary>There is something to bring to the server.</summary>
    internal bool HasPlayed()
    {
        Load(GamePath.Instance.VireRaziDataPath);
        return Synced.Any(model => HasPlayed(model.DataKey));
    }

    /// <summary>Since this device and the server had the same.</summary>
    bool HasChanged(string key)
    {
        var (entry, text) = (EntryOf(key), TextOf(key));
        if (entry.copy.known.Count > 0) return text != "" && Digest(key, text) != entry.copy.known[0];
        // Numbers are all that older versions of the game have left. Without any, a full disk has not taken the notes.
        return entry.versionNumber < 0 ? OwnText(key) != "" : entry.versionNumber > onServer.GetValueOrDefault(key);
    }

    /// <summary>The same without what the game has noted by itself. It does so whenever it is opened.</summary>
    bool HasPlayed(string key) =>
        HasChanged(key) && !(EntryOf(key).copy.known is [var agreed, ..] && IsSamePlay(agreed, Digest(key, TextOf(key))));

    /// <summary>The account begins with what was played without one. It may have got there already, and then the program has ended.</summary>
    bool IsFromNobody(string key) =>
        OwnText(key) is "" || IsSamePlay(Digest(key, OwnText(key)), Digest(key, NobodysText(key)));

    /// <summary>What the account has left here; before its first login what was played without one.</summary>
    string TextOf(string key) =>
        OwnText(key) is { Length: > 0 } text ? text : GlobalData.LoginUserID == "" ? NobodysText(key) : "";

    /// <summary>What the disk has not taken counts as well.</summary>
    string OwnText(string key) => DataManagerPool.Instance.UnwrittenText(FileOf(key)) ?? FileCrypto.ReadGameData(FileOf(key));

    /// <summary>While nobody is logged in.</summary>
    static string NobodysText(string key)
    {
        var path = FileCrypto.PathOf(key, perUser: true);
        return DataManagerPool.Instance.UnwrittenText(path) ?? FileCrypto.ReadGameData(path);
    }

    /// <summary>Of the whole text, and behind a dash of what the player has done in it.</summary>
    static string Digest(string key, string? text) => Digest(Synced.FirstOrDefault(model => model.DataKey == key), text ?? "");

    static string Digest(DataManagerBase? model, string text)
    {
        var played = text;
        try { if (text != "") played = model?.PlayedIn(text) ?? text; }
        // Of a newer version of the game, perhaps.
        catch (JsonException) { }
        return MD5Utils.MD5(text) + "-" + MD5Utils.MD5(played);
    }

    static bool IsSamePlay(string digest, string other) => digest.Split('-')[^1] == other.Split('-')[^1];
}
