namespace Varnlake.Content;

/// <summary>Names what the game's code asks for and nobody has made yet.</summary>
static class MissingCommand
{
    public static int Run()
    {
        using var engine = new Engine();
        var missing = All();
        Console.WriteLine(missing.Count == 0 ? "Nothing is missing." : $"Missing ({missing.Count}):");
        foreach (var (section, what) in missing) Console.WriteLine($"  {section}: {what}");
        return 0;
    }

    /// <summary>Each with the section of the list that it stands in.</summary>
    public static List<(string Section, string What)> All()
    {
        var list = File.ReadAllText(Path.Combine(Places.Data, "needed.txt"));
        return [.. new Needs(Places.Package(new Problems())).Missing(list)];
    }
}
