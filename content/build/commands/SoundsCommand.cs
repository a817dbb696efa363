namespace Varnlake.Content;

/// <summary>Writes all sounds and pieces of music as files to listen to, and draws them, to find by eye what nobody has heard yet.</summary>
static class SoundsCommand
{
    public static int Run()
    {
        Places.UseGame();
        var folder = Directory.CreateDirectory(Path.Combine(Places.Pictures, "sounds")).FullName;
        Parallel.ForEach(Sounds.All, sound =>
            File.WriteAllBytes(Path.Combine(folder, sound.Name + ".ogg"), BuildCache.Bytes(sound.Encode)));
        Console.WriteLine(folder);
        foreach (var sheet in SpectrogramSheet.WriteAll(Places.Pictures)) Console.WriteLine(sheet);
        return 0;
    }
}
