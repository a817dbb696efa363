namespace GameFrame;

/// <summary>An effect of the interface.</summary>
public sealed class UIEffect(EffectData row, Vector3 position, Vector3 rotation, Node? parent)
    : BaseEffect(row, position, rotation, parent);
