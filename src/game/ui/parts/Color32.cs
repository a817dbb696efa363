namespace GameFrame;

/// <summary>Sums with colors of four bytes, as they stand in a mesh.</summary>
static class Color32
{
    public static uint Lerp(uint a, uint b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return Each(a, b, (x, y) => (uint)(x + (y - (float)x) * t));
    }

    /// <summary>White stays almost white: 255 times 255 is 254.</summary>
    public static uint Multiply(uint a, uint b) => Each(a, b, static (x, y) => x * y >> 8);

    static uint Each(uint a, uint b, Func<uint, uint, uint> mix)
    {
        uint result = 0;
        for (var shift = 0; shift < 32; shift += 8) result |= mix(a >> shift & 255, b >> shift & 255) << shift;
        return result;
    }
}
