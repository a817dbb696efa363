/*
 * Creates, finds, updates and ends state machines, kept in order of creation under a key made of
 * owner type and name. CreateFsm only builds and lists a machine; its creator must start it.
 * Update walks the table by index, and DestroyFsm corrects that index, so machines may end during
 * the walk. Both DestroyFsm and Shutdown finish through End.
 */
namespace GameFrame.Fsm;

/// <summary>All state machines, by the type of their owner and a name.</summary>
public interface IFsmManager
{
    int Count { get; }
    bool HasFsm<T>(string name = "") where T : class;
    IFsm<T>? GetFsm<T>(string name = "") where T : class;
    FsmBase[] GetAllFsms();

    /// <summary>Makes a machine; it runs from its <see cref="IFsm{T}.Start(Type)"/> on.</summary>
    IFsm<T> CreateFsm<T>(T owner, params FsmState<T>[] states) where T : class;
    IFsm<T> CreateFsm<T>(string name, T owner, params FsmState<T>[] states) where T : class;

    bool DestroyFsm<T>(string name = "") where T : class;
    bool DestroyFsm<T>(IFsm<T> fsm) where T : class;
}

public sealed class FsmManager : GameFrameModule, IFsmManager
{
    readonly OrderedDictionary<string, FsmBase> table = [];
    /// <summary>
    /// The index Update has reached, a field so that DestroyFsm can move it. With walked at 2,
    /// removing place 1 shifts the current machine to 1 and walked to 1; the loop then goes on at
    /// 2, the next machine, and skips none.
    /// </summary>
    int walked;

    public override int Priority => ModulePriority.FsmPriority;
    public int Count => table.Count;

    public override void Init() => Ready();
    public override void Start() { }

    public override void Update(float elapse, float realElapse)
    {
        // Count is read again on each round, so a machine created during the walk is added at the
        // end and updated in the same frame.
        for (walked = 0; walked < table.Count; walked++) table.GetAt(walked).Value.Update(elapse, realElapse);
    }

    public override void Shutdown()
    {
        // One by one: the end of a state may end other machines.
        while (table.Count > 0) End(0);
        IsInit = false;
    }

    public bool HasFsm<T>(string name = "") where T : class => table.ContainsKey(Utility.Text.GetFullName(typeof(T), name));
    public IFsm<T>? GetFsm<T>(string name = "") where T : class =>
        (IFsm<T>?)table.GetValueOrDefault(Utility.Text.GetFullName(typeof(T), name));
    public FsmBase[] GetAllFsms() => [.. table.Values];

    public IFsm<T> CreateFsm<T>(T owner, params FsmState<T>[] states) where T : class => CreateFsm("", owner, states);

    public IFsm<T> CreateFsm<T>(string name, T owner, params FsmState<T>[] states) where T : class
    {
        var key = Utility.Text.GetFullName(typeof(T), name);
        // Checked before the machine is built, so a duplicate key does not run OnInit on the
        // states.
        if (table.ContainsKey(key)) throw new GameFrameException($"Already exist FSM '{key}'.");
        var fsm = new Fsm<T>(name, owner, states) { FullName = key };
        // Listed only after the constructor, so during OnInit the states cannot find their machine
        // here, and its FullName is still empty.
        table.Add(key, fsm);
        return fsm;
    }

    public bool DestroyFsm<T>(string name = "") where T : class
    {
        var key = Utility.Text.GetFullName(typeof(T), name);
        var place = table.IndexOf(key);
        if (place < 0) return false;
        // A state may end its own machine, or another one, in the middle of a frame.
        if (place <= walked) walked--;
        End(place);
        return true;
    }

    void End(int place)
    {
        var fsm = table.GetAt(place).Value;
        // Removed before its shutdown, so a state that destroys its own machine again from OnLeave
        // gets false instead of a second shutdown.
        table.RemoveAt(place);
        fsm.Shutdown();
    }

    /// <summary>
    /// Goes by owner type and name, not by the object itself.
    /// </summary>
    public bool DestroyFsm<T>(IFsm<T> fsm) where T : class =>
        fsm == null ? throw new GameFrameException("FSM is invalid.") : DestroyFsm<T>(fsm.Name);
}
