using System.Reflection;

namespace GameFrame;

/// <summary>
/// Red dots tell the player that something new waits behind a button. Each kind has a trigger that knows whether it shows; an
/// item shows when one of its kinds does. Whoever changes what lies behind a kind calls <see cref="NotifyAll"/>.
/// </summary>
public sealed class RedDotModule : GameFrameModule
{
    readonly Dictionary<int, RedDotTriggerBase> triggers = [];
    readonly Dictionary<int, List<RedDotItemBase>> items = [];

    public override int Priority => ModulePriority.RedDotModule;

    public override void Init()
    {
        triggers.Clear();
        items.Clear();
        Log.Info("初始化RedDotModule完成");
        Ready();
    }

    public override void Start()
    {
        if (Utility.AssemblyUtility.LoadGameCodeModule() is { } module) RegisterTriggers(module);
    }

    public override void Update(float elapse, float realElapse) { }
    public override void Shutdown() { }

    // ---- what shows

    public bool IsShowRedDot(int type, RedDotArgsBase? args = null) =>
        triggers.TryGetValue(type, out var trigger) && trigger.ShowRedDot(args);

    public bool IsShowRedDot(List<int>? types, RedDotArgsBase? args = null)
    {
        foreach (var type in types ?? [])
            if (IsShowRedDot(type, args)) return true;
        return false;
    }

    public void NotifyAll(int type, RedDotArgsBase? args = null)
    {
        if (!items.TryGetValue(type, out var listed)) return;
        // An item that is told may bring new ones.
        for (var i = 0; i < listed.Count; i++)
            if (listed[i].Exists()) listed[i].SetRedDotState(IsShowRedDot(listed[i].GetRedDotTypes(), args), force: false);
    }

    // ---- items

    public void RegisterItem(List<int>? types, RedDotItemBase item)
    {
        foreach (var type in types ?? []) RegisterItem(type, item);
    }

    public void RegisterItem(int type, RedDotItemBase item)
    {
        if (!items.TryGetValue(type, out var listed)) items[type] = listed = [];
        listed.Add(item);
    }

    /// <summary>Of all its kinds.</summary>
    public void UnregisterItem(RedDotItemBase item)
    {
        foreach (var listed in items.Values) listed.RemoveAll(one => one == item);
    }

    /// <summary>Every class that is declared for the running game; of two for one kind the later counts.</summary>
    internal void RegisterTriggers(Assembly module)
    {
        foreach (var type in module.GetExportedTypes())
        {
            if (type.GetCustomAttribute<RedDotTrigger>() is not { } declared) continue;
            Log.Info(type.FullName!);
            if (declared.GameName != AppSetting.VireRaziName) continue;
            if (triggers.ContainsKey(declared.RedDotType))
                Log.Warning($"RedDotModule---注册红点触发器时，检测到有红点类型【{declared.RedDotType}】有重复的触发器，程序将使用最新的触发器");
            triggers[declared.RedDotType] = (RedDotTriggerBase)Activator.CreateInstance(type)!;
        }
    }
}
