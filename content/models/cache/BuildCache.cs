namespace Varnlake.Content;

/// <summary>
/// The build cache: results that take long, kept from build to build. Each is made again when anything has changed in the project that
/// makes it or in those below it, or something that it was given.
/// </summary>
static class BuildCache
{
    static readonly TimeSpan Unused = TimeSpan.FromDays(14);

    /// <summary>None: nothing is kept.</summary>
    public static string? Folder { get; set; }

    /// <summary>What the call gives now or gave before. It may use nothing but what it has captured.</summary>
    public static byte[] Bytes(Func<byte[]> make)
    {
        if (Folder == null) return make();
        var path = Path.Combine(Folder, Digest.Of(make));
        // A power cut leaves files without content behind.
        if (new FileInfo(path) is { Exists: true, Length: > 0 })
        {
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
            return File.ReadAllBytes(path);
        }
        var bytes = make();
        Store(path, bytes);
        return bytes;
    }

    /// <summary>
    /// Another build may be at the same, so the file appears whole or not at all. Where there is no room for it, it isn't kept.
    /// </summary>
    static void Store(string path, byte[] bytes)
    {
        var fresh = $"{path}.{Environment.ProcessId}.{Environment.CurrentManagedThreadId}";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(fresh, bytes);
            File.Move(fresh, path, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (File.Exists(fresh)) File.Delete(fresh);
        }
    }

    /// <summary>Deletes what no build has asked for in two weeks.</summary>
    public static void CleanUp()
    {
        if (!Directory.Exists(Folder)) return;
        foreach (var file in new DirectoryInfo(Folder).EnumerateFiles())
            if (DateTime.UtcNow - file.LastWriteTimeUtc > Unused) file.Delete();
    }
}
