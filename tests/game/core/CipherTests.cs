/*
 * Fixes the byte format of XXTEAHelper, on which the reading of existing files depends, and the
 * behavior of MD5Utils. Known texts are compared with fixed ciphers, and then every length up to
 * 520 goes there and back. Damaged input has to end in an InvalidDataException instead of wrong
 * data.
 */
using System.Text;

namespace Varnlake.Tests.Core;

public class CipherTests
{
    [Theory]
    [InlineData("a", "KyMarlot", "6880d0010b819d72")]
    [InlineData("a", "rimPax", "24890db27186bb55")]
    [InlineData("hello", "KyMarlot", "1299e219f3d9a677c60c06ef")]
    [InlineData("hello", "rimPax", "b2f9a5c76efc5249fc83229e")]
    [InlineData("{\"coin\":100}", "rimPax", "a31c1467da2feaf87233b3a395316e36")]
    [InlineData("{\"coin\":100}", "", "b733909e92856a47925f2d6423f5167b")]
    [InlineData("中文", "KyMarlot", "23e89fef2fc58618689de7dd")]
    public void Bytes_on_disk_never_change(string plain, string key, string cipher)
    {
        var bytes = XXTEAHelper.Encrypt(Encoding.UTF8.GetBytes(plain), key);
        Assert.Equal(cipher, Convert.ToHexStringLower(bytes));
        Assert.Equal(plain, Encoding.UTF8.GetString(XXTEAHelper.Decrypt(bytes, key)));
    }

    [Fact]
    public void Every_length_comes_back()
    {
        var random = new Random(5);
        for (var length = 0; length <= 520; length++)
        {
            var data = new byte[length];
            random.NextBytes(data);
            var cipher = XXTEAHelper.Encrypt(data, "more than eight");
            // Data is filled up to whole words of four bytes and one word for the length is added:
            // 5 bytes become 8 + 4 = 12. Empty data stays empty.
            Assert.Equal(length == 0 ? 0 : (length + 3) / 4 * 4 + 4, cipher.Length);
            // Only the first eight characters of the key count, so the shortened key opens what
            // the long one closed.
            Assert.Equal(data, XXTEAHelper.Decrypt(cipher, "more tha"));
        }
    }

    [Fact]
    public void Wrong_keys_and_torn_bytes_are_errors()
    {
        var cipher = XXTEAHelper.Encrypt(Encoding.UTF8.GetBytes("{\"coin\":100}"), "KyMarlot");
        Assert.Throws<InvalidDataException>(() => XXTEAHelper.Decrypt(cipher, "rimPax"));
        // Nine bytes are no whole number of words.
        Assert.Throws<InvalidDataException>(() => XXTEAHelper.Decrypt(cipher[..9], "KyMarlot"));
        Assert.Throws<InvalidDataException>(() => XXTEAHelper.Decrypt([9], "KyMarlot"));
        // A single word is not enciphered: it is only a length.
        Assert.Equal([2, 0], XXTEAHelper.Decrypt([2, 0, 0, 0], "KyMarlot"));
    }

    [Fact]
    public void Digests()
    {
        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", MD5Utils.MD5(""));
        using var lines = new Lines();
        Assert.Equal("", MD5Utils.MD5(null!));
        Assert.Contains("MD5计算发生异常[] [", lines.Last);
    }
}
