using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;

namespace Varnlake.Host;

/// <summary>
/// How much one address may ask. A whole school can play behind one, and all may start at once; but nobody alone keeps the server busy.
/// </summary>
static class Pace
{
    /// <summary>Seconds that may be used up at once.</summary>
    const int Burst = 10;

    /// <param name="requestsInSecond">0 for no limit.</param>
    public static void Limit(IServiceCollection services, int requestsInSecond) => services.AddRateLimiter(limits =>
    {
        limits.RejectionStatusCode = StatusCodes.Status429TooManyRequests;
        limits.GlobalLimiter = PartitionedRateLimiter.Create<HttpContext, IPAddress>(http =>
        {
            var home = Home(http.Connection.RemoteIpAddress ?? IPAddress.None);
            return requestsInSecond <= 0 ? RateLimitPartition.GetNoLimiter(home) : RateLimitPartition.GetTokenBucketLimiter(home, _ => new()
            {
                TokenLimit = requestsInSecond * Burst,
                TokensPerPeriod = requestsInSecond,
                ReplenishmentPeriod = TimeSpan.FromSeconds(1),
            });
        });
    });

    /// <summary>Everybody has millions of the long addresses; the first half tells whose they are.</summary>
    static IPAddress Home(IPAddress address) => address is { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false }
        ? new IPAddress([.. address.GetAddressBytes()[..8], .. new byte[8]]) : address;
}
