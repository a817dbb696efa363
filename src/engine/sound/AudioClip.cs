namespace Awning;

/// <summary>A sound, decoded and ready to mix: 16 bits a sample, at the rate of the mixer.</summary>
/// <remarks>
/// Whoever loads a clip decodes it on a worker thread. Sixteen bits halve the memory of long music
/// and still hold more than any ear finds in a game.
/// </remarks>
public sealed class AudioClip : Asset
{
    short[] samples;

    /// <param name="samples">Left and right in turn when there are two channels.</param>
    public AudioClip(string name, int channels, short[] samples) : base(name)
    {
        if (channels is not (1 or 2)) throw new ArgumentOutOfRangeException(nameof(channels), "A clip has one or two channels.");
        Channels = channels;
        this.samples = samples;
        Frames = samples.Length / channels;
    }

    public int Channels { get; }

    /// <summary>Length in samples of one channel.</summary>
    public int Frames { get; }

    /// <summary>Length in seconds.</summary>
    public float Length => (float)Frames / Mixer.Rate;

    public ReadOnlySpan<short> Samples => samples;

    internal short[] Data => samples;

    // A voice that still plays keeps the array alive until it has ended.
    protected override void OnUnload() => samples = [];
}
