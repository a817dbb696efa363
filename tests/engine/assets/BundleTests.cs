using System.Runtime;
using System.Runtime.CompilerServices;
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

sealed class StoredSettings() : SettingsAsset(nameof(StoredSettings))
{
    public Template? Window;
    public List<FillWay> Ways = [];
    public int Count = 3;
}

sealed class OtherSettings() : SettingsAsset(nameof(OtherSettings));

public class BundleTests : Headless
{
    string Pack(string name, int header, params Asset[] assets)
    {
        var bundle = new BundleWriter(name);
        foreach (var asset in assets) bundle.Add(asset);
        return Write([.. new byte[header], .. bundle.ToBytes()]);
    }

    /// <summary>Written into a bundle and loaded again.</summary>
    Bundle Through(BundleWriter bundle)
    {
        var request = Engine.Bundles.Open(Write(bundle.ToBytes()));
        Engine.Step();
        return request.Bundle ?? throw new InvalidOperationException(request.Error);
    }

    static TextAsset Text(string name, string text) => new(name, Encoding.UTF8.GetBytes(text));

    [Fact]
    public void Requests_end_in_their_order_and_bad_files_end_with_none()
    {
        var big = Pack("big", 512, Text("Big", new string('x', 100_000)), Text("Second", "hi"));
        var small = Pack("small", 0, Text("Small", "x"));
        var broken = Write("no bundle"u8.ToArray());
        var bundles = Engine.Bundles;
        var requests = new[] { bundles.Open(big, 512), bundles.Open(small), bundles.Open(broken), bundles.Open("/missing") };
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
        var picture = new Texture("wood", 1, 1) { Tiles = true };
        var template = Template.Make("Window", () =>
        {
            var root = new RectNode { Size = new Vector2(300, 200), Anchored = new Vector2(0.1f, 7), Tag = "t", Layer = 5 };
            var child = new Node("child", root)
            {
                LocalAngles = new Vector3(0, 0, 30),
                Active = false,
                LocalPosition = Vector3.UnitX,
            };
            var first = root.Add(new StoredPart
            {
                Target = child,
                Picture = picture,
                Points = [Vector2.One, new Vector2(0.1f, 2)],
                Running = 4,
            });
            child.Add(new StoredPart
            {
                Other = first,
                Tint = new Color(0.3f, 1, 0),
                Enabled = false,
                Rows = [new StoredRow { Name = "a", Object = root }],
            });
            return root;
        });
        var bundle = Through(new BundleWriter("ui").Add(template));
        Assert.Equal(["Window"], bundle.AssetNames);
        var root = (RectNode)bundle.Main<Template>()!.Instantiate();
        var (a, b) = (root.Get<StoredPart>()!, root.ChildAt(0).Get<StoredPart>()!);
        Assert.Equal((new Vector2(300, 200), new Vector2(0.1f, 7), "t", 5), (root.Size, root.Anchored, root.Tag, root.Layer));
        Assert.Same(root.ChildAt(0), a.Target);
        Assert.Same(a, b.Other);
        Assert.Equal(("wood", true), (a.Picture!.Name, a.Picture.Tiles));
        Assert.Same(root, b.Rows[0].Object);
        Assert.Equal((0, 1.5f, new Color(0.3f, 1, 0)), (a.Running, a.Number, b.Tint));
        Assert.Equal([Vector2.One, new Vector2(0.1f, 2)], a.Points);
        Assert.False(b.Enabled || root.ChildAt(0).Active);
    }

    [Theory]
    [InlineData("StoredPart", "Number", null)]
    [InlineData("StoredPart", "Numbers", "no field 'Numbers'")]
    [InlineData("Unheard", "Number", "unknown component Unheard")]
    public void Templates_name_only_what_the_program_knows(string component, string field, string? error)
    {
        ComponentType.Register(typeof(BundleTests).Assembly, "Awning.Tests");
        var json = Encoding.UTF8.GetBytes($$"""[{"name":"a","parts":[{"is":"{{component}}","{{field}}":2}]}]""");
        var bundle = Through(new BundleWriter("ui").Add(new StoredAsset("a", "template", json)));
        if (error == null) Assert.Equal(2, bundle.Main<Template>()!.Root.Get<StoredPart>()!.Number);
        else Assert.Contains(error, Assert.Throws<ContentException>(bundle.Main<Template>).Message);
    }

    [Fact]
    public void What_a_template_shows_comes_along_or_out_of_another_bundle()
    {
        var page = new Texture("page", 4, 2, [.. Enumerable.Range(0, 32).Select(i => (byte)(i / 4 % 4 * 80 + 15))]);
        var atlas = new SpriteAtlas("icons",
        [
            new Sprite("left", page, Box.At(0, 0, 2, 2), Vector2.Zero),
            new Sprite("right", page, Box.At(2, 0, 2, 2), Vector2.One, new Border(1, 0, 1, 0)),
        ]);
        Template Show(string name, string sprite) => Template.Make(name, () =>
            new RectNode { With = { new Image { Sprite = atlas[sprite] }, new Label("x") { Font = Font.Title } } });

        var shared = Through(new BundleWriter("atlas").Add(atlas));
        string? Elsewhere(Asset asset) => asset is Sprite { Name: "left" } ? "sprite:left|asset:atlas|icons" : null;
        var both = Through(new BundleWriter("ui", Elsewhere).Add(Show("A", "left")).Add(Show("B", "right")));
        RectNode Made(string name) => (RectNode)both.Load<Template>(name)!.Instantiate();
        Assert.Same(shared.Main<SpriteAtlas>()!["left"], Made("A").Get<Image>()!.Sprite);
        Assert.Same(Font.Title, Made("A").Get<Label>()!.Font);

        var own = Made("B").Get<Image>()!.Sprite!;
        Assert.Equal((2, 2, Vector2.One, new Border(1, 0, 1, 0)), (own.Texture.Width, own.Texture.Height, own.Pivot, own.Border));
        Assert.Equal(page.Read(2, 0, 2, 2), own.Texture.Pixels.ToArray());
    }

