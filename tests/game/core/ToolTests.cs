/*
 * Holds helpers for text, numbers, screen units and scene nodes to exact results, mostly at their
 * edges, such as missing parts or an index out of range. The tests do not build on one another.
 */
using GameFrame.Tools;

namespace Varnlake.Tests.Core;

public sealed class ToolTests : GameTest
{
    /// <summary>
    /// Parts are compared as numbers, so 10 is above 9 and 2 is below 10, where text would sort the
    /// other way. A missing part equals 0, and an empty version is older than 1.
    /// </summary>
    [Theory]
    [InlineData("1.2.10", "1.2.9", true)]
    [InlineData("1.2", "1.2.0", false)]
    [InlineData("2.0", "10.0", false)]
    [InlineData("1", "", true)]
    public void Newer_versions(string offered, string current, bool isNewer) =>
        Assert.Equal(isNewer, StringTools.isNeedUpdata(offered, current));

    [Fact]
    public void Numbers_are_plain_decimals()
    {
        Assert.All(["-12", "3.", "3.5"], text => Assert.True(StringTools.IsNumber(text)));
        // A digit has to come before the point, though none need follow it; minus is the only sign
        // allowed.
        Assert.All([".5", "1e3", "+1", ""], text => Assert.False(StringTools.IsNumber(text)));
    }

    /// <summary>
    /// A placeholder that can't be filled stays in the text. The second argument fills {1} beside
    /// {0}, but {1} alone is left as it stands.
    /// </summary>
    [Theory]
    [InlineData("{1} {0}", "b a")]
    [InlineData("{5}", "{5}")]
    [InlineData("{0}{0}", "aa")]
    [InlineData("{1}", "{1}")]
    public void Placeholders(string text, string filled) => Assert.Equal(filled, StringTools.Format(text, "a", "b"));

    /// <summary>
    /// n counts separators from 0. Beyond the last one the cut is made at the last, and -1 leaves
    /// the text whole.
    /// </summary>
    [Theory]
    [InlineData(0, "a")]
    [InlineData(1, "a.b")]
    [InlineData(9, "a.b")]
    [InlineData(-1, "a.b.c")]
    public void Cutting_before_an_occurrence(int n, string expected) =>
        Assert.Equal(expected, StringTools.SubstringIndexOf("a.b.c", '.', n));

    [Fact]
    public void Texts_and_names()
    {
        Assert.Equal(("a.b", "abc"), (StringTools.RemoveExName("a.b.c"), StringTools.RemoveExName("abc")));
        // Without a point there is no extension and the result is null, whereas RemoveExName
        // returns the whole name.
        Assert.Equal(("c", null), (StringTools.GetExName("a.b.c"), StringTools.GetExName("abc")));
        // Two UTF-16 units form one number with the second in the upper half: 0x61 + (2 << 16) =
        // 0x20061.
        Assert.Equal(("中"[0], 0x20061), (StringTools.String2Unicode("中"), StringTools.String2Unicode("a\u0002")));
        // The part after the last underscore counts; without one the whole text is returned.
        Assert.Equal(("7", "abc"), (Utils.Uid("item_12_7"), Utils.Uid("abc")));
        Assert.Equal((2.12f, 3, 4L), (Utils.Float(2.125), Utils.Int("3"), Utils.Long(4.2)));
        Assert.Equal("System.Int32.x", Utility.Text.GetFullName(typeof(int), "x"));
        Assert.Equal("a 01 b", Utility.Text.Format("{0} {1:00} {2}", "a", 1, "b"));
        Assert.Throws<GameFrameException>(() => Utility.Text.Format(null, 1));
    }

    [Fact]
    public void A_copied_component_is_the_one_that_was_asked_for()
    {
        var node = new RectNode("twice");
        node.Add(new Shadow { Color = Color.White });
        var second = node.Add(new Shadow { Color = Color.Black });
        // The node has two components of this type. The copy must match the one passed in and not
        // the first that a search by type would find.
        Assert.Equal(Color.Black, GlobalEngineEngineAPI.Instantiate(second).Color);
    }

    [Fact]
    public void Screen_units_need_a_known_screen()
    {
        // Zero means that no density has been set, and converting then throws.
        Utility.Converter.ScreenDpi = 0;
        Fails("You must set screen DPI first.", () => Utility.Converter.GetInchesFromPixels(1));
        Utility.Converter.ScreenDpi = 96;
        // 96 pixels at 96 per inch are one inch, which is 2.54 centimetres.
        Assert.Equal(2.54f, Utility.Converter.GetCentimetersFromPixels(96), 0.0001f);
    }

    [Fact]
    public void Objects_are_put_in_place_and_cleared()
    {
        var parent = new Node("parent") { Layer = 5 };
        var child = Utils.NewSceneObject(parent, "child");
        // Moved away from zero, so that the reset has something to undo. The layer 5 comes from
        // the parent.
        child.LocalPosition = Vector3.One;
        Utils.SetParent(parent, child, reset: true);
        Assert.Equal((Vector3.Zero, 5), (child.LocalPosition, child.Layer));
        // Peer looks among the siblings, so an unnamed node under the same parent is enough to
        // find child.
        Assert.Same(child, Utils.Peer(Utils.NewSceneObject(parent, null), "child"));
        Utils.ClearChild(parent);
        // The parent is counted only after a frame, when clearing has taken effect.
        Engine.Step();
        Assert.Equal(0, parent.ChildCount);
        // Passing a child that was cleared must not throw.
        Utils.SetParent(parent, child, reset: true);
        // The upper bound is exclusive and 3 is ruled out, so 4 is the only possible result and
        // the test does not depend on chance.
        Assert.Equal(4, Utils.RandomId(3, 5, [3]));
    }
}
