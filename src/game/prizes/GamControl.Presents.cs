using Varnlake.UI.MainMenu;

namespace Varnlake;

// Coins that lie in a present which is still closed. The player has them already, and sees them when they come out.
public sealed partial class GamControl
{
    /// <summary>They came with the last set of the first level, and are shown when it is won.</summary>
    public int FirstCoins { get; set; }

    /// <summary>Those of windows that are open, the latest last.</summary>
    readonly List<Label> counters = [];

    /// <summary>Where coins fly to.</summary>
    internal Vector3? CoinCounter => counters.FindLast(static counter => counter.Exists())?.Node.Position;

    int CoinsSeen => Player.Coin - FirstCoins - (GameFrameEntry.GetModule<UIModule>().GetUI<CurrencyRewardUI>()?.CoinsInside ?? 0);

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
