namespace Varnlake;

// Where things are in a rack that is on a node.
public sealed partial class BoxItem
{
    public const float Height = .766f;

    RackMotion? motion;

    /// <summary>How it moves.</summary>
    public RackMotion Motion => motion ??= Node.Need<RackMotion>();

    public float Width => Get<BoxCollider>()!.Size.X;

    /// <summary>The right end of the awning.</summary>
    internal Vector3 SignPlace => new(Width / 2 - .15f, Height / 2, 0);

    /// <summary>Goods of two cells stand between them.</summary>
    public Vector3 OffsetOf(ModelItem good) =>
        good.Size != 2 ? Vector3.Zero : (frontTList[1].LocalPosition - frontTList[0].LocalPosition) / 2;

    /// <summary>Where over the front row a point of the field is, in cells.</summary>
    public float CellAt(ModelItem good, Vector3 middle)
    {
        var (first, next) = (frontTList[0].Position.X, frontTList[1].Position.X);
        return (middle.X - first) / (next - first) - (good.Size == 2 ? .5f : 0);
    }

    /// <summary>Some racks fill from the left, others from the right. Lists of cells begin where a rack fills first.</summary>
    internal void RandomSlotDir(RandomSource chance) => FillFrom(right: chance.Range(0, 2) == 0);

    bool FillsFromRight => frontTList.Count > 1 && frontTList[0].LocalPosition.X > frontTList[^1].LocalPosition.X;

    void FillFrom(bool right)
    {
        if (right == FillsFromRight) return;
        frontTList.Reverse();
        backTList.Reverse();
    }
}
