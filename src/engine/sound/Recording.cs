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
        var (channels, samples) =
            file.StartsWith("OggS"u8) ? OggOpusReader.Read(file) :
            file.StartsWith("RIFF"u8) ? WavReader.Read(file) :
            throw new InvalidDataException($"'{name}' is neither an Ogg nor a WAV file.");
        return new Recording(channels, samples);
    }
}