    [Fact]
    public void A_picture_is_read_again_from_its_file_and_clear_once_that_is_gone()
    {
        const int Header = 512;
        var path = Pack("pictures", Header, new Texture("red", 1, 1, [255, 0, 0, 255]), new Texture("blue", 1, 1, [0, 0, 255, 255]));
        Engine.Bundles.OpenBuiltIn(BundleContent.Read(path, Header));
        Assert.Equal(new Color(1, 0, 0), Engine.Bundles.BuiltIn<Texture>("red")![0, 0]);
        File.Delete(path);
        Assert.Equal(Color.Clear, Engine.Bundles.BuiltIn<Texture>("blue")![0, 0]);
    }

    [Fact]
    public void Settings_name_other_assets_and_are_asked_for_by_their_class()
    {
        ComponentType.Register(typeof(BundleTests).Assembly, "Awning.Tests");
        var window = Template.Make("Window", () => new RectNode());
        var bundle = Through(new BundleWriter("ui").Add(new StoredSettings { Window = window, Ways = [FillWay.Up] }).Add(window));
        var settings = bundle.Load<StoredSettings>("StoredSettings")!;
        Assert.Same(bundle.Load<Template>("Window"), settings.Window);
        Assert.Equal((FillWay.Up, 3), (settings.Ways.Single(), settings.Count));
        Assert.Same(settings, bundle.Main<SettingsAsset>());
        Assert.Null(bundle.Load<OtherSettings>("StoredSettings"));
    }

    [Fact]
    public void A_flipped_byte_is_noticed_wherever_it_is()
    {
        var picture = new Texture("noise", 64, 64, [.. Enumerable.Range(0, 64 * 64 * 4).Select(i => (byte)(i * 7919 >> 3))]);
        var sound = Pack("a", 0, picture, Text("b", string.Concat(Enumerable.Range(0, 999))));
        var bytes = File.ReadAllBytes(sound);
        foreach (var at in new[] { 100, bytes.Length / 2, bytes.Length * 9 / 10 })
        {
            File.WriteAllBytes(sound, [.. bytes[..at], (byte)(bytes[at] ^ 4), .. bytes[(at + 1)..]]);
            var request = Engine.Bundles.Open(sound);
            Engine.Step();
            Assert.Null(request.Bundle);
            Assert.NotEmpty(request.Error);
        }
    }

    [Fact]
    public void Large_pictures_that_are_let_go_leave_memory_though_little_is_asked_for_afterwards()
    {
        var (way, trimmer, picture) = (GCSettings.LatencyMode, new MemoryTrimmer(Engine), Load());
        GC.Collect();
        GC.Collect();
        Rest(20);
        Assert.True(picture.IsAlive);
        LetGo();
        Rest(1000);
        Assert.False(picture.IsAlive);
        GCSettings.LatencyMode = way;

        // Apart, so that nothing here holds them.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference Load()
        {
            var look = new BundleWriter("look");
            look.Add(new Texture("wall", 2048, 2048));
            var wall = Through(look).Main<Texture>()!;
            wall.OnCard = "here";
            return new WeakReference(wall);
        }

        [MethodImpl(MethodImplOptions.NoInlining)]
        void LetGo() => Engine.Bundles.Find("look")!.Unload(withAssets: false);

        void Rest(int frames)
        {
            for (var i = 0; i < frames && picture.IsAlive; i++)
            {
                Engine.StepFor(.1);
                trimmer.Check();
                // The garbage collector works beside it.
                Thread.Sleep(1);
            }
        }
    }

    sealed class Seeker : Component
    {
        public string Found = "";
        protected override void OnCreated() => Found = Engine.Scenes.Active.RootAt(Engine.Scenes.Active.RootCount - 1).Name;
    }

    [Fact]
    public void A_scene_wakes_when_all_its_roots_are_there()
    {
        var scene = new SceneAsset("Level", () => [new Node("a") { With = { new Seeker() } }, new Node("b")]);
        var kept = new Node("kept");
        var old = new Node("old");
        Engine.Scenes.Keep(kept);
        var request = Engine.Scenes.Load(scene);
        Assert.Equal((false, 0f, true), (request.IsDone, request.Progress, old.Exists()));
        Engine.Step();
        Assert.Equal("b", request.Scene!.RootAt(0).Get<Seeker>()!.Found);
        Assert.Equal(("Level", true, false), (Engine.Scenes.Active.Name, kept.Exists(), old.Exists()));
    }
}
