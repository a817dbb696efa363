using System.Diagnostics;
using System.Text;
using GameFrame;

namespace Varnlake.Bench;

/// <summary>
/// Players who log in, save and fetch their saves as fast as the server answers. It must be running, with an empty file and without a
/// limit for one address: "--pace 1000000".
/// </summary>
static class ServerLoad
{
    const int Players = 200, Seconds = 10, LengthOfSave = 3000;

    static readonly HttpClient Client = new();

    public static void Run(string address)
    {
        var tokens = new string[Players];
        Measure("logins", async player => tokens[player] = (await Ask<ResponseLoginInfo>(
            address + "/auth/login", "", new RequestLogin { userId = $"player {player}", deviceID = "desk" })).token!);
        var save = new string('x', LengthOfSave);
        Measure("uploads", player => Ask<ResponseDataVersion>(
            address + "/data/private/update", tokens[player], new RequestSendGameData { Datas = { ["GameMode"] = save } }));
        Measure("downloads", player => Ask<ResponsePlayerData>(
            address + "/data/private/get", tokens[player], new RequestList { keys = ["GameMode"] }));
    }

    static void Measure(string what, Func<int, Task> ask)
    {
        var (count, watch, times) = (0, Stopwatch.StartNew(), new double[Players]);
        Task.WaitAll([.. Enumerable.Range(0, Players).Select(player => Task.Run(async () =>
        {
            while (watch.Elapsed.TotalSeconds < Seconds)
            {
                var start = watch.Elapsed;
                await ask(player);
                times[player] = Math.Max(times[player], (watch.Elapsed - start).TotalMilliseconds);
                Interlocked.Increment(ref count);
            }
        }))]);
        Console.WriteLine($"{what}: {count / watch.Elapsed.TotalSeconds:0} a second, the slowest took {times.Max():0} ms");
    }

    static async Task<T> Ask<T>(string address, string token, IRequesData asked) where T : class
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, address);
        request.Headers.Add("token", token);
        request.Content = new StringContent(JsonText.Write<object>(asked), Encoding.UTF8, "application/json");
        using var reply = await Client.SendAsync(request);
        return JsonText.ReadObject<ResponseData<T>>(await reply.Content.ReadAsStringAsync())!.data!;
    }
}
