/*
 * Steps an engine without a window by chosen frame lengths and checks what particles, trails, clip
 * animators and highlights have become. Each test adds components to nodes, moves time on with
 * Step or StepFor, and reads counts, vertices, angles or outlines. Several of them switch a node
 * off and on again, which must start an effect over, while switching off only the component must
 * keep its state.
 */
namespace Awning.Tests;

public class EffectTests : Headless
{
    [Fact]
    public void Particles_fly_on_game_time_and_start_over_when_switched_on_again()
    {
        var node = new Node("Burst");
        // Both ends of Life are 1, so all eight particles live equally long and are gone after the
        // 1.1 seconds below.
        var burst = node.Add(new ParticleEffect { Burst = 8, Round = 0.5f, Life = new Vector2(1, 1) });
        Engine.Step();
        Engine.Step();
        Assert.Equal(8, burst.Count);

        // With the clock's scale at 0, five seconds of frames are no game time, though they are
        // far longer than a particle's life.
        Engine.Clock.Scale = 0;
        Engine.StepFor(5);
        Assert.Equal(8, burst.Count);
        Engine.Clock.Scale = 1;
        Engine.StepFor(1.1);
        Assert.False(burst.IsPlaying);

        node.Active = false;
        node.Active = true;
        Engine.Step();
        Assert.Equal(8, burst.Count);
    }

    [Fact]
    public void A_loop_throws_out_evenly_however_long_the_frames_are()
    {
        // A life of 100 seconds outlasts the test, so Count is the number of all particles thrown
        // so far.
        var rain = new Node("Rain").Add(new ParticleEffect
        {
            Burst = 0,
            Rate = 20,
            Round = 1,
            Loops = true,
            Life = new Vector2(100, 100),
        });
        Engine.Step(0.01);
        // Five frames of 0.3 and five of 0.1 make 2 seconds, with the first step 2.01. At 20 a
        // second that is about 40, however uneven the frames.
        for (var i = 0; i < 10; i++) Engine.Step(i % 2 == 0 ? 0.3 : 0.1);
        Assert.InRange(rain.Count, 39, 41);
    }

    [Fact]
    public void A_trail_follows_its_node_and_forgets_the_way_when_switched_off()
    {
        var star = new Node("Star");
        var trail = star.Add(new Trail { Life = 0.5f, Width = 1 });
        for (var i = 0; i < 100; i++)
        {
            star.LocalPosition += Vector3.UnitX * 0.2f;
            Engine.Step(0.05);
        }
        // A life of 0.5 seconds at 0.05 a step leaves about 10 points, with one more or less for
        // rounding.
        Assert.InRange(trail.Count, 9, 11);

        star.Active = false;
        star.LocalPosition = Vector3.Zero;
        star.Active = true;
        Engine.Step(0.05);
        // The node has jumped from about 20 back to 0. A second point would mean that the trail
        // still reaches across that jump.
        Assert.Equal(1, trail.Count);
    }

    [Fact]
    public void A_trail_goes_there_and_back_again()
    {
        new Node("eye") { LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        var star = new Node("star");
        star.Add(new Trail { Life = 5, Width = 1 });
        // At 2 and at 0 the way turns right around, so the directions before and after cancel out.
        // Dividing by the length of their sum would give corners that are not finite.
        foreach (var x in (float[])[0, 1, 2, 1, 0, 1])
        {
            star.LocalPosition = new Vector3(x, 0, 0);
            Engine.Step(0.05);
        }
        // Six places with two corners each.
        Assert.Equal(12, Engine.View.List.Vertices.Length);
        foreach (var corner in Engine.View.List.Vertices) Assert.True(float.IsFinite(corner.Position.LengthSquared()));
    }

    [Fact]
    public void An_animator_freezes_when_switched_off_and_starts_over_with_its_node()
    {
        var box = new Node("Box");
        var lid = new Node("Lid", box);
        var keys = new[] { new MotionKey(0, 0), new MotionKey(1, 90, Ease.Linear) };
        var track = new MotionTrack { Path = "Lid", What = MotionOf.Angle, Keys = keys };
        var animator = box.Add(new ClipAnimator { Clip = new MotionClip("open", [track]) });
        // A step of no length comes first, so that the two quarters after it count in full: 0.5
        // seconds at 90 degrees a second is 45.
        Engine.Step(0.0);
        Engine.Step(0.25);
        Engine.Step(0.25);
        Assert.Equal(45, lid.LocalAngles.Z, 0.01f);

        animator.Enabled = false;
        Engine.StepFor(1);
        animator.Enabled = true;
        Engine.Step(0.25);
        // The second spent switched off does not count: 0.75 seconds in all give 67.5 degrees.
        Assert.Equal(67.5f, lid.LocalAngles.Z, 0.01f);

        box.Active = false;
        box.Active = true;
        // No step lies between, so switching the node on must itself put the lid back to its
        // start.
        Assert.Equal(0, lid.LocalAngles.Z, 0.01f);
        Engine.StepFor(2);
        Assert.Equal(90, lid.LocalAngles.Z, 0.01f);
        Assert.False(animator.IsPlaying);
    }

    [Fact]
    public void A_highlight_lights_the_whole_good_and_takes_its_light_away_with_it()
    {
        var good = new Node("Good");
        var (body, shell) = (good.Add(new ModelView()), new Node("Shell", good).Add(new ModelView()));
        var green = new Node("green").Add(new Highlight { Color = new Color(0, 1, 0), Enabled = false });
        var red = new Node("red").Add(new Highlight { Color = new Color(1, 0, 0), Enabled = false });

        var first = Highlight.On(good, green);
        Assert.Equal((green.Color, green.Color), (body.Outline, shell.Outline));
        // A second highlight on the same node changes the first instead of stacking, so removing
        // that one leaves no light behind.
        Assert.Same(first, Highlight.On(good, red));
        Assert.Equal((red.Color, red.Color), (body.Outline, shell.Outline));
        first.Remove();
        Assert.Equal((Color.Clear, Color.Clear), (body.Outline, shell.Outline));
    }
}
