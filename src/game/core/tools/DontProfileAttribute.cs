namespace GameFrame;

/// <summary>Marks what is not worth measuring.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class DontProfileAttribute : Attribute;
