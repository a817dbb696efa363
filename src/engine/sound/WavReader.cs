using System.Buffers.Binary;
using Concentus;

namespace Awning;

/// <summary>Reads uncompressed WAV files of any rate, mono or stereo.</summary>
static class WavReader
{
    const int Whole = 1, Fraction = 3, Extended = 0xFFFE;

    public static (int Channels, short[] Samples) Read(ReadOnlySpan<byte> file)
    {
        var format = Chunk(file, "fmt "u8);
        var data = Chunk(file, "data"u8);
        if (format.Length < 16) throw new InvalidDataException("The WAV file does not tell its format.");

        int kind = BinaryPrimitives.ReadUInt16LittleEndian(format);
        if (kind == Extended && format.Length >= 26) kind = BinaryPrimitives.ReadUInt16LittleEndian(format[24..]);
        int channels = BinaryPrimitives.ReadUInt16LittleEndian(format[2..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        int bits = BinaryPrimitives.ReadUInt16LittleEndian(format[14..]);
        if (channels is not (1 or 2) || rate is < 4000 or > 384000)
            throw new InvalidDataException($"A WAV file of {channels} channels at {rate} Hz cannot be read.");

        var bytes = bits / 8;
        var count = bytes == 0 ? 0 : data.Length / (bytes * channels) * channels;
        var samples = new short[count];
        for (var i = 0; i < count; i++) samples[i] = Sample(data.Slice(i * bytes, bytes), kind, bits);
        return (channels, rate == Mixer.Rate ? samples : Resample(samples, channels, rate));
    }

    static short Sample(ReadOnlySpan<byte> at, int kind, int bits) => (kind, bits) switch
    {
        (Whole, 8) => (short)((at[0] - 128) << 8),
        (Whole, 16) => BinaryPrimitives.ReadInt16LittleEndian(at),
        (Whole, 24) => BinaryPrimitives.ReadInt16LittleEndian(at[1..]),
        (Whole, 32) => BinaryPrimitives.ReadInt16LittleEndian(at[2..]),
        (Fraction, 32) => (short)Math.Clamp(BinaryPrimitives.ReadSingleLittleEndian(at) * 32767f, -32768f, 32767f),
        _ => throw new InvalidDataException($"WAV format {kind} with {bits} bits cannot be read."),
    };

    static ReadOnlySpan<byte> Chunk(ReadOnlySpan<byte> file, ReadOnlySpan<byte> name)
    {
        for (var at = 12L; at + 8 <= file.Length;)
        {
            var head = file.Slice((int)at, 8);
            long size = BinaryPrimitives.ReadUInt32LittleEndian(head[4..]);
            // Recorders that were cut off leave a size beyond the end of the file.
            if (head.StartsWith(name)) return file[((int)at + 8)..(int)Math.Min(at + 8 + size, file.Length)];
            at += 8 + size + (size & 1);
        }
        throw new InvalidDataException("The WAV file lacks a part.");
    }

    static short[] Resample(short[] samples, int channels, int rate)
    {
        var frames = samples.Length / channels;
        var result = new short[(long)frames * Mixer.Rate / rate * channels];
        var resampler = ResamplerFactory.CreateResampler(channels, rate, Mixer.Rate, 8);
        resampler.SkipZeroes();
        // Silence behind the end pushes out what the filter still holds.
        Array.Resize(ref samples, samples.Length + (resampler.InputLatency + 8) * 2 * channels);

        int read = 0, written = 0;
        while (written < result.Length && read < samples.Length)
        {
            int taken = (samples.Length - read) / channels, made = (result.Length - written) / channels;
            resampler.ProcessInterleaved(samples.AsSpan(read), ref taken, result.AsSpan(written), ref made);
            if (taken == 0 && made == 0) break;
            read += taken * channels;
            written += made * channels;
        }
        return result;
    }
}
