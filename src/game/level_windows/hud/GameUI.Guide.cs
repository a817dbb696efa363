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
        Module.Show<TipAddUI>(true, Way(at[2], at[0], at[1]));
        field.removeAction = () =>
        {
            goods[SecondGood].Node.Layer = Const.Layer_NormalItem;
            field.removeAction = EndGuide;
            MsgDispatcher.SendMessage(GameEvent.ChangeTipAttachUI, true, Way(at[3], at[4], at[5]));
        };
    }

    /// <summary>From a good to the middle between its like.</summary>
    static List<Vector2> Way(Vector2 from, Vector2 one, Vector2 other) => [from, (one + other) / 2];

    static void EndGuide()
    {
        Module.Close<TipAddUI>();
        BoxContent.Instance!.removeAction = null;
        Player.CoinChange(true, Settings.FirstLoginCoin);
    }
}
