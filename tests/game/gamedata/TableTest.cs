using Varnlake.Tests.Core;
using Varnlake.Tests.Resources;

namespace Varnlake.Tests.GameData;

/// <summary>A game with a configuration bundle, and with parameters that somebody has set online.</summary>
public abstract class TableTest : SavedGameTest
{
    private protected Dictionary<string, string> Online => Desktop.OnlineParams;

    private protected void Ship(params (string Name, string Rows)[] tables) =>
        Ship(tables.Select(t => Package.Text(t.Name, t.Rows)));

    private protected void Ship(IEnumerable<Asset> tables)
    {
        Tables.SetConfigABRes(OpenTables(tables));
        Tables.Initialize();
    }
}
