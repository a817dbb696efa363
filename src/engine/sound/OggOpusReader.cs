using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;
using Concentus;
using Concentus.Structs;

namespace Awning;

/// <summary>Decodes an Ogg Opus file from its start to its end, cut to the sample at both, so that loops join without a gap.</summary>
sealed class OggOpusReader
{
    const int LongestPacket = 5760; // 120 ms

    readonly List<byte[]> packets;
    readonly int skip, gain;
    readonly short[] buffer;
    IOpusDecoder decoder;
    int next, at, left; // packet to be decoded, and what of the one before has not been read

    // The managed codec gives the same samples on every machine; a library found by chance may not.
    static OggOpusReader() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    public OggOpusReader(ReadOnlySpan<byte> file)
    {
        packets = ReadPackets(file, out var end);
        if (packets.Count < 2 || !packets[0].AsSpan().StartsWith("OpusHead"u8) || packets[0].Length < 19)
            throw new InvalidDataException("The Ogg file holds no Opus sound.");

        var head = packets[0].AsSpan();
        (Channels, int mapping) = (head[9], head[18]);
        if (Channels is not (1 or 2) || mapping != 0) throw new InvalidDataException("Only mono and stereo sounds can be read.");
        skip = BinaryPrimitives.ReadUInt16LittleEndian(head[10..]);
        gain = BinaryPrimitives.ReadInt16LittleEndian(head[16..]);

        // The first two packets are headers. The last page tells where the sound ends inside its last packet.
        var total = 0L;
        foreach (var packet in packets.Skip(2)) total += Duration(packet);
        var length = Math.Min(total, end) - skip;
        if (length < 0) throw new InvalidDataException("The Opus sound ends before it begins.");
        Frames = (int)length;
        buffer = new short[LongestPacket * Channels];
        Begin();
    }

    OggOpusReader(OggOpusReader other)
    {
        (packets, skip, gain, Channels, Frames) = (other.packets, other.skip, other.gain, other.Channels, other.Frames);
        buffer = new short[LongestPacket * Channels];
        Begin();
    }

    public int Channels { get; }
    public int Frames { get; }

    /// <summary>The frame that is read next.</summary>
    public int Position { get; private set; }

    /// <summary>Bytes that the packets take.</summary>
    public long Size => packets.Sum(static packet => (long)packet.Length);

    public static bool Knows(ReadOnlySpan<byte> file) => file.StartsWith("OggS"u8);

    /// <summary>The same file from its start, beside this one.</summary>
    public OggOpusReader Again() => new(this);

    [MemberNotNull(nameof(decoder))]
    void Begin()
    {
        decoder = OpusCodecFactory.CreateDecoder(Mixer.Rate, Channels);
        decoder.Gain = gain;
        (next, at, left, Position) = (2, 0, 0, -skip);
        Drop(0);
    }

    /// <summary>Each packet builds on those before it, so the way there is decoded too.</summary>
    public void GoTo(int frame)
    {
        if (frame < Position) Begin();
        Drop(frame);
    }

    void Drop(int frame)
    {
        while (Position < frame && Decode()) Take(Math.Min(left, frame - Position));
    }

    /// <summary>Fills it with what comes next; behind the end nothing changes.</summary>
    public void Read(Span<short> into)
    {
        into = into[..Math.Min(into.Length, (Frames - Position) * Channels)];
        while (!into.IsEmpty && Decode())
        {
            var part = buffer.AsSpan(at * Channels, Math.Min(left * Channels, into.Length));
            part.CopyTo(into);
            into = into[part.Length..];
            Take(part.Length / Channels);
        }
    }

    void Take(int frames) => (at, left, Position) = (at + frames, left - frames, Position + frames);

    /// <summary>The next packet, if the last one is used up. False at the end.</summary>
    bool Decode()
    {
        while (left == 0)
        {
            if (next == packets.Count) return false;
            (at, left) = (0, Decode(decoder, packets[next++], buffer));
        }
        return true;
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
