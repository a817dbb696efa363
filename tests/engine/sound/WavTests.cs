using System.Text;

namespace Awning.Tests;

public class WavTests
{
    internal static byte[] Wav(int kind, int channels, int rate, int bits, byte[] data)
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file, Encoding.ASCII);
        writer.Write("RIFF"u8);
        writer.Write(0);
        writer.Write("WAVEjunk"u8);
        writer.Write(3);
        writer.Write(new byte[4]); // chunks begin at even places
        writer.Write("fmt "u8);
        writer.Write(16);
        writer.Write((short)kind);
        writer.Write((short)channels);
        writer.Write(rate);
        writer.Write(rate * channels * bits / 8);
        writer.Write((short)(channels * bits / 8));
        writer.Write((short)bits);
        writer.Write("data"u8);
        writer.Write(data.Length);
        writer.Write(data);
        return file.ToArray();
    }

    [Theory]
    [InlineData(1, 8, new byte[] { 0x80, 0xC0, 0x00, 0x40 })]
    [InlineData(1, 16, new byte[] { 0, 0, 0, 0x40, 0, 0x80, 0, 0xC0 })]
    [InlineData(1, 24, new byte[] { 9, 0, 0, 9, 0, 0x40, 9, 0, 0x80, 9, 0, 0xC0 })]
    [InlineData(3, 32, new byte[] { 0, 0, 0, 0, 0, 0, 0, 0x3F, 0, 0, 0x80, 0xBF, 0, 0, 0, 0xBF })]
    public void Every_usual_format_gives_the_same_sound(int kind, int bits, byte[] data)
    {
        var clip = Recording.Decode("a", Wav(kind, 2, Mixer.Rate, bits, data));
        Assert.Equal((2, 2), (clip.Channels, clip.Frames));
        Assert.All(clip.Samples.Zip([0, 16384, -32768, -16384]),
            pair => Assert.InRange(pair.First - pair.Second, -1, 1));
    }

    [Fact]
    public void Another_rate_keeps_length_pitch_and_place()
    {
        const int rate = 44100;
        var data = new byte[rate * 2];
        for (var i = 0; i < rate; i++)
            BitConverter.TryWriteBytes(data.AsSpan(i * 2), (short)(16000 * Math.Sin(2 * Math.PI * 441 * i / rate)));
        var clip = Recording.Decode("a", Wav(1, 1, rate, 16, data));
        Assert.Equal(Mixer.Rate, clip.Frames);
        for (var i = 500; i < clip.Frames - 500; i++)
            Assert.Equal(16000 * Math.Sin(2 * Math.PI * 441 * i / Mixer.Rate), clip.Samples[i], 120.0);
    }

    [Fact]
    public void Broken_files_are_refused()
    {
        var good = Wav(1, 1, 48000, 16, new byte[100]);
        Assert.Equal(50, Recording.Decode("a", good).Frames);
        Assert.Equal(30, Recording.Decode("cut while it was written", good.AsSpan()[..^40]).Frames);
        Assert.Throws<InvalidDataException>(() => Recording.Decode("no data", good.AsSpan()[..40]));
        Assert.Throws<InvalidDataException>(() => Recording.Decode("six channels", Wav(1, 6, 48000, 16, new byte[100])));
        Assert.Throws<InvalidDataException>(() => Recording.Decode("12 bits", Wav(1, 1, 48000, 12, new byte[100])));
        Assert.Throws<InvalidDataException>(() => Recording.Decode("text", "hello"u8));
        BitConverter.TryWriteBytes(good.AsSpan(16), uint.MaxValue - 7);
        Assert.Throws<InvalidDataException>(() => Recording.Decode("a part that ends where it begins", good));
    }
}
