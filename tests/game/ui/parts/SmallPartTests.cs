/*
 * Tries out small interface parts one at a time: a spinner, an underline, a coin counter, a touch
 * area, pointing hands and turning nodes. The animated ones are put on nodes and the engine is
 * stepped by hand, so that the state can be compared with what the elapsed time should give. Where
 * the moment matters, the tests pass a short step length, and several take one step before they
 * begin to measure.
 */
using Varnlake.Tests.Core;

namespace Varnlake.Tests.UI;

public sealed class SmallPartTests : InterfaceTest
{
    [Fact]
    public void The_ticks_of_the_spinner_go_one_by_one_and_come_back()
    {
        var ring = new RectNode("ring", Screen);
        var ticks = Enumerable.Range(0, 12).Select(k => (Node)new RectNode("tick" + k, ring)).ToArray();
        ring.Add(new LoadImg { gms = ticks });
        int There() => ticks.Count(tick => tick.Active);
        Engine.StepFor(0.12, 0.01);
        // A tick goes about every 0.13 seconds: at 0.12 all twelve are there, at 0.14 the last of
        // the array is gone.
        Assert.Equal(12, There());
        Engine.StepFor(0.02, 0.01);
        Assert.Equal((11, false), (There(), ticks[11].Active));
        // Turning back from 360 at 90 degrees a second gives 347.4 after 0.14 seconds.
        Assert.Equal(360 - 0.14f * 90, ticks[0].LocalAngles.Z, 0.5f);
        Engine.StepFor(12 * 0.13, 0.01);
        Assert.Equal(0, There());
        Engine.StepFor(1.3, 0.01);
        Assert.Equal((1, true), (There(), ticks[11].Active));

        // Nobody sees it: the picture stays as it is.
        ring.SetVisible(false);
        Engine.StepFor(0.2, 0.01);
        // Read 0.2 seconds after hiding, so that the change made by hiding itself is not counted.
        var version = Engine.VisualVersion;
        Engine.StepFor(5, 0.01);
        Assert.Equal(version, Engine.VisualVersion);
        ring.SetVisible(true);
        Engine.StepFor(0.2, 0.01);
        Assert.InRange(There(), 2, 4);
    }

    /// <summary>
    /// The length is the number of underscores laid under the text; a dot is narrower than one but
    /// still gets one.
    /// </summary>
    [Theory]
    [InlineData("____", 4)]
    [InlineData("_", 1)]
    [InlineData(".", 1)]
    public void A_line_is_as_long_as_its_text(string text, int length)
    {
        var (source, line) = (new RectNode("text", Screen).Add(new Label(text)), new RectNode("line", Screen).Add(new Label()));
        TxtLine.Instance.CreateLink(null, line, null);
        // Without a source the line stays under its parent; with one it moves under the source's
        // node and is renamed.
        Assert.Equal(Screen, line.Node.Parent);
        TxtLine.Instance.CreateLink(null, line, source);
        Assert.Equal((new string('_', length), source.Node, "Underline"), (line.Text, line.Node.Parent, line.Node.Name));
    }

    /// <summary>
    /// The pig starts at 400 and holds 500. Step 7 pays an award of 20 as 7, 7 and 6; step 30 pays
    /// 30, 30, 30 and 10 and stops at the limit. Step 0 must still pay 20 coins within 20 frames.
    /// </summary>
    [Theory]
    [InlineData(2, 100, 50, 500)]
    [InlineData(0, 20, 20, 420)]
    [InlineData(7, 20, 3, 420)]
    [InlineData(30, 400, 4, 500)]
    public void The_piggy_bank_takes_what_it_is_given_as_far_as_it_can(int step, int award, int frames, int coins)
    {
        var closed = 0;
        var (falling, full) = (new Node("falling"), new Node("full"));
        var label = new RectNode("coins", Screen).Add(new Label());
        var pig = new RectNode("pig", Screen).Add(new LittlePigControl
        {
            Cion_text = label,
            Match_Effect_xz_jb01 = falling,
            Match_Effect_xz_jb02 = full,
            Coin = 400,
            MaxCoin = 500,
            Award = award,
            stepCount = step,
            start = true,
            closeAction = () => closed++,
        });
        for (var i = 0; i < frames; i++) Engine.Step(0.01);
        Assert.Equal((coins, coins.ToString()), (pig.Coin, label.Text));
        // The extra ten seconds must add no coins and not call closeAction twice; which effect is
        // active depends on whether 500 was reached.
        Engine.StepFor(10);
        Assert.Equal((coins, coins < 500, coins == 500, 1), (pig.Coin, falling.Active, full.Active, closed));
    }

