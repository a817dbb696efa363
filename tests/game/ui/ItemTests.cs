/*
 * Follows an item from its template to its end. DayItem writes a word from each of its hooks into
 * the list it is given, and the test checks their order, the state of the copy, and that the copy
 * goes when the item is disposed.
 */
using Varnlake.Tests.Core;
using Varnlake.UI.MainMenu;

namespace Varnlake.UI.MainMenu
{
    /// <summary>
    /// Lives in this namespace because the expected UIPath, "MainMenu/DayItem", is made of the
    /// namespace's last part and the class name.
    /// </summary>
    public sealed class DayItem(List<string> calls) : GameFrame.BaseItem
    {
        /// <summary>
        /// The parts can already be looked up in this first hook.
        /// </summary>
        protected override void InitializeComponent() => calls.Add($"parts {Get("day")?.Name}");
        protected override void InitializeSkin() => calls.Add("skin");
        protected override void OnCreate() => calls.Add($"created {viewObject!.Parent!.Name}");
    }
}

namespace Varnlake.Tests.UI
{
    public sealed class ItemTests : GameTest
    {
        [Fact]
        public void An_item_takes_a_copy_of_its_template_and_ends_with_it()
        {
            var list = new RectNode("list");
            // The template is inactive, as it is not to be seen itself; its copy must come out
            // active.
            var template = new RectNode("template") { Active = false };
            template.Add<UIOutlet>().OutletInfos.Add(new OutletInfo { Name = "day", Object = new RectNode("day", template) });
            var calls = new List<string>();
            var item = new DayItem(calls);
            item.Instantiate(template.Get<IUIoutlet>()!, list);
            Assert.Equal(["parts day", "skin", "created list"], calls);
            Assert.Equal("MainMenu/DayItem", item.UIPath);
            Assert.True(list.ChildAt(0).Active);

            // Hiding sets the scale to zero and leaves the node active, so Active does not tell
            // whether an item can be seen.
            item.SetVisible(false);
            Assert.Equal((true, Vector3.Zero), (list.ChildAt(0).Active, list.ChildAt(0).LocalScale));
            item.Dispose();
            Engine.Step();
            Assert.Equal(0, list.ChildCount);
        }
    }
}
