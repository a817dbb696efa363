namespace Varnlake;

/// <summary>A small gift in the middle of a level. Its id says what: coins, stars, seconds or a booster.</summary>
public sealed class InsertInfoConfig : BaseConfig
{
    public int id;
    public string name = "";

    /// <summary>Keys of the texts: on the button, what it is, and after the number.</summary>
    public string claim = "", info = "", unit = "";

    /// <summary>How many come for nothing, how many for a video, and by how much that is said to be more.</summary>
    public int singleCount, multiCount, multi;

    public override object UniqueID => id;
}
