using System.Text;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.GameData;

/// <summary>A game with a configuration bundle, and with parameters that somebody has set online.</summary>
public abstract class TableTest : SavedGameTest
{
    readonly string file = Path.GetTempFileName();

    private protected static ConfigMgr Tables => ConfigMgr.Instance;
    private protected static Dictionary<string, string> Online => AppInfoManager.Instance.OnlineParams;

    public override void Dispose()
    {
        ConfigRead.configRes = null;
        ConfigMgr.Reset();
        File.Delete(file);
        base.Dispose();
    }

    private protected void Ship(params (string Name, string Rows)[] tables) =>
        Ship(tables.Select(t => new TextAsset(t.Name, Encoding.UTF8.GetBytes(t.Rows))));

    private protected void Ship(IEnumerable<Asset> tables)
    {
        var bundle = new BundleWriter("data/config");
        foreach (var table in tables) bundle.Add(table);
        File.WriteAllBytes(file, bundle.ToBytes());
        var request = Engine.Bundles.Open(file);
        while (!request.IsDone) Engine.Step();
        Tables.SetConfigABRes(new ResourcesInfo("data/config", request.Bundle));
        Tables.Initialize();
    }
}
