using System.Text;

namespace GameFrame.AI;

/// <summary>One conversation with a service that answers chat messages. A build without such a service asks nobody.</summary>
public sealed class AIChat : IDisposable
{
    readonly Dictionary<int, AIChatRequest> requests = [];
    readonly AIPostData said = new();
    int lastId;
    bool isDisposed;

    static string Server => GameConst.Setting("Varnlake.ChatServer", "");
    static string Key => GameConst.Setting("Varnlake.ChatKey", "");

    /// <param name="question">Goes with all that was said before.</param>
    /// <param name="callback">Gets the reply, or what went wrong, in a later frame.</param>
    public void Ask(string question, Action<string>? callback)
    {
        if (isDisposed || Server == "") return;
        said.messages.Add(new AIPostData.MessagesData { role = "user", content = question });
        var request = WebRequest.Post(Server, Encoding.UTF8.GetBytes(JsonText.Write(said))).Header("Content-Type", "application/json");
        if (Key != "") request.Header("Authorization", "Bearer " + Key);
        AIChatRequest? asked = null;
        asked = Add(request.Send(), reply =>
        {
            // Nobody has said what went wrong.
            if (asked!.responseText != null) said.messages.Add(new AIPostData.MessagesData { role = "assistant", content = reply });
            callback?.Invoke(reply);
        });
    }

    public void Dispose()
    {
        foreach (var request in requests.Values) request.Dispose();
        requests.Clear();
        isDisposed = true;
    }

    internal AIChatRequest Add(WebRequest request, Action<string>? callback) =>
        requests[++lastId] = new AIChatRequest(lastId, request, callback);

    /// <summary>Once a frame.</summary>
    internal void Update()
    {
        if (requests.Count == 0) return;
        // Whoever is called back may ask again or end the conversation, and is called once, even if he fails.
        foreach (var request in requests.Values.ToArray())
            if (request.IsDone && requests.Remove(request.Id))
                using (request)
                    if (request.Check() == 1) request.CallBack();
    }
}
