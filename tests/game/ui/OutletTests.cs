/*
 * Tests how views hand their parts to code. An outlet on a node lists names with the nodes they
 * stand for; OutletObjects and ModelOutlet look them up by name, while a UIObject gets its fields
 * marked with Part filled by initView. The lookups answer a missing name with null, the fields
 * with an exception that names what is lacking. The last test checks that component types can be
 * found by name.
 */
using Varnlake.Tests.Core;

namespace Varnlake.Tests.UI;

public sealed class OutletTests : GameTest
{
    [Fact]
    public void Parts_are_found_by_name_and_missing_ones_are_named()
    {
        var root = new Node("view");
        var part = new Node("deep inside", root);
        var timer = part.Add<TimerHelper>();
        root.Add<UIOutlet>().OutletInfos.Add(new OutletInfo { Name = "part", Object = part });

        // The names must point into the copy, as in every window.
        var copy = root.Copy();
        // The outlet of the copy must lead to the copy's own child and timer; with the old
        // references a window would change its template.
        var parts = new OutletObjects(copy);
        Assert.Same(copy.ChildAt(0), parts.GetGameObject("part"));
        Assert.NotSame(timer, parts.GetComponen<TimerHelper>("part"));
        // A missing name gives null and a line in the log with the view and the name.
        Assert.Null(parts.GetGameObject("else"));
        Assert.True(Lines.Have("在[view(Clone)]未找到GameObject对象,请在UIOutlet中设置:else"));

        // Without a view the lookup still gives null, and the brackets in the message stay empty.
        // A node without an outlet is reported as soon as the object is made.
        Assert.Null(new OutletObjects(null).GetGameObject("part"));
        Assert.True(Lines.Have("在[]未找到"));
        _ = new OutletObjects(part);
        Assert.True(Lines.Have("[deep inside]对象未挂载Outlet组件"));
    }

    [Fact]
    public void A_model_names_its_nodes()
    {
        var model = new Node("model").Add<ModelOutlet>();
        model.OutletInfos.Add(new() { NodeName = "lid", node = Helper.CreateHelper<TimerHelper>().Node });
        Assert.Equal("TimerHelper", model.GetComponent<TimerHelper>("lid")!.Node.Name);
        Assert.Null(model.GetNode("door"));
    }

    sealed class Shop : UIObject
    {
        /// <summary>
        /// A part is sought under the name of its field, or under the one given in the attribute.
        /// The field's type decides what is put in: the node itself or a component on it.
        /// </summary>
        [Part] public RectNode list = null!;
        [Part] public Label price = null!;
        [Part("buy")] public Image button = null!;
        [Part] public Image gone = null!;

        /// <summary>
        /// Set from inside InitializeComponent, because only there can it be seen that the fields
        /// were filled before the hook ran.
        /// </summary>
        public bool HadAll;

        public Shop(Node view) => initView(view);
        protected override void InitializeComponent() => HadAll = list != null && button != null;
    }

    [Fact]
    public void The_parts_of_a_window_are_in_their_fields_before_it_works_with_them()
    {
        var view = new RectNode("view");
        var outlet = view.Add<UIOutlet>();
        foreach (var name in (string[])["list", "price", "buy"])
            outlet.OutletInfos.Add(new OutletInfo { Name = name, Object = new RectNode(name, view) });
        var picture = view.Find("buy")!.Add<Image>();

        // Both lacks are named in one message. The node "price" exists but has no Label yet;
        // "gone" is not in the outlet at all.
        Assert.Equal(
            "The view of Shop lacks price (Label), gone (Image).",
            Assert.Throws<ContentException>(() => new Shop(view)).Message);
        view.Find("price")!.Add<Label>();
        // Two names may lead to the same node.
        outlet.OutletInfos.Add(new OutletInfo { Name = "gone", Object = view.Find("buy") });
        var shop = new Shop(view);
        Assert.True(shop.HadAll);
        Assert.Same(picture, shop.button);
        Assert.Same(view.Find("list"), shop.list);
    }

