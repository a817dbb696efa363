namespace Varnlake.Content;

/// <summary>The fast Fourier transform (FFT): which frequencies a piece of sound is made of.</summary>
static class Fourier
{
    /// <summary>Power of the frequencies from 0 to half the rate, in steps of rate / size, of one windowed piece.</summary>
    /// <param name="size">A power of two. What lies outside the sound counts as silence.</param>
    public static double[] Power(ReadOnlySpan<float> sound, int start, int size)
    {
        var values = new Complex[size];
        for (var i = 0; i < size; i++)
        {
            var at = start + i;
            var window = 0.5 - 0.5 * Math.Cos(2 * Math.PI * i / size);
            if (at >= 0 && at < sound.Length) values[i] = sound[at] * window;
        }
        Transform(values);
        var power = new double[size / 2];
        for (var i = 0; i < power.Length; i++) power[i] = Math.Pow(values[i].Magnitude * 4 / size, 2);
        return power;
    }

    static void Transform(Complex[] values)
    {
        var size = values.Length;
        for (int i = 1, j = 0; i < size; i++)
        {
            var bit = size >> 1;
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i < j) (values[i], values[j]) = (values[j], values[i]);
        }
        for (var half = 1; half < size; half *= 2)
        {
            var turn = Complex.FromPolarCoordinates(1, -Math.PI / half);
            for (var start = 0; start < size; start += half * 2)
            {
                var factor = Complex.One;
                for (var i = start; i < start + half; i++)
                {
                    var other = values[i + half] * factor;
                    (values[i], values[i + half]) = (values[i] + other, values[i] - other);
                    factor *= turn;
                }
            }
        }
    }
}
