/*
 * Checks how answers of the chat service reach the caller, from parsing one text to whole
 * conversations with a local server. Replies of every kind, errors included, are collected in one
 * list by the callback. Requests advance only as the engine steps, so the tests step until the
 * expected reply has come.
 */
using Awning.Tests;
using GameFrame.AI;

namespace Varnlake.Tests.Core;

public sealed class AIChatTests : GameTest
{
    readonly List<string> replies = [];

    /// <summary>
    /// Sets the answer by hand and sends nothing, so CallBack can be tried on the text alone.
    /// </summary>
    AIChatRequest Answered(string text) => new(1, WebRequest.Get(""), replies.Add) { responseText = text };

    [Fact]
    public void Only_an_answer_with_a_choice_reaches_the_caller()
    {
        Answered("""{"id":"7","choices":[{"index":0,"message":{"role":"assistant","content":"Three of a kind."}}]}""").CallBack();
        Assert.Equal(["Three of a kind."], replies);
        // Each of the four texts lacks a usable choice in another way; each is logged once and
        // none adds a reply.
        foreach (var bad in (string[])["""{"choices":[]}""", "{}", "<html>", ""]) Answered(bad).CallBack();
        Assert.Single(replies);
        Assert.Equal(4, Lines.Times("解析服务器数据错误："));
    }

    [Fact]
    public void A_failed_request_tells_why()
    {
        using var request = new AIChatRequest(1, WebRequest.Get("http://127.0.0.1:1/").Send(), replies.Add);
        while (request.Check() == 0) Engine.Step();
        Assert.StartsWith("<color=#FF0500>[AI:]错误[", Assert.Single(replies));
    }

    [Fact]
    public void A_caller_who_fails_is_told_once()
    {
        // Both callbacks throw. The second must still be called, and the extra .2 seconds would
        // show a request that is kept after its failure and calls again.
        var chat = AIMgr.Instance.CreateAIChat();
        for (var i = 0; i < 2; i++)
            chat.Add(WebRequest.Get("http://127.0.0.1:1/").Send(), reply =>
            {
                replies.Add(reply);
                throw new InvalidOperationException("no window");
            });
        while (replies.Count < 2) Engine.Step();
        Engine.StepFor(.2);
        Assert.Equal(2, replies.Count);
    }

    [Fact]
    public void Only_what_was_said_goes_along_with_the_next_question()
    {
        var asked = new List<string>();
        using var server = new LocalServer(request =>
        {
            asked.Add(request.Body);
            // Only the first question meets an error; the later ones are answered.
            return asked.Count == 1 ? (500, "") : (200, """{"choices":[{"message":{"content":"The upper one."}}]}""");
        });
        AppContext.SetData("Varnlake.ChatServer", server.Address);
        try
        {
            var chat = AIMgr.Instance.CreateAIChat();
            for (var question = 1; question <= 3; question++)
            {
                chat.Ask("Which shelf?", replies.Add);
                while (replies.Count < question) Engine.Step();
            }
        }
        finally { AppContext.SetData("Varnlake.ChatServer", null); }
        Assert.Contains("500", replies[0]);
        var said = JsonText.ReadObject<AIPostData>(asked[2])!.messages.Select(message => message.content);
        // The third request carries both earlier questions, but of the replies only the real
        // answer: the error text of the first is left out.
        Assert.Equal(["Which shelf?", "Which shelf?", "The upper one.", "Which shelf?"], said);
    }

    [Fact]
    public void A_build_without_a_service_asks_nobody()
    {
        var chat = AIMgr.Instance.CreateAIChat();
        chat.Ask("Which shelf?", replies.Add);
        Engine.StepFor(.2);
        Assert.Empty(replies);
        // The use of Instance above has made the first manager, so this one is the surplus: it is
        // logged and its node is gone after a step.
        new Node("second").Add<AIMgr>();
        Engine.Step();
        Assert.True(Lines.Have("场景里面有多个AIMgr") && Engine.Scenes.Find("second") == null);
    }
}
