using System.Net.Http.Headers;

namespace Awning;

/// <summary>
/// A request over the web, polled once a frame. A network error and an error status are failures with a text and without a body.
/// It has no time-out of its own. Paths of the content folder work too. The work is done on other threads;
/// only what this program answers itself comes with a frame.
/// </summary>
public sealed class WebRequest : IDisposable
{
    /// <summary>No answer is longer. One that never ends would fill the memory.</summary>
    const long Longest = 16 << 20;

    static readonly HttpClient Client = new() { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = Longest };

    readonly Dictionary<string, string> headers = new(StringComparer.OrdinalIgnoreCase);
    readonly CancellationTokenSource abort = new();
    readonly string address;
    readonly byte[]? body;
    volatile bool isOver, isDisposed;

    WebRequest(string address, byte[]? body) => (this.address, this.body) = (address, body);

    public static WebRequest Get(string address) => new(address, null);
    public static WebRequest Post(string address, byte[] body) => new(address, body);

    public bool IsDone => isOver && !isDisposed;

    /// <summary>Empty when all went well.</summary>
    public string Error { get; private set; } = "";
    public byte[] Body { get; private set; } = [];

    /// <summary>A later one of a name replaces the earlier.</summary>
    public WebRequest Header(string name, string value)
    {
        headers[name] = value;
        return this;
    }

    public WebRequest Send()
    {
        if (Engine.IsRunning && Engine.Current.LocalHosts.Ask(address, headers, body) is { } work) Engine.Current.Background.Run(work, End);
        else Task.Run(Run);
        return this;
    }

    void End(Task<byte[]> answer)
    {
        if (answer.IsCompletedSuccessfully) Body = answer.Result;
        else Error = answer.Exception!.InnerException!.Message;
        isOver = true;
    }

    async Task Run()
    {
        try { Body = await Receive(); }
        // Whatever went wrong: who polls must hear of an end.
        catch (Exception e) { Error = e.Message; }
        // Last, since it tells that the rest can be read.
        isOver = true;
    }

    async Task<byte[]> Receive()
    {
        if (!address.Contains("://", StringComparison.Ordinal) || address.StartsWith("file://", StringComparison.Ordinal))
            return await File.ReadAllBytesAsync(address.Replace("file://", ""), abort.Token);
        using var request = new HttpRequestMessage(body == null ? HttpMethod.Get : HttpMethod.Post, address);
        // The client library knows a type only together with a body, if an empty one.
        if (body != null || headers.ContainsKey("Content-Type")) request.Content = new ByteArrayContent(body ?? []);
        // As they are written: the library would put a blank into some.
        foreach (var (name, value) in headers)
        {
            HttpHeaders part = name.Equals("Content-Type", StringComparison.OrdinalIgnoreCase) ? request.Content!.Headers : request.Headers;
            part.TryAddWithoutValidation(name, value);
        }
        using var response = await Client.SendAsync(request, abort.Token);
        RefuseErrors(response);
        return await response.Content.ReadAsByteArrayAsync(abort.Token);
    }

    internal static void RefuseErrors(HttpResponseMessage response)
    {
        if (!response.IsSuccessStatusCode)
            throw new HttpRequestException($"HTTP {(int)response.StatusCode} {response.ReasonPhrase}");
    }

    /// <summary>Ends it without an answer.</summary>
    public void Dispose()
    {
        if (isDisposed) return;
        isDisposed = true;
        abort.Cancel();
    }
}
