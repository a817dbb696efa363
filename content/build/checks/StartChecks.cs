namespace Varnlake.Content;

/// <summary>Tables, and what has to be in them, without which the game refuses to start.</summary>
static class StartChecks
{
    public static void Run(Package package, Problems problems)
    {
        if (!package.IsReadable) return;
        void Add(string table, string what) => problems.Add($"content/tables/{table}.json", what);
        void NeedRows<T>()
        {
            if (package.Rows<T>().Count == 0) Add(typeof(T).Name, "it needs rows.");
        }

        var missing = ConfigMgr.TableNames.Except(package.Bundles[^1].Assets.Select(table => table.Name)).ToList();
        foreach (var table in missing) Add(table, "the game does not start without this table.");
        if (missing.Count > 0) return;

        NeedRows<LvAConfig>();
        NeedRows<LvBConfig>();
        NeedRows<LvCConfig>();
        NeedRows<LvEConfig>();
        foreach (var prop in Enum.GetValues<PropType>().Select(prop => (int)prop).Except(package.Rows<UseItemConfig>().Select(item => item.id)))
            Add(nameof(UseItemConfig), $"it needs the booster {prop}.");
        var settings = package.Record<SetConfig>()!;
        if (settings.RevivePrice.Length == 0) Add(nameof(SetConfig), "it needs a RevivePrice.");
        if (settings is { HpOpen: not 0, HpMax: <= 0 }) Add(nameof(SetConfig), "with HpOpen it needs an HpMax.");
    }
}
