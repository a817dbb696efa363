namespace Varnlake;

/// <summary>A family of goods. Some levels take theirs from a few of them only.</summary>
public sealed class ModelTypeConfig : BaseConfig
{
    public int id;
    public string title = "";

    /// <summary>The names of the goods.</summary>
    public string[] property = [];

    public override object UniqueID => id;
}
