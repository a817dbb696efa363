namespace Awning;

/// <summary>Turns loud moments down before they clip, smoothly enough that nobody hears it work.</summary>
/// <remarks>
/// Sound leaves one block later than it enters. So the gain can already be low enough when a peak arrives,
/// and within a block it moves along a straight line.
/// </remarks>
public sealed class Limiter(float ceiling)
{
    /// <summary>Stereo samples that are handled at a time: 2.7 ms.</summary>
    public const int Block = 128;

    const float Recovery = 0.025f; // a block; back to nearly full level in a third of a second

    readonly float[] held = new float[Block * 2];
    float heldLimit = 1, gain = 1;

    /// <summary>Takes one block, left and right in turn, and puts the one before it in its place.</summary>
    public void Process(Span<float> block)
    {
        var peak = 0f;
        foreach (var sample in block) peak = Math.Max(peak, Math.Abs(sample));
        var limit = peak > ceiling ? ceiling / peak : 1;

        var next = Math.Min(Math.Min(heldLimit, limit), gain + (1 - gain) * Recovery);
        var step = (next - gain) / Block;
        for (var i = 0; i < block.Length; i += 2)
        {
            gain += step;
            (block[i], held[i]) = (held[i] * gain, block[i]);
            (block[i + 1], held[i + 1]) = (held[i + 1] * gain, block[i + 1]);
        }
        gain = next;
        heldLimit = limit;
    }
}
