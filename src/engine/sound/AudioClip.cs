namespace Awning;

/// <summary>A sound, ready to mix. Whoever loads a clip decodes it on a worker thread; long music is decoded while it plays.</summary>
public sealed class AudioClip : Asset
{
    /// <param name="samples">At the rate of the mixer; left and right in turn when there are two channels.</param>
    public AudioClip(string name, int channels, short[] samples) : this(name, new WholeSound(channels, samples))
    {
        if (channels is not (1 or 2)) throw new ArgumentOutOfRangeException(nameof(channels), "A clip has one or two channels.");
    }

    internal AudioClip(string name, Sound sound) : base(name) => (Sound, Channels, Frames) = (sound, sound.Channels, sound.Frames);

    public int Channels { get; }

    /// <summary>Length in samples of one channel.</summary>
    public int Frames { get; }

    /// <summary>Length in seconds.</summary>
    public float Length => (float)Frames / Mixer.Rate;

    /// <summary>Of long music only the beginning.</summary>
    public ReadOnlySpan<short> Samples => Sound.From(0);

    internal Sound Sound { get; private set; }
    internal override long SizeElsewhere => Sound.Size;

    // A voice that still plays keeps it alive until it has ended.
    protected override void OnUnload() => Sound = Sound.None;
}
