/*
 * Exercises a pool whose agents take tasks by priority. Work lets a test choose the answer to a
 * start and hook into start and update, while the agents share the list started and write down the
 * serial IDs they were given. AddTasks numbers from 1 in the order of its arguments, so expected
 * lists read as positions in that call. Each pool.Update is one frame.
 */
using TaskStatus = GameFrame.TaskStatus;

namespace Varnlake.Tests.Core;

public sealed class TaskPoolTests
{
    readonly TaskPool<Work> pool = new();
    readonly List<int> started = [];

    sealed class Work(int serialId, int priority) : PoolTask(serialId, priority, null)
    {
        /// <summary>
        /// Returned by Agent.Start. CanResume keeps the agent at work on the task, HasToWait sends
        /// the task back to the waiting ones.
        /// </summary>
        public StartTaskStatus Answer = StartTaskStatus.CanResume;
        public Action? OnStart, OnUpdate;
    }

    sealed class Agent(List<int> started) : ITaskPoolAgent<Work>
    {
        public bool IsShut { get; private set; }
        public float FreeWaitTimes { get; set; }
        public Work? Task { get; private set; }
        public void Initialize() { }

        public StartTaskStatus Start(Work task)
        {
            Task = task;
            started.Add(task.SerialId);
            task.OnStart?.Invoke();
            return task.Answer;
        }

        /// <summary>
        /// Relies on the pool updating an agent only between Start and Reset, while Task is set.
        /// </summary>
        public void Update(float elapseSeconds, float realElapseSeconds) => Task!.OnUpdate?.Invoke();
        public void Reset() => Task = null;
        public void Shutdown() => IsShut = true;
    }

    Agent[] AddAgents(int count)
    {
        var agents = Enumerable.Range(0, count).Select(_ => new Agent(started)).ToArray();
        foreach (var agent in agents) pool.AddAgent(agent);
        return agents;
    }

    Work[] AddTasks(params int[] priorities)
    {
        // Numbering begins at 1 in each call, so a second call is only unambiguous once the
        // earlier tasks are gone.
        var tasks = priorities.Select((priority, i) => new Work(i + 1, priority)).ToArray();
        foreach (var task in tasks) pool.AddTask(task);
        return tasks;
    }

    [Fact]
    public void The_important_go_first_and_equals_in_order()
    {
        AddTasks(0, 5, 0, 5);
        // Task 2 already has priority 5; setting it again must not move it behind task 4.
        pool.ChangeTaskPriority(2, 5);
        AddAgents(4);
        pool.Update(0, 0);
        Assert.Equal([2, 4, 1, 3], started);
    }

    [Fact]
    public void A_changed_priority_puts_a_task_behind_its_new_equals()
    {
        AddTasks(5, 5, 0);
        pool.ChangeTaskPriority(3, 5);
        pool.ChangeTaskPriority(1, 6);
        // Task 3 joins the fives behind 2, then 1 rises to 6 and stays in front, which leaves the
        // priorities 6, 5, 5.
        Assert.Equal([1, 2, 3], pool.GetAllTaskInfos().Select(info => info.SerialId));
        Assert.All(pool.GetAllTaskInfos(), info => Assert.Equal(TaskStatus.Todo, info.Status));
    }

    [Fact]
    public void An_agent_is_free_again_the_frame_after_its_task_ended()
    {
        AddAgents(1);
        var tasks = AddTasks(0, 0);
        pool.Update(0, 0);
        tasks[0].Done = true;
        // A finished task is still listed as Done until the next update, which frees its agent and
        // starts task 2 in one go.
        Assert.Equal(TaskStatus.Done, pool.GetAllTaskInfos()[0].Status);
        pool.Update(0, 0);
        Assert.Equal([1, 2], started);
        Assert.Equal(0, pool.WaitingTaskCount);
    }

    [Fact]
    public void Whoever_has_to_wait_keeps_its_place()
    {
        AddAgents(2);
        var tasks = AddTasks(0, 0);
        tasks[0].Answer = StartTaskStatus.HasToWait;
        pool.Update(0, 0);
        Assert.Equal([1, 2], started);
        // Task 1 was offered once and is waiting again. Its refusal neither held up task 2 nor
        // kept an agent busy.
        Assert.Equal((1, 1, 1), (pool.WaitingTaskCount, pool.WorkingAgentCount, pool.FreeAgentCount));
    }

    [Fact]
    public void Tasks_may_be_removed_by_what_they_call()
    {
        AddAgents(3);
        var tasks = AddTasks(0, 0, 0);
        tasks[0].OnStart = () => Assert.True(pool.RemoveTask(1));
        // Task 2 removes itself and its neighbour in the middle of the round of updates, so the
        // pool must not go on to update task 3.
        tasks[1].OnUpdate = () => Assert.True(pool.RemoveTask(2) && pool.RemoveTask(3));
        tasks[2].OnUpdate = () => Assert.Fail("updated after its removal");
        pool.Update(0, 0);
        // Task 1 is gone from within its own start. The other two were started but not yet
        // updated, as an update comes first in the next frame.
        Assert.Equal((1, 2), (pool.FreeAgentCount, pool.WorkingAgentCount));
        pool.Update(0, 0);
        Assert.Equal((3, 0), (pool.FreeAgentCount, pool.WorkingAgentCount));
        Assert.False(pool.HaveDownTask(3));

        // Here the pool is emptied while it is still starting the task, and that agent must come
        // free as well.
        AddTasks(0)[0].OnStart = pool.RemoveAllTasks;
        pool.Update(0, 0);
        Assert.Equal((3, 0), (pool.FreeAgentCount, pool.WorkingAgentCount));
    }

    [Fact]
    public void An_agent_idle_for_five_minutes_goes()
    {
        var agent = AddAgents(1)[0];
        pool.Update(299, 299);
        pool.Paused = true;
        // Time in a paused pool does not count as idle: 299 and 1 make the 300 seconds, the 10
        // between them are left out.
        pool.Update(10, 10);
        Assert.False(agent.IsShut);
        pool.Paused = false;
        pool.Update(1, 1);
        Assert.True(agent.IsShut);
        Assert.Equal(0, pool.TotalAgentCount);
    }
}
