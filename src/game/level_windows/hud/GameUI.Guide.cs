namespace Varnlake.UI.MainMenu;

// The first level shows its two moves.
public sealed partial class GameUI
{
    /// <summary>The good that the second move needs.</summary>
    const int SecondGood = 3;

    /// <summary>Points of the goods in the display, and the goods.</summary>
    void ShowFirstMoves(object[]? args)
    {
        if (args is not [IReadOnlyList<Vector2> { Count: >= 6 } at, IReadOnlyList<ModelItem> goods] || BoxContent.Instance is not { } field)
            return;
        Module.Show<TipAddUI>(true, Way(2, 0));
        field.removeAction = () =>
        {
            goods[SecondGood].Node.Layer = Const.Layer_NormalItem;
            field.removeAction = EndGuide;
            MsgDispatcher.SendMessage(GameEvent.ChangeTipAttachUI, true, Way(SecondGood, 4));
        };

        // From a good to the free cell beside or between two of its like.
        List<Vector2> Way(int from, int first)
        {
            var (one, other) = (goods[first].mapIndex, goods[first + 1].mapIndex);
            var free = 0 + 1 + 2 - one - other;
            return [at[from], Vector2.Lerp(at[first], at[first + 1], (free - one) / (float)(other - one))];
        }
    }

    static void EndGuide()
    {
        Module.Close<TipAddUI>();
        BoxContent.Instance!.removeAction = null;
        Game.FirstCoins = Settings.FirstLoginCoin;
        Player.CoinChange(true, Game.FirstCoins);
    }
}