    [Fact]
    public void Only_the_polygon_can_be_touched()
    {
        var area = new RectNode("area", Screen) { Size = new Vector2(200, 200) }
            .Add(new UIPolygonImage { Polygon = [new(-100, -100), new(100, -100), new(0, 100)] });
        var camera = Screen.Get<Canvas>()!.Camera!;
        var middle = Engine.Screen.Size / 2;
        Assert.True(area.IsRaycastLocationValid(middle, camera));
        // At height 90 the triangle reaches 5 to either side, so x 90 is outside it though inside
        // the rectangle.
        Assert.False(area.IsRaycastLocationValid(middle + new Vector2(90, 90), camera));
    }

    [Fact]
    public void The_hand_beats()
    {
        var (hand, ring) = (new RectNode("hand", Screen) { Active = false }, new RectNode("ring", Screen).Add(new Image()));
        // One node serves as hand and handImg, so it is both switched on and scaled. A beat lasts
        // a second, with the hand largest and the ring clear halfway through.
        Screen.Add(new WhiteHand { hand = hand, handImg = hand, cycleImg = ring });
        Engine.Step(0.01);
        Engine.StepFor(0.5, 0.01);
        Assert.True(hand.Active && MathF.Abs(hand.LocalScale.X - 1.2f) < 0.01f && ring.Color.A < 0.01f);
        Engine.StepFor(0.5, 0.01);
        Assert.True(MathF.Abs(hand.LocalScale.X - 1) < 0.01f && ring.Color.A > 0.99f);

        var arrow = new RectNode("arrow", Screen);
        Screen.Add(new ArrowHand { handImg = arrow });
        Engine.Step(0.01);
        Engine.StepFor(0.5, 0.01);
        Assert.Equal(170, arrow.Anchored.Y, 1f);
    }

    [Fact]
    public void What_turns_turns_at_its_own_speed()
    {
        var model = new Node("model") { LocalAngles = new Vector3(0, 30, 0) };
        var light = new RectNode("light", Screen) { LocalAngles = new Vector3(0, 0, 90) };
        model.Add<Rotate>();
        light.Add<RotateLightCycle>();
        Engine.Step(0.01);
        // Read after the first step, which keeps that step out of the sum. A quarter second then
        // adds 25 degrees to the model and takes 18 from the light, which is 72 a second, so ten
        // seconds are two whole turns.
        var (side, front) = (model.LocalAngles.Y, light.LocalAngles.Z);
        Engine.StepFor(0.25, 0.05);
        Assert.Equal(side + 25, model.LocalAngles.Y, 0.1f);
        Assert.Equal(front - 18, light.LocalAngles.Z, 0.1f);
        // Two turns later; it does not jump where it begins anew.
        Engine.StepFor(10, 0.05);
        Assert.Equal(front - 18, light.LocalAngles.Z, 0.1f);
    }

    /// <summary>Each time is a picture more.</summary>
    [Fact]
    public void Rays_turn_at_their_speed_but_move_only_twenty_times_a_second()
    {
        var rays = new RectNode("rays") { With = { new Turning { speed = 30 } } };
        Engine.Step();
        var (moves, before, start) = (0, rays.LocalAngles.Z, rays.LocalAngles.Z);
        for (var frame = 0; frame < 60; frame++)
        {
            Engine.Step();
            if (rays.LocalAngles.Z != before) moves++;
            before = rays.LocalAngles.Z;
        }
        // Thirty degrees in about twenty moves makes 1.5 degrees a move.
        Assert.InRange(moves, 19, 21);
        Assert.InRange(before - start, 28, 32);
    }
}
