using System.Globalization;
using System.Text;

namespace Awning.Tests;

public class OutsideTests : Headless
{
    [Theory]
    [InlineData("de-DE")]
    [InlineData("fr-FR")]
    public void Settings_read_the_same_in_every_language(string system)
    {
        var path = Path.Combine(Engine.Folders.Data, "s.json");
        Engine.Dispose();
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(system);
        using var engine = new Engine();
        var written = "";
        var thread = new Thread(() => written = 0.5f.ToString());
        thread.Start();
        thread.Join();
        Assert.Equal(("0.5", "0.5"), (written, 0.5f.ToString()));
        var settings = new SavedValues(path);
        settings.Set("volume", 0.5f);
        settings.Set("language", 4);
        settings.Set("language", "en");
        settings.Save();
        var again = new SavedValues(path);
        Assert.Equal((0.5f, "en", 7), (again.GetFloat("volume"), again.GetText("language"), again.GetInt("language", 7)));
        again.Delete("volume");
        Assert.False(again.Has("volume"));
    }

    [Fact]
    public void Web_requests_fail_without_a_body_and_stay_silent_when_ended()
    {
        using var server = new LocalServer(request => request.Path switch
        {
            "/good" => (200, "you said " + request.Body),
            "/bad" => (404, "not here"),
            _ => null,
        });
        var good = WebRequest.Post($"{server.Address}/good", "hello"u8.ToArray()).Header("Content-Type", "text/plain").Send();
        var bad = WebRequest.Get($"{server.Address}/bad").Send();
        var open = WebRequest.Get($"{server.Address}/silent").Send();
        var ended = WebRequest.Get($"{server.Address}/silent").Send();
        ended.Dispose();
        Assert.True(SpinWait.SpinUntil(() => good.IsDone && bad.IsDone, TimeSpan.FromSeconds(30)));
        Assert.Equal("you said hello", Encoding.UTF8.GetString(good.Body));
        Assert.Contains("404", bad.Error);
        Assert.Empty(bad.Body);
        Assert.False(open.IsDone || ended.IsDone);
        open.Dispose();
        Assert.Empty(Errors);
    }

    /// <summary>Somebody else may stand behind the address of a server.</summary>
    [Fact]
    public void An_answer_that_never_ends_fills_no_memory()
    {
        var sent = 0L;
        using var server = new LocalServer(_ => null)
        {
            Pour = async (_, body) =>
            {
                await body.WriteAsync("HTTP/1.1 200 OK\r\n\r\n"u8.ToArray());
                for (var piece = new byte[1 << 20]; ; Interlocked.Add(ref sent, piece.Length)) await body.WriteAsync(piece);
            },
        };
        using var whole = WebRequest.Get(server.Address).Send();
        Assert.True(SpinWait.SpinUntil(() => whole.IsDone, TimeSpan.FromSeconds(60)));
        Assert.NotEqual("", whole.Error);
        Assert.InRange(sent, 0, 40 << 20);

        // One that is taken in pieces waits for whoever takes them.
        sent = 0;
        using var inPieces = new WebDownload(server.Address);
        Assert.True(SpinWait.SpinUntil(() => inPieces.Waiting == 32, TimeSpan.FromSeconds(60)));
        Thread.Sleep(300);
        Assert.InRange(sent, 0, 20 << 20);
        Assert.True(inPieces.TryTake(out _) && !inPieces.IsDone);
    }

    [Fact]
    public void A_host_of_the_program_itself_answers_in_the_next_frame()
    {
        Engine.LocalHosts.Add("inside.test", (path, _, body) => () =>
            path == "/good?a" ? [.. body ?? [], 7] : throw new InvalidOperationException("no such path"));
        var good = WebRequest.Post("http://inside.test/good?a", [5]).Send();
        var bad = WebRequest.Get("http://inside.test/bad").Send();
        Assert.False(good.IsDone || bad.IsDone);
        Engine.Step();
        Assert.True(good.IsDone && bad.IsDone);
        Assert.Equal([5, 7], good.Body);
        Assert.Equal(("no such path", 0), (bad.Error, bad.Body.Length));
    }
}
