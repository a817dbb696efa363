namespace Varnlake;

/// <summary>When a break in the game may bring an advert.</summary>
public sealed class InsertTypeConfig : BaseConfig
{
    /// <summary>Only its rules do anything.</summary>
    public const int Adverts = 1;

    /// <summary>The break, a <see cref="NOTFICTION"/>. Several rules may answer it.</summary>
    public int id;

    /// <summary>The kind of advert.</summary>
    public int eventID;
    public string eventInfo = "";

    /// <summary>Rules of a module count together.</summary>
    public int moudle;

    /// <summary>See <see cref="EvCondit"/>.</summary>
    public string condition = "";
    public int isPause;

    public override object UniqueID => id;
}
