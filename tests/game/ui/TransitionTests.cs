using Varnlake.Tests.Core;

namespace Varnlake.Tests.UI;

public sealed class TransitionTests : GameTest
{
    readonly List<string> calls = [];

    Image Cover => TransitionAnima.I.Node.GetBelow<Image>(inactiveToo: true)!;

    void Expect(float alpha, bool blocks)
    {
        Assert.Equal(alpha, Cover.Enabled ? Cover.Color.A : 0, 2);
        Assert.Equal(blocks, Engine.Pointer.IsOverInterface(new Vector2(100, 100)));
    }

    [Fact]
    public void It_covers_and_uncovers_in_real_time()
    {
        Engine.Clock.Scale = 0;
        Engine.Step();
        TransitionAnima.I.Hide(() => calls.Add("hidden"));
        TransitionAnima.I.Hide(() => calls.Add("at once"));
        Assert.Equal(["at once"], calls);
        Engine.StepFor(0.6);
        Assert.Equal("hidden", calls[^1]);
        Expect(1, true);
        Engine.Scenes.Replace("next");
        TransitionAnima.I.Show();
        Engine.StepFor(0.6);
        Expect(0, false);
    }

    [Fact]
    public void Covering_while_it_uncovers_stays_covered()
    {
        TransitionAnima.I.Show(() => calls.Add("shown"));
        Expect(1, true);
        Engine.StepFor(0.25);
        TransitionAnima.I.Hide();
        Assert.Equal(["shown"], calls);
        Engine.StepFor(1);
        Expect(1, true);
        Assert.Single(calls);
    }

    [Fact]
    public void So_does_covering_at_the_end_of_uncovering()
    {
        TransitionAnima.I.Show(() => TransitionAnima.I.Hide());
        Engine.StepFor(1.5);
        Expect(1, true);
    }
}
