namespace Varnlake;

/// <summary>A step in the chain of gifts.</summary>
public sealed class ContinuousExchangeConfig : BaseConfig
{
    public int ID;

    /// <summary>The picture behind it.</summary>
    public int BgId;

    /// <summary>0: free. 1: after a video.</summary>
    public int Type;

    /// <summary>Items with their number.</summary>
    public List<ListArrayInt> PropList = [];
    public string ProductID = "", Price = "";

    public override object UniqueID => ID;
}
