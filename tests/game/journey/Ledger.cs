namespace Varnlake.Tests.Journeys;

/// <summary>What a player earns, spends and would like to buy, minute by minute.</summary>
sealed class Ledger(Func<double> minutes)
{
    /// <summary>Minutes that a summary looks back: the half hour of somebody quick.</summary>
    const double Span = 45;

    readonly List<(double At, int Coins)> changes = [];
    readonly List<(double At, bool CouldPay)> wishes = [];
    int held;

    static GameMode Player => GamControl.I.gameModel;

    /// <summary>From now on in the game that runs.</summary>
    public void Follow()
    {
        held = Player.Coin;
        MsgDispatcher.AddEventListener(GameEvent.OnCoinChange, _ => Note());
    }

    /// <summary>The player would like to go on with a lost level.</summary>
    public void Wish(bool canPay) => wishes.Add((minutes(), canPay));

    void Note()
    {
        if (Player.Coin != held) changes.Add((minutes(), Player.Coin - held));
        held = Player.Coin;
    }

    /// <summary>Of the last of these minutes.</summary>
    public Summary Sum()
    {
        var from = minutes() - Span;
        var (lately, wanted) = (changes.FindAll(change => change.At >= from), wishes.FindAll(wish => wish.At >= from));
        return new Summary(
            lately.Where(change => change.Coins > 0).Sum(change => change.Coins),
            -lately.Where(change => change.Coins < 0).Sum(change => change.Coins),
            wanted.Count, wanted.Count(wish => wish.CouldPay), Player.Coin, minutes());
    }
}

/// <param name="Wanted">How often the player would have liked to go on with a lost level.</param>
/// <param name="Paid">How often of these there were coins for it.</param>
sealed record Summary(double Earned, double Spent, double Wanted, double Paid, double Holds, double Minute = 0);
