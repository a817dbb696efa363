using System.Net.Http.Headers;

namespace Awning;

/// <summary>
/// A request over the web, polled once a frame. A network error and an error status are failures with a text and without a body.
/// It has no time-out of its own. Paths of the content folder work too.
/// </summary>
public sealed class WebRequest : IDisposable
{
    static readonly HttpClient Client = new() { Timeout = Timeout.InfiniteTimeSpan };

    readonly Dictionary<string, string> headers = new(StringComparer.OrdinalIgnoreCase);
    readonly CancellationTokenSource abort = new();
    readonly string address;
    readonly byte[]? body;
    long received;
    bool isDisposed;

    WebRequest(string address, byte[]? body) => (this.address, this.body) = (address, body);

    public static WebRequest Get(string address) => new(address, null);
    public static WebRequest Post(string address, byte[] body) => new(address, body);

    public bool IsDone { get; private set; }

    /// <summary>Nothing of it runs any more, whether it was answered or ended before.</summary>
    internal bool IsOver { get; private set; }
    public long Received => Interlocked.Read(ref received);

    /// <summary>Empty when all went well.</summary>
    public string Error { get; private set; } = "";
    public byte[] Body { get; private set; } = [];

    /// <summary>Gets the body piece by piece, on the main thread, instead of keeping it.</summary>
    public Action<byte[]>? OnChunk { get; init; }

    /// <summary>A later one of a name replaces the earlier.</summary>
    public WebRequest Header(string name, string value)
    {
        headers[name] = value;
        return this;
    }

    public WebRequest Send()
    {
        Run().Forget($"request to {address}");
        return this;
    }

    async Task Run()
    {
        try { await Receive(); }
        catch (Exception) when (isDisposed) { return; }
        // Whatever went wrong, also in the receiver of the pieces: who polls must hear of an end.
        catch (Exception e) { Error = e.Message; }
        finally { IsOver = true; }
        if (!isDisposed) IsDone = true;
    }

    async Task Receive()
    {
        if (!address.Contains("://", StringComparison.Ordinal) || address.StartsWith("file://", StringComparison.Ordinal))
        {
            await using var file = File.OpenRead(address.Replace("file://", ""));
            await Read(file);
            return;
        }
        using var request = new HttpRequestMessage(body == null ? HttpMethod.Get : HttpMethod.Post, address);
        if (body != null) request.Content = new ByteArrayContent(body);
        foreach (var (name, value) in headers)
        {
            if (name.Equals("Content-Type", StringComparison.OrdinalIgnoreCase) && request.Content != null)
                request.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(value);
            else request.Headers.TryAddWithoutValidation(name, value);
        }
        using var response = await Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, abort.Token);
        if (!response.IsSuccessStatusCode)
            throw new HttpRequestException($"HTTP {(int)response.StatusCode} {response.ReasonPhrase}");
        await using var stream = await response.Content.ReadAsStreamAsync(abort.Token);
        await Read(stream);
    }

    async Task Read(Stream stream)
    {
        using var whole = new MemoryStream();
        var buffer = new byte[64 * 1024];
        while (await stream.ReadAsync(buffer, abort.Token) is > 0 and var count)
        {
            Interlocked.Add(ref received, count);
            if (OnChunk != null) OnChunk(buffer[..count]);
            else whole.Write(buffer, 0, count);
        }
        Body = whole.ToArray();
    }

    /// <summary>Ends it without an answer.</summary>
    public void Dispose()
    {
        if (isDisposed) return;
        isDisposed = true;
        abort.Cancel();
    }
}
