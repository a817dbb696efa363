namespace Varnlake;

/// <summary>Somebody to play against whom there is not.</summary>
public sealed class PersonNameConfig : BaseConfig
{
    public int Id;
    public string Name = "";

    /// <summary>The flag.</summary>
    public int Area;

    public override object UniqueID => Id;
}
