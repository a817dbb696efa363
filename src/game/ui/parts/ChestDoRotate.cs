namespace GameFrame;

/// <summary>The wobble of a full box.</summary>
public sealed class ChestDoRotate : Component
{
    public bool auto;
}
