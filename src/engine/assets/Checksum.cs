namespace Awning;

/// <summary>The checksum that archives keep of each file. Their reader in the standard library does not look at it.</summary>
static class Checksum
{
    static readonly uint[] Table = MakeTable();

    public static uint Of(ReadOnlySpan<byte> bytes)
    {
        var sum = ~0u;
        foreach (var b in bytes) sum = Table[(byte)(sum ^ b)] ^ sum >> 8;
        return ~sum;
    }

    static uint[] MakeTable()
    {
        var table = new uint[256];
        for (var i = 0u; i < 256; i++)
        {
            table[i] = i;
            for (var bit = 0; bit < 8; bit++) table[i] = (table[i] & 1) == 0 ? table[i] >> 1 : table[i] >> 1 ^ 0xEDB88320;
        }
        return table;
    }
}
