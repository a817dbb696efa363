namespace Varnlake;

/// <summary>Two commands for trying the game out.</summary>
partial class MyCustomTool
{
    /// <summary>Enough of everything.</summary>
    public void AddManyProps()
    {
        const int Many = 10000;
        foreach (var prop in Enum.GetValues<PropType>()) Player.AddProp(prop, Many);
        Player.StarX += Many;
        Player.Ckey += 5;
        Player.FillSavingPot(6000, 1);
        Player.AddStar(2000);
        Player.CoinChange(true, Many);
    }

    /// <summary>Nothing of what can be earned; level, lives and events stay.</summary>
    public void ClearRes()
    {
        (Player.Coin, Player.Star, Player.StarX) = (0, 0, 0);
        (Events.CollectCount, Events.CollectCount_Just) = (0, 0);
        Player.ClearProp();
        Player.CloseSavingPotDataSave();
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
    }
}
