namespace Varnlake.Content;

/// <summary>The reverb that all sounds share: eight echoes that feed each other, duller with each round.</summary>
sealed class Reverb
{
    // Lengths without common factors, or the tail would ring at one pitch.
    static readonly int[] Lengths = [1051, 1277, 1499, 1801, 2099, 2423, 2767, 3089];

    readonly float[][] lines = [.. Lengths.Select(length => new float[length])];
    readonly int[] at = new int[Lengths.Length];
    readonly double[] feedback = new double[Lengths.Length], dull = new double[Lengths.Length];
    readonly double softness;
    readonly Smear smearLeft = new(), smearRight = new();

    /// <param name="seconds">Until the tail has fallen by 60 dB.</param>
    /// <param name="softness">0 keeps the highs in the tail, 0.9 swallows them at once.</param>
    Reverb(double seconds, double softness)
    {
        this.softness = softness;
        for (var i = 0; i < Lengths.Length; i++)
            feedback[i] = Math.Pow(0.001, Lengths[i] / (seconds * Tape.Rate));
    }

    /// <summary>What comes back from the walls, without the sound itself.</summary>
    public static Tape Echo(Tape tape, double seconds = 0.9, double softness = 0.5)
    {
        var room = new Reverb(seconds, softness);
        var echo = tape.NewOfKind();
        for (var i = tape.Runup; i < tape.Length; i++)
        {
            var from = i < 0 ? i + tape.Length : i;
            var (left, right) = room.Run(tape.Left[from], tape.Right[from]);
            if (i < 0) continue;
            echo.Left[i] = tape.Stereo ? left : (left + right) * 0.7f;
            if (tape.Stereo) echo.Right[i] = right;
        }
        return echo;
    }

    (float Left, float Right) Run(float left, float right)
    {
        (left, right) = (smearLeft.Run(left), smearRight.Run(right));
        Span<double> heard = stackalloc double[Lengths.Length];
        var sum = 0.0;
        for (var i = 0; i < Lengths.Length; i++)
        {
            dull[i] += (lines[i][at[i]] - dull[i]) * (1 - softness);
            heard[i] = dull[i] * feedback[i];
            sum += heard[i];
        }
        sum *= 2.0 / Lengths.Length;
        double toLeft = 0, toRight = 0;
        for (var i = 0; i < Lengths.Length; i++)
        {
            // Each line gets its own echo back, less its share of all: energy spreads, none is added.
            lines[i][at[i]] = (float)(heard[i] - sum + (i % 2 == 0 ? left : right));
            if (++at[i] == Lengths[i]) at[i] = 0;
            var sign = i % 4 < 2 ? 0.5 : -0.5;
            if (i % 2 == 0) toLeft += heard[i] * sign;
            else toRight += heard[i] * sign;
        }
        return ((float)toLeft, (float)toRight);
    }

    /// <summary>Spreads a short knock over some milliseconds; without it the first echoes rattle.</summary>
    sealed class Smear
    {
        readonly float[] first = new float[113], second = new float[337], third = new float[521];
        int a, b, c;

        public float Run(float x) => Pass(third, ref c, Pass(second, ref b, Pass(first, ref a, x)));

        static float Pass(float[] line, ref int at, float x)
        {
            var old = line[at];
            line[at] = x + old * 0.6f;
            var result = old - line[at] * 0.6f;
            if (++at == line.Length) at = 0;
            return result;
        }
    }
}
