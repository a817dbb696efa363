using System.Diagnostics;
using System.Reflection;
using static Varnlake.Known;

namespace Varnlake.Tests.Journeys;

/// <summary>What a player earns, spends and would like to buy, minute by minute.</summary>
sealed class Ledger(Func<double> minutes)
{
    /// <summary>Minutes that a summary looks back: the half hour of somebody quick.</summary>
    const double Span = 45;

    readonly List<(double At, int Coins, string Cause)> changes = [];
    readonly List<(double At, bool CouldPay, int Level)> wishes = [];
    readonly Dictionary<string, int> gifts = [];
    int held, boosters;

    /// <summary>From now on in the game that runs.</summary>
    public void Follow()
    {
        (held, boosters) = (Player.Coin, CountBoosters());
        MsgDispatcher.AddEventListener(GameEvent.OnCoinChange, _ => Note());
    }

    static int CountBoosters() => Player.PropList.Sum(prop => prop.count);

    /// <summary>The player would like to go on with a lost level.</summary>
    public void Wish(bool canPay) => wishes.Add((minutes(), canPay, Player.Level));

    void Note()
    {
        if (Player.Coin != held) changes.Add((minutes(), Player.Coin - held, FindCause()));
        held = Player.Coin;
        var more = CountBoosters() - boosters;
        if (more != 0 && FindCause() is var cause) gifts[cause] = gifts.GetValueOrDefault(cause) + more;
        boosters += more;
    }

    /// <summary>Whoever gives or takes the coins that change just now: a window, or a method of the events.</summary>
    static string FindCause()
    {
        var calls = new StackTrace().GetFrames().Select(frame => frame.GetMethod()).OfType<MethodBase>()
            .Select(method => (Owner: Owner(method), Name: Name(method)))
            // Coins change within transactions.
            .Where(call => call.Owner != typeof(DataManagerPool))
            .SkipWhile(call => call.Owner == typeof(Ledger) || call.Owner == typeof(MsgDispatcher) || call.Owner == typeof(GameMode)
                || call.Name == nameof(ActMode.AddReward)).ToList();
        return calls.TakeWhile(call => call.Owner == typeof(ActMode)).LastOrDefault().Name ?? calls[0].Owner?.Name ?? "?";
    }

    /// <summary>That of the method around a lambda, which the compiler puts between angle brackets.</summary>
    static string Name(MethodBase method) => method.Name.Split('<', '>') is [_, var outer, ..] ? outer : method.Name;

    /// <summary>The class that it is written in, for a lambda as well.</summary>
    static Type? Owner(MethodBase method)
    {
        var owner = method.DeclaringType;
        while (owner?.DeclaringType is { } outer) owner = outer;
        return owner;
    }

    /// <summary>Of the last of these minutes.</summary>
    public Summary Sum()
    {
        var from = minutes() - Span;
        var (lately, wanted) = (changes.FindAll(change => change.At >= from), wishes.FindAll(wish => wish.At >= from));
        return new Summary(
            lately.Where(change => change.Coins > 0).Sum(change => change.Coins),
            -lately.Where(change => change.Coins < 0).Sum(change => change.Coins),
            wanted.Count, wanted.Count(wish => wish.CouldPay), Player.Coin, minutes())
        {
            Causes = lately.GroupBy(change => change.Cause).ToDictionary(some => some.Key, some => some.Sum(change => change.Coins)),
            Lost = wanted.CountBy(wish => wish.Level).ToDictionary(),
            Boosters = Player.PropList.ToDictionary(prop => (PropType)prop.type, prop => prop.count),
            Gifts = new(gifts),
        };
    }
}

/// <param name="Wanted">How often the player would have liked to go on with a lost level.</param>
/// <param name="Paid">How often of these there were coins for it.</param>
sealed record Summary(double Earned, double Spent, double Wanted, double Paid, double Holds, double Minute = 0)
{
    /// <summary>Coins by what has given them, or taken them where they are less than 0.</summary>
    public Dictionary<string, int> Causes { get; init; } = [];

    /// <summary>How often each level was lost.</summary>
    public Dictionary<int, int> Lost { get; init; } = [];

    /// <summary>What the player has of each, those that came as a gift of three included.</summary>
    public Dictionary<PropType, int> Boosters { get; init; } = [];

    /// <summary>Boosters by what has given them, from the start on.</summary>
    public Dictionary<string, int> Gifts { get; init; } = [];
}
