using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Awning.Tests;

/// <summary>A web server on this machine for one test. The answer decides; none keeps the caller waiting.</summary>
public sealed class LocalServer : IDisposable
{
    public sealed record Request(string Path, string Body, Dictionary<string, string> Headers);

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly List<TcpClient> waiting = [];
    readonly Func<Request, (int Status, string Body)?> answer;

    /// <summary>Writes what follows the first line of a good answer, for paths that it knows; false for the others.</summary>
    public Func<Request, Stream, Task<bool>> Pour { get; init; } = (_, _) => Task.FromResult(false);

    public LocalServer(Func<Request, (int Status, string Body)?> answer)
    {
        this.answer = answer;
        listener.Start();
        _ = Task.Run(Serve);
    }

    public string Address => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}";

    async Task Serve()
    {
        try
        {
            while (true)
            {
                var client = await listener.AcceptTcpClientAsync();
                _ = Task.Run(() => Answer(client));
            }
        }
        // Stopped. Left alone, the error would show up in the log of a later test.
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { }
    }

    async Task Answer(TcpClient client)
    {
        try
        {
            if (await Read(client) is not { } request) return;
            if (await Pour(request, client.GetStream()))
            {
                client.Dispose();
                return;
            }
            if (Reply(request) is not { } reply)
            {
                lock (waiting) waiting.Add(client);
                return;
            }
            var bytes = Encoding.UTF8.GetBytes(reply.Body);
            var head = $"HTTP/1.1 {reply.Status} Answer\r\nContent-Length: {bytes.Length}\r\nConnection: close\r\n\r\n";
            await client.GetStream().WriteAsync((byte[])[.. Encoding.ASCII.GetBytes(head), .. bytes]);
            client.Dispose();
        }
        // The caller has not waited for it.
        catch (Exception e) when (e is IOException or ObjectDisposedException) { }
    }

    /// <summary>A mistake in the test's own answer must reach the caller, who would wait for ever.</summary>
    (int Status, string Body)? Reply(Request request)
    {
        try { return answer(request); }
        catch (Exception e) { return (500, e.Message); }
    }

    static async Task<Request?> Read(TcpClient client)
    {
        using var reader = new StreamReader(client.GetStream(), leaveOpen: true);
        if (await reader.ReadLineAsync() is not { } first) return null;
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        while (await reader.ReadLineAsync() is { Length: > 0 } line)
            if (line.Split(':', 2) is [var name, var value]) headers[name] = value.Trim();
        // Bytes are counted; what the tests send has one for each letter.
        var body = new char[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
        if (body.Length > 0) await reader.ReadBlockAsync(body);
        return new Request(first.Split(' ')[1], new string(body), headers);
    }

    public void Dispose()
    {
        listener.Stop();
        lock (waiting) waiting.ForEach(c => c.Dispose());
    }
}
