using System.IO.Compression;
using System.Text;

namespace Awning.Tests;

sealed class StoredPart : Component
{
    public Node? Target;
    public StoredPart? Other;
    public Texture? Picture;
    public List<Vector2> Points = [];
    public Color Tint = Color.White;
    public float Number = 1.5f;
    public StoredRow[] Rows = [];
    [NotSaved] public int Running;
    public Action? Never = null;
}

[Saved]
sealed class StoredRow
{
    public string Name = "";
    public Node? Object;
}

public class BundleTests : Headless
{
    sealed class Names : IReferences
    {
        public Dictionary<string, Asset> Known = [];
        public string NameOf(Asset asset) => Known.First(k => k.Value == asset).Key;
        public Asset? Find(string address, Type kind) => Known.GetValueOrDefault(address);
    }

    static string Pack(string name, int header, params (string Name, string Kind, byte[] Bytes)[] assets)
    {
        var index = new BundleIndex { name = name, assets = [.. assets.Select((a, i) => new BundleEntry { name = a.Name, kind = a.Kind, file = i.ToString() })] };
        var path = Path.GetTempFileName();
        using var memory = new MemoryStream();
        using (var zip = new ZipArchive(memory, ZipArchiveMode.Create))
        {
            void Put(string entry, byte[] bytes) { using var s = zip.CreateEntry(entry).Open(); s.Write(bytes); }
            Put(BundleIndex.File, Encoding.UTF8.GetBytes(JsonText.Write(index)));
            for (var i = 0; i < assets.Length; i++) Put(i.ToString(), assets[i].Bytes);
        }
        File.WriteAllBytes(path, [.. new byte[header], .. memory.ToArray()]);
        return path;
    }

    [Fact]
    public void Requests_end_in_their_order_and_bad_files_end_with_none()
    {
        var big = Pack("big", 512, ("Big", "text", new byte[100_000]), ("Second", "text", "hi"u8.ToArray()));
        var small = Pack("small", 0, ("Small", "text", "x"u8.ToArray()));
        var broken = Path.GetTempFileName();
        File.WriteAllText(broken, "no bundle");
        var requests = new[] { Engine.Bundles.Open(big, 512), Engine.Bundles.Open(small), Engine.Bundles.Open(broken), Engine.Bundles.Open("/missing") };
        Assert.All(requests, r => Assert.False(r.IsDone));
        Engine.Step();
        Assert.All(requests, r => Assert.True(r.IsDone));
        Assert.Equal((string?[])["big", "small", null, null], requests.Select(r => r.Bundle?.Name).ToArray());
        Assert.All(requests[2..], r => Assert.NotEmpty(r.Error));
        var bundle = requests[0].Bundle!;
        Assert.Equal("Big", bundle.Main<TextAsset>()!.Name);
        Assert.Same(bundle.Load<TextAsset>("Second"), bundle.Load<TextAsset>("Second"));
        Assert.Null(bundle.Load<Texture>("Second"));
        Assert.Null(bundle.Load<TextAsset>("second"));
        var held = bundle.Load<TextAsset>("Second")!;
        bundle.Unload(withAssets: true);
        Assert.False(held.Exists());
        Assert.Equal(["small"], Engine.Bundles.Loaded.Select(b => b.Name));
    }

    [Fact]
    public void A_stored_branch_comes_back_as_it_was()
    {
        ComponentType.Register(typeof(BundleTests).Assembly, "Awning.Tests");
        var picture = new Texture("wood", 1, 1);
        var names = new Names { Known = { ["local:wood"] = picture } };
        var template = Template.Make("Window", () =>
        {
            var root = new RectNode { Size = new Vector2(300, 200), Anchored = new Vector2(0.1f, 7), Tag = "t", Layer = 5 };
            var child = new Node("child", root) { LocalAngles = new Vector3(0, 0, 30), Active = false, LocalPosition = Vector3.UnitX };
            var first = root.Add(new StoredPart { Target = child, Picture = picture, Points = [Vector2.One, new Vector2(0.1f, 2)], Running = 4 });
            child.Add(new StoredPart { Other = first, Tint = new Color(0.3f, 1, 0), Enabled = false, Rows = [new StoredRow { Name = "a", Object = root }] });
            return root;
        });
        using var stream = new MemoryStream();
        BranchFile.Write(stream, [template.Root], names);
        var stored = Encoding.UTF8.GetString(stream.ToArray());
        Assert.DoesNotContain("Number", stored);
        var root = (RectNode)BranchFile.Read(System.Text.Json.JsonDocument.Parse(stored).RootElement, names)[0].Copy();
        var (a, b) = (root.Get<StoredPart>()!, root.ChildAt(0).Get<StoredPart>()!);
        Assert.Equal((new Vector2(300, 200), new Vector2(0.1f, 7), "t", 5), (root.Size, root.Anchored, root.Tag, root.Layer));
        Assert.Same(root.ChildAt(0), a.Target);
        Assert.Same(a, b.Other);
        Assert.Same(picture, a.Picture);
        Assert.Same(root, b.Rows[0].Object);
        Assert.Equal((0, 1.5f, new Color(0.3f, 1, 0)), (a.Running, a.Number, b.Tint));
        Assert.Equal([Vector2.One, new Vector2(0.1f, 2)], a.Points);
        Assert.False(b.Enabled || root.ChildAt(0).Active);
        Assert.Throws<ContentException>(() => BranchFile.Read(System.Text.Json.JsonDocument.Parse(stored.Replace("Points", "Pints")).RootElement, names));
    }

    [Fact]
    public void A_scene_wakes_when_all_its_roots_are_there()
    {
        var scene = new SceneAsset("Level", () => [new Node("a"), new Node("b")]);
        var kept = new Node("kept");
        var old = new Node("old");
        Engine.Scenes.Keep(kept);
        Engine.Scenes.Load(scene);
        Engine.Step();
        Assert.Equal(("Level", true, false), (Engine.Scenes.Active.Name, kept.Exists(), old.Exists()));
    }
}