    sealed class Slot : PartGroup
    {
        /// <summary>
        /// The star stands for the name of the group's field: for Hint the parts are "BtnHint" and
        /// "HintTxt".
        /// </summary>
        [Part("Btn*")] public Node Button = null!;
        [Part("*Txt")] public Label Text = null!;
    }

    sealed class Bar(Node view) : UIObject
    {
        [Part] public Slot Hint = null!, Freeze = null!;

        public Bar Fill()
        {
            initView(view);
            return this;
        }
    }

    [Fact]
    public void Alike_parts_are_found_in_groups()
    {
        var view = new RectNode("view");
        var outlet = view.Add<UIOutlet>();
        foreach (var name in (string[])["BtnHint", "HintTxt", "BtnFreeze"])
            outlet.OutletInfos.Add(new OutletInfo { Name = name, Object = new RectNode(name, view) { With = { new Label() } } });
        var lack = Assert.Throws<ContentException>(() => new Bar(view).Fill()).Message;
        Assert.Equal("The view of Bar lacks FreezeTxt (Label).", lack);
        // What counts is the name in the outlet, not that of the node, so both groups end up with
        // the same Label.
        outlet.OutletInfos.Add(new OutletInfo { Name = "FreezeTxt", Object = view.Find("HintTxt") });
        var bar = new Bar(view).Fill();
        Assert.Same(view.Find("BtnFreeze"), bar.Freeze.Button);
        Assert.Same(view.Find("BtnHint"), bar.Hint.Button);
        Assert.Same(bar.Hint.Text, bar.Freeze.Text);
    }

    sealed class Wheel(Node view) : UIObject
    {
        /// <summary>
        /// Numbers count from 0 unless first says otherwise: three texts are "Text_0" to "Text_2",
        /// and two days from 1 are "Day1" and "Day2". For a group the numbered name goes in place
        /// of the star, as in "BtnDay1" and "Day1Txt".
        /// </summary>
        [Part("Text_", 3)] public Label[] Texts = null!;
        [Part("Day", 2, first: 1)] public Slot[] Days = null!;

        public Wheel Fill()
        {
            initView(view);
            return this;
        }
    }

    [Fact]
    public void Numbered_parts_are_found_in_arrays()
    {
        var view = new RectNode("view");
        var outlet = view.Add<UIOutlet>();
        foreach (var name in (string[])["Text_0", "Text_1", "BtnDay1", "Day1Txt", "BtnDay2", "Day2Txt"])
            outlet.OutletInfos.Add(new OutletInfo { Name = name, Object = new RectNode(name, view) { With = { new Label() } } });
        var lack = Assert.Throws<ContentException>(() => new Wheel(view).Fill()).Message;
        Assert.Equal("The view of Wheel lacks Text_2 (Label).", lack);
        outlet.OutletInfos.Add(new OutletInfo { Name = "Text_2", Object = view.Find("BtnDay1") });
        var wheel = new Wheel(view).Fill();
        Assert.Equal(["Text_0", "Text_1", "BtnDay1"], wheel.Texts.Select(text => text.Node.Name));
        Assert.Equal(["Day1Txt", "Day2Txt"], wheel.Days.Select(day => day.Text.Node.Name));
    }

    [Fact]
    public void Templates_can_name_every_component()
    {
        // Registering comes first, as the types are then looked up by their bare names. A new
        // component class that Find does not know fails here, and so does one that shares its name
        // with another, since Find can return only one of them.
        GameComponents.Register();
        var components = typeof(UIOutlet).Assembly.GetTypes().Where(t => !t.IsAbstract && t.IsSubclassOf(typeof(Component)));
        Assert.All(components, c => Assert.Same(c, ComponentType.Find(c.Name)?.Type));
    }
}
