namespace Varnlake;

/// <summary>In it a half-played level outlives the program. Each mode has one, so that nobody loses one level over another.</summary>
public sealed class LevelFile
{
    sealed class State
    {
        public readonly Dictionary<string, LevelFile> Files = [];
    }

    readonly Lock writing = new();
    readonly string path;

    /// <summary>Saves get a number. One that has been overtaken is not written any more.</summary>
    int last, written;

    LevelFile(string mode)
    {
        path = $"{GamePath.Instance.VireRaziDataBasePath}HalfPlayed{mode}.txt";
        Level = Read();
    }

    /// <summary>None when it is over, or has never been.</summary>
    public LevelSave? Level { get; private set; }

    public static LevelFile Of(string mode)
    {
        var files = RunningGame.Get<State>().Files;
        if (!files.TryGetValue(mode, out var file)) files[mode] = file = new LevelFile(mode);
        return file;
    }

    /// <param name="atOnce">The program may end. Else another thread does it, and no frame waits for the disk.</param>
    public void Keep(LevelSave level, bool atOnce)
    {
        var number = ++last;
        Level = level;
        if (atOnce) Write(level, number);
        else Engine.Current.Background.Run(() => Write(level, number), static _ => { });
    }

    public void Forget()
    {
        if (Level == null) return;
        Level = null;
        Write(null, ++last);
    }

    /// <returns>Whether it is on the disk. If not, the level begins anew after the program has ended, which is no reason to stop anybody.</returns>
    bool Write(LevelSave? level, int number)
    {
        lock (writing)
        {
            if (number < written) return false;
            written = number;
            try
            {
                if (level == null) SafeFile.Delete(path);
                else SafeFile.Write(path, FileCrypto.Encipher(JsonText.Write(level), GameConst.LocalDataKey), keepOld: false);
                return true;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return false; }
        }
    }

    LevelSave? Read()
    {
        try
        {
            return FileManager.Instance.ReadFileBytes(path) is { } bytes
                && JsonText.ReadObject<LevelSave>(FileCrypto.Decipher(bytes, GameConst.LocalDataKey)) is { } level && level.Goods.Any()
                ? level : null;
        }
        // Damaged, or of another version.
        catch (Exception) { return null; }
    }
}
