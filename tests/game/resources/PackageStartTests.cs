/*
 * Starts the game from a package made by the content builder, whole or spoiled, and checks that a
 * failed start ends in a dialog from which the player can go on. The constructor writes the
 * package and makes an inactive start node, so a test can spoil files first and then call Begin.
 * Game notes in Config how far the start came, and Box finds the dialog while it is open. Its
 * btnTrue tries again and its btnFalse quits.
 */
using Varnlake.Content;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Resources;

/// <summary>Only a later version of the program has it.</summary>
public sealed class LaterPart : Component
{
    /// <summary>
    /// Shared by the whole process and off unless a test turns it on. While it is off the component
    /// cannot be made, so a bundle written while it was on fails when it is read.
    /// </summary>
    public static bool IsKnown;

    public LaterPart()
    {
        if (!IsKnown) throw new ContentException("There is no component LaterPart.");
    }
}

/// <summary>The game starts from a package as players get it, which may lack what the start needs.</summary>
public sealed class PackageStartTests : InterfaceTest
{
    const string Root = "ui/uiroot.prefab.engine3d";

    sealed class Game : IGameStart
    {
        public string Config = "";
        public bool Fits = true;

        public override void InitPatchManager() => LoadingUIShow();

        public override void InitConfig(ResourcesInfo resources)
        {
            // Stands for a table that is whole but cannot be used. Config is set only after this,
            // so a failed try leaves it as it was.
            if (!Fits) throw new ContentException("The table has an empty row.");
            Config = resources.LoadAsset<TextAsset>(null, "GameInfo")!.Text;
            InitConfigOver();
        }

        /// <summary>
        /// Adds to the text instead of setting it, so the result shows that the table was read
        /// before the game started.
        /// </summary>
        public override void StartGame() => Config += " read";
    }

    readonly Node entry;
    readonly Game game;

    public PackageStartTests()
    {
        SavedGameTest.Start();
        APPInfo.InitializeApp();
        Screen.Tag = "GFUICanvas";
        Build();
        BuiltIn(("UI/ConfirmUI", Dialog));
        // Stays inactive until Begin, so that nothing starts while the components are being added
        // or the files spoiled.
        entry = new Node("start") { Active = false };
        game = entry.Add<Game>();
        entry.Add(new GameStartEntry { AppName = "Varnlake", gameId = 3001, appDefaultLangType = ELangType.EN });
    }

    static void Build()
    {
        var data = Directory.CreateDirectory(Path.Combine(AppFolders.Persistent, "sources", "tables"));
        File.WriteAllText(Path.Combine(data.FullName, "GameInfo.json"), "[]");
        // The shop's picture uses this material, which gets a bundle of its own. Loading the shop
        // therefore has to bring in a second bundle.
        var wood = Piece.Material("Materials/wood", ShaderNames.Standing);
        var shop = Piece.Template("UI/Shop", () => new RectNode { With = { new Image { Material = wood.Asset } } });
        var problems = new Problems();
        var root = Piece.Template(UIRoot.Path, UIRoot.Make);
        var package = new Content.Package(
            [], [wood, shop, root], data.Parent!.FullName, typeof(GameInfo).Assembly, problems);
        var (store, bundles) = new Builder(package, problems, Progress.Silent).Run();
        Assert.Empty(problems.All);
        new Output(AppFolders.StreamingAssets, isPlain: false).Write(store, bundles, package.Languages);
    }

    Node? Box => Engine.Scenes.Find("UI/ConfirmUI(Clone)");

    void Begin()
    {
        entry.Active = true;
        Engine.StepFor(0.5);
    }

    /// <summary>
    /// The list lies under its own name, the bundles under the MD5 of theirs.
    /// </summary>
    static string PathOf(string file) => file == AppSetting.ABFiles ? Package.Folder + file : Package.FileOf(file);

