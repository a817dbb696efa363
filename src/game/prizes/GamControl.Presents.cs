using Varnlake.UI.MainMenu;

namespace Varnlake;

// Coins that lie in a present which is still closed, or fly to their counter. The player has them already, and sees them when they land.
public sealed partial class GamControl
{
    /// <summary>They came with the last set of the first level, and are shown when it is won.</summary>
    public int FirstCoins { get; set; }

    /// <summary>Those of windows that are open, the latest last.</summary>
    readonly List<Label> counters = [];

    /// <summary>Where coins fly to.</summary>
    internal Vector3? CoinCounter => counters.FindLast(static counter => counter.Exists())?.Node.Position;

    /// <summary>Coins on their way, and until when at most: they may never get there.</summary>
    readonly List<(int Coins, double End)> flights = [];

    int CoinsSeen => Player.Coin - FirstCoins - flights.Where(static flight => flight.End > Now).Sum(static flight => flight.Coins)
        - (GameFrameEntry.GetModule<UIModule>().GetUI<CurrencyRewardUI>()?.CoinsInside ?? 0);

    static double Now => Engine.Current.Clock.UnscaledTime;

    internal void ExpectCoins(int coins)
    {
        const double Longest = 3;
        flights.RemoveAll(static flight => flight.End <= Now);
        flights.Add((coins, Now + Longest));
    }

    internal void LandCoins(int coins)
    {
        // It may have been late.
        if (flights.FindIndex(flight => flight.Coins == coins) is >= 0 and var at) flights.RemoveAt(at);
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
    }

    /// <summary>What counters show. It gives way when something has come in.</summary>
    public void ShowCoins(Label counter)
    {
        counters.RemoveAll(static counter => !counter.Exists());
        if (!counters.Contains(counter)) counters.Add(counter);
        var seen = CoinsSeen;
        var isMore = int.TryParse(counter.Text, out var before) && before < seen;
        counter.Text = seen.ToString();
        if (isMore) counter.Node.Kick(1.3f);
    }
}
