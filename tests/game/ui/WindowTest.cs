using Varnlake.Content;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.UI;

/// <summary>The interface as the game starts it, with a player who can click. Modules run with the frames.</summary>
public abstract class WindowTest : SavedGameTest
{
    protected WindowTest()
    {
        UICanvas.Make();
        Bring(UIRoot.Path, Template.Make("UIRoot", UIRoot.Make));
        Started<ResourcesModule>();
        Module = Started<UIModule>();
        Started<TimeModule>();
        GameFrameEntry.Start();
        new Node("modules").Add<Driver>();
        Engine.StepFor(0.1);
        Assert.True(Module.IsInit);
    }

    protected UIModule Module { get; }

    sealed class Driver : Component, IEachFrame
    {
        public void EachFrame() => GameFrameEntry.Update(Engine.Clock.Delta, Engine.Clock.UnscaledDelta);
    }

    public override void Dispose()
    {
        Module.CloseAllNow();
        base.Dispose();
    }

    private protected static void Bring(WindowView view) => Bring(view.Path, view.ToTemplate());

    /// <summary>A view for a window of the test.</summary>
    protected static void Bring<T>(Func<RectNode> view) where T : BaseUI, new() =>
        Bring("UI/" + new T().UIPath, Template.Make(typeof(T).Name, view));

    static void Bring(string address, Template view) =>
        PackedViews.Write(AppSetting.StreamingAssetsPath + address.ToLowerInvariant() + ".prefab" + AppSetting.ExtName, view);

    /// <summary>Down and up again, each in a frame of its own.</summary>
    protected void Click(Node node)
    {
        Engine.Input.Click(node);
        while (Engine.Input.IsPlaying) Engine.Step();
    }

    protected void Click(Component part) => Click(part.Node);
}
