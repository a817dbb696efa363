using Varnlake.UI.MainMenu;

namespace Varnlake;

// Coins that lie in a present which is still closed, or fly to their counter. The player has them already, and sees them when they land.
public sealed partial class GamControl
{
    /// <summary>They came with the last set of the first level, and are shown when it is won.</summary>
    public int FirstCoins { get; set; }

    int CoinsSeen
    {
        get
        {
            var windows = GameFrameEntry.GetModule<UIModule>();
            return Player.Coin - FirstCoins - (windows.GetUI<CurrencyRewardUI>()?.CoinsInside ?? 0)
                - (windows.GetUI<PurseUI>()?.Coming(PurseUI.Coins) ?? 0);
        }
    }

    /// <summary>What counters show. It gives way when something has come in.</summary>
    public void ShowCoins(Label counter)
    {
        var seen = CoinsSeen;
        var isMore = int.TryParse(counter.Text, out var before) && before < seen;
        counter.Text = seen.ToString();
        if (isMore) counter.Node.Kick(1.3f);
    }
}
