namespace Varnlake;

/// <summary>What is kept of the player. The whole game knows these names: "Player.Coin" means this player's coins everywhere.</summary>
public static class Saved
{
    /// <summary>Progress, purse, boosters and settings.</summary>
    public static GameMode Player => Get<GameMode>();

    /// <summary>Lives, boosters that hold for a while, and all events.</summary>
    public static ActMode Events => Get<ActMode>();

    /// <summary>Name, flag and places among others.</summary>
    public static OrderMode Ranking => Get<OrderMode>();

    /// <summary>Looks of the shop.</summary>
    public static ThemeMode Looks => Get<ThemeMode>();

    static T Get<T>() where T : DataManagerBase => DataManagerPool.Instance.GetModel<T>()!;
}
