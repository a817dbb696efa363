namespace GameFrame;

/// <summary>
/// Hands waiting tasks to free agents, the most important first, and drives the agents that work. Agents and callbacks may
/// add and remove tasks at any moment, their own included, so every walk goes over a copy and skips what has left its list.
/// </summary>
public class TaskPool<T> where T : PoolTask
{
    const float LongestIdleTime = 300;

    readonly LinkedList<ITaskPoolAgent<T>> free = [];
    readonly LinkedList<ITaskPoolAgent<T>> working = [];
    readonly LinkedList<T> waiting = [];
    readonly List<LinkedListNode<ITaskPoolAgent<T>>> agentWalk = [];
    readonly List<LinkedListNode<T>> taskWalk = [];

    public bool Paused { get; set; }

    /// <summary>How many agents the owner should add at most.</summary>
    public int Capacity { get; set; } = 20;

    public int FreeAgentCount => free.Count;
    public int WorkingAgentCount => working.Count;
    public int WaitingTaskCount => waiting.Count;
    public int TotalAgentCount => FreeAgentCount + WorkingAgentCount;

    public void AddAgent(ITaskPoolAgent<T> agent)
    {
        if (agent == null) throw new GameFrameException("Task agent is invalid.");
        agent.Initialize();
        free.AddLast(agent);
    }

    /// <summary>Goes behind all waiting tasks of the same priority.</summary>
    public void AddTask(T task)
    {
        var before = waiting.Last;
        while (before != null && before.Value.Priority < task.Priority) before = before.Previous;
        if (before == null) waiting.AddFirst(task);
        else waiting.AddAfter(before, task);
    }

    /// <summary>Ends a waiting or running task without a word to its callback.</summary>
    public bool RemoveTask(int serialId)
    {
        for (var node = waiting.First; node != null; node = node.Next)
        {
            if (node.Value.SerialId != serialId) continue;
            waiting.Remove(node);
            node.Value.Clear();
            return true;
        }
        for (var node = working.First; node != null; node = node.Next)
        {
            if (node.Value.Task?.SerialId != serialId) continue;
            Finish(node);
            return true;
        }
        return false;
    }

    public void RemoveAllTasks()
    {
        while (waiting.First is { } node)
        {
            waiting.RemoveFirst();
            node.Value.Clear();
        }
        while (working.First is { } node) Finish(node);
    }

    public void ChangeTaskPriority(int serialId, int priority)
    {
        var node = waiting.Last;
        while (node != null && node.Value.SerialId != serialId) node = node.Previous;
        if (node == null || node.Value.Priority == priority) return;
        waiting.Remove(node);
        node.Value.Priority = priority;
        AddTask(node.Value);
    }

    public bool HaveDownTask(int serialId) =>
        working.Any(agent => agent.Task?.SerialId == serialId) || waiting.Any(task => task.SerialId == serialId);

    public TaskInfo[] GetAllTaskInfos() =>
    [
        .. working.Where(agent => agent.Task != null)
            .Select(agent => Info(agent.Task!, agent.Task!.Done ? TaskStatus.Done : TaskStatus.Doing)),
        .. waiting.Select(task => Info(task, TaskStatus.Todo)),
    ];

    public void Update(float elapseSeconds, float realElapseSeconds)
    {
        if (Paused) return;
        UpdateWorking(elapseSeconds, realElapseSeconds);
        StartWaiting();
        UpdateFree(elapseSeconds);
    }

    public void Shutdown()
    {
        RemoveAllTasks();
        while (free.First is { } node)
        {
            free.RemoveFirst();
            node.Value.Shutdown();
        }
    }

    void UpdateWorking(float elapseSeconds, float realElapseSeconds)
    {
        Copy(working, agentWalk);
        foreach (var node in agentWalk)
        {
            if (node.List == null) continue;
            if (node.Value.Task is { Done: false }) node.Value.Update(elapseSeconds, realElapseSeconds);
            else Finish(node);
        }
    }

    void StartWaiting()
    {
        if (free.Count == 0) return;
        Copy(waiting, taskWalk);
        foreach (var node in taskWalk)
        {
            if (free.First is not { } agent) return;
            if (node.List != null) StartTask(node, agent);
        }
    }

    void StartTask(LinkedListNode<T> task, LinkedListNode<ITaskPoolAgent<T>> agent)
    {
        free.Remove(agent);
        working.AddLast(agent);
        var status = agent.Value.Start(task.Value);
        var wasRemoved = task.List == null;
        if (status != StartTaskStatus.HasToWait && !wasRemoved) waiting.Remove(task);
        if (status == StartTaskStatus.CanResume && !wasRemoved) return;
        if (agent.List == working) Free(agent);
        if (status != StartTaskStatus.HasToWait && !wasRemoved) task.Value.Clear();
    }

    void UpdateFree(float elapseSeconds)
    {
        Copy(free, agentWalk);
        foreach (var node in agentWalk)
        {
            node.Value.FreeWaitTimes += elapseSeconds;
            if (node.Value.FreeWaitTimes < LongestIdleTime) continue;
            free.Remove(node);
            node.Value.Shutdown();
        }
    }

    void Finish(LinkedListNode<ITaskPoolAgent<T>> agent)
    {
        var task = agent.Value.Task;
        Free(agent);
        task?.Clear();
    }

    void Free(LinkedListNode<ITaskPoolAgent<T>> agent)
    {
        agent.Value.Reset();
        agent.Value.FreeWaitTimes = 0;
        agent.List!.Remove(agent);
        free.AddLast(agent);
    }

    static TaskInfo Info(T task, TaskStatus status) => new(task.SerialId, task.Priority, status, task.Description);

    static void Copy<TItem>(LinkedList<TItem> from, List<LinkedListNode<TItem>> to)
    {
        to.Clear();
        for (var node = from.First; node != null; node = node.Next) to.Add(node);
    }
}
