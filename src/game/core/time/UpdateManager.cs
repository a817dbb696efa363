namespace GameFrame;

/// <summary>
/// Calls handles every frame or every physics step for those that are neither modules nor components. Whoever registers gets an
/// id to leave by; leaving takes effect with the next frame. Routines that must outlive their window run here, too.
/// </summary>
public sealed class UpdateManager : Component, IEachFrame, IEachStep
{
    public delegate void UpdateHandle();

    /// <summary>Who registered an id, for whoever looks for it.</summary>
    public sealed record UpdateData(string actionName, string handle);

    sealed record Registration(int Id, UpdateHandle Handle, List<Registration> List);

    const int LastFreeId = 2147483645;

    static UpdateManager? instance;

    readonly List<Registration> handleList = [], forceHandleList = [], fixedUpdateHandle = [];
    readonly Dictionary<int, Registration> indexDict = [];
    readonly Dictionary<int, UpdateData> updateData = [];
    readonly List<int> idsToRemove = [];
    readonly List<UpdateHandle> handlesToRemove = [];

    /// <summary>While set, nobody is called.</summary>
    [NotSaved] public bool isPause;

    internal int LastId { get; set; }

    public static UpdateManager Instance => Persistent.Need(ref instance, "UpdateManager");

    public static int AddHandle(UpdateHandle handle) => Instance.Add(Instance.handleList, handle);

    /// <summary>Called before all ordinary handles.</summary>
    public static int AddForceHandle(UpdateHandle handle) => Instance.Add(Instance.forceHandleList, handle);
    public static int AddFixedHandle(UpdateHandle handle) => Instance.Add(Instance.fixedUpdateHandle, handle);

    public static void RemoveHandleById(int id)
    {
        if (!Instance.idsToRemove.Contains(id)) Instance.idsToRemove.Add(id);
    }

    /// <summary>Ends one registration of the handle, each frame and each physics step.</summary>
    public static void RemoveHandle(UpdateHandle handle)
    {
        if (!Instance.handlesToRemove.Contains(handle)) Instance.handlesToRemove.Add(handle);
    }

    public static void AddUpdateData(int id, string actionName, string handle)
    {
        if (!Instance.updateData.TryAdd(id, new UpdateData(actionName, handle))) CLog.Error("重复添加：" + id);
    }

    public void EachFrame()
    {
        if (isPause) return;
        foreach (var id in idsToRemove) Remove(indexDict.GetValueOrDefault(id));
        idsToRemove.Clear();
        foreach (var handle in handlesToRemove)
        {
            Remove(First(handleList, handle) ?? First(forceHandleList, handle));
            Remove(First(fixedUpdateHandle, handle));
        }
        handlesToRemove.Clear();
        Call(forceHandleList);
        Call(handleList);
    }

    public void EachStep()
    {
        if (!isPause) Call(fixedUpdateHandle);
    }

    // Who comes during the calls waits for the next frame.
    static void Call(List<Registration> list)
    {
        var count = list.Count;
        for (var i = 0; i < count; i++) list[i].Handle();
    }

    int Add(List<Registration> list, UpdateHandle handle)
    {
        var id = LastId;
        do id++; while (indexDict.ContainsKey(id));
        LastId = id > LastFreeId ? 0 : id;
        var registration = new Registration(id, handle, list);
        list.Add(registration);
        indexDict.Add(id, registration);
        return id;
    }

    void Remove(Registration? registration)
    {
        if (registration == null) return;
        registration.List.Remove(registration);
        indexDict.Remove(registration.Id);
        updateData.Remove(registration.Id);
    }

    static Registration? First(List<Registration> list, UpdateHandle handle) => list.Find(one => one.Handle == handle);
}
