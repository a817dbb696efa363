namespace GameFrame;

/// <summary>What a trigger may want to know; games derive their own.</summary>
public class RedDotArgsBase;

/// <summary>Knows whether one kind of red dot shows.</summary>
public abstract class RedDotTriggerBase
{
    public virtual bool ShowRedDot(RedDotArgsBase? args) => false;
}

/// <summary>Declares a trigger: for which game, and for which kind.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RedDotTrigger(string gameName, int redDotType) : Attribute
{
    public string GameName => gameName;
    public int RedDotType => redDotType;
}
