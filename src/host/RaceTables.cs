using Varnlake.Content;

namespace Varnlake.Host;

/// <summary>Those of the game's tables that races go by.</summary>
static class RaceTables
{
    public static ConfigMgr Read()
    {
        var tables = new ConfigMgr();
        foreach (var race in Rows<ActDataConfig>()) tables.dicActData.Add(race.Id, race);
        foreach (var race in Rows<ActSystemConfig>()) tables.dicActSystem.Add(race.Id, race);
        foreach (var person in People.All) tables.dicPersonName.Add(person.Id, person);
        return tables;
    }

    static List<T> Rows<T>()
    {
        using var file = new StreamReader(typeof(RaceTables).Assembly.GetManifestResourceStream(typeof(T).Name)!);
        return JsonText.ReadList<List<T>>(file.ReadToEnd())!;
    }
}
