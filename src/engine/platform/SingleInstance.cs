using System.IO.Pipes;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Awning;

/// <summary>
/// A second instance of the program may not run beside the first: by this it brings the window of that to the front.
/// They find each other by the data folder that both use.
/// </summary>
public static class SingleInstance
{
    const int Patience = 500, Tries = 10;

    /// <summary>
    /// What this instance holds on to; none when another one holds it and has come forward. One that is just closing no longer
    /// hears anybody, and one that has just begun doesn't yet: both are waited for.
    /// </summary>
    public static T? ClaimOrActivateFirst<T>(Folders folders, Func<Folders, T?> claim) where T : class
    {
        for (var tried = 1; ; tried++)
        {
            if (claim(folders) is { } own) return own;
            if (ActivateFirst(folders) || tried == Tries) return null;
        }
    }

    /// <returns>Whether there is one that has heard it.</returns>
    public static bool ActivateFirst(Folders folders)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", NameOf(folders), PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(Patience);
            return true;
        }
        catch (Exception error) when (error is TimeoutException || IsMissing(error))
        {
            return false;
        }
    }

    /// <param name="folders">Those of the program.</param>
    /// <param name="open">Called on another thread each time another instance is started.</param>
    /// <param name="end">When this one closes.</param>
    public static void Listen(Folders folders, Action open, CancellationToken end = default) => _ = Serve(folders, open, end);

    static async Task Serve(Folders folders, Action open, CancellationToken end)
    {
        const PipeOptions Options = PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous;
        try
        {
            using var pipe = new NamedPipeServerStream(NameOf(folders), PipeDirection.In, 1, PipeTransmissionMode.Byte, Options);
            while (true)
            {
                await pipe.WaitForConnectionAsync(end).ConfigureAwait(false);
                open();
                // Until the other one has closed it: there it is still being asked whose pipe this is.
                _ = await pipe.ReadAsync(new byte[1], end).ConfigureAwait(false);
                pipe.Disconnect();
            }
        }
        catch (OperationCanceledException) { }
        catch (Exception error) when (IsMissing(error))
        {
            Log.Warning($"A second instance will not find this one: {error.Message}");
        }
    }

    /// <summary>Pipes are files on some systems: their folder may not be there, be closed to this user, or have too long a path.</summary>
    static bool IsMissing(Exception error) =>
        error is IOException or UnauthorizedAccessException or SocketException or ArgumentOutOfRangeException;

    // Short: where these are files, their paths have to be.
    static string NameOf(Folders folders) =>
        "SingleInstance-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folders.Data))), 0, 8);
}
