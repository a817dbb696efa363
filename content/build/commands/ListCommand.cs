namespace Varnlake.Content;

/// <summary>What a built folder holds: size, name and file of each bundle.</summary>
static class ListCommand
{
    public static int Run(string[] args)
    {
        var list = Verifier.ReadList(Path.GetFullPath(args.FirstOrDefault() ?? Places.Output));
        foreach (var element in list.DicPatchInfo.Values.OrderBy(e => e.EName, StringComparer.Ordinal))
            Console.WriteLine($"{element.Size,10:N0}  {element.ObfuscatorName}  {element.EName}");
        return 0;
    }
}
