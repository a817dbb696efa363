namespace Varnlake.Tests.Journeys;

public sealed class JourneyTests
{
    [Fact]
    public void From_a_fresh_start_through_the_first_levels()
    {
        Log.ToConsole = false;
        using var journey = new Journey(seed: 1);
        try { journey.PlayTo(61); }
        finally { File.WriteAllLines("/tmp/journey.txt", [.. journey.Seen, .. journey.DeadEnds.Select(d => d.ToString()), .. journey.Errors, journey.Ledger.Sum().ToString()]); }
        Assert.Empty(journey.DeadEnds);
    }
}
