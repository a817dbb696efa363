namespace GameFrame;

/// <summary>Makes the game's components known, so that templates and scenes can hold them.</summary>
public static class GameComponents
{
    // Components are stored by class name alone; a new namespace that has some belongs here.
    static readonly string[] Spaces =
        ["GameFrame", "GameFrame.Debugger", "GameFrame.AI", "AssetBundles", "Varnlake", "Varnlake.UI.MainMenu"];

    public static void Register()
    {
        foreach (var space in Spaces) ComponentType.Register(typeof(GameComponents).Assembly, space);
    }
}
