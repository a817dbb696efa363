using System.Buffers;

namespace Varnlake.Content.Modelling;

/// <summary>
/// Quadric error metrics: sums of squared distances to the planes of triangles, in seven dimensions: place, normal and
/// brightness. So a collapse costs as much as the eye would notice, be it a corner, a highlight or the edge of a shadow.
/// </summary>
/// <remarks>Many quadrics lie in one array, 36 numbers each: the upper half of a matrix, a vector, a constant.</remarks>
sealed class Quadrics : IDisposable
{
    public const int Dimensions = 7;
    const int Matrix = Dimensions * (Dimensions + 1) / 2, Size = Matrix + Dimensions + 1;

    readonly double[] sums;

    // Tens of megabytes a model: lent, or collecting them would take longer than using them.
    public Quadrics(int count)
    {
        sums = ArrayPool<double>.Shared.Rent(count * Size);
        Array.Clear(sums, 0, count * Size);
    }

    public void Dispose() => ArrayPool<double>.Shared.Return(sums);

    Span<double> At(int i) => sums.AsSpan(i * Size, Size);

    /// <summary>Adds the plane through three points, weighted.</summary>
    public void AddPlane(int i, ReadOnlySpan<double> a, ReadOnlySpan<double> b, ReadOnlySpan<double> c, double weight)
    {
        Span<double> along = stackalloc double[Dimensions], across = stackalloc double[Dimensions];
        for (var k = 0; k < Dimensions; k++) along[k] = b[k] - a[k];
        if (!Shorten(along)) return;
        var mixed = 0.0;
        for (var k = 0; k < Dimensions; k++) mixed += along[k] * (c[k] - a[k]);
        for (var k = 0; k < Dimensions; k++) across[k] = c[k] - a[k] - mixed * along[k];
        if (!Shorten(across)) return;
        double onAlong = 0, onAcross = 0, square = 0;
        for (var k = 0; k < Dimensions; k++)
        {
            onAlong += a[k] * along[k];
            onAcross += a[k] * across[k];
            square += a[k] * a[k];
        }
        var sum = At(i);
        var n = 0;
        for (var r = 0; r < Dimensions; r++)
            for (var s = r; s < Dimensions; s++)
                sum[n++] += weight * ((r == s ? 1 : 0) - along[r] * along[s] - across[r] * across[s]);
        for (var k = 0; k < Dimensions; k++) sum[n++] += weight * (onAlong * along[k] + onAcross * across[k] - a[k]);
        sum[n] += weight * (square - onAlong * onAlong - onAcross * onAcross);
    }

    /// <summary>To the length of 1, unless there is next to nothing of it.</summary>
    static bool Shorten(Span<double> way)
    {
        var length = 0.0;
        foreach (var part in way) length += part * part;
        if (length < 1e-18) return false;
        length = Math.Sqrt(length);
        foreach (ref var part in way) part /= length;
        return true;
    }

    /// <summary>Adds a plane of space, whatever the normal and the color.</summary>
    public void AddPlane(int i, Vector3 normal, Vector3 through, double weight)
    {
        var sum = At(i);
        double height = -Vector3.Dot(normal, through);
        for (int r = 0, row = 0; r < 3; row += Dimensions - r, r++)
        {
            for (var s = r; s < 3; s++) sum[row + s - r] += weight * normal[r] * normal[s];
            sum[Matrix + r] += weight * height * normal[r];
        }
        sum[Size - 1] += weight * height * height;
    }

    public void Merge(int into, int from)
    {
        Span<double> a = At(into), b = At(from);
        for (var i = 0; i < Size; i++) a[i] += b[i];
    }

    /// <summary>The error on the way from one point to another, over the triangles of two quadrics.</summary>
    public Parabola Along(int i, int j, ReadOnlySpan<double> from, ReadOnlySpan<double> to)
    {
        ReadOnlySpan<double> a = At(i), b = At(j);
        Span<double> step = stackalloc double[Dimensions];
        for (var k = 0; k < Dimensions; k++) step[k] = to[k] - from[k];
        double start = a[Size - 1] + b[Size - 1], slope = 0, bend = 0;
        var n = 0;
        for (var r = 0; r < Dimensions; r++)
        {
            // The matrix is symmetric: its upper half counts twice, the diagonal once.
            var diagonal = (a[n] + b[n]) / 2;
            n++;
            double onFrom = diagonal * from[r], onStep = diagonal * step[r];
            for (var s = r + 1; s < Dimensions; s++, n++)
            {
                var value = a[n] + b[n];
                onFrom += value * from[s];
                onStep += value * step[s];
                slope += value * from[r] * step[s];
            }
            var shift = a[Matrix + r] + b[Matrix + r];
            start += 2 * from[r] * (onFrom + shift);
            slope += step[r] * (onFrom + diagonal * from[r] + shift);
            bend += 2 * step[r] * onStep;
        }
        return new(start, slope, bend);
    }
}

/// <summary>start + 2 slope t + bend t², which is never below zero but for rounding.</summary>
readonly record struct Parabola(double Start, double Slope, double Bend)
{
    public double At(double t) => Math.Max(Start + (2 * Slope + Bend * t) * t, 0);

    /// <summary>Where it is lowest between 0 and 1.</summary>
    public double Lowest => Bend > 1e-12 ? Math.Clamp(-Slope / Bend, 0, 1) : Slope > 0 ? 0 : 1;
}
