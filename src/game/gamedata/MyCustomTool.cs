namespace Varnlake;

/// <summary>What differs between builds of the game, set in its first scene.</summary>
public sealed partial class MyCustomTool : Component
{
    public static MyCustomTool Instance => RunningGame.Slot<MyCustomTool>()!;

    public bool HasADs, IsTest;

    /// <summary>Of the texts that rise over the field: one after the other, and the fourth for stars.</summary>
    public List<Color> colorList = [];

    /// <summary>The edition whose platform may hold back a part of the game.</summary>
    public bool IsIOS;

    protected override void OnCreated()
    {
        RunningGame.Slot<MyCustomTool>() = this;
        Engine.Scenes.Keep(Node);
        (HasADs, IsTest) = (true, false);
    }
}
