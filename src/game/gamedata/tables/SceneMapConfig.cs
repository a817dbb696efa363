namespace Varnlake;

/// <summary>How the racks of a level stand.</summary>
public sealed class SceneMapConfig : BaseConfig
{
    public int id;

    /// <summary>A rack each: its model, its column and its row, in tenths of a rack.</summary>
    public List<ListArrayInt> Info = [];

    /// <summary>Width and height that have to be on the screen.</summary>
    public double[] Size = [];

    /// <summary>Rows up, for a layout that is too high for the screen; <see cref="ExtraOffset"/> for any.</summary>
    public int Offset;
    public int ExtraOffset;

    /// <summary>The scale of the goods; 0 is 1.</summary>
    public double modelSize;

    public override object UniqueID => id;
}
