namespace Varnlake;

/// <summary>What differs between builds of the game, set in its first scene, and two commands for trying it out.</summary>
public sealed class MyCustomTool : Component
{
    public static MyCustomTool Instance => RunningGame.Slot<MyCustomTool>()!;

    public bool HasADs, IsTest;

    /// <summary>Of the texts that rise over the field: one after the other, and the fourth for stars.</summary>
    public List<Color> colorList = [];

    /// <summary>The edition whose platform may hold back a part of the game.</summary>
    public bool IsIOS;

    static GameMode Player => GamControl.I.gameModel;

    protected override void OnCreated()
    {
        RunningGame.Slot<MyCustomTool>() = this;
        Engine.Scenes.Keep(Node);
        (HasADs, IsTest) = (true, false);
    }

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
        (GamControl.I.activityModel.CollectCount, GamControl.I.activityModel.CollectCount_Just) = (0, 0);
        Player.ClearProp();
        Player.CloseSavingPotDataSave();
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
    }
}
