/*
 * Checks in which order the elements of a screen are drawn and which of them a point hits. Touch
 * and Window put elements in the middle of their parent unless they are moved, so they lie on top
 * of each other around (540, 960). Drawn lists names from back to front, HitAt from front to back.
 * Both are read right after a change, with no Engine.Step between.
 */
namespace Awning.Tests;

public class OrderTests : Headless
{
    readonly Canvas screen;

    public OrderTests() => screen = Canvas.ForScreen();

    static EmptyGraphic Touch(string name, Node parent, float size = 100)
    {
        var node = new RectNode(name, parent) { Size = new Vector2(size) };
        return node.Add<EmptyGraphic>();
    }

    /// <summary>
    /// The Canvas with OwnOrder takes the element out of the tree order, together with what is
    /// below it and has no order of its own.
    /// </summary>
    static EmptyGraphic Window(string name, Node parent, SortingLayer layer, int order)
    {
        var view = Touch(name, parent);
        view.Node.Add(new Canvas { OwnOrder = true, SortingLayer = layer, Order = order });
        return view;
    }

    string Drawn => string.Join(' ', Engine.View.Order.Items.ToArray().Select(i => i.Part.Node.Name));

    string HitAt(float x, float y)
    {
        var names = new List<string>();
        foreach (var hit in Engine.View.HitsAt(new Vector2(x, y))) names.Add(hit.Graphic.Node.Name);
        return string.Join(' ', names);
    }

    [Fact]
    public void Layer_then_order_then_tree_decide_and_hits_run_backwards()
    {
        var root = screen.Node;
        var cover = new RectNode("cover") { Size = new Vector2(100) }.Add(new Canvas { Kind = CanvasKind.Overlay, Order = 9999 });
        Touch("fade", cover.Node);
        var popups = new RectNode("popups", root);
        popups.Add(new Canvas { OwnOrder = true, SortingLayer = SortingLayer.UIPopup });
        Touch("popup", popups);
        Window("line", root, SortingLayer.Top, 100);
        Window("toast", root, SortingLayer.Top, 0);
        Window("effect", root, SortingLayer.UIPopup, 1000);
        Window("mask", root, SortingLayer.UIWindow, 200);
        Window("tabs", root, SortingLayer.UIWindow, 100);
        Window("second", root, SortingLayer.UIWindow, 13);
        var first = Window("first", root, SortingLayer.UIWindow, 10);
        Touch("button", first.Node);
        Touch("icon", first.Node);
        new Node("glow", first.Node).Add<SpriteView>();
        new Node("sparks", first.Node).Add(new SpriteView { OwnOrder = true, SortingLayer = SortingLayer.UIPopup, Order = 1000 });
        Window("menu", root, SortingLayer.UIWindow, 0);
        // Within UIWindow the orders run 0, 10, 13, 100, 200. Button, icon and glow go along with
        // first, the canvas above them. Effect and sparks share layer and order 1000, so their
        // place in the tree decides.
        Assert.Equal("menu first button icon glow second tabs mask popup effect sparks toast line fade", Drawn);
        // The same list backwards, without glow and sparks, which are SpriteViews and not
        // graphics.
        Assert.Equal("fade line toast effect popup mask tabs second icon button first menu", HitAt(540, 960));

        first.Get<Canvas>()!.Order = 150;
        first.Node.ChildAt(1).SiblingIndex = 0;
        Assert.Equal("menu second tabs first icon button glow mask popup effect sparks toast line fade", Drawn);
        // What is below a disabled canvas vanishes with it and does not fall back to the screen's
        // order.
        popups.Get<Canvas>()!.Enabled = false;
        cover.Node.Active = false;
        Assert.Equal("menu second tabs first icon button glow mask effect sparks toast line", Drawn);
    }

    [Fact]
    public void Only_what_can_be_seen_and_wants_it_is_hit()
    {
        var root = screen.Node;
        Touch("flat", root).Node.LocalScale = new Vector3(1, 1, 0);
        Touch("inactive", root).Node.Active = false;
        Touch("nothing", root).Node.LocalScale = Vector3.Zero;
        Touch("deaf", root).TakesHits = false;
        var group = new RectNode("group", root).Add(new CanvasGroup { TakesHits = false });
        Touch("closing", group.Node);
        var list = new RectNode("list", root) { Size = new Vector2(100), Anchored = new Vector2(0, 200) };
        list.Add<ClipRect>();
        // The -200 undoes the list's 200, so the element is in the middle of the screen but
        // outside the ClipRect. The window "free" stands there too, yet its own order exempts it
        // from the cut.
        Touch("clipped", list).Rect.Anchored = new Vector2(0, -200);
        var free = Window("free", list, SortingLayer.Default, 5);
        free.Rect.Anchored = new Vector2(0, -200);
        free.TakesHits = false;
        var shape = Touch("shape", root);
        // Corners are measured from the middle of the element: (555, 975) is (15, 15) and inside,
        // (540, 960) is (0, 0) and outside.
        shape.Polygon = [new Vector2(10, 10), new Vector2(50, 10), new Vector2(10, 50)];
        Assert.Equal("flat", HitAt(540, 960));
        Assert.Equal("shape flat", HitAt(555, 975));
        Assert.Equal("", HitAt(540, 1900));
        free.TakesHits = true;
        Assert.Equal("free flat", HitAt(540, 960));
    }

    [Fact]
    public void Masks_cut_hits_and_a_reversed_one_leaves_a_hole()
    {
        var hole = Touch("hole", screen.Node);
        hole.Node.Add(new Mask { IsVisible = false });
        var cover = new RectNode("cover", hole.Node) { Size = new Vector2(1000) }.Add(new Reversed());
        Touch("masked", hole.Node, 1000);
        Assert.Equal("masked hole", HitAt(540, 960));
        // 160 from the middle is outside the hole, which reaches 50, but inside the cover, which
        // reaches 500.
        Assert.Equal("cover", HitAt(700, 960));
        cover.Maskable = false;
        Assert.Equal("masked cover hole", HitAt(540, 960));
    }

    sealed class Reversed : Graphic
    {
        public override bool IsOutsideMasks => true;
        protected override void Build(UiMesh into) { }
    }
}
