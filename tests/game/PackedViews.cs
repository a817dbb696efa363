namespace Varnlake.Tests;

/// <summary>Stores views as the content does, so that they are read as in the game.</summary>
static class PackedViews
{
    public static void Write(string path, params IEnumerable<Template> views)
    {
        GameComponents.Register();
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var bundle = new BundleWriter(Path.GetFileName(path));
        foreach (var view in views) bundle.Add(view);
        File.WriteAllBytes(path, bundle.ToBytes());
    }
}
