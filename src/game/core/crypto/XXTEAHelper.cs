using System.Runtime.InteropServices;
using System.Text;

namespace GameFrame;

/// <summary>
/// The XXTEA block cipher over whole buffers. The length of the plain bytes travels in the last word; there is no other check,
/// so a wrong key shows only as an impossible length.
/// </summary>
public static class XXTEAHelper
{
    const uint Delta = 0x9E3779B9;

    public static byte[] Encrypt(byte[] data, string key) => Encrypt(data, Encoding.Unicode.GetBytes(key));
    public static byte[] Decrypt(byte[] data, string key) => Decrypt(data, Encoding.Unicode.GetBytes(key));

    public static byte[] Encrypt(byte[] data, byte[] key)
    {
        if (data.Length == 0) return data;
        var words = ToWords(data, extra: 1);
        words[^1] = (uint)data.Length;
        Encipher(words, KeyWords(key));
        return MemoryMarshal.AsBytes<uint>(words).ToArray();
    }

    /// <summary>Fails with <see cref="InvalidDataException"/> when the bytes were not written under this key.</summary>
    public static byte[] Decrypt(byte[] data, byte[] key)
    {
        if (data.Length == 0) return data;
        var words = ToWords(data, extra: 0);
        if (words.Length > 1) Decipher(words, KeyWords(key));
        var plain = MemoryMarshal.AsBytes<uint>(words);
        var length = (int)words[^1];
        if (length < 0 || length > plain.Length) throw new InvalidDataException("The bytes do not decipher under this key.");
        return plain[..length].ToArray();
    }

    static uint[] ToWords(byte[] bytes, int extra)
    {
        var words = new uint[(bytes.Length + 3) / 4 + extra];
        bytes.CopyTo(MemoryMarshal.AsBytes(words.AsSpan()));
        return words;
    }

    /// <summary>128 bits: shorter keys are filled with zeros, of longer ones only the beginning counts.</summary>
    static uint[] KeyWords(byte[] key)
    {
        var words = new uint[4];
        key.AsSpan(0, Math.Min(key.Length, 16)).CopyTo(MemoryMarshal.AsBytes(words.AsSpan()));
        return words;
    }

    static void Encipher(uint[] v, uint[] key)
    {
        var last = v.Length - 1;
        var z = v[last];
        var sum = 0u;
        for (var round = Rounds(v); round > 0; round--)
        {
            sum += Delta;
            for (var p = 0; p <= last; p++)
                z = v[p] += Mix(z, v[p == last ? 0 : p + 1], sum, key, p);
        }
    }

    static void Decipher(uint[] v, uint[] key)
    {
        var last = v.Length - 1;
        var y = v[0];
        for (var sum = Rounds(v) * Delta; sum != 0; sum -= Delta)
            for (var p = last; p >= 0; p--)
                y = v[p] -= Mix(v[p == 0 ? last : p - 1], y, sum, key, p);
    }

    static uint Rounds(uint[] v) => 6 + 52 / (uint)v.Length;

    static uint Mix(uint z, uint y, uint sum, uint[] key, int p) =>
        ((z >> 5 ^ y << 2) + (y >> 3 ^ z << 4)) ^ ((sum ^ y) + (key[(p & 3) ^ (sum >> 2 & 3)] ^ z));
}
