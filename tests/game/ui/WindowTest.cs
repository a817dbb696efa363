using Varnlake.Content;
using Varnlake.Tests.Core;
using Varnlake.UI.MainMenu;
using Package = Varnlake.Tests.Resources.Package;

namespace Varnlake.Tests.UI;

/// <summary>
/// The interface as the game starts it, with a player who can click. Modules run with the frames. The game's own tables are
/// there for whoever reads them (<see cref="ReadTables"/>).
/// </summary>
public abstract class WindowTest : SavedGameTest
{
    /// <summary>Messages that were sent since <see cref="Note"/>, with the values that they carry.</summary>
    protected readonly List<string> told = [];

    protected UIModule Module => GameFrameEntry.GetModule<UIModule>();

    protected void Note(params string[] messages)
    {
        foreach (var name in messages)
            MsgDispatcher.AddEventListener(name, args => told.Add(
                string.Join(' ', [name, .. (args ?? []).Where(value => value is not (null or Delegate))])));
    }

    /// <summary>Ships these views and starts everything that windows need.</summary>
    private protected void Begin(params IEnumerable<(string Bundle, byte[] File)> views)
    {
        UICanvas.Make();
        var package = new Package().AddFile(Words.Bundle, TableBundle.Value);
        foreach (var (bundle, file) in views.Append(Root)) package.AddFile(bundle, file);
        package.Open(Engine);
        Started<UIModule>();
        Started<TimeModule>();
        DriveModules();
        ResLoadHelper.LoadAsset("data/config", config => ConfigRead.configRes = config);
        Engine.StepFor(0.2);
        Assert.True(Module.IsInit && ConfigRead.configRes != null);
    }

    static readonly Lazy<byte[]> TableBundle = new(() =>
    {
        Places.UseGame();
        var bundle = new BundleWriter(Words.Bundle).Add(Words.Table).Add(Words.Rude);
        foreach (var table in new Tables(typeof(GameEntry).Assembly, new Problems()).Read(Places.Data).Concat(Catalogue.Tables))
            if (table.Name != Words.Rude.Name) bundle.Add(table);
        return bundle.ToBytes();
    });

    /// <summary>The game goes by the tables that players get.</summary>
    protected static void ReadTables()
    {
        Tables.SetConfigABRes(ConfigRead.configRes!);
        Tables.Initialize();
    }

    /// <summary>One of the game's atlases, with the names of its pictures alone: those take long to draw.</summary>
    private protected static (string, byte[]) Atlas(string name)
    {
        var atlas = Catalogue.Bundles.OfType<Atlas>().First(one => one.Name == name);
        var blank = new Texture("blank", 1, 1, new byte[4]);
        var sprites = atlas.Names.Select(sprite => new Sprite(sprite, blank, Box.At(0, 0, 1, 1), new Vector2(.5f)));
        return (atlas.Bundle, new BundleWriter(atlas.Bundle).Add(new SpriteAtlas(name, [.. sprites])).ToBytes());
    }

    static (string, byte[]) Root => Pack(Piece.Template(UIRoot.Path, UIRoot.Make));

    /// <summary>What the game ships for a window. Packing pictures takes long, so it is done once for all tests.</summary>
    private protected static (string, byte[]) View<TView>() where TView : WindowView, new()
    {
        Places.UseGame();
        return Shipped.TryGetValue(typeof(TView), out var known) ? known : Shipped[typeof(TView)] = Pack(new TView().ToPiece());
    }

    static readonly Dictionary<Type, (string, byte[])> Shipped = [];

    /// <summary>The windows that come with the program itself.</summary>
    private protected void OpenPlatformViews()
    {
        Places.UseGame();
        OpenBuiltIn(Platform.Value);
    }

    static readonly Lazy<byte[]> Platform = new(() =>
    {
        GameComponents.Register();
        var store = new BundleWriter("builtin");
        foreach (var piece in StartViews.All.Concat(PlatformViews.All)) store.Add(piece.Assets[0], piece.Path);
        return store.ToBytes();
    });

    /// <summary>A view for a window of the test.</summary>
    private protected static (string, byte[]) ViewOf<T>(Func<RectNode>? view = null) where T : BaseUI =>
        Pack(Piece.Template("UI/MainMenu/" + typeof(T).Name, () => Outlets.Name(view?.Invoke() ?? new RectNode(), typeof(T))));

    private protected static (string, byte[]) Pack(Piece piece)
    {
        GameComponents.Register();
        return (piece.Bundle, piece.Assets.Aggregate(new BundleWriter(piece.Bundle), (bundle, asset) => bundle.Add(asset)).ToBytes());
    }

    /// <summary>Waits until it stands. If it doesn't, the log says why.</summary>
    protected T Open<T>(params object[] args) where T : BaseUI, new()
    {
        var window = Module.Show<T>(args)!;
        Engine.StepFor(1);
        if (Module.GetUI<T>() != window)
            Assert.Fail($"{typeof(T).Name} is not open.\n" + string.Join('\n', Lines.All.Where(line => line[0] is 'E' or 'W')));
        return window;
    }

    /// <summary>The player is told that files of the game are missing.</summary>
    protected bool IsToldOfFiles => Saying("damaged") != null;

    protected void TryAgain()
    {
        Click(Saying("Try again")!);
        Engine.StepFor(1);
    }

    Label? Saying(string part) =>
        Engine.Scenes.First(node => node.Get<Label>()?.Text.Contains(part) == true)?.Get<Label>();

    /// <summary>Of a list, those that are there to be seen.</summary>
    protected static List<Node> Cards(BaseUI window, string list) => [.. window.Get(list)!.Children.ToArray().Where(card => card.Active)];

    protected static string Text(UIObject window, string part) => window.Get<Label>(part)!.Text;

    /// <summary>What a button says that it costs.</summary>
    protected static string Price(Node button) => button.Get<CoinPrice>()!.price.Text;

    protected static bool IsSeen(BaseUI window, string part) => window.Get(part)!.IsActive && window.Get(part)!.IsVisible();

    protected void Click(Component part) => Click(part.Node);
}
