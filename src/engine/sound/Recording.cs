namespace Awning;

/// <summary>What a sound file holds.</summary>
/// <param name="Samples">At the rate of the mixer; left and right in turn when there are two channels.</param>
public sealed record Recording(int Channels, short[] Samples)
{
    /// <summary>Length in samples of one channel.</summary>
    public int Frames => Samples.Length / Channels;

    /// <summary>Ends when the last sample is there.</summary>
    public Task Rest { get; private init; } = Task.CompletedTask;

    /// <summary>Decodes the bytes of an Ogg Opus or a WAV file. Safe on any thread.</summary>
    /// <exception cref="InvalidDataException">The bytes are damaged or hold something else.</exception>
    public static Recording Decode(string name, ReadOnlySpan<byte> file)
    {
        var (sound, finish) = Begin(name, file);
        finish();
        return sound;
    }

    /// <summary>The same, but of long music only the beginning: the rest follows much faster than it plays.</summary>
    public static Recording DecodeAhead(string name, ReadOnlySpan<byte> file)
    {
        var (sound, finish) = Begin(name, file);
        return sound with { Rest = Task.Run(GoOn) };

        void GoOn()
        {
            try { finish(); }
            catch (InvalidDataException e) { Log.Warning($"'{name}' ends early: {e.Message}"); }
        }
    }

    static (Recording Sound, Action Finish) Begin(string name, ReadOnlySpan<byte> file)
    {
        if (file.StartsWith("OggS"u8))
        {
            var (channels, samples, finish) = OggOpusReader.Read(file);
            return (new Recording(channels, samples), finish);
        }
        if (file.StartsWith("RIFF"u8))
        {
            var (channels, samples) = WavReader.Read(file);
            return (new Recording(channels, samples), static () => { });
        }
        throw new InvalidDataException($"'{name}' is neither an Ogg nor a WAV file.");
    }
}
