namespace Varnlake;

/// <summary>A made-up player to compete with.</summary>
public sealed class PersonNameConfig : BaseConfig
{
    /// <summary>How many there are.</summary>
    public const int Flags = 30;

    public int Id;
    public string Name = "";

    /// <summary>Which flag.</summary>
    public int Area;

    public override object UniqueID => Id;
}
