/*
 * Shows single pieces of the kit on the hidden screen of KitTest, touches them through
 * Engine.Input and measures what became of them. Touches only set the input; Engine.StepFor then
 * lets time pass, so most tests go by turns of input, steps and assertions. Shown pieces lie
 * around the point (540, 960), and y grows upwards. The last test shows nothing: it searches the
 * templates of all window views for controls that do not react to a press.
 */
using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content.Tests;

public class PieceTests : KitTest
{
    static RectNode Face(RectNode button) => button.Get<PressMotion>()!.face!;

    [Fact]
    public void A_button_sinks_under_the_finger_and_never_slips_away_from_it()
    {
        var clicks = 0;
        // At a height of 140 the button reaches 70 above its middle, so a press at 69 is just
        // inside its upper edge.
        var button = Show(() => Button(Hue.Leaf, "Ui.Play", 400, 140));
        button.Get<Button>()!.Clicked.Add(() => clicks++);
        var (face, rest) = (Face(button), Face(button).Anchored);
        // Its uppermost pixels: the face is gone from there once it has sunk.
        Engine.Input.Press(540, 960 + 69);
        Engine.StepFor(0.2);
        Assert.Equal(rest.Y - TileSize.Medium.Lip, face.Anchored.Y, 0.01);
        Assert.Equal(ControlState.Pressed, button.Get<Button>()!.State);
        // The finger is lifted where the face no longer is, and the click must count all the same.
        Engine.Input.Release();
        Engine.Input.MoveTo(5, 5);
        Engine.StepFor(0.5);
        Assert.Equal((1, rest), (clicks, face.Anchored));
    }

    [Fact]
    public void A_button_that_is_switched_off_while_it_is_down_comes_back_whole()
    {
        var button = Show(() => Button(Hue.Leaf, "Ui.Play"));
        var (face, rest) = (Face(button), Face(button).Anchored);
        Engine.Input.Press(540, 960);
        Engine.StepFor(0.2);
        // Switched off before the release, the button gets no step in which it is both on and
        // held, and must still find its way back to its place and full scale.
        button.Active = false;
        Engine.Input.Release();
        Engine.Input.MoveTo(5, 5);
        Engine.StepFor(0.2);
        button.Active = true;
        Engine.StepFor(0.5);
        Assert.Equal((rest, Vector3.One), (face.Anchored, face.LocalScale));
    }

    /// <summary>
    /// The full fill is 592 wide, and half of it 296. At 0.01 the share would be only 5.92, too
    /// narrow for round ends, so 36 is the least width; at 0 nothing is drawn.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.01, 36)]
    [InlineData(0.5, 296)]
    [InlineData(1, 592)]
    public void A_bar_has_round_ends_at_any_amount(float amount, float width)
    {
        var bar = Show(() => Bar(Hue.Sun, "Fill", 600));
        var fill = bar.Find("Fill")!.Get<Image>()!;
        fill.Fill = amount;
        var corners = fill.Mesh.Vertices.ToArray();
        // Max and Min throw on an empty sequence, so a mesh without vertices is taken as width 0.
        Assert.Equal(width, corners.Length == 0 ? 0 : corners.Max(c => c.Position.X) - corners.Min(c => c.Position.X), 0.1);
    }

    [Fact]
    public void A_switch_shows_what_window_code_hides_and_shows()
    {
        var toggle = Show(() => Switch("On", "Off"));
        var knob = (RectNode)toggle.Find("knob")!;
        Assert.True(knob.Anchored.X > 0);
        // Only the node "On" is hidden. The knob has to follow by itself, and gets a second for
        // its way to the other side.
        toggle.Find("On")!.SetVisible(false);
        Engine.StepFor(1);
        Assert.True(knob.Anchored.X < -30);
    }

    [Fact]
    public void A_ribbon_bends_its_band_and_its_letters_on_one_circle()
    {
        var ribbon = Show(() => Ribbon(Hue.Coral, "Ui.Settings", 600));
        var band = ribbon.GetBelow<Strip>()!;
        var words = ribbon.GetBelow<Label>()!;
        // Middles of the band at both ends of the text, and the rise that the text itself has there.
        float Rise(RectNode node, float x) =>
            node.Width * node.Width / (8 * Radius(node)) * (2 * x / node.Width) * (2 * x / node.Width);
        // The radius of a circle from a chord and its height: a width of 600 that rises by 30
        // gives (90000 + 900) / 60 = 1515. Rise above comes down to x * x / (2 * radius), here
        // 40000 / 3030 = 13.2 at x = 200.
        static float Radius(RectNode node) =>
            (node.Width * node.Width / 4 + node.Get<Bend>()!.Rise * node.Get<Bend>()!.Rise) / (2 * node.Get<Bend>()!.Rise);
        Assert.Equal(Rise(band.Rect, 200), Rise(words.Rect, 200), 0.6);
    }

    [Fact]
    public void A_hole_in_the_cover_lets_touches_through()
    {
        var clicks = 0;
        var below = Show(() => Button(Hue.Leaf, "Ui.Play", 900, 140));
        below.Get<Button>()!.Clicked.Add(() => clicks++);
        // Shown after the button, so it lies above it. The button spans x from 90 to 990 and y
        // from 890 to 1030: all three clicks would hit it if it were not covered.
        Show(() => Hole("ReverseRect"));
        // Beside it, and in a corner of its rectangle.
        Engine.Input.Click(540 + 400, 960);
        Engine.Input.Click(540 - 140, 960 - 60);
        Engine.StepFor(0.2);
        Assert.Equal(0, clicks);
        Engine.Input.Click(540, 960);
        Engine.StepFor(0.2);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Places_count_inwards_from_the_edges()
    {
        var (size, half) = (new Vector2(1000, 600), new Vector2(50, 20));
        // The first number of AtTop and AtLeft is the distance from the edge, the second a shift
        // along it. AtTopLeft(30, 10) puts the middle at -500 + 30 + 50 = -420 and 300 - 10 - 20 =
        // 270.
        var sheet = Show(() => Group(size.X, size.Y,
            Group(100, 40).AtTopLeft(30, 10), Group(100, 40).AtTopRight(30, 10),
            Group(100, 40).AtTop(10, 5), Group(100, 40).AtLeft(30, -5)));
        var places = sheet.Children.ToArray().Select(c => new Vector2(c.LocalPosition.X, c.LocalPosition.Y));
        Assert.Equal(
            [
                new(-500 + 30 + half.X, 300 - 10 - half.Y), new(500 - 30 - half.X, 300 - 10 - half.Y),
                new(5, 300 - 10 - half.Y), new(-500 + 30 + half.X, -5),
            ], places);
    }

    [Fact]
    public void Whatever_can_be_pressed_gives_way_under_the_finger()
    {
        // Nodes named "Beside" or ending in "Direct" are excused by name, so renaming one makes
        // this test ask for a motion.
        var silent = from view in WindowView.All
                     from control in ((Template)view.ToPiece().Assets[0]).Root.GetAllBelow<Control>(inactiveToo: true)
                     where control is Awning.Button or Toggle && control.Get<PressMotion>() == null && control.Get<ButtonScale>() == null
                     // They hop.
                     where control.Get<Friend>() == null
                     // A touch anywhere goes on.
                     where control.Get<EmptyGraphic>() == null && !control.Node.Name.EndsWith("Direct") && control.Node.Name != "Beside"
                     select $"{view.Window.Name}/{control.Node.Name}";
        Assert.Empty(silent);
    }
}
