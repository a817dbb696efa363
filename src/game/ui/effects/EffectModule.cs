namespace GameFrame;

/// <summary>
/// Plays effects of the table by id: <c>Show(1, position, parent, (int)SortingLayer.UIPopup, 1000)</c>. Most end by themselves;
/// the others are closed by the number that <see cref="Show(int, Vector3, Node?, int, int)"/> has given.
/// </summary>
public sealed partial class EffectModule : GameFrameModule
{
    internal const string Table = "EffectConfig";

    /// <summary>As layer, the one over everything; as order, right above the canvas that the effect is put on.</summary>
    const int Automatic = -1;

    readonly Dictionary<int, BaseEffect> effects = [];
    Dictionary<int, EffectData> effectTable = [];
    bool isTableRead;

    public override int Priority => ModulePriority.EffectModule;

    // ---- playing; 0 when there is no such effect

    /// <param name="id">In the table.</param>
    /// <param name="position">In the parent.</param>
    /// <param name="parent">None is the middle of the interface, or the world for an effect of the scene.</param>
    /// <param name="layer">A <see cref="SortingLayer"/>; -1 is the one over everything.</param>
    /// <param name="order">-1 is right above what the parent lies on.</param>
    public int Show(int id, Vector3 position, Node? parent, int layer, int order) =>
        Show(id, position, Vector3.Zero, parent, layer, order);

    public int Show(int id, Node? parent) => Show(id, Vector3.Zero, parent, Automatic, Automatic);

    public int Show(int id, Vector3 position, Vector3 rotation, Node? parent, int layer, int order) =>
        Show(id, position, rotation, Vector3.Zero, 0, parent, layer, order);

    /// <param name="target">Where it flies or reaches to, in the world.</param>
    /// <param name="duration">Seconds of the flight.</param>
    public int Show(
        int id, Vector3 position, Vector3 rotation, Vector3 target, float duration, Node? parent, int layer, int order)
    {
        if (CreateEffect<BaseEffect>(id, position, rotation, target, duration, parent, layer, order) is not { } effect) return 0;
        effects.Add(effect.UID, effect);
        effect.onComplete = ended => effects.Remove(ended.UID);
        return effect.UID;
    }

    public void Close(int uid)
    {
        if (effects.Remove(uid, out var effect)) effect.Stop();
    }

    public void CloseAll()
    {
        foreach (var effect in effects.Values) effect.Stop();
        effects.Clear();
    }

    public BaseEffect? Get(int uid) => effects.GetValueOrDefault(uid);
    public double GetEffectDuration(int uid) => Get(uid)?.Config.duration ?? 0;

    // ---- effects that their maker looks after

    public T? CreateEffect<T>(int id, Node? parent, int order) where T : BaseEffect =>
        CreateEffect<T>(id, Vector3.Zero, Vector3.Zero, Vector3.Zero, 0, parent, Automatic, order);

    /// <summary>Of the class that the row's type stands for; none without a row.</summary>
    public T? CreateEffect<T>(
        int id, Vector3 position, Vector3 rotation, Vector3 target, float duration, Node? parent, int layer, int order)
        where T : BaseEffect
    {
        ReadEffectData();
        if (GetEffectDataById(id) is not { } row) return null;
        BaseEffect effect = (EffectType)row.type switch
        {
            EffectType.Normal => new UIEffect(row, position, rotation, parent ?? UIEffectRoot),
            EffectType.Fly => new FlyEffect(row, position, rotation, target, duration, parent ?? UIEffectRoot),
            EffectType.Line => new LineEffect(row, LineEffectRoot, position, rotation, parent!.Position, target),
            _ => new BaseEffect(row, position, rotation, parent ?? WorldEffectRoot),
        };
        if (order is not (Automatic or BaseEffect.AsItIs))
            effect.SetOrder(layer == Automatic ? SortingLayer.Top : SortingLayers.Find(layer), order);
        return (T)effect;
    }

    // ---- the table

    public EffectData? GetEffectDataById(int id)
    {
        if (effectTable.TryGetValue(id, out var row)) return row;
        CLog.Error($"未找到ID[{id}]为的特效");
        return null;
    }

    public void SetEffectData(Dictionary<int, EffectData> table) => (effectTable, isTableRead) = (table, true);

    public void ReadEffectData()
    {
        if (isTableRead) return;
        if (ConfigRead.configRes == null)
        {
            CLog.Error("Effect:配置文件AB资源为null");
            return;
        }
        CLog.EffectLog("Effect:设置特效数据");
        foreach (var row in ConfigRead.ReadTableByName<EffectData>(Table) ?? [])
            if (!effectTable.TryAdd(row.id, row)) CLog.Error($"表[EffectConfig]中有相同键({row.id})");
        isTableRead = true;
    }

    public override void Init()
    {
        (effectTable, isTableRead) = ([], false);
        Ready();
    }

    public override void Start() { }
    public override void Update(float elapse, float realElapse) { }

    public override void Shutdown()
    {
        CloseAll();
        effectTable = [];
        DestroyRoots();
        IsInit = false;
    }
}
