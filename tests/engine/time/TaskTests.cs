/*
 * Checks how tasks and threads meet the engine: awaited answers come back on the main thread
 * during a step, and scene objects refuse use from other threads. The id of the main thread is
 * kept when the test object is made, and each continuation is compared with it.
 */
namespace Awning.Tests;

public class TaskTests : Headless
{
    [Fact]
    public void A_known_answer_costs_no_frame_and_others_come_back_to_the_main_thread()
    {
        var lines = new List<string>();
        async Task Load(string name, Task<int> answer)
        {
            var value = await answer;
            lines.Add($"{name} {value} in {Engine.Clock.Frame}, {Environment.CurrentManagedThreadId == main}");
        }
        // Awaiting a finished task goes straight on, so the line is there before any step, in
        // frame 0.
        Load("known", Task.FromResult(1)).Forget();
        Assert.Equal(["known 1 in 0, True"], lines);

        // The option keeps SetResult from running the continuation directly on the thread that
        // sets the result.
        var elsewhere = new TaskCompletionSource<int>(TaskCreationOptions.RunContinuationsAsynchronously);
        Load("read", Engine.Background.Run(() => 2)).Forget();
        Load("other thread", elsewhere.Task).Forget();
        Load("failed", Engine.Background.Run<int>(() => throw new InvalidOperationException("no file"))).Forget("loading");
        var thread = new Thread(() => elsewhere.SetResult(3));
        thread.Start();
        // Joining makes sure that the answer is there before the frame is stepped.
        thread.Join();
        Assert.True(Engine.Background.Await(60), "The next frame waits although there is an answer.");
        Engine.StepFor(0.1);
        Assert.False(Engine.Background.Await(60));
        // The two answers may arrive in either order, hence the sorting, but both belong to the
        // first frame. The failed load adds no line and shows up as an error with the name given
        // to Forget.
        Assert.Equal(["other thread 3 in 1, True", "read 2 in 1, True"], lines[1..].Order());
        Assert.Equal("loading: InvalidOperationException: no file", Assert.Single(Errors).Message);
    }

    readonly int main = Environment.CurrentManagedThreadId;

    [Fact]
    public void Scene_objects_belong_to_the_main_thread()
    {
        var node = new RectNode("node");
        var label = node.Add(new Label("x"));
        var errors = new List<Exception?>();
        var thread = new Thread(() =>
        {
            foreach (var use in (Action[])[
                () => new Node(), () => node.LocalPosition = Vector3.One, () => node.Add<Image>(), () => label.Text = "y",
                node.DestroyNow])
                errors.Add(Record.Exception(use));
        });
        thread.Start();
        thread.Join();
        Assert.All(errors, e => Assert.IsType<InvalidOperationException>(e));
        // The refused DestroyNow must not have taken effect before it threw.
        Assert.True(node.Exists());
    }
}
