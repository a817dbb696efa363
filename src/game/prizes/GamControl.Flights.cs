using System.Globalization;
using Varnlake.UI.MainMenu;

namespace Varnlake;

// Rewards on their way to the counter that grows by them.
public sealed partial class GamControl
{
    Vector3 starPos, coinPos;

    /// <summary>Where the counters are on the screen. Whoever tells it first is right.</summary>
    public Vector3 StarPos
    {
        get => starPos;
        set
        {
            if (starPos == default) starPos = value;
        }
    }

    public Vector3 CoinPos
    {
        get => coinPos == default ? new Vector3(0, 8, 0) : coinPos;
        set
        {
            if (coinPos == default) coinPos = value;
        }
    }

    /// <summary>Icons fly from a place to a counter, one after the other.</summary>
    /// <param name="path">The template of the icon, such as "RewardIcon/Star".</param>
    /// <param name="a">For each that arrives.</param>
    /// <param name="lastA">Once, when the last has arrived.</param>
    /// <param name="isFirst">The first one is heard.</param>
    /// <param name="pathType">A <see cref="FlightPath"/>.</param>
    /// <param name="amount">Rises as a text from the start; 0 for none.</param>
    /// <returns>Those on their way; it changes with them.</returns>
    public List<Node> PlayStarEffect(string path, int coinCount, Node thisParent, Action? a, Action? lastA, bool isFirst,
        int pathType, float scale, Vector3 startPos, Vector3 targetPos, float amount = 0, float delay = 0)
    {
        ShowAmount(amount, startPos);
        var flight = new RewardFlight(path, coinCount, thisParent, startPos, a, lastA, isFirst);
        return flight.Start((item, i) => FlightPath.Fly(item, i, pathType, scale, startPos, targetPos, delay));
    }

    /// <summary>The same in wide curves, all within a moment.</summary>
    /// <param name="pathType">The side to which they swing out.</param>
    public List<Node> PlayBuildStarEffect(string path, int coinCount, Node thisParent, Vector3 startPos, Vector3 targetPos,
        float amount, Action? a, Action? lastA, bool isFirst, float pathType)
    {
        ShowAmount(amount, startPos);
        var flight = new RewardFlight(path, coinCount, thisParent, startPos, a, lastA, isFirst);
        return flight.Start((item, i) => FlightPath.Swing(item, i / (float)coinCount, (int)pathType, targetPos));
    }

    /// <summary>A text that rises and fades.</summary>
    public void PlayItemCountEffect(string text, Vector3 position) =>
        GameFrameEntry.GetModule<UIModule>().Show<FlyTipUI>()?.AddCount(text, position.X, position.Y, position.Z);

    void ShowAmount(float amount, Vector3 position)
    {
        if (amount > 0) PlayItemCountEffect("+" + amount.ToString(CultureInfo.InvariantCulture), position);
    }
}
