namespace Varnlake;

/// <summary>A made-up player to compete with.</summary>
public sealed class PersonNameConfig : BaseConfig
{
    public int Id;
    public string Name = "";

    /// <summary>The flag.</summary>
    public int Area;

    public override object UniqueID => Id;
}
