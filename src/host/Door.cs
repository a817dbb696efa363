using Varnlake.Server;

namespace Varnlake.Host;

/// <summary>Between HTTP and the game's server. Whatever goes wrong is an answer, too: the game takes any other status for a broken line.</summary>
sealed class Door(GameServer server, ILogger log)
{
    const string Failed = """{"code":500,"msg":"The server has failed. Nothing was changed."}""";

    readonly RaceTables tables = PackedTables.Read();

    public async Task Answer(HttpContext http)
    {
        try
        {
            using var reader = new StreamReader(http.Request.Body);
            var body = await reader.ReadToEndAsync(http.RequestAborted);
            var answer = await Answer(http.Request.Path, http.Request.Headers["token"].ToString(), body);
            http.Response.ContentType = "application/json;charset=UTF-8";
            await http.Response.WriteAsync(answer, http.RequestAborted);
        }
        // Too long, for example: that much is not even read.
        catch (BadHttpRequestException refused) { http.Response.StatusCode = refused.StatusCode; }
        // Nobody waits any more.
        catch (Exception gone) when (gone is OperationCanceledException or IOException) { }
    }

    async Task<string> Answer(string path, string token, string body)
    {
        try { return await server.Answer(path, token, body, new Visit(tables, TimeZoneInfo.Local, DateTime.UtcNow)); }
        catch (Exception error)
        {
            // A full disk, for example.
            log.LogError(error, "{Path} has failed.", path);
            return Failed;
        }
    }
}
