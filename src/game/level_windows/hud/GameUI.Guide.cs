namespace Varnlake.UI.MainMenu;

// The first level shows its two moves.
public sealed partial class GameUI
{
    /// <summary>Of the goods of the first level: the third of the first two, and that of the last two.</summary>
    const int FirstGood = 2, SecondGood = 3;

    /// <summary>Where the goods are in the display.</summary>
    Vector2[] guidedAt = [];
    IReadOnlyList<ModelItem> guided = [];
    int toMove;

    /// <summary>Points of the goods in the display, and the goods.</summary>
    void ShowFirstMoves(object[]? args)
    {
        if (args is not [IReadOnlyList<Vector2> { Count: >= 6 } at, IReadOnlyList<ModelItem> goods] || BoxContent.Instance is not { } field)
            return;
        (guidedAt, guided, toMove) = ([.. at], goods, FirstGood);
        Module.Show<TipAddUI>(true, WayOfGuide());
        field.removeAction = () =>
        {
            goods[SecondGood].Node.Layer = Const.Layer_NormalItem;
            field.removeAction = EndGuide;
            toMove = SecondGood;
            TurnGuide();
        };
    }

    /// <summary>The player has put a good somewhere: if it is the one to move, the hand fetches it there.</summary>
    internal void FollowGuided(ModelItem good, Vector2 at)
    {
        if (guided.Count == 0 || guided[toMove] != good) return;
        guidedAt[toMove] = at;
        TurnGuide();
    }

    void TurnGuide() => MsgDispatcher.SendMessage(GameEvent.ChangeTipAttachUI, true, WayOfGuide());

    /// <summary>From the good to the free cell beside or between two of its like.</summary>
    List<Vector2> WayOfGuide()
    {
        var first = toMove == FirstGood ? 0 : SecondGood + 1;
        var (one, other) = (guided[first].mapIndex, guided[first + 1].mapIndex);
        var free = 0 + 1 + 2 - one - other;
        return [guidedAt[toMove], Vector2.Lerp(guidedAt[first], guidedAt[first + 1], (free - one) / (float)(other - one))];
    }

    void EndGuide()
    {
        guided = [];
        Module.Close<TipAddUI>();
        BoxContent.Instance!.removeAction = null;
        Game.FirstCoins = Settings.FirstLoginCoin;
        Player.CoinChange(true, Game.FirstCoins);
    }
}
