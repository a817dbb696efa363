namespace GameFrame;

/// <summary>
/// For which version of the program its files were made. The builder writes it into them: after half an update, whole files of
/// another version would else end in a window that is empty or never ends to load.
/// </summary>
public static class PackageVersion
{
    public const string Table = "PackageVersion";

    /// <summary>That of the running program.</summary>
    public static string Own { get; } = typeof(PackageVersion).Assembly.GetName().Version!.ToString(3);

    /// <summary>Fails with files of another version.</summary>
    /// <param name="written">What they say; nothing in those of very early versions.</param>
    public static void Check(TextAsset? written)
    {
        if (written?.Text != Own)
            throw new ContentException($"The files are of version {written?.Text ?? "0"}, the program is of version {Own}.");
    }
}
