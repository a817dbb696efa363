using Varnlake.Content.Tests.Shop;

namespace Varnlake.Content.Tests;

public class BuildTests : TinyContent
{
    const string Window = "ui/shop/hello.prefab.engine3d", Icons = "uiatlas/icons.spriteatlas.engine3d";
    const string Tables = "data/config.engine3d", Wall = "textures/wall.png.engine3d";

    string FileOf(string bundle) =>
        Path.Combine(Output.BundleFolder(Out), Verifier.ReadList(Out).DicPatchInfo[bundle].ObfuscatorName);

    Bundle Open(Engine engine, string bundle)
    {
        var request = engine.Bundles.Open(FileOf(bundle), AppSetting.BundleOffset);
        while (!request.IsDone) engine.Step();
        return request.Bundle!;
    }

    [Fact]
    public void What_is_written_as_code_and_tables_arrives_in_the_game()
    {
        Build(Pieces());
        Assert.Empty(Problems.All);
        Assert.Equal("{\"langLibrary\":5,\"defaultLang\":2}", File.ReadAllText(Path.Combine(Out, "ProjectSetting.json")));
        Assert.DoesNotContain("hello", File.ReadAllText(Path.Combine(Output.BundleFolder(Out), "ABFiles.txt")));
        Assert.Equal(
            ["Varnlake", Tables, "prefabs/ball.prefab.engine3d", "scene/level.engine.engine3d", Wall, Window, Icons],
            Verifier.ReadList(Out).DicPatchInfo.Keys);

        using var engine = new Engine();
        engine.Bundles.OpenBuiltIn(Path.Combine(Out, "builtin.pak"));
        Assert.Equal(ShaderNames.Gray, engine.Bundles.BuiltIn<Material>("Materials/Gray")!.Shader);
        var texts = Open(engine, Tables).Load<TextAsset>("LanguageConfig")!.Text;
        Assert.Contains("你好", JsonText.ReadObject<UnSerialization<LangData>>(texts)!.Datas![0].zh_cn);
        Assert.True(Open(engine, Wall).Load<Texture>("wall")!.Tiles);

        var manifest = Open(engine, "Varnlake").Load<DependencyManifest>("AssetBundleManifest")!;
        Assert.Equal([Icons], manifest.DependenciesOf(Window));
        var icons = Open(engine, Icons).Load<SpriteAtlas>("icons")!;
        var window = new Hello();
        window.Bind(Open(engine, Window).Main<Template>()!.Instantiate());
        Assert.Same(icons["dot"], window.icon.Sprite);
        Assert.Equal("Hello", window.text.Text);
    }

    /// <summary>What every file of a folder holds.</summary>
    static SortedDictionary<string, string> Files(string folder)
    {
        var paths = Directory.GetFiles(folder, "*", SearchOption.AllDirectories);
        return new(paths.ToDictionary(p => Path.GetRelativePath(folder, p), p => Convert.ToHexString(File.ReadAllBytes(p))));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_same_content_gives_the_same_files(bool isPlain)
    {
        var other = Path.Combine(Data, "again");
        Build(Pieces(), isPlain: isPlain);
        Build(Pieces(), other, isPlain);
        Assert.Empty(Problems.All);
        var files = Files(Out);
        Assert.Equal(10, files.Count);
        Assert.Equal(files, Files(other));
        new Verifier(Out, Problems).Run();
        Assert.Empty(Problems.All);
    }

    [Theory]
    [InlineData("flipped", Window + ": its file is not the one that was built")]
    [InlineData("cut", Window + ": it can't be loaded")]
    [InlineData("missing", Window + ": its file")]
    [InlineData("need", Window + ": it can't be loaded")]
    [InlineData("list", "Build the content first")]
    [InlineData("manifest", "Varnlake: its file")]
    [InlineData("store", "in the bundle is damaged")]
    [InlineData("settings", "There is no '{'")]
    public void Damage_is_named(string what, string expected)
    {
        Build(Pieces());
        var file = FileOf(Window);
        var bytes = File.ReadAllBytes(file);
        switch (what)
        {
            case "flipped":
                bytes[AppSetting.BundleOffset + 60] ^= 1;
                File.WriteAllBytes(file, bytes);
                break;
            case "cut": File.WriteAllBytes(file, bytes[..^40]); break;
            case "missing": File.Delete(file); break;
            case "need": File.Delete(FileOf(Icons)); break;
            case "list": File.Delete(Path.Combine(Output.BundleFolder(Out), "ABFiles.txt")); break;
            case "manifest": File.Delete(FileOf("Varnlake")); break;
            case "store":
                bytes = File.ReadAllBytes(Path.Combine(Out, Output.BuiltIn));
                bytes[60] ^= 1;
                File.WriteAllBytes(Path.Combine(Out, Output.BuiltIn), bytes);
                break;
            case "settings": File.WriteAllText(Path.Combine(Out, Output.Settings), ""); break;
        }
        new Verifier(Out, Problems).Run();
        Assert.Contains(Problems.All, p => p.Contains(expected));
    }

    [Fact]
    public void A_folder_is_built_again_when_its_sources_or_its_files_have_changed()
    {
        Stamp Now() => new(Path.Combine(Out, "..", "kept"), Out, Data, "");
        Build(Pieces());
        Assert.False(Now().IsFresh);
        Now().Save();
        Assert.True(Now().IsFresh);
        Write("texts/en.json", """{ "Hello": "Hi XX!" }""");
        Assert.False(Now().IsFresh);
        Now().Save();
        File.Delete(FileOf("Varnlake"));
        Assert.False(Now().IsFresh);
    }

    [Fact]
    public void A_start_that_fails_can_ask_the_player()
    {
        Directory.CreateDirectory(Out);
        var store = Path.Combine(Out, "store");
        using (var engine = new Engine())
        {
            var bundle = new BundleWriter("store");
            foreach (var view in StartViews.All) bundle.Add(view.Assets[0], view.Path);
            File.WriteAllBytes(store, bundle.ToBytes());
        }
        using var game = new Engine();
        game.Bundles.OpenBuiltIn(store);
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<UIModule>());
        ConfirmTips.ShowConfirm("Lost?", null, "Retry", "Quit", null);
        game.Step();
        var words = game.Scenes.Find("UICanvas")!.GetAllBelow<Label>().Select(l => l.Text);
        Assert.Equal(["Lost?", "Quit", "Retry"], words);
        GameFrameEntry.Shutdown();
    }
}
