using Varnlake.Content;
using Varnlake.Server;

namespace Varnlake.Host;

/// <summary>The tables of the game that this server was built with.</summary>
static class PackedTables
{
    public static RaceTables Read() => new(
        Rows<ActDataConfig>().ToDictionary(race => race.Id), Rows<ActSystemConfig>().ToDictionary(race => race.Id), [.. People.All]);

    static List<T> Rows<T>()
    {
        using var file = new StreamReader(typeof(PackedTables).Assembly.GetManifestResourceStream(typeof(T).Name)!);
        return JsonText.ReadList<List<T>>(file.ReadToEnd())!;
    }
}
