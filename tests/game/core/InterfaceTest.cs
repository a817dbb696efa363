using System.IO.Compression;
using System.Text;

namespace Varnlake.Tests.Core;

/// <summary>A canvas that the player can touch, and templates that come with the program.</summary>
public abstract class InterfaceTest : GameTest
{
    protected InterfaceTest()
    {
        Screen = Canvas.ForScreen().Rect;
        Screen.Add<HitTester>();
    }

    protected RectNode Screen { get; }

    protected void PointerTo(InputKind what, Vector2 at)
    {
        Engine.Input.Push(new InputEvent(what, Engine.Screen.ToWindow(at)));
        Engine.Step();
    }

    protected void Click(Node node)
    {
        var at = ((RectNode)node).ToScreen(((RectNode)node).Box.Center);
        PointerTo(InputKind.PointerPressed, at);
        PointerTo(InputKind.PointerReleased, at);
    }

    protected RectNode Plate(string name, Node parent)
    {
        var plate = new RectNode(name, parent) { Size = new Vector2(200, 100) };
        plate.Add<Image>();
        return plate;
    }

    /// <summary>Views that come with the program itself.</summary>
    protected void BuiltIn(params (string Name, Func<Node> View)[] views)
    {
        var path = Path.GetTempFileName();
        Pack(path, views);
        Engine.Bundles.OpenBuiltIn(path);
        File.Delete(path);
    }

    /// <summary>Stores views as the content does, so that they are read as in the game.</summary>
    protected static void Pack(string path, params (string Name, Func<Node> View)[] views)
    {
        ComponentType.Register(typeof(UIOutlet).Assembly, "GameFrame");
        using var zip = new ZipArchive(File.Create(path), ZipArchiveMode.Create);
        var index = new BundleIndex { name = Path.GetFileName(path) };
        foreach (var (name, view) in views)
        {
            index.assets.Add(new BundleEntry { name = name, kind = "template", file = name });
            using var entry = zip.CreateEntry(name).Open();
            BranchFile.Write(entry, [Template.Make(name, view).Root], new NoAssets());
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
