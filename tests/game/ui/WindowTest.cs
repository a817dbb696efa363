using Varnlake.Content;
using Varnlake.Tests.Core;
using Package = Varnlake.Tests.Resources.Package;

namespace Varnlake.Tests.UI;

/// <summary>The interface as the game starts it, with a player who can click. Modules run with the frames.</summary>
public abstract class WindowTest : SavedGameTest
{
    protected UIModule Module => GameFrameEntry.GetModule<UIModule>();

    /// <summary>Ships these views and starts everything that windows need.</summary>
    private protected void Begin(params IEnumerable<(string Bundle, byte[] File)> views)
    {
        UICanvas.Make();
        var package = new Package().Add(Words.Bundle, Words.Table, Words.Rude);
        foreach (var (bundle, file) in views.Append(Root)) package.AddFile(bundle, file);
        package.Open(Engine);
        Started<UIModule>();
        Started<TimeModule>();
        DriveModules();
        ResLoadHelper.LoadAsset("data/config", config => ConfigRead.configRes = config);
        Engine.StepFor(0.2);
        Assert.True(Module.IsInit && ConfigRead.configRes != null);
        var videos = Enumerable.Range(1001, 99).Select(id => new VideoBtnData { id = id, showType = BtnShowType.MultipleShow });
        VideoBtnManager.SetVideoBtnData(videos.ToDictionary(row => row.id));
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
        foreach (var piece in PlatformViews.All) store.Add(piece.Assets[0], piece.Path);
        return store.ToBytes();
    });

    /// <summary>A view for a window of the test.</summary>
    private protected static (string, byte[]) ViewOf<T>(Func<RectNode>? view = null) where T : BaseUI =>
        Pack(Piece.Template("UI/MainMenu/" + typeof(T).Name, () => Outlets.Name(view?.Invoke() ?? new RectNode(), typeof(T))));

    private protected static (string, byte[]) Pack(Piece<Template> view)
    {
        GameComponents.Register();
        return (view.Bundle, new BundleWriter(view.Bundle).Add(view.Asset).ToBytes());
    }

    /// <summary>Waits until it stands.</summary>
    protected T Open<T>(params object[] args) where T : BaseUI, new()
    {
        var window = Module.Show<T>(args)!;
        Engine.StepFor(1);
        Assert.Same(window, Module.GetUI<T>());
        return window;
    }

    protected static bool IsSeen(BaseUI window, string part) => window.Get(part)!.IsActive && window.Get(part)!.IsVisible();

    protected void Click(Component part) => Click(part.Node);
}
