/*
 * Presses, hovers and hides a button and reads back its rounded horizontal scale. The constructor
 * sets the size to 2, and the tests add ButtonScale themselves, because some need it added while
 * the node is off or with other settings. Pointer input aims at the button's center, and StepFor
 * then gives the animation time to run before the size is compared. Expected sizes are the normal
 * size times a factor: 2 by 0.8 is 1.6 when pressed.
 */
using Varnlake.Tests.Core;

namespace Varnlake.Tests.UI;

public sealed class ButtonScaleTests : InterfaceTest
{
    readonly RectNode button;

    public ButtonScaleTests()
    {
        button = Plate("button", Screen);
        button.LocalScale = new Vector3(2);
        button.Add<Button>();
    }

    float Scale => MathF.Round(button.LocalScale.X, 3);
    Vector2 Middle => button.ToScreen(Vector2.Zero);

    [Fact]
    public void A_press_gives_way_even_while_the_game_stands()
    {
        button.Add<ButtonScale>();
        // With the game clock at zero the shrink must still reach 1.6 within 0.12 seconds, so it
        // may not depend on scaled time.
        Engine.Clock.Scale = 0;
        Engine.Step();
        PointerTo(InputKind.PointerPressed, Middle);
        Engine.StepFor(0.12);
        Assert.Equal(1.6f, Scale);
        PointerTo(InputKind.PointerReleased, Middle);
        Engine.StepFor(0.12);
        Assert.Equal(2, Scale);
    }

    [Fact]
    public void One_that_grows_in_has_its_whole_size_after_a_press()
    {
        // The component is added while the node is off, and Pop follows right after waking. A size
        // caught in mid-growth and kept as the normal one would make the last check miss 2.
        button.Active = false;
        button.Add<ButtonScale>();
        button.Active = true;
        button.Pop();
        Engine.StepFor(1);
        PointerTo(InputKind.PointerPressed, Middle);
        Engine.StepFor(0.12);
        PointerTo(InputKind.PointerReleased, Middle);
        Engine.StepFor(0.12);
        Assert.Equal(2, Scale);
    }

    [Fact]
    public void Switched_off_under_the_finger_it_is_whole_again()
    {
        var scale = button.Add<ButtonScale>();
        PointerTo(InputKind.PointerPressed, Middle);
        Engine.StepFor(0.05);
        // The press is 0.05 seconds old and the pointer stays down, so it is the switching off
        // that must lead back to 2.
        scale.Enabled = false;
        Engine.StepFor(0.2);
        Assert.Equal(2, Scale);

        PointerTo(InputKind.PointerReleased, Middle);
        scale.Enabled = true;
        button.Get<Button>()!.Interactable = false;
        PointerTo(InputKind.PointerPressed, Middle);
        Engine.StepFor(0.2);
        Assert.Equal(2, Scale);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Once_the_pointer_has_left_it_has_its_normal_size(bool showHover)
    {
        button.Add(new ButtonScale { showHover = showHover, hover = new Vector3(1.1f) });
        PointerTo(InputKind.PointerMoved, Middle);
        PointerTo(InputKind.PointerPressed, Middle);
        Engine.StepFor(0.3);
        PointerTo(InputKind.PointerMoved, Middle + new Vector2(300, 0));
        PointerTo(InputKind.PointerReleased, Middle + new Vector2(300, 0));
        Engine.StepFor(0.3);
        Assert.Equal(2, Scale);

        PointerTo(InputKind.PointerMoved, Middle);
        PointerTo(InputKind.PointerPressed, Middle);
        PointerTo(InputKind.PointerReleased, Middle);
        Engine.StepFor(0.3);
        // Expected for both values of showHover: a release over the button leaves it at 2 times
        // 1.1, even where showHover is false.
        Assert.Equal(2.2f, Scale);
        PointerTo(InputKind.PointerMoved, Middle + new Vector2(300, 0));
        Engine.StepFor(0.3);
        Assert.Equal(2, Scale);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void Hidden_under_the_pointer_it_stays_hidden(bool isHeld, bool sleepsToo)
    {
        button.Add(new ButtonScale { showHover = true, hover = new Vector3(1.1f) });
        PointerTo(InputKind.PointerMoved, Middle);
        if (isHeld) PointerTo(InputKind.PointerPressed, Middle);
        Engine.StepFor(0.05);
        button.SetVisible(false);
        // The tuple assigns from left to right, so the node goes off and on again before the next
        // step. Waking must not bring the size back from 0.
        if (sleepsToo) (button.Active, button.Active) = (false, true);
        Engine.StepFor(0.3);
        Assert.Equal(0, Scale);
        if (isHeld) PointerTo(InputKind.PointerReleased, Middle);
        PointerTo(InputKind.PointerMoved, Middle + new Vector2(300, 0));
        Engine.StepFor(0.3);
        Assert.Equal(0, Scale);
    }

    [Fact]
    public void One_that_was_hidden_before_it_ever_woke_keeps_its_size_under_the_pointer()
    {
        button.Active = false;
        button.Add<ButtonScale>();
        button.SetVisible(false);
        Engine.Step();
        // Showing it sets the scale to 1, not to the 2 of the constructor, so the sizes below are
        // 0.8 held and 1 released.
        button.SetVisible(true);
        PointerTo(InputKind.PointerPressed, Middle);
        Engine.StepFor(0.2);
        Assert.Equal(0.8f, Scale);
        PointerTo(InputKind.PointerReleased, Middle);
        Engine.StepFor(0.2);
        Assert.Equal(1, Scale);
    }

    [Fact]
    public void A_held_button_pulses()
    {
        var scale = button.Add(new ButtonScale { IsRepeating = true });
        PointerTo(InputKind.PointerPressed, Middle);
        Engine.StepFor(0.1);
        // With IsRepeating the press alone does not shrink the button; the pulse begins with
        // OnHold.
        Assert.Equal(2, Scale);
        scale.OnHold();
        Engine.StepFor(0.04, 0.01);
        scale.OnHold();
        Engine.StepFor(0.02, 0.01);
        Assert.InRange(Scale, 0.8f, 0.9f);
        Engine.StepFor(0.08, 0.01);
        // The pulse ends at 1 although the button began at 2.
        Assert.Equal(1, Scale);

        // One that was hidden in the middle of it pulses again later, and not before.
        scale.OnHold();
        button.SetVisible(false);
        scale.OnHold();
        Engine.StepFor(0.2, 0.01);
        Assert.Equal(0, Scale);
        button.SetVisible(true);
        scale.OnHold();
        Engine.StepFor(0.04, 0.01);
        Assert.InRange(Scale, 0.8f, 0.9f);
    }
}
