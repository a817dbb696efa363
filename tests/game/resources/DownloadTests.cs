/*
 * Downloads real bytes from a local HTTP server through DownloadManager and checks the order of
 * its events, the files on disk and the number of agents. The constructor starts the server and
 * writes each start, success and failure into heard, which the tests compare as text. Pour answers
 * the requests and picks a behaviour by path: whole, short, missing or dripping. Wait steps the
 * engine until the manager has no work left, so a test adds downloads, waits and then looks at
 * heard. The last two tests cover the bundle lookup in ResourcesModule and the speed counter.
 */
using System.Text;
using Awning.Tests;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Resources;

/// <summary>Files from a server on this machine.</summary>
public sealed class DownloadTests : GameTest
{
    const int Length = 3 << 20;

    /// <summary>
    /// The values run 0, 2, 4, 7 and so on, so bytes that are lost or out of place show up when the
    /// files are compared.
    /// </summary>
    readonly byte[] file = [.. Enumerable.Range(0, Length).Select(i => (byte)(i * 7 / 3))];
    readonly List<string> heard = [];
    readonly List<string> headers = [];
    readonly LocalServer server;
    readonly string path;

    public DownloadTests()
    {
        AppSetting.VireRaziName = "Varnlake";
        KVNSDKManager.InitSDK();
        server = new LocalServer(_ => (404, "")) { Pour = Pour };
        // The folder "new" doesn't exist yet, and several tests never create it, so the manager
        // has to.
        path = Path.Combine(AppFolders.Persistent, "new", "goods.bundle");
        Manager.DownloadStart += (_, start) => heard.Add($"start {start.SerialId} {start.UserData}");
        Manager.DownloadSuccess += (_, end) => heard.Add($"success {end.SerialId} {end.CurrentLength}");
        Manager.DownloadFailure += (_, end) => heard.Add($"failure {end.SerialId} {end.ErrorMessage}");
    }

    static DownloadManager Manager => DownloadManager.Instance;

    async Task<bool> Pour(LocalServer.Request request, Stream body)
    {
        // Requests can be served at the same time and away from the test's thread, hence the lock.
        lock (headers) headers.AddRange(request.Headers.Keys);
        // Returning false leaves the request to the handler given to the server's constructor,
        // which answers 404.
        if (request.Path == "/missing") return false;
        // The header promises the full length for /short too. The body then stops at half, and
        // that is what the client must notice.
        await body.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {Length}\r\nConnection: close\r\n\r\n"));
        // Nobody waits for the rest of it.
        for (var i = 0; request.Path == "/dripping"; i++)
        {
            // One byte at a time with a pause between keeps data coming, so the download has to
            // run into its timeout even though the connection is alive.
            await body.WriteAsync(file.AsMemory(i, 1));
            await Task.Delay(1);
        }
        await body.WriteAsync(request.Path == "/short" ? file.AsMemory(0, Length / 2) : file);
        return true;
    }

