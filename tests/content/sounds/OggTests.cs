namespace Varnlake.Content.Tests;

public class OggTests
{
    static byte[] Head(byte channels = 1, byte mapping = 0) =>
        [.. "OpusHead"u8, 1, channels, 0, 0, 0x80, 0xBB, 0, 0, 0, 0, mapping];

    static byte[] File(long end, params byte[][] packets)
    {
        var file = new OggFile();
        foreach (var packet in packets) file.Add(packet);
        file.EndPage(end, last: true);
        return file.Bytes;
    }

    /// <summary>Sound pages with right checksums but senseless contents.</summary>
    [Fact]
    public void Nonsense_in_good_pages_is_refused()
    {
        byte[] tags = [.. "OpusTags"u8], silence = [0xF8, 0xFF, 0xFE]; // 20 ms
        Assert.Equal(900, Recording.Decode("good", File(900, Head(), tags, silence)).Frames);
        Assert.Equal(960, Recording.Decode("says it is longer", File(long.MaxValue, Head(), tags, silence)).Frames);
        var cases = new Dictionary<string, byte[]>
        {
            ["no sound"] = File(0, [.. "vorbis"u8], tags),
            ["five channels"] = File(960, Head(5), tags, silence),
            ["mapped channels"] = File(960, Head(1, 1), tags, silence),
            ["ends before it begins"] = File(-5, [.. Head()[..10], 9, 0, .. Head()[12..]], tags, silence),
            ["empty packet"] = File(960, Head(), tags, []),
            ["cut packet"] = File(960, Head(), tags, [0xFB]),
        };
        foreach (var (name, bytes) in cases) Assert.Throws<InvalidDataException>(() => Recording.Decode(name, bytes));
    }

    [Fact]
    public void Long_packets_are_put_together_again()
    {
        // 255 bytes exactly need an empty piece behind them.
        var tags = new byte[255 * 3];
        "OpusTags"u8.CopyTo(tags);
        Assert.Equal(960, Recording.Decode("a", File(960, Head(), tags, [0xF8, 0xFF, 0xFE])).Frames);
    }
}
