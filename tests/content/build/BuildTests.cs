using GameFrame;
using Varnlake.Content.Tests.Shop;

namespace Varnlake.Content.Tests;

public class BuildTests : TinyContent
{
    string FileOf(string bundle) => Path.Combine(Output.BundleFolder(Out), Verifier.ReadList(Out).DicPatchInfo[bundle].ObfuscatorName);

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
            ["Varnlake", "data/config.engine3d", "prefabs/ball.prefab.engine3d", "scene/level.engine.engine3d", "textures/wall.png.engine3d",
                "ui/shop/hello.prefab.engine3d", "uiatlas/icons.spriteatlas.engine3d"],
            Verifier.ReadList(Out).DicPatchInfo.Keys);

        using var engine = new Engine();
        engine.Bundles.OpenBuiltIn(Path.Combine(Out, "builtin.pak"));
        Assert.Equal(ShaderNames.Gray, engine.Bundles.BuiltIn<Material>("Materials/Gray")!.Shader);
        Assert.Contains("你好", JsonText.ReadObject<UnSerialization<LangData>>(Open(engine, "data/config.engine3d").Load<TextAsset>("LanguageConfig")!.Text)!.Datas![0].zh_cn);
        Assert.True(Open(engine, "textures/wall.png.engine3d").Load<Texture>("wall")!.Tiles);

        var manifest = Open(engine, "Varnlake").Load<DependencyManifest>("AssetBundleManifest")!;
        Assert.Equal(["uiatlas/icons.spriteatlas.engine3d"], manifest.DependenciesOf("ui/shop/hello.prefab.engine3d"));
        var icons = Open(engine, "uiatlas/icons.spriteatlas.engine3d").Load<SpriteAtlas>("icons")!;
        var window = new Hello();
        window.Bind(Open(engine, "ui/shop/hello.prefab.engine3d").Main<Template>()!.Instantiate());
        Assert.Same(icons["dot"], window.icon.Sprite);
        Assert.Equal("Hello", window.text.Text);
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
        string[] Files(string folder) => [.. Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Select(f => Path.GetRelativePath(folder, f)).Order()];
        Assert.Equal(10, Files(Out).Length);
        Assert.Equal(Files(Out), Files(other));
        Assert.All(Files(Out), f => Assert.Equal(File.ReadAllBytes(Path.Combine(Out, f)), File.ReadAllBytes(Path.Combine(other, f))));
        using var engine = new Engine();
        new Verifier(Out, Problems).Run();
        Assert.Empty(Problems.All);
    }

    [Theory]
    [InlineData("flipped", "ui/shop/hello.prefab.engine3d: its file is not the one that was built")]
    [InlineData("cut", "ui/shop/hello.prefab.engine3d: ")]
    [InlineData("missing", "ui/shop/hello.prefab.engine3d: its file")]
    [InlineData("need", "ui/shop/hello.prefab.engine3d: it needs uiatlas/icons.spriteatlas.engine3d")]
    [InlineData("list", "Build the content first")]
    public void Damage_is_named(string what, string expected)
    {
        Build(Pieces());
        var file = FileOf("ui/shop/hello.prefab.engine3d");
        var bytes = File.ReadAllBytes(file);
        switch (what)
        {
            case "flipped": bytes[AppSetting.BundleOffset + 60] ^= 1; File.WriteAllBytes(file, bytes); break;
            case "cut": File.WriteAllBytes(file, bytes[..^40]); break;
            case "missing": File.Delete(file); break;
            case "need": File.Delete(FileOf("uiatlas/icons.spriteatlas.engine3d")); break;
            case "list": File.Delete(Path.Combine(Output.BundleFolder(Out), "ABFiles.txt")); break;
        }
        using var engine = new Engine();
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
}
