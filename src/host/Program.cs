using Varnlake.Server;

namespace Varnlake.Host;

/// <summary>
/// The game's server for many players. Where it listens, and with which certificate, is set as in any ASP.NET program, such as
/// --urls http://127.0.0.1:20004; --data names the file that holds everything.
/// </summary>
static class Program
{
    const int LongestBody = 4 << 20;

    static void Main(string[] arguments)
    {
        var builder = WebApplication.CreateSlimBuilder(arguments);
        // Requests are not logged: they hold logins.
        builder.Logging.SetMinimumLevel(LogLevel.Warning);
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Limits.MaxRequestBodySize = LongestBody);
        using var app = builder.Build();
        using var rows = new SqliteRows(app.Configuration["data"] ?? "Varnlake.db");
        var (server, tables) = (new GameServer(rows), PackedTables.Read());
        app.Run(async http =>
        {
            using var reader = new StreamReader(http.Request.Body);
            var body = await reader.ReadToEndAsync(http.RequestAborted);
            var visit = new Visit(tables, TimeZoneInfo.Local, DateTime.UtcNow);
            var answer = await server.Answer(http.Request.Path, http.Request.Headers["token"].ToString(), body, visit);
            http.Response.ContentType = "application/json;charset=UTF-8";
            await http.Response.WriteAsync(answer);
        });
        app.Start();
        Console.WriteLine(string.Join(' ', app.Urls));
        app.WaitForShutdown();
    }
}
