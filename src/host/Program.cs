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
        var builder = WebApplication.CreateSlimBuilder(arguments);
        var settings = builder.Configuration;
        // Requests are not logged: they hold logins.
        builder.Logging.SetMinimumLevel(LogLevel.Warning);
        // What keeps it from starting is told below, in one line.
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
        builder.WebHost.UseKestrelHttpsConfiguration();
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Limits.MaxRequestBodySize = LongestBody);
        if (string.IsNullOrEmpty(settings["urls"]) && !settings.GetSection("Kestrel:Endpoints").Exists()) builder.WebHost.UseUrls(UsualAddress);
        Pace.Limit(builder.Services, settings.GetValue("pace", 100));
        using var app = builder.Build();
        var file = Path.GetFullPath(settings["data"] ?? "Varnlake.db");
        try
        {
            using var rows = new SqliteRows(file);
            // A proxy on this computer tells for whom it asks.
            app.UseForwardedHeaders(new ForwardedHeadersOptions { ForwardedHeaders = ForwardedHeaders.XForwardedFor });
            app.UseRateLimiter();
            app.Run(new Door(new GameServer(rows), app.Logger).Answer);
            app.Start();
            Console.WriteLine($"The game server listens at {string.Join(" and ", app.Urls)} and keeps everything in {file}.");
            app.WaitForShutdown();
            return 0;
        }
        catch (Exception error) when (error is IOException or SocketException or SqliteException)
        {
            Console.Error.WriteLine($"The game server can't start with {file}: {error.Message}");
            return 1;
        }
    }
}
