namespace Awning;

/// <summary>Opens the branch below it to the pointer. Graphics without one above them are never touched.</summary>
public sealed class HitTester : Component;
