namespace GameFrame;

/// <summary>
/// Calls handles every frame or every physics step for those that are neither modules nor components. Whoever registers gets an
/// id to leave by; leaving takes effect with the next frame. Coroutines that must outlive their window run here, too.
/// </summary>
public sealed class UpdateManager : Component, IEachFrame, IEachStep
{
    public delegate void UpdateHandle();

    /// <summary>Who registered an id, for whoever looks for it.</summary>
    public sealed record UpdateData(string actionName, string handle);

    sealed record Registration(int Id, UpdateHandle Handle, List<Registration> List);

    const int LastFreeId = 2147483645;

    static ref UpdateManager? instance => ref RunningGame.Slot<UpdateManager>();

    readonly List<Registration> HandleList = [], ForceHandleList = [], FixedUpdateHandle = [];
    readonly Dictionary<int, Registration> IndexDict = [];
    readonly Dictionary<int, UpdateData> updateData = [];
    readonly List<int> idsToRemove = [];
    readonly List<UpdateHandle> handlesToRemove = [];

    /// <summary>While set, nobody is called.</summary>
    [NotSaved] public bool isPause;

    internal int LastId { get; set; }

    public static UpdateManager Instance => Persistent.Need(ref instance, "UpdateManager");

    public static int AddHandle(UpdateHandle handle) => Instance.Add(Instance.HandleList, handle);

    /// <summary>Called before all ordinary handles.</summary>
    public static int AddForceHandle(UpdateHandle handle) => Instance.Add(Instance.ForceHandleList, handle);
    public static int AddFixedHandle(UpdateHandle handle) => Instance.Add(Instance.FixedUpdateHandle, handle);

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
        foreach (var id in idsToRemove) Remove(IndexDict.GetValueOrDefault(id));
        idsToRemove.Clear();
        foreach (var handle in handlesToRemove)
        {
            Remove(First(HandleList, handle) ?? First(ForceHandleList, handle));
            Remove(First(FixedUpdateHandle, handle));
        }
        handlesToRemove.Clear();
        Call(ForceHandleList);
        Call(HandleList);
    }

    public void EachStep()
    {
        if (!isPause) Call(FixedUpdateHandle);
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
        do id++; while (IndexDict.ContainsKey(id));
        LastId = id > LastFreeId ? 0 : id;
        var registration = new Registration(id, handle, list);
        list.Add(registration);
        IndexDict.Add(id, registration);
        return id;
    }

    void Remove(Registration? registration)
    {
        if (registration == null) return;
        registration.List.Remove(registration);
        IndexDict.Remove(registration.Id);
        updateData.Remove(registration.Id);
    }

    static Registration? First(List<Registration> list, UpdateHandle handle) => list.Find(one => one.Handle == handle);
}
