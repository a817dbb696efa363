namespace Awning;

/// <summary>The random number generator (RNG) that everything shares.</summary>
public sealed class RandomSource(Random random)
{
    /// <summary>Lower bound in, upper out; the lower when there is nothing between.</summary>
    public int Range(int from, int to) => to <= from ? from : random.Next(from, to);

    /// <summary>Both bounds in.</summary>
    public float Range(float from, float to) => from + (to - from) * (random.Next(0x1000000) / (float)0xFFFFFF);

    /// <summary>0 to 1, both in.</summary>
    public float Value => Range(0f, 1f);
}
