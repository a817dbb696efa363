using GameFrame.Debugger;

namespace Varnlake.Tests.Debugging;

public class DebuggerManagerTests
{
    readonly DebuggerManager manager = new() { ActiveWindow = true };
    readonly List<string> calls = [];

    sealed class Page(string name, List<string> calls) : ScrollableDebuggerWindowBase
    {
        public override void Initialize(params object[] args) => calls.Add($"{name} starts");
        public override void Shutdown() => calls.Add($"{name} ends");
        public override void OnUpdate(float frameTime, float unscaledFrameTime) =>
            calls.Add($"{name} {frameTime} {unscaledFrameTime}");
        protected override void DrawScrollContent(IConsoleGui gui) { }
        public static string Size(long count) => GetByteLengthString(count);
    }

    Page Register(string path)
    {
        var page = new Page(path, calls);
        manager.RegisterDebuggerWindow(path, page);
        return page;
    }

    [Fact]
    public void Pages_stand_in_the_order_in_which_their_groups_came()
    {
        var system = Register("Information/System");
        Register("Profiler/Summary");
        var touch = Register("Information/Input/Touch");
        Register("A/");
        var root = manager.DebuggerWindowRoot;
        Assert.Equal(["Information", "Profiler", "A/"], root.GetDebuggerWindowNames());
        Assert.Same(touch, manager.GetDebuggerWindow("Information/Input/Touch"));
        Assert.Same(system, ((IDebuggerWindowGroup)root.SelectedWindow!).SelectedWindow);
        Assert.Null(manager.GetDebuggerWindow("Information/Touch"));
        Assert.Null(manager.GetDebuggerWindow(""));
    }

    [Theory]
    [InlineData(null, "Path is invalid.")]
    [InlineData("", "Path is invalid.")]
    [InlineData("A", "Debugger window has been registered.")]
    [InlineData("A/B", "Debugger window has been registered, can not create debugger window group.")]
    public void A_page_that_has_no_place_is_refused(string? path, string reason)
    {
        var page = Register("A");
        Fails(reason, () => manager.RegisterDebuggerWindow(path, new Page("new", calls)));
        Assert.Same(page, manager.GetDebuggerWindow("A"));
        Assert.Equal(["A starts"], calls);
    }

    [Fact]
    public void Only_the_chosen_page_is_updated()
    {
        string[] paths = ["Log", "Information/System", "Information/Input/Summary", "Information/Input/Touch"];
        foreach (var path in paths) Register(path);
        Assert.True(manager.SelectDebuggerWindow("Information/Input/Touch"));
        Assert.False(manager.SelectDebuggerWindow("Information/Nothing"));
        calls.Clear();
        manager.Update(0.1f, 0.2f);
        Assert.Equal(["Information/Input/Touch 0.1 0.2"], calls);

        Assert.True(manager.UnregisterDebuggerWindow("Information/Input/Touch"));
        Assert.False(manager.UnregisterDebuggerWindow("Information/Input/Touch"));
        manager.Update(0.1f, 0.2f);
        manager.Shutdown();
        manager.Update(0.1f, 0.2f);
        string[] ended = [paths[3], .. paths[..3]];
        Assert.Equal(ended.Select(path => path + " ends"), calls[1..]);
    }

    [Theory]
    [InlineData(-5, "-5 Bytes")]
    [InlineData(1023, "1023 Bytes")]
    [InlineData(1024, "1.00 KB")]
    [InlineData(1536, "1.50 KB")]
    [InlineData(1048575, "1024.00 KB")]
    [InlineData(1048576, "1.00 MB")]
    [InlineData(long.MaxValue, "8.00 EB")]
    public void Sizes_read_well(long count, string text) => Assert.Equal(text, Page.Size(count));
}
