using Varnlake.Content;
using Varnlake.Tests.Core;
using Package = Varnlake.Tests.Resources.Package;

namespace Varnlake.Tests.UI;

/// <summary>The interface as the game starts it, with a player who can click. Modules run with the frames.</summary>
public abstract class WindowTest : SavedGameTest
{
    protected UIModule Module => GameFrameEntry.GetModule<UIModule>();

    sealed class Driver : Component, IEachFrame
    {
        public void EachFrame() => GameFrameEntry.Update(Engine.Clock.Delta, Engine.Clock.UnscaledDelta);
    }

    public override void Dispose()
    {
        Module.CloseAllNow();
        base.Dispose();
    }

    /// <summary>Ships these views and starts everything that windows need.</summary>
    private protected void Begin(params IEnumerable<(string Path, Template View)> views)
    {
        GameComponents.Register();
        UICanvas.Make();
        var package = new Package();
        foreach (var (path, view) in views.Prepend((UIRoot.Path, Template.Make("UIRoot", UIRoot.Make))))
            package.Add((path + ".prefab").ToLowerInvariant() + AppSetting.ExtName, view);
        package.Open(Engine);
        Started<UIModule>();
        Started<TimeModule>();
        new Node("modules").Add<Driver>();
        Engine.StepFor(0.2);
        Assert.True(Module.IsInit);
    }

    /// <summary>What the game ships for a window.</summary>
    private protected static (string, Template) View(WindowView view) => view.ToPiece() is var piece ? (piece.Path, piece.Asset) : default;

    /// <summary>A view for a window of the test.</summary>
    private protected static (string, Template) View<T>(Func<RectNode>? view = null) where T : BaseUI =>
        ("UI/MainMenu/" + typeof(T).Name, Template.Make(typeof(T).Name, () => Outlets.Name(view?.Invoke() ?? new RectNode(), typeof(T))));

    /// <summary>Down and up again, each in a frame of its own.</summary>
    protected void Click(Node node)
    {
        Engine.Input.Click(node);
        while (Engine.Input.IsPlaying) Engine.Step();
    }

    protected void Click(Component part) => Click(part.Node);
}
