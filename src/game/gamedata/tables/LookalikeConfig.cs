namespace Varnlake;

/// <summary>Goods that players take for one another. No level has two of them.</summary>
public sealed class LookalikeConfig : BaseConfig
{
    public int id;
    public string[] goods = [];

    /// <summary>1: only when goods hide what they are, and show no more than their shape.</summary>
    public int blind;

    public override object UniqueID => id;
}
