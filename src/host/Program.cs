using System.Net.Sockets;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.Data.Sqlite;
using Varnlake.Server;

namespace Varnlake.Host;

/// <summary>
/// The game's server for many players. Its README names the settings; those of any ASP.NET program count, too.
/// </summary>
static class Program
{
    const string UsualAddress = "http://127.0.0.1:20004";

    /// <summary>The longest save that is kept, as JSON within JSON.</summary>
    const int LongestBody = 4 << 20;

    static int Main(string[] arguments)
    {
        try
        {
            Serve(arguments);
            return 0;
        }
        // A file or an address that can't be had, or a setting that makes no sense.
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or SocketException
            or InvalidOperationException or FormatException or ArgumentException)
        {
            Console.Error.WriteLine($"The game server can't start: {error.Message}");
            return 1;
        }
    }

    static void Serve(string[] arguments)
    {
        var builder = WebApplication.CreateSlimBuilder(arguments);
        var settings = builder.Configuration;
        // Requests are not logged: they hold logins.
        builder.Logging.SetMinimumLevel(LogLevel.Warning);
        // What keeps it from starting is told above, in one line.
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
        builder.WebHost.UseKestrelHttpsConfiguration();
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Limits.MaxRequestBodySize = LongestBody);
        if (string.IsNullOrEmpty(settings["urls"]) && !settings.GetSection("Kestrel:Endpoints").Exists()) builder.WebHost.UseUrls(UsualAddress);
        Pace.Limit(builder.Services, settings.GetValue("pace", 100));
        using var app = builder.Build();
        var file = Path.GetFullPath(settings["data"] ?? "Varnlake.db");
        using var rows = Open(file);
        // A proxy on this computer tells for whom it asks.
        app.UseForwardedHeaders(new ForwardedHeadersOptions { ForwardedHeaders = ForwardedHeaders.XForwardedFor });
        app.UseRateLimiter();
        app.Run(new Door(new GameServer(rows), app.Logger).Answer);
        app.Start();
        Console.WriteLine($"The game server listens at {string.Join(" and ", app.Urls)} and keeps everything in {file}.");
        app.WaitForShutdown();
    }

    /// <summary>SQLite doesn't say which file it means.</summary>
    static SqliteRows Open(string file)
    {
        try { return new SqliteRows(file); }
        catch (SqliteException error) { throw new IOException($"{file}: {error.Message}", error); }
    }
}
