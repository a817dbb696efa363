namespace Awning;

/// <summary>What a sound file holds.</summary>
/// <param name="Samples">At the rate of the mixer; left and right in turn when there are two channels.</param>
public sealed record Recording(int Channels, short[] Samples)
{
    /// <summary>Length in samples of one channel.</summary>
    public int Frames => Samples.Length / Channels;

    /// <summary>Decodes the bytes of an Ogg Opus or a WAV file. Safe on any thread.</summary>
    /// <exception cref="InvalidDataException">The bytes are damaged or hold something else.</exception>
    public static Recording Decode(string name, ReadOnlySpan<byte> file)
    {
        if (OggOpusReader.Knows(file))
        {
            var reader = new OggOpusReader(file);
            var samples = new short[reader.Frames * reader.Channels];
            reader.Read(samples);
            return new Recording(reader.Channels, samples);
        }
        if (file.StartsWith("RIFF"u8))
        {
            var (channels, samples) = WavReader.Read(file);
            return new Recording(channels, samples);
        }
        throw new InvalidDataException($"'{name}' is neither an Ogg nor a WAV file.");
    }
}
