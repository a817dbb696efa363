namespace Varnlake.Content.Tests;

public class ScoreTests
{
    [Fact]
    public void Notes_come_at_their_time_and_the_last_one_rings_on_at_the_start()
    {
        var heard = new List<(double Hz, double Seconds)>();
        float[] Listen(double hz, double seconds, double strength, Random chance)
        {
            heard.Add((Math.Round(hz), Math.Round(seconds, 3)));
            return [1, .. new float[48000], 0.5f];
        }
        // 120 beats a minute, two bars: 4 s. The last half beat swings to two thirds.
        var tape = new Score(120, 2, swing: 2 / 3.0).Play(Listen, "A4 . _ . | % ", seed: 1, loose: 0);
        Assert.Equal([(440, 1), (440, 1)], heard);
        Assert.Equal([0, 96000], Enumerable.Range(0, tape.Length).Where(i => tape.Left[i] > 0.9));

        tape = new Score(120, 2, swing: 2 / 3.0).Play(Listen, "_ | . . . . . . . C3", seed: 1, loose: 0);
        Assert.Equal(3.5 + 0.5 * 2 / 3, tape.Left.AsSpan().IndexOfAnyExceptInRange(-0.9f, 0.9f) / 48000.0, 4);
        Assert.Contains(tape.Left[..48000], sample => sample > 0.4);
    }

    [Fact]
    public void Mistakes_in_a_score_are_told()
    {
        var score = new Score(100, 2);
        Assert.Throws<FormatException>(() => score.Play(Instruments.Bell, "C4 | C4 | C4", 1));
        Assert.Throws<FormatException>(() => score.Play(Instruments.Bell, "C4 | H4", 1));
        Assert.ThrowsAny<Exception>(() => score.Strum("C | Q7", "D | D", 1, 0));
    }
}
