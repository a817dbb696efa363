namespace Varnlake;

/// <summary>A good by its number.</summary>
public sealed class PrefabSizeConfig : BaseConfig
{
    public int id;
    public string name = "";

    /// <summary>Places that it takes on a rack.</summary>
    public int size;
    public float height;

    public override object UniqueID => id;
}
