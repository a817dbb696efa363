namespace Awning;

/// <summary>What a clip sounds like, at the rate of the mixer: 16 bits a sample, left and right in turn when there are two channels.</summary>
abstract class Sound(int channels, int frames)
{
    /// <summary>Seconds from which on a sound is read while it plays: a minute takes twelve megabytes.</summary>
    const int Long = 20;

    public static readonly Sound None = new WholeSound(1, []);

    public int Channels => channels;

    /// <summary>Length in samples of one channel.</summary>
    public int Frames => frames;

    /// <summary>Bytes in memory, for the developer console.</summary>
    public abstract long Size { get; }

    /// <summary>The samples from a frame on, as many as lie together. Called by the device's thread, which can't wait.</summary>
    public abstract ReadOnlySpan<short> From(int frame);

    /// <summary>For one voice alone.</summary>
    public virtual Sound ForVoice() => this;

    /// <summary>Of an Ogg Opus or a WAV file. Safe on any thread.</summary>
    /// <exception cref="InvalidDataException">The bytes are damaged or hold something else.</exception>
    public static Sound Read(string name, ReadOnlySpan<byte> file)
    {
        if (OggOpusReader.Knows(file) && new OggOpusReader(file) is { Frames: > Long * Mixer.Rate } music) return new Music(name, music);
        var (channels, samples) = Recording.Decode(name, file);
        return new WholeSound(channels, samples);
    }
}

/// <summary>All of it in memory.</summary>
sealed class WholeSound(int channels, short[] samples) : Sound(channels, samples.Length / channels)
{
    public override long Size => samples.Length * sizeof(short);
    public override ReadOnlySpan<short> From(int frame) => samples.AsSpan(frame * Channels);
}
