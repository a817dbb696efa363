namespace Awning;

/// <summary>Takes a request, on the main thread, and gives the work that brings its answer, which may take its time elsewhere.</summary>
/// <param name="path">With its "/".</param>
/// <param name="headers">Of the request.</param>
/// <param name="body">None when something is only asked for.</param>
public delegate Func<byte[]> LocalHost(string path, IReadOnlyDictionary<string, string> headers, byte[]? body);

/// <summary>Hosts inside of the program. A <see cref="WebRequest"/> to one of them never reaches the network.</summary>
public sealed class LocalHosts
{
    readonly Dictionary<string, LocalHost> hosts = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="name">As it stands in addresses.</param>
    /// <param name="host">Answers for it.</param>
    public void Add(string name, LocalHost host) => hosts[name] = host;

    /// <summary>Whoever answers at this address is inside of the program.</summary>
    public bool Has(string address) => Find(address) != null;

    /// <summary>None for all other hosts.</summary>
    internal Func<byte[]>? Ask(string address, IReadOnlyDictionary<string, string> headers, byte[]? body) =>
        Find(address) is var (host, uri) ? host(uri.PathAndQuery, headers, body) : null;

    (LocalHost Host, Uri Address)? Find(string address) =>
        hosts.Count > 0 && Uri.TryCreate(address, UriKind.Absolute, out var uri) && hosts.TryGetValue(uri.Host, out var host)
            ? (host, uri) : null;
}
