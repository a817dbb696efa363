/*
 * Base for tests of the interface, on top of the headless engine of GameTest. The constructor
 * prepares a canvas that finds what is hit, the helpers build nodes on it by hand, and PointerTo
 * sends touches through the engine's input. Views from templates take the other way: they are
 * packed into bundles and opened, after which StartInterface runs the modules until the interface
 * is ready.
 */
using Varnlake.Tests.Resources;
using UIRoot = Varnlake.Content.UIRoot;

namespace Varnlake.Tests.Core;

/// <summary>A canvas that the player can touch, and templates that come with the program.</summary>
public abstract class InterfaceTest : GameTest
{
    protected InterfaceTest()
    {
        AppSetting.VireRaziName = "Varnlake";
        Screen = Canvas.ForScreen().Rect;
        Screen.Add<HitTester>();
    }

    protected RectNode Screen { get; }

    protected void PointerTo(InputKind what, Vector2 at)
    {
        // The position is one on the screen, while the input expects one in the window. The step
        // after it lets a frame run with the event.
        Engine.Input.Push(new InputEvent(what, Engine.Screen.ToWindow(at)));
        Engine.Step();
    }

    protected RectNode Plate(string name, Node parent)
    {
        var plate = new RectNode(name, parent) { Size = new Vector2(200, 100) };
        plate.Add<Image>();
        return plate;
    }

    /// <summary>A message box with the parts that it needs.</summary>
    protected RectNode Dialog()
    {
        var root = new RectNode();
        var outlet = root.Add<UIOutlet>();
        string[] buttons = ["btnTrue", "btnFalse", "btnReconnect"];
        for (var i = 0; i < buttons.Length; i++)
        {
            var button = Plate(buttons[i], root);
            // The buttons stand at 0, 200 and 400 and are 100 high, so no touch can hit two of
            // them.
            button.Anchored = new Vector2(0, i * 200);
            button.Add<Button>();
            // The caption lies over its button and must let touches through to it.
            new RectNode("caption", button).Add(new Label { TakesHits = false });
            outlet.OutletInfos.Add(new OutletInfo { Name = buttons[i], Object = button });
        }
        var content = new RectNode("content", root);
        content.Add(new Label { TakesHits = false });
        outlet.OutletInfos.Add(new OutletInfo { Name = "content", Object = content });
        var beside = Plate("beside", root);
        beside.Anchored = new Vector2(0, -300);
        beside.Add<Button>();
        outlet.OutletInfos.Add(new OutletInfo { Name = "beside", Object = beside });
        // The subject is active itself but lies in an inactive room, so it is not visible until
        // the room is.
        var subject = new RectNode("subject", new RectNode("room", root) { Active = false });
        outlet.OutletInfos.Add(new OutletInfo { Name = "subject", Object = subject });
        return root;
    }

    /// <summary>Views that come with the program itself, stored as the content does it.</summary>
    protected void BuiltIn(params (string Name, Func<Node> View)[] views)
    {
        GameComponents.Register();
        var bundle = new BundleWriter("built in");
        foreach (var (name, view) in views) bundle.Add(Template.Make(name, view));
        OpenBuiltIn(bundle.ToBytes());
    }

    /// <summary>The interface with its layers, on the canvas of this test.</summary>
    private protected void StartInterface(Package package)
    {
        Screen.Tag = "GFUICanvas";
        GameComponents.Register();
        package.Add("ui/uiroot.prefab.engine3d", Template.Make("UIRoot", UIRoot.Make)).Open(Engine);
        var module = Started<UIModule>();
        // Started does not make the modules run with the frames, so the resources are updated by
        // hand here. After 20 rounds the assertion below fails instead of the loop running on.
        for (var i = 0; i < 20 && !module.IsInit; i++)
        {
            Engine.Step();
            GameFrameEntry.GetModule<ResourcesModule>().Update(0, 0);
        }
        Assert.True(module.IsInit);
    }
}
