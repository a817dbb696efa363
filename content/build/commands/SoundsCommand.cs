namespace Varnlake.Content;

/// <summary>Draws all sounds and pieces of music, to find by eye what nobody has heard yet.</summary>
static class SoundsCommand
{
    public static int Run()
    {
        foreach (var sheet in SpectrogramSheet.WriteAll(Places.Pictures)) Console.WriteLine(sheet);
        return 0;
    }
}
