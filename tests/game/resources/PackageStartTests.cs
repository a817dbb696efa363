using Varnlake.Tests.Core;

namespace Varnlake.Tests.Resources;

/// <summary>The game starts from a package as players get it, enciphered, which may lack what the start needs.</summary>
public sealed class PackageStartTests : InterfaceTest
{
    sealed class Game : IGameStart
    {
        public string Config = "";

        public override void InitPatchManager() => LoadingUIShow();

        public override void InitConfig(ResourcesInfo resources)
        {
            Config = resources.LoadAsset<TextAsset>(null, "SetConfig")!.Text;
            InitConfigOver();
        }

        public override void StartGame() => Config += " read";
    }

    readonly Node entry;
    readonly Game game;

    public PackageStartTests()
    {
        SavedGameTest.Start();
        APPInfo.InitializeApp();
        new Package()
            .Add("data/config.engine3d", Package.Text("SetConfig", "tables"))
            .Add("ui/shop.prefab.engine3d", Package.Box("Shop"))
            .Add("materials/wood.mat.engine3d", Package.Text("wood"))
            .Needs("ui/shop.prefab.engine3d", "materials/wood.mat.engine3d")
            .Close();
        BuiltIn(("UI/ConfirmUI", Dialog));
        entry = new Node("start") { Active = false };
        game = entry.Add<Game>();
        entry.Add(new GameStartEntry { AppName = "Varnlake", gameId = 3001, appDefaultLangType = ELangType.EN });
    }

    Node? Box => Engine.Scenes.Find("UI/ConfirmUI(Clone)");

    void Begin()
    {
        entry.Active = true;
        Engine.StepFor(0.5);
    }

    static string PathOf(string file) => file == AppSetting.ABFiles ? Package.Folder + file : Package.FileOf(file);

    [Fact]
    public void A_window_comes_out_of_its_bundle_and_takes_it_along_when_it_closes()
    {
        string Loaded() => string.Join(" ", Engine.Bundles.Loaded.Select(bundle => bundle.Name.Split('.')[0]));
        Begin();
        Assert.Equal(("tables read", "Varnlake data/config"), (game.Config, Loaded()));

        Node? window = null;
        var module = GameFrameEntry.GetModule<ResourcesModule>();
        module.LoadPrefab("UI/Shop", resources => window = resources!.Instantiate());
        Engine.StepFor(0.1);
        Assert.Equal(("Shop", "Varnlake data/config ui/shop materials/wood"), (window!.Name, Loaded()));
        module.UnloadUnusedBundle("UI/Shop.prefab");
        Engine.StepFor(59, 0.1);
        Assert.Contains("shop", Loaded());
        Engine.StepFor(2, 0.1);
        Assert.Equal("Varnlake data/config", Loaded());
    }

    [Theory]
    [InlineData(AppSetting.ABFiles, "missing")]
    [InlineData(AppSetting.ABFiles, "cut")]
    [InlineData(AppSetting.ABFiles, "empty")]
    [InlineData("Varnlake", "missing")]
    [InlineData("Varnlake", "flipped")]
    [InlineData("data/config.engine3d", "missing")]
    [InlineData("data/config.engine3d", "cut")]
    [InlineData("data/config.engine3d", "flipped")]
    public void The_player_can_put_the_file_back_and_try_again(string file, string fault)
    {
        var good = File.ReadAllBytes(PathOf(file));
        var flipped = good.ToArray();
        flipped[good.Length * 3 / 4] ^= 4;
        if (fault == "missing") File.Delete(PathOf(file));
        else File.WriteAllBytes(PathOf(file), fault switch { "cut" => good[..(good.Length / 2)], "flipped" => flipped, _ => [] });

        Begin();
        Assert.Equal("The game can't start: some of its files are missing or damaged.", Box!.Find("content")!.Get<Label>()!.Text);
        Click(Box!.Find("btnTrue")!);
        Engine.StepFor(0.5);
        Assert.Equal("", game.Config);

        File.WriteAllBytes(PathOf(file), good);
        Click(Box!.Find("btnTrue")!);
        Engine.StepFor(0.5);
        Assert.Equal("tables read", game.Config);
        Assert.Null(Box);
    }

    [Fact]
    public void The_player_can_leave()
    {
        File.Delete(PathOf("Varnlake"));
        Begin();
        Assert.False(Engine.IsQuitting);
        Click(Box!.Find("btnFalse")!);
        Assert.True(Engine.IsQuitting);
    }

    [Fact]
    public void A_pack_of_the_shop_can_be_late()
    {
        GameFrameEntry.SetGameInfos("""[{"GameName":"Varnlake","GPAssetPackType":1}]""");
        Begin();
        Engine.StepFor(0.5);
        Assert.True(Box!.Active && Lines.Have("谷歌资源未下载完成"));
        GameFrameEntry.SetGameInfos("[]");
        Click(Box!.Find("btnTrue")!);
        Engine.StepFor(0.5);
        Assert.Equal("tables read", game.Config);
    }
}
