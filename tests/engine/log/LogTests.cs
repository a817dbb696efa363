using System.Runtime.CompilerServices;

namespace Awning.Tests;

public class LogTests : Headless
{
    [Fact]
    public void A_worker_may_log_and_a_listener_may_log_again()
    {
        var threads = new List<int>();
        void Again(LogEntry e)
        {
            threads.Add(Environment.CurrentManagedThreadId);
            if (e.Message == "work") Log.Warning("heard");
        }
        Log.Written += Again;
        var worker = new Thread(() => Log.Info("work")) { IsBackground = true };
        worker.Start();
        Assert.True(worker.Join(5000));
        Log.Written -= Again;
        Assert.Equal([("work", LogKind.Info, false), ("heard", LogKind.Warning, true)],
            Logged.Select(l => (l.Message, l.Kind, l.Stack != "")));
        Assert.Equal([worker.ManagedThreadId, worker.ManagedThreadId], threads);
    }

    [Fact]
    public void The_same_failure_is_written_once_a_second_and_counted()
    {
        void Fail(string what) => Engine.Failures.Report(new InvalidOperationException(what), "here");
        for (var i = 0; i < 10; i++) Fail("a");
        Fail("b");
        Engine.Step(1.5);
        Fail("a");
        Assert.Equal(["here: a", "here: b", "here (9 more before): a"],
            Logged.Select(l => l.Message.Replace("InvalidOperationException: ", "")));
    }

    [Fact]
    public void A_full_disk_fails_nobody_who_logs()
    {
        if (!OperatingSystem.IsLinux()) return;
        Log.ToFile("/dev/full");
        Log.Info("too much");
        Log.ToFile("");
        Assert.Equal("too much", Assert.Single(Logged).Message);
    }

    /// <summary>What it does when nobody is there any more to read it.</summary>
    sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("Input/output error");
    }

    [Fact]
    public void A_closed_terminal_fails_nobody_who_logs()
    {
        var (errors, path) = (Console.Error, Path.Combine(Engine.Folders.Data, "last.log"));
        Log.ToFile(path);
        Console.SetError(new ClosedTerminal());
        Log.ToConsole = true;
        try { Log.Warning("look out"); }
        finally
        {
            Log.ToConsole = false;
            Console.SetError(errors);
            Log.ToFile("");
        }
        Assert.EndsWith("warning: look out", File.ReadAllText(path).TrimEnd());
    }

    [Fact]
    public void A_quiet_terminal_gets_warnings_only()
    {
        var (terminal, errors) = (Console.Out, Console.Error);
        using var said = new StringWriter();
        Console.SetOut(said);
        Console.SetError(said);
        (Log.ToConsole, Log.InfoToConsole) = (true, false);
        Log.Info("small talk");
        Log.Warning("look out");
        (Log.ToConsole, Log.InfoToConsole) = (false, true);
        Console.SetOut(terminal);
        Console.SetError(errors);
        Assert.Matches(@"^\S+ warning: look out\s*$", said.ToString());
    }

    [Fact]
    public void An_error_that_nobody_awaited_is_written()
    {
        UnhandledErrors.Watch();
        FailUnseen();
        for (var i = 0; i < 20 && Logged.Count == 0; i++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        Assert.Contains("lost", Assert.Single(Errors).Message);

        var thread = new Thread(() => throw new InvalidOperationException("in a thread"));
        thread.Start();
        thread.Join();
        Assert.Contains("in a thread", Logged[^1].Message);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static void FailUnseen() => Task.FromException(new InvalidOperationException("lost"));
}
