namespace GameFrame;

/// <summary>Declares a class as player data of a game.</summary>
/// <param name="autoSyn">Kept for each account and on the game servers, else once for the game on this device.</param>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ModelRegister(string gameName, bool autoSyn = true) : Attribute
{
    public string GameName { get; } = gameName;
    public bool AutoSyn { get; } = autoSyn;
}
