namespace GameFrame;

// A file that does not read is put aside, and the copy before it takes its place. When that is no good either, the player has to know.
public sealed partial class DataManagerPool
{
    /// <summary>Where the files lie that nothing could replace; none as long as all is well.</summary>
    public string? DamagedFolder { get; private set; }

    /// <summary>Nothing has come out of the file. It may just never have been there.</summary>
    internal void NoteDamage(string path)
    {
        var folder = Path.GetDirectoryName(path)!;
        if (!Directory.Exists(folder)) return;
        // A folder that can't be listed is no reason not to play.
        var found = Directory.EnumerateFiles(folder, Path.GetFileName(path) + "*.damaged*", new EnumerationOptions { IgnoreInaccessible = true });
        if (found.Any()) DamagedFolder = folder;
    }
}
