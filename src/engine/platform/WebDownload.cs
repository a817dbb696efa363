using System.Net.Http.Headers;
using System.Threading.Channels;

namespace Awning;

/// <summary>
/// Something long over the web, such as a file. It is taken piece by piece and never lies in memory as a whole: what nobody takes holds
/// up the transfer. Like a <see cref="WebRequest"/> it is polled and has no time-out; but no headers of the game's own go along.
/// </summary>
public sealed class WebDownload : IDisposable
{
    const int LongestPiece = 64 << 10, PiecesAhead = 32;

    static readonly HttpClient Client = new() { Timeout = Timeout.InfiniteTimeSpan };

    readonly Channel<byte[]> pieces = Channel.CreateBounded<byte[]>(PiecesAhead);
    readonly CancellationTokenSource abort = new();
    volatile int status;
    volatile string error = "";

    /// <param name="address">Where it lies.</param>
    /// <param name="from">The first byte; none for all of it.</param>
    /// <param name="to">The last one; none for all that follow.</param>
    public WebDownload(string address, long? from = null, long? to = null) => Task.Run(() => Run(address, from, to));

    /// <summary>Pieces that have come and can be taken.</summary>
    public int Waiting => pieces.Reader.Count;

    /// <summary>Nothing more comes, and all is taken.</summary>
    public bool IsDone => pieces.Reader.Completion.IsCompleted && !abort.IsCancellationRequested;

    /// <summary>Empty when all went well. An end before the announced length is an error, too.</summary>
    public string Error => error;

    /// <summary>Of HTTP; 0 until there is an answer.</summary>
    public int Status => status;

    public bool TryTake([MaybeNullWhen(false)] out byte[] piece) => pieces.Reader.TryRead(out piece);

    async Task Run(string address, long? from, long? to)
    {
        try { await Receive(address, from == null ? null : new RangeHeaderValue(from, to)); }
        // Whatever went wrong: who polls must hear of an end.
        catch (Exception e) { error = e.Message; }
        pieces.Writer.Complete();
    }

    async Task Receive(string address, RangeHeaderValue? range)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, address);
        request.Headers.Range = range;
        using var response = await Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, abort.Token);
        status = (int)response.StatusCode;
        WebRequest.RefuseErrors(response);
        await using var body = await response.Content.ReadAsStreamAsync(abort.Token);
        var buffer = new byte[LongestPiece];
        while (await body.ReadAsync(buffer, abort.Token) is > 0 and var length)
            await pieces.Writer.WriteAsync(buffer[..length], abort.Token);
    }

    /// <summary>Ends it, wherever it is.</summary>
    public void Dispose() => abort.Cancel();
}
