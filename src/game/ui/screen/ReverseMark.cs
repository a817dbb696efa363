namespace GameFrame;

/// <summary>An image that is drawn where the masks above it are not: a cover with a hole in it.</summary>
public sealed class ReverseMark : Image
{
    public override bool IsOutsideMasks => true;
}
