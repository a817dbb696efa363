/*
 * Sets up a playable field from templates built in code and gives derived tests the means to drive
 * it. The templates are packed once, on first use, and handed to Begin by the constructor, which
 * then reads the tables, loads the player and starts the game. A test calls Enter to load a level,
 * turns places in the world into places on the screen with Seen, and checks the outcome with
 * StandsInItsCell and Failures.
 */
using Varnlake.Content;
using Varnlake.Content.Modelling;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.Level;

/// <summary>A level on the real field.</summary>
public abstract class LevelTest : WindowTest
{
    /// <summary>
    /// Packed by whichever test comes first; later ones get the same list, as xUnit makes a new
    /// instance of the class for each test.
    /// </summary>
    static readonly Lazy<List<(string, byte[])>> Field = new(() =>
    {
        Places.UseGame();
        GameComponents.Register();
        Piece[] pieces = [GameScene.Piece, .. RackTemplates.All, .. SceneProps.All.Where(piece => piece != StoreDisplay.Piece)];
        return
        [
            .. pieces.Select(Pack),
            .. Models.All.Where(model => model.Group == ModelGroup.Good).Select(good => Pack(Good(good.Name))),
            .. Icons.Select(icon => Pack(Piece.Template("Prefabs/RewardIcon/" + icon, () => new RectNode { With = { new Image() } }))),
            Pack(Piece.Template("Prefabs/Scene/EggEffect", () => new Node())),
        ];
    });

    static string[] Icons => ["Key", "Trail", "2002", "3001", "3002", "3004"];

    protected LevelTest()
    {
        Begin([.. Field.Value, Atlas("cloth"), View<TipAddView>(), View<TagTipView>(), View<TagFailView>(), View<TimeFailView>(),
            View<GameView>(), View<ComboNumView>(), View<StickView>(), View<StepAddView>(), View<StepFailView>(), View<ToastView>()]);
        ReadTables();
        _ = new Node("pool") { With = { new ResourcePoolMono(), new MyCustomTool() } };
        SampleGame.LoadPlayer();
        DataManagerPool.Instance.AddModel(new DailySignMode());
        Game.OnInit();
        // Both count as explained, so that no explanation interrupts a level. A test about one of
        // them sets its flag back to false.
        Player.timeSlotTip = Player.chainShowTip = true;
    }

    private protected static BoxContent Content => BoxContent.Instance!;

    /// <summary>
    /// The pattern matches whatever ToScreen returns, so default is not reached; it only gives seen
    /// a name.
    /// </summary>
    private protected static Vector2 Seen(Vector3 place) =>
        Content.sceneCamera!.ToScreen(place) is var seen ? new Vector2(seen.X, seen.Y) : default;

    /// <summary>A box in place of the model; eggs have two pieces of shell.</summary>
    static Piece<Template> Good(string name) => Piece.Template("Prefabs/Item/" + name, () => new Node
    {
        Tag = "Item",
        With =
        {
            new ModelView { Mesh = new Mesh("box", [], []), SharedMaterial = Materials.Goods.Asset },
            new BoxCollider { Size = new Vector3(.3f), Center = new Vector3(0, .15f, 0) },
            name.StartsWith("Egg") ? [Shell(), Shell()] : Array.Empty<Node>(),
        },
    });

    static Node Shell() => new("Shell")
    {
        With = { new ModelView { Mesh = new Mesh("shell", [], []), SharedMaterial = Materials.Goods.Asset }, new Node("EffectPos") },
    };

    /// <summary>
    /// Windows and effects are not there, which nobody else minds. Another thread may still read ahead in the folder of the test before.
    /// </summary>
    private protected string Failures => string.Join('\n', Lines.All.Where(line =>
        line.Contains("Exception") && !line.Contains("There is no view") && !line.Contains(nameof(DirectoryNotFoundException))));

    /// <summary>
    /// The level number is set before the scene loads. If there is no board after the 2.5 seconds,
    /// the assertion reports the logged exceptions instead of a bare null.
    /// </summary>
    private protected void Enter(int level)
    {
        Player.Level = level;
        ResLoadHelper.LoadScene("GameScene_1", null);
        Engine.StepFor(1);
        Game.EnterGame();
        Engine.StepFor(1.5);
        Assert.True(Content.Board != null, Failures);
    }

    /// <summary>
    /// A good in reserve hangs inactive below reserveT. Any other hangs in the cell of its row at
    /// mapIndex, is grey exactly when it stands at the back, and may be .01 off its place.
    /// </summary>
    private protected static void StandsInItsCell(ModelItem good)
    {
        var (rack, node) = (good.slot!, good.Node);
        if (good.isReserve) Assert.Equal((rack.reserveT, false), (node.Parent, node.Active));
        else
        {
            var cell = (good.isFront ? rack.frontTList : rack.backTList)[good.mapIndex];
            Assert.Equal((cell, true, !good.isFront), (node.Parent, node.Active, good.isGrey));
            Assert.InRange(Vector3.Distance(node.LocalPosition, rack.OffsetOf(good)), 0, .01f);
        }
        if (rack.isChain) Assert.Equal($"{rack.Links}", rack.chainItem!.NumTxt!.Text);
    }
}
