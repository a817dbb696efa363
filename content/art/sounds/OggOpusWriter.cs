using System.Buffers.Binary;
using Concentus;
using Concentus.Enums;

namespace Varnlake.Content;

/// <summary>Writes a tape as an Ogg Opus file that any player can open.</summary>
static class OggOpusWriter
{
    const int Packet = 960; // 20 ms
    const int PacketsPerPage = 50;
    const int Warmup = 3840; // after 80 ms the decoder has forgotten that it began from nothing

    static OggOpusWriter() => OpusCodecFactory.AttemptToUseNativeLibrary = false; // same bytes on every machine

    public static byte[] Write(Tape tape, int bitsPerSecond)
    {
        var channels = tape.Stereo ? 2 : 1;
        var encoder = OpusCodecFactory.CreateEncoder(Tape.Rate, channels, OpusApplication.OPUS_APPLICATION_AUDIO);
        encoder.Bitrate = bitsPerSecond;
        encoder.UseVBR = true;
        encoder.UseConstrainedVBR = false;
        encoder.SignalType = OpusSignal.OPUS_SIGNAL_MUSIC;
        encoder.ForceMode = OpusMode.MODE_CELT_ONLY; // the other mode is made for speech

        // Players drop the first samples. In a ring they hold its end, so that the coder comes to the
        // start as it will come to it on every later round.
        var before = tape.Ring ? Warmup : 0;
        var skip = before + encoder.Lookahead;
        var end = skip + tape.Length;

        var file = new OggFile();
        file.Add(Head(channels, skip));
        file.EndPage(0);
        file.Add([.. "OpusTags"u8, 8, 0, 0, 0, .. "Varnlake"u8, 0, 0, 0, 0]);
        file.EndPage(0);

        var input = new float[Packet * channels];
        var output = new byte[4000];
        for (int at = 0, count = 1; at < end; at += Packet, count++)
        {
            for (var i = 0; i < Packet; i++)
                for (var c = 0; c < channels; c++) input[i * channels + c] = Sample(tape, c, at + i - before);
            var size = encoder.Encode(input, Packet, output, output.Length);
            file.Add(output.AsSpan(0, size));
            // The last page says where the sound ends within its last packet.
            if (at + Packet >= end) file.EndPage(end, last: true);
            else if (count % PacketsPerPage == 0) file.EndPage(at + Packet);
        }
        return file.Bytes;
    }

    static float Sample(Tape tape, int channel, int at)
    {
        if (tape.Ring) at = (at + tape.Length) % tape.Length;
        return at >= 0 && at < tape.Length ? (channel == 0 ? tape.Left : tape.Right)[at] : 0;
    }

    static byte[] Head(int channels, int skip)
    {
        var head = new byte[19];
        "OpusHead"u8.CopyTo(head);
        head[8] = 1; // version
        head[9] = (byte)channels;
        BinaryPrimitives.WriteUInt16LittleEndian(head.AsSpan(10), (ushort)skip);
        BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(12), Tape.Rate);
        return head;
    }
}

/// <summary>Packs packets onto the pages of an Ogg file with a single stream.</summary>
sealed class OggFile
{
    const int Serial = 1;

    readonly MemoryStream file = new();
    readonly List<byte> sizes = [], body = [];
    int pages;

    public byte[] Bytes => file.ToArray();

    public void Add(ReadOnlySpan<byte> packet)
    {
        // Pieces of 255 bytes go on in the next one; the last one is shorter, if need be empty.
        for (var left = packet.Length; ; left -= 255)
        {
            sizes.Add((byte)Math.Min(left, 255));
            if (left < 255) break;
        }
        if (sizes.Count > 255) throw new InvalidOperationException("Too many packets for one page.");
        body.AddRange(packet);
    }

    /// <param name="position">Samples since the start of the stream up to the end of this page.</param>
    public void EndPage(long position, bool last = false)
    {
        var head = new byte[27];
        "OggS"u8.CopyTo(head);
        head[5] = (byte)((pages == 0 ? 2 : 0) + (last ? 4 : 0));
        BinaryPrimitives.WriteInt64LittleEndian(head.AsSpan(6), position);
        BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(14), Serial);
        BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(18), pages++);
        head[26] = (byte)sizes.Count;

        byte[] page = [.. head, .. sizes, .. body];
        BinaryPrimitives.WriteUInt32LittleEndian(page.AsSpan(22), OggChecksum.Of(page));
        file.Write(page);
        sizes.Clear();
        body.Clear();
    }
}
