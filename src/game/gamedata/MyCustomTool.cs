namespace Varnlake;

/// <summary>What differs between builds of the game, set in its first scene, and two commands for trying it out.</summary>
public sealed class MyCustomTool : Component
{
    public static MyCustomTool Instance { get; private set; } = null!;

    public bool HasADs, IsTest;

    /// <summary>Of the texts that rise over the field: one after the other, and the fourth for stars.</summary>
    public List<Color> colorList = [];

    /// <summary>The edition for a store whose reviewers may switch off the full design.</summary>
    public bool IsIOS;

    protected override void OnCreated()
    {
        Instance = this;
        Engine.Scenes.Keep(Node);
        (HasADs, IsTest) = (true, false);
    }
}
