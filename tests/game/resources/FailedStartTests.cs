/*
 * Starts the game from a package with one damaged or missing file and checks that the player is
 * told and can try again or quit. The constructor writes the package and builds an inactive entry
 * node, a test then spoils a file, and Begin activates the node, which sets the start going. Game
 * is the smallest possible start: it records in Config how far it came. The tests read the dialog
 * through Box and press its buttons.
 */
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Resources;

/// <summary>A package as players get it, enciphered, with a fault in one of the files that the start needs.</summary>
public sealed class FailedStartTests : InterfaceTest
{
    sealed class Game : IGameStart
    {
        public string Config = "";

        public override void InitPatchManager() => LoadingUIShow();

        public override void InitConfig(ResourcesInfo resources)
        {
            // Config stays empty until the table has been loaded. It then becomes "tables", and
            // StartGame makes it "tables read", so the text shows which step was reached.
            Config = resources.LoadAsset<TextAsset>(null, "SetConfig")!.Text;
            InitConfigOver();
        }

        public override void StartGame() => Config += " read";
    }

    readonly Node entry;
    readonly Game game;

    public FailedStartTests()
    {
        SavedGameTest.Start();
        APPInfo.InitializeApp();
        new Package().Add("data/config.engine3d", Package.Text("SetConfig", "tables")).Close();
        BuiltIn(("UI/ConfirmUI", Dialog));
        // The node is inactive so that its components don't start before the test has damaged the
        // file; activating it is left to Begin.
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

    /// <summary>
    /// The list lies in the package folder under its own name, while the place of a bundle has to
    /// be asked from Package.
    /// </summary>
    static string PathOf(string file) => file == AppSetting.ABFiles ? Package.Folder + file : Package.FileOf(file);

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
        // One bit changes three quarters of the way in, so the file keeps its length and its
        // beginning.
        flipped[good.Length * 3 / 4] ^= 4;
        if (fault == "missing") File.Delete(PathOf(file));
        else File.WriteAllBytes(PathOf(file), fault switch { "cut" => good[..(good.Length / 2)], "flipped" => flipped, _ => [] });

        Begin();
        Assert.Equal("The game can't start: some of its files are missing or damaged.", Box!.Find("content")!.Get<Label>()!.Text);
        // The first retry happens with the fault still there. It must fail again, bring the box
        // back and leave Config empty.
        Click(Box!.Find("btnTrue")!);
        Engine.StepFor(0.5);
        Assert.Equal("", game.Config);

        // Now the good bytes are back and the same running game must get through, so nothing from
        // the two failed tries may stand in the way.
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
}
