namespace Awning;

/// <summary>
/// On a private field of a component: part of its templates and copies. On a plain class: its fields are copied with their owner.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class SavedAttribute : Attribute;

/// <summary>On a public field of a component: belongs to the running object alone.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotSavedAttribute : Attribute;