    /// <summary>The game's time must not run ahead of the server's.</summary>
    void Wait(double step = 0.001)
    {
        // Both counts must reach 0, so a task that never ended, or a manager left paused, would
        // keep this loop running.
        while (Manager.WorkingAgentCount + Manager.WaitingTaskCount > 0)
        {
            Engine.Step(step);
            Thread.Sleep(1);
        }
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void The_old_file_stays_until_the_new_one_is_whole()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, "old");
        // This leftover must not end up in the result. If the new bytes were added behind it, the
        // comparison with the sent file would fail.
        File.WriteAllText(path + ".download", "what an earlier run has left");
        HttpManager.Instance.SetToken("secret");
        var most = 0L;
        Manager.DownloadUpdate += (_, update) =>
        {
            most = update.CurrentLength;
            // The old content must still be readable at the target while the bytes arrive, so they
            // have to be collected elsewhere until the end.
            Assert.Equal("old", File.ReadAllText(path));
        };
        Assert.Equal(1, Manager.AddDownload(path, server.Address + "/goods", 0, "bag"));
        // The lookup gives the serial number of a task with exactly this address, or -1; the
        // server's bare address doesn't match.
        Assert.Equal((1, -1), (Manager.HaveDownTask(server.Address + "/goods"), Manager.HaveDownTask(server.Address)));
        Wait();
        Assert.Equal(["start 1 bag", $"success 1 {Length}"], heard);
        Assert.Equal((Length, -1), (most, Manager.HaveDownTask(server.Address + "/goods")));
        Assert.Equal(file, File.ReadAllBytes(path));
        Assert.False(File.Exists(path + ".download"));
        // The token set on HttpManager belongs to the game's own requests and must not travel with
        // a download.
        Assert.DoesNotContain("token", headers);
        // An exception inside a listener doesn't reach the test by itself, so a failed assertion
        // in the DownloadUpdate handler would have to show up here.
        Assert.Equal(0, Engine.Failures.Count);
    }

    [Theory]
    [InlineData("/short", "ended prematurely")]
    [InlineData("/missing", "404")]
    [InlineData("/dripping", "Timeout")]
    public void A_download_that_fails_does_so_once_and_leaves_the_old_file(string address, string why)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, "old");
        Manager.Timeout = address == "/dripping" ? 0.2f : 300;
        Manager.AddDownload(path, server.Address + address);
        Wait();
        // The extra second gives a second failure event or a retry the time to appear; heard must
        // hold one start and one failure.
        Engine.StepFor(1);
        Assert.Equal(2, heard.Count);
        Assert.Contains(why, heard[1]);
        Assert.Equal("old", File.ReadAllText(path));
        Assert.Equal(-1, Manager.HaveDownTask(server.Address + address));
    }

    [Fact]
    public void Nothing_that_listeners_do_holds_up_an_agent()
    {
        Manager.DownloadSuccess += (_, _) => throw new InvalidOperationException("broken listener");
        Manager.DownloadStart += (_, start) =>
        {
            // The second download is removed from inside its own start event. It must end without
            // a success or failure, and its agent must be free for the third.
            if (start.SerialId == 2) Manager.RemoveAllDownloads();
        };
        Manager.AddDownload(path, server.Address + "/goods");
        Wait();
        Assert.True(Lines.Have("broken listener"));
        Manager.AddDownload(path, server.Address + "/goods");
        Wait();
        // Still a single agent after a throwing listener and a removal, so the same one was given
        // back and used again.
        Assert.Equal((1, 1), (Manager.TotalAgentCount, Manager.FreeAgentCount));
        Manager.AddDownload(path, server.Address + "/goods");
        Wait();
        Assert.Equal(["start 1 ", $"success 1 {Length}", "start 2 ", "start 3 ", $"success 3 {Length}"], heard);
    }

    [Fact]
    public void Many_run_at_once_but_never_two_into_one_file()
    {
        // Tasks 1 and 2 share a target file and task 3 has its own. Task 2 has priority 5 and
        // therefore goes before task 1.
        Manager.AddDownload(path, server.Address + "/short");
        Manager.AddDownload(path, server.Address + "/goods", 5);
        Manager.AddDownload(path + 2, server.Address + "/goods");
        Assert.Equal((3, 3), (Manager.TotalAgentCount, Manager.WaitingTaskCount));
        Manager.Paused = true;
        Engine.StepFor(1);
        // While the manager is paused, waiting tasks don't start, however much time passes.
        Assert.Empty(heard);
        Manager.Paused = false;
        Engine.Step();
        // The more important one goes first, and the other one to that file stands back.
        Assert.Equal(["start 2 ", "start 3 "], heard);
        // A running download that is removed brings no further event, so "start 3" has no
        // counterpart in heard.
        Assert.True(Manager.RemoveDownload(3));
        Wait();
        Assert.Equal(["start 2 ", "start 3 ", $"success 2 {Length}", "start 1 "], heard[..4]);
        // The fifth entry is the failure of task 1, whose body stops halfway. The file keeps the
        // full length that task 2 wrote.
        Assert.Equal((5, file.Length), (heard.Count, File.ReadAllBytes(path).Length));
        // Thirty more targets ask for more agents than are allowed; the number stops at 21.
        for (var i = 0; i < 30; i++) Manager.AddDownload($"{path}{i}", server.Address + "/goods");
        Assert.Equal(21, Manager.TotalAgentCount);
    }

    [Fact]
    public void Scenes_change_while_it_loads()
    {
        Manager.Timeout = 10;
        for (var i = 1; i <= 2; i++)
        {
            Manager.AddDownload(path, server.Address + "/goods");
            Engine.Step();
            // The scene is replaced while bytes are still on their way. The second round shows
            // that downloads also start properly after such a change.
            Engine.Scenes.Replace("next");
            Wait();
        }
        Assert.Equal(["start 1 ", $"success 1 {Length}", "start 2 ", $"success 2 {Length}"], heard);
        Assert.Equal(1, Manager.TotalAgentCount);
    }

    sealed class Shop(string address, string path) : IBundleServices
    {
        public bool CheckContentIntegrity(string name) => true;
        public bool CheckHaveLocalAsset(string name) => name == "here";
        /// <summary>
        /// "lost" gets an empty address and so has nowhere to come from; other names are appended
        /// to the server's address.
        /// </summary>
        public BundleAssetInfo GetAssetBundleInfo(string name) => new(name, path, name == "lost" ? "" : address + name, 1, false);
        public RawAssetInfo GetRawAssetInfo(string name) => new(name, "");
    }

    [Fact]
    public void A_bundle_is_fetched_once_unless_it_is_here_or_nowhere()
    {
        var module = GameFrameEntry.GetModule<ResourcesModule>();
        module.bundleServices = new Shop(server.Address + "/", path);
        Assert.Equal((-1, -1), (module.DownloadAsset("here", 0), module.DownloadAsset("lost", 0)));
        Assert.True(Lines.Have("[lost] can't be downloaded"));
        // The second request finds the first still waiting and returns its number, so one task
        // with priority 3 is in the list.
        Assert.Equal((1, 1), (module.DownloadAsset("missing", 3), module.DownloadAsset("missing", 3)));
        Assert.Equal([3], Manager.GetAllDownloadInfos().Select(info => info.Priority));
        Wait();
        // It has failed, so it can be asked for again.
        Assert.Equal(2, module.DownloadAsset("missing", 0));
    }

    [Fact]
    public void Speed_is_that_of_the_last_ten_seconds()
    {
        var counter = new DownloadCounter(1, 10);
        counter.RecordDownloadedLength(0);
        counter.RecordDownloadedLength(500);
        for (var second = 1; second <= 4; second++) counter.Update(0, 1);
        // 500 bytes over the 4 seconds so far give 125. With 1500 more, 2000 over 5 seconds give
        // 400.
        Assert.Equal(125, counter.CurrentSpeed);
        counter.RecordDownloadedLength(1500);
        counter.Update(0, 1);
        Assert.Equal(400, counter.CurrentSpeed);
        for (var second = 6; second <= 10; second++) counter.Update(0, 1);
        // By second 10 the first 500 bytes have left the window, and 1500 over 10 seconds give
        // 150. By second 14 those have left it as well.
        Assert.Equal(150, counter.CurrentSpeed);
        for (var second = 11; second <= 14; second++) counter.Update(0, 1);
        Assert.Equal(0, counter.CurrentSpeed);
        Fails("Update interval is invalid.", () => _ = new DownloadCounter(0, 10));
    }
}
