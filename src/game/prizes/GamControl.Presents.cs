namespace Varnlake;

/// <summary>A window that holds coins until the player sees them land.</summary>
interface IPresent
{
    int CoinsInside { get; }
}

// Coins that lie in a present which is still closed, or fly to their counter. The player has them already, and sees them when they land.
public sealed partial class GamControl
{
    /// <summary>They came with the last set of the first level, and are shown when it is won.</summary>
    public int FirstCoins { get; set; }

    /// <summary>What counters show.</summary>
    public void ShowCoins(Label counter)
    {
        var hidden = GameFrameEntry.GetModule<UIModule>().UIList.Values.OfType<IPresent>()
            .Aggregate(0, static (sum, present) => sum + present.CoinsInside);
        counter.Text = (Player.Coin - FirstCoins - hidden).ToString();
    }
}
