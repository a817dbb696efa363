namespace GameFrame;

/// <summary>What happened to a task, handed to its callback and emptied right after.</summary>
public abstract class GameFrameEventArgs : IReference
{
    public abstract void Clear();
}

/// <summary>One piece of work for the agents of a <see cref="TaskPool{T}"/>.</summary>
public abstract class PoolTask(int serialId, int priority, Action<int, GameFrameEventArgs>? resultCallBack)
{
    public int SerialId { get; private set; } = serialId;

    /// <summary>The larger starts earlier.</summary>
    public int Priority { get; set; } = priority;

    /// <summary>Set by the agent when the task has ended, well or not.</summary>
    public bool Done { get; set; }

    public Action<int, GameFrameEventArgs>? ResultCallBack { get; private set; } = resultCallBack;
    public virtual string? Description => null;

    public virtual void Clear()
    {
        ResultCallBack = null;
        Done = false;
        SerialId = 0;
        Priority = 0;
    }
}

public enum StartTaskStatus
{
    /// <summary>Ended at once.</summary>
    Done = 0,
    /// <summary>Under way; the agent stays with it.</summary>
    CanResume = 1,
    /// <summary>The agent cannot take it now; it keeps its place.</summary>
    HasToWait = 2,
    /// <summary>Failed at the start.</summary>
    UnknownError = 3,
}

public enum TaskStatus : byte
{
    Todo = 0,
    Doing = 1,
    Done = 2,
}

/// <summary>A task as it stood when somebody asked.</summary>
public readonly record struct TaskInfo(int SerialId, int Priority, TaskStatus Status, string? Description);

/// <summary>Does one task at a time and is driven every frame while it has one.</summary>
public interface ITaskPoolAgent<T> where T : PoolTask
{
    /// <summary>Scaled seconds since its last task.</summary>
    float FreeWaitTimes { get; set; }
    T? Task { get; }

    void Initialize();
    StartTaskStatus Start(T task);
    void Update(float elapseSeconds, float realElapseSeconds);

    /// <summary>Stops and forgets the task.</summary>
    void Reset();
    void Shutdown();
}
