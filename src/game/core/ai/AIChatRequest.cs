using System.Text;

namespace GameFrame.AI;

/// <summary>A question on its way. To be polled until it has ended, then asked to call back.</summary>
public sealed class AIChatRequest(int id, WebRequest request, Action<string>? callBack) : IDisposable
{
    readonly int m_id = id;
    WebRequest? m_webRequest = request;
    Action<string>? m_callBack = callBack;

    internal int Id => m_id;
    internal bool IsDone => m_webRequest is { IsDone: true };

    /// <summary>The whole answer, once it is there.</summary>
    public string? responseText { get; internal set; }

    /// <returns>0 under way, 1 answered, 2 failed; then the caller has been told.</returns>
    public int Check()
    {
        if (m_webRequest is not { IsDone: true } done) return 0;
        if (done.Error != "")
        {
            m_callBack?.Invoke($"<color=#FF0500>[AI:]错误[{done.Error}]</color>");
            return 2;
        }
        responseText = Encoding.UTF8.GetString(done.Body);
        return 1;
    }

    /// <summary>Hands over the first choice. An answer without one is only written to the log.</summary>
    public void CallBack()
    {
        string reply;
        try { reply = JsonText.ReadObject<AIRespondData>(responseText ?? "")!.choices![0].message!.content!; }
        catch (Exception error)
        {
            Log.Warning("解析服务器数据错误：" + error);
            return;
        }
        m_callBack?.Invoke(reply);
    }

    public void Dispose()
    {
        m_callBack = null;
        m_webRequest?.Dispose();
        m_webRequest = null;
    }
}
