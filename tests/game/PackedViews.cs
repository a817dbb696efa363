using System.IO.Compression;
using System.Text;

namespace Varnlake.Tests;

/// <summary>Stores views as the content does, so that they are read as in the game.</summary>
static class PackedViews
{
    public static void Write(string path, params IEnumerable<Template> views)
    {
        ComponentType.Register(typeof(UIOutlet).Assembly, "GameFrame");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var zip = new ZipArchive(File.Create(path), ZipArchiveMode.Create);
        var index = new BundleIndex { name = Path.GetFileName(path) };
        foreach (var view in views)
        {
            index.assets.Add(new BundleEntry { name = view.Name, kind = "template", file = view.Name });
            using var entry = zip.CreateEntry(view.Name).Open();
            BranchFile.Write(entry, [view.Root], new NoAssets());
        }
        using var list = zip.CreateEntry(BundleIndex.File).Open();
        list.Write(Encoding.UTF8.GetBytes(JsonText.Write(index)));
    }

    sealed class NoAssets : IReferences
    {
        public string NameOf(Asset asset) => throw new ArgumentException(asset.Name);
        public Asset? Find(string address, Type kind) => null;
    }
}
