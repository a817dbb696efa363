using System.Buffers.Binary;
using Concentus;
using Concentus.Structs;

namespace Awning;

/// <summary>Reads a whole Ogg Opus file, cut to the sample at both ends, so that loops join without a gap.</summary>
static class OggOpusReader
{
    const int LongestPacket = 5760; // 120 ms
    const int Beginning = 2 * Mixer.Rate;

    // The managed codec gives the same samples on every machine; a library found by chance may not.
    static OggOpusReader() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    /// <returns>All samples have their place already; those after the beginning get there when it is finished.</returns>
    public static (int Channels, short[] Samples, Action Finish) Read(ReadOnlySpan<byte> file)
    {
        var packets = ReadPackets(file, out var end);
        if (packets.Count < 2 || !packets[0].AsSpan().StartsWith("OpusHead"u8) || packets[0].Length < 19)
            throw new InvalidDataException("The Ogg file holds no Opus sound.");

        var head = packets[0].AsSpan();
        int channels = head[9], mapping = head[18];
        if (channels is not (1 or 2) || mapping != 0) throw new InvalidDataException("Only mono and stereo sounds can be read.");
        int skip = BinaryPrimitives.ReadUInt16LittleEndian(head[10..]);
        int gain = BinaryPrimitives.ReadInt16LittleEndian(head[16..]);

        // The first two packets are headers. The last page tells where the sound ends inside its last packet.
        var total = 0L;
        foreach (var packet in packets.Skip(2)) total += Duration(packet);
        var length = Math.Min(total, end) - skip;
        if (length < 0) throw new InvalidDataException("The Opus sound ends before it begins.");

        var samples = new short[length * channels];
        var decoder = OpusCodecFactory.CreateDecoder(Mixer.Rate, channels);
        decoder.Gain = gain;
        var buffer = new short[LongestPacket * channels];
        var (next, at) = (2, -skip * channels);
        Fill(Beginning * channels);
        return (channels, samples, () => Fill(int.MaxValue));

        void Fill(int goal)
        {
            for (; next < packets.Count && at < goal; next++)
            {
                var count = Decode(decoder, packets[next], buffer) * channels;
                var from = Math.Clamp(-at, 0, count);
                var to = Math.Clamp(samples.Length - at, from, count);
                buffer.AsSpan(from..to).CopyTo(samples.AsSpan(Math.Max(at, 0)));
                at += count;
            }
        }
    }

    static int Duration(byte[] packet)
    {
        var samples = packet.Length == 0 ? -1 : OpusPacketInfo.GetNumSamples(packet, Mixer.Rate);
        return samples is > 0 and <= LongestPacket ? samples : throw new InvalidDataException("Damaged Opus packet.");
    }

    static int Decode(IOpusDecoder decoder, byte[] packet, short[] buffer)
    {
        try
        {
            return decoder.Decode(packet, buffer, LongestPacket, false);
        }
        catch (Exception e) when (e is OpusException or ArgumentException or IndexOutOfRangeException)
        {
            throw new InvalidDataException("Damaged Opus packet.", e);
        }
    }

    /// <summary>Joins the segments of all pages to packets.</summary>
    /// <param name="end">The last page's count of samples since the start of the stream.</param>
    static List<byte[]> ReadPackets(ReadOnlySpan<byte> file, out long end)
    {
        var packets = new List<byte[]>();
        var open = new List<byte>();
        end = 0;
        while (!file.IsEmpty)
        {
            var page = NextPage(file);
            int segments = page[26];
            var body = page[(27 + segments)..];
            foreach (var size in page.Slice(27, segments))
            {
                open.AddRange(body[..size]);
                body = body[size..];
                if (size == 255) continue; // goes on in the next segment
                packets.Add([.. open]);
                open.Clear();
            }
            var position = BinaryPrimitives.ReadInt64LittleEndian(page[6..]);
            if (position >= 0) end = position; // -1: no packet ends on this page
            file = file[page.Length..];
        }
        return packets;
    }

    static ReadOnlySpan<byte> NextPage(ReadOnlySpan<byte> file)
    {
        var size = 27;
        if (file.Length >= size) size += file[26];
        if (file.Length < size || !file.StartsWith("OggS"u8))
            throw new InvalidDataException("The Ogg file is cut off or damaged.");
        foreach (var segment in file[27..size]) size += segment;
        if (file.Length < size) throw new InvalidDataException("The Ogg file is cut off.");

        // The sum was taken with zeros in its own place.
        var sum = OggChecksum.Of(file[..22]);
        sum = OggChecksum.Of([0, 0, 0, 0], sum);
        sum = OggChecksum.Of(file[26..size], sum);
        if (sum != BinaryPrimitives.ReadUInt32LittleEndian(file[22..]))
            throw new InvalidDataException("The Ogg file is damaged.");
        return file[..size];
    }
}
