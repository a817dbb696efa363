using System.Text;
using Awning.Tests;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Net;

public sealed class HttpTests : SavedGameTest
{
    sealed class Shop : BaseHttpNetTransmitter;

    sealed class Order : IRequesData
    {
        public string? name = null;
        public int count = 2;
    }

    const int Silent = 4;

    readonly List<string> heard = [];
    readonly LocalServer server;
    readonly Shop shop;

    public HttpTests()
    {
        server = new LocalServer(request => request.Path switch
        {
            "/good" => (200, $$"""{"code":0,"msg":"{{Describe(request)}}"}"""),
            "/refused" => (200, """{"code":1005,"msg":"no"}"""),
            "/hotel" => (200, "<html>{}</html>"),
            "/missing" => (404, "{}"),
            _ => null,
        })
        { Pour = Pour };
        shop = HttpManager.Instance.CreateTransmotter<Shop>("");
        MsgDispatcher.AddEventListener("GF_HttpWebRequestError", what => heard.Add("failed " + what![1]));
        MsgDispatcher.AddEventListener("GF_HttpServerErrorCode", what => heard.Add($"refused {what![0]} {what[1]}"));
        string[] paths = ["/good", "/refused", "/hotel", "/missing", "/silent", "/cut", "/endless"];
        for (var i = 0; i < paths.Length; i++) shop.AddHttpProtocol(i, server.Address + paths[i], Hear);
    }

    /// <summary>Lines that break off, and servers that never stop talking.</summary>
    static async Task<bool> Pour(LocalServer.Request request, Stream answer)
    {
        if (request.Path is not ("/cut" or "/endless")) return false;
        var length = request.Path == "/cut" ? "Content-Length: 500\r\n" : "";
        await answer.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\n{length}\r\n{{\"code\":0,"));
        while (request.Path == "/endless") await answer.WriteAsync(new byte[1 << 20]);
        return true;
    }

    static string Describe(LocalServer.Request request) =>
        $"{request.Body.Length} {request.Headers.GetValueOrDefault("Content-Type")}";

    void Hear(string reply) => heard.Add(BaseHttpNetTransmitter.ReadReply<IResponseData>(reply)!.msg!);

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(0, "0 application/json;charset=UTF-8")]
    [InlineData(1, "refused 1005 no", "no")]
    [InlineData(2, "failed /hotel")]
    [InlineData(3, "failed /missing")]
    [InlineData(Silent, "failed /silent")]
    [InlineData(5, "failed /cut")]
    [InlineData(6, "failed /endless")]
    [InlineData(7)]
    public void Every_request_ends_and_whoever_has_to_know_hears_of_it(int protocol, params string[] expected)
    {
        if (protocol == Silent) WebRequestManager.Instance.Timeout = 0.1f;
        shop.Send(protocol);
        WaitForRequests();
        Assert.Equal(expected, heard.Select(line => line.Replace(server.Address, "")));
    }

    /// <summary>The answer has come meanwhile.</summary>
    [Fact]
    public void A_program_that_stood_for_a_while_gives_no_request_up()
    {
        shop.Send(0);
        Engine.Step();
        Engine.Step(100);
        WaitForRequests();
        Assert.Equal(["0 application/json;charset=UTF-8"], heard);
    }

    [Fact]
    public void Anybody_may_add_a_protocol_and_listen_to_its_replies()
    {
        var http = HttpManager.Instance;
        http.Init(server.Address);
        HttpUrl.AddUrl(500, "/good", withRoot: true);
        HttpUrl.AddUrl(500, "/missing", withRoot: true);
        HttpNetAcion.AddResponseAction(500, _ => heard.Add("first"));
        HttpNetAcion.AddResponseAction(500, Hear);
        http.Send(500, new Order());
        WaitForRequests();
        Assert.Equal(["first", "23 application/json;charset=UTF-8"], heard);

        HttpNetAcion.RemoveResponseActcion(500, Hear);
        http.Send(500);
        // Nobody knows the one, and the other lacks what it is about.
        http.Send(501);
        http.Send((int)HttpProtocolType.Version, new Order());
        WaitForRequests();
        Assert.Equal(3, heard.Count);
        http.Dispose();
        http.Send(500);
        Assert.Equal(0, WebRequestManager.Instance.Count);
    }

    [Fact]
    public void The_first_address_of_a_protocol_counts_and_none_is_left_at_the_end()
    {
        shop.AddHttpProtocol(0, server.Address + "/missing", null);
        shop.Send(0, new Order());
        WaitForRequests();
        Assert.Equal(["23 application/json;charset=UTF-8"], heard);
        shop.Dispose();
        shop.Send(0);
        Assert.Equal(0, WebRequestManager.Instance.Count);
    }

    /// <summary>One upload waits for the end of the other, and nothing would be kept any more.</summary>
    [Fact]
    public void A_listener_that_fails_over_an_answer_holds_up_no_later_upload()
    {
        var sent = new List<string>();
        using var accounts = new LocalServer(request =>
        {
            sent.Add(request.Body);
            return (200, """{"code":500,"msg":"full"}""");
        });
        HttpManager.Instance.Init(accounts.Address);
        var fails = true;
        MsgDispatcher.AddEventListener("GF_HttpServerErrorCode", _ =>
        {
            if (fails) throw new InvalidOperationException("a window that is gone");
        });
        Upload("old");
        fails = false;
        Upload("new");
        Assert.Contains("new", sent[^1]);

        void Upload(string text)
        {
            HttpManager.Instance.QueueDataUpload("GameModel", text);
            for (var i = 0; i < 40 && WebRequestManager.Instance.Count == 0; i++) Engine.Step(1);
            WaitForRequests();
        }
    }
}
