/*
 * Runs WebRequestManager against a small local server that sends back path, body and one header of
 * each request. Hear writes every event as serial number, code and text, where code 0 comes at the
 * start and 1 with the answer. The tests compare these lines to see in which order requests run
 * and which of them are heard at all.
 */
using System.Text;
using Awning.Tests;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Resources;

public sealed class WebRequestTests : GameTest
{
    readonly List<string> heard = [];
    /// <summary>
    /// Requests to /silent get no answer and keep their agent busy.
    /// </summary>
    readonly LocalServer server = new(request =>
        request.Path == "/silent" ? null : (200, $"{request.Path} {request.Body} {request.Headers.GetValueOrDefault("look")}"));

    public WebRequestTests()
    {
        AppSetting.VireRaziName = "Varnlake";
        KVNSDKManager.InitSDK();
    }

    static WebRequestManager Manager => WebRequestManager.Instance;

    void Hear(int code, GameFrameEventArgs args)
    {
        var told = (WebRequestBaseEventArgs)args;
        var what = args is WebRequestSuccessEventArgs success ? Encoding.UTF8.GetString(success.GetWebResponseBytes()) : $"{told.UserData}";
        heard.Add($"{told.SerialId} {code} {what}");
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Requests_of_one_frame_go_one_after_the_other()
    {
        Manager.SetRequestHeader("look", "sunny");
        Manager.AddWebRequest(server.Address + "/a", Hear);
        // The headers are taken when a request is added, so /a still goes out with its own
        // although they are cleared before it is sent.
        Manager.ClearRequestHeader();
        Manager.AddWebRequest(server.Address + "/b", "bread", Hear, "bag");
        Manager.AddWebRequest(server.Address + "/c", 7, Hear);
        Assert.Equal((1, 3), (Manager.TotalAgentCount, Manager.GetAllWebRequestInfos().Length));
        WaitForRequests();
        // There is one agent, so a request ends before the next begins. The 7 puts the third one
        // ahead of the two added earlier.
        Assert.Equal(["3 0 ", "3 1 /c  ", "1 0 ", "1 1 /a  sunny", "2 0 bag", "2 1 /b bread "], heard);
    }

    [Fact]
    public void A_callback_that_fails_is_called_no_more_and_frees_its_agent()
    {
        Manager.AddWebRequest(server.Address + "/a", (code, _) =>
        {
            heard.Add($"{code}");
            throw new InvalidOperationException("broken callback");
        });
        WaitForRequests();
        // Time enough for a second call, if the failed callback were still listed.
        Engine.StepFor(1);
        Assert.Equal(["0", "1"], heard);
        Assert.True(Lines.Have("broken callback"));
        Assert.Equal(1, Manager.FreeAgentCount);
    }

    [Fact]
    public void So_many_run_at_once_and_the_others_wait()
    {
        Manager.WorkingTaskCapacity = 3;
        var objects = 0;
        for (var i = 0; i < 5; i++)
        {
            Manager.AddWebRequest(server.Address + "/silent", Hear);
            Engine.Step();
            objects = Manager.Node.ChildCount;
        }
        Assert.Equal((3, 3, 2), (objects, Manager.WorkingAgentCount, Manager.WaitingTaskCount));
        // Its place goes to the fourth request in the next step, which leaves the fifth waiting.
        Assert.True(Manager.RemoveWebRequest(1) && !Manager.RemoveWebRequest(1));
        Engine.Step();
        Assert.Equal((3, 1), (Manager.WorkingAgentCount, Manager.WaitingTaskCount));
        Manager.RemoveAllWebRequests();
        Engine.StepFor(40);
        // The fifth never began and left no line. Removed requests are not heard of again, not
        // even 40 seconds later.
        Assert.Equal(["1 0 ", "2 0 ", "3 0 ", "4 0 "], heard);
    }
}
