namespace Varnlake.Content.Tests;

public class DriftTests : KitTest
{
    /// <summary>What the camera sees from its farthest place, to each side of the middle.</summary>
    static readonly Vector2 Seen = new(2.23f, 3.97f);

    /// <summary>Between the bar of the combo and the boosters, in units of the field.</summary>
    const float UnderTheBars = 2, OverTheBoosters = -2.41f;

    [Theory]
    [InlineData("E_1"), InlineData("E_2"), InlineData("E_3"), InlineData("E_4"), InlineData("E_5")]
    public void Nothing_jumps_where_players_see_it_or_gets_in_the_way_of_the_bars(string name)
    {
        const int StepsPerSecond = 60;
        var drift = LevelSample.Copy("ClothEffect/" + name);
        var (motion, things) = (drift.Get<ClipAnimator>()!, drift.GetAllBelow<ModelView>().Select(m => m.Node).ToList());
        var round = (int)Math.Round(motion.Clip!.Length * StepsPerSecond);
        var before = new (Vector3 At, float Size)[things.Count];
        // One step more than a round: back to its beginning.
        for (var step = 0; step <= round + 1; step++)
        {
            motion.Time = step % round / (float)StepsPerSecond;
            for (var i = 0; i < things.Count; i++)
            {
                var (from, to) = (before[i], before[i] = (things[i].LocalPosition, things[i].LocalScale.Z));
                var (low, high) = (things[i].Get<ModelView>()!.Mesh!.Min.Y, things[i].Get<ModelView>()!.Mesh!.Max.Y);
                var tall = things[i].LocalScale.Y;
                Assert.InRange(to.At.Y + low * tall, OverTheBoosters, UnderTheBars);
                Assert.InRange(to.At.Y + high * tall, OverTheBoosters, UnderTheBars);
                if (step == 0 || Vector3.Distance(from.At, to.At) < .1f) continue;
                Assert.True(IsHidden(from) && IsHidden(to), $"{things[i].Name} jumps from {from} to {to}");
            }
        }
    }

    static bool IsHidden((Vector3 At, float Size) thing) =>
        MathF.Abs(thing.At.X) > Seen.X || MathF.Abs(thing.At.Y) > Seen.Y || thing.Size < .25f;
}
