namespace GameFrame;

/// <summary>The place of a control among others.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class ControlOrder(int order) : Attribute
{
    public int Order { get; } = order;
    public Type? ControlType { get; set; }
}
