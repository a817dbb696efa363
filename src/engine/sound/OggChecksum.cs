namespace Awning;

/// <summary>The checksum of an Ogg page: 32 bits, polynomial 04C11DB7, high bit first, nothing inverted.</summary>
public static class OggChecksum
{
    static readonly uint[] Table = MakeTable();

    public static uint Of(ReadOnlySpan<byte> bytes, uint sum = 0)
    {
        foreach (var b in bytes) sum = (sum << 8) ^ Table[(sum >> 24) ^ b];
        return sum;
    }

    static uint[] MakeTable()
    {
        var made = new uint[256];
        for (uint i = 0; i < 256; i++)
        {
            var value = i << 24;
            for (var bit = 0; bit < 8; bit++) value = (value & 0x80000000) != 0 ? (value << 1) ^ 0x04C11DB7 : value << 1;
            made[i] = value;
        }
        return made;
    }
}