    [Fact]
    public void A_window_comes_out_of_its_bundle_and_takes_it_along_when_it_closes()
    {
        // Cuts the names at the first dot, so ui/shop.prefab.engine3d is told as ui/shop. The
        // order is that of the loaded bundles, unsorted.
        string Loaded() => string.Join(" ", Engine.Bundles.Loaded.Select(bundle => bundle.Name.Split('.')[0]));
        Begin();
        Assert.Equal(("{\"Datas\":[]} read", "Varnlake ui/uiroot data/config"), (game.Config, Loaded()));

        Node? window = null;
        var module = GameFrameEntry.GetModule<ResourcesModule>();
        module.LoadPrefab("UI/Shop", resources => window = resources!.Instantiate());
        Engine.StepFor(0.1);
        Assert.Equal(("Shop", "Varnlake ui/uiroot data/config ui/shop materials/wood"), (window!.Name, Loaded()));
        module.UnloadUnusedBundle("UI/Shop.prefab");
        // Steps of 0.1 seconds. After 59 seconds the unloaded shop is still in memory, after 61 it
        // is gone together with the material that it brought along.
        Engine.StepFor(59, 0.1);
        Assert.Contains("shop", Loaded());
        Engine.StepFor(2, 0.1);
        Assert.Equal("Varnlake ui/uiroot data/config", Loaded());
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
        // Changes a single bit three quarters into the file, at byte 750 of 1000. The length stays
        // right, so the damage shows only in the content.
        flipped[good.Length * 3 / 4] ^= 4;
        if (fault == "missing") File.Delete(PathOf(file));
        else File.WriteAllBytes(PathOf(file), fault switch { "cut" => good[..(good.Length / 2)], "flipped" => flipped, _ => [] });

        Begin();
        Assert.Equal("The game can't start: some of its files are missing or damaged.", Box!.Find("content")!.Get<Label>()!.Text);
        // The first retry meets the same damage. It must neither start the game nor take away the
        // dialog, which is needed again below.
        Click(Box!.Find("btnTrue")!);
        Engine.StepFor(0.5);
        Assert.Equal("", game.Config);

        File.WriteAllBytes(PathOf(file), good);
        Click(Box!.Find("btnTrue")!);
        Engine.StepFor(0.5);
        Assert.EndsWith("read", game.Config);
        Assert.Null(Box);
    }

    [Fact]
    public void Whole_files_that_do_not_fit_the_program_are_as_good_as_damaged_ones()
    {
        var good = File.ReadAllBytes(PathOf(Root));
        ComponentType.Register(typeof(LaterPart).Assembly, typeof(LaterPart).Namespace!);
        // On just while the bundle is written. It has to be off before Begin, or the root would
        // load and the test would prove nothing about it.
        LaterPart.IsKnown = true;
        var later = Template.Make("UIRoot", () => new RectNode { With = { new LaterPart() } });
        File.WriteAllBytes(PathOf(Root), new BundleWriter(Root).Add(later).ToBytes());
        LaterPart.IsKnown = false;
        // Now two things do not fit, the table and the UI root, and both have to be mended before
        // the retry.
        game.Fits = false;
        Begin();
        Assert.True(Box!.Active);
        var lines = Lines.Count;
        Engine.StepFor(5);
        // Five seconds bring one more line at most, so the failed start is not repeated in every
        // frame while the dialog waits.
        Assert.InRange(Lines.Count - lines, 0, 1);

        game.Fits = true;
        File.WriteAllBytes(PathOf(Root), good);
        Click(Box!.Find("btnTrue")!);
        Engine.StepFor(0.5);
        Assert.EndsWith("read", game.Config);
        Assert.True(GameFrameEntry.GetModule<UIModule>().IsInit);
        Assert.Null(Box);
    }

    [Fact]
    public void Windows_wait_for_the_layers_that_they_belong_on()
    {
        var good = File.ReadAllBytes(PathOf(Root));
        File.Delete(PathOf(Root));
        Begin();
        Node? window = null;
        // Asked for while the root is missing. The request has to be kept, for nobody repeats it
        // after the retry, and yet the callback must bring the window then.
        GameFrameEntry.GetModule<UIModule>().LoadUI("Shop", "UIWindow", (view, _) => window = view);
        Engine.StepFor(0.1);
        Assert.Equal((true, null), (Box!.Active, window));
        // The game asks in every frame.
        Assert.False(GameFrameEntry.GetModule<UIModule>().HasWindowOn(EUINode.UIPopup) || Lines.Have("未找到UI节点:UIPopup"));

        File.WriteAllBytes(PathOf(Root), good);
        Click(Box!.Find("btnTrue")!);
        Engine.StepFor(0.1);
        Assert.Equal("UIWindow", window!.Parent!.Name);
    }

    [Fact]
    public void A_window_that_cannot_open_leaves_no_dead_screen()
    {
        Begin();
        // The package holds no bundle for this window, so the first try and the retry both fail.
        // That makes two error lines, and the dialog is open again after the second.
        GameFrameEntry.GetModule<UIModule>().Show<Varnlake.UI.MainMenu.SetUI>();
        Engine.StepFor(0.3);
        Click(Box!.Find("btnTrue")!);
        Engine.StepFor(0.3);
        Assert.Equal((true, 2), (Box!.Active, Lines.Times("加载资源发生错误ui/mainmenu/setui")));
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
        // Has to be set before Begin, as the start looks at it. With this entry the start stops at
        // the dialog although the files are whole, and once the entry is gone the retry gets
        // through.
        GameFrameEntry.SetGameInfos("""[{"GameName":"Varnlake","GPAssetPackType":1}]""");
        Begin();
        Engine.StepFor(0.5);
        Assert.True(Box!.Active && Lines.Have("谷歌资源未下载完成"));
        GameFrameEntry.SetGameInfos("[]");
        Click(Box!.Find("btnTrue")!);
        Engine.StepFor(0.5);
        Assert.EndsWith("read", game.Config);
    }
}
