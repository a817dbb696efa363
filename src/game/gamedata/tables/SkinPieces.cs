namespace Varnlake;

/// <summary>A piece of the look of the shop. Its number names the picture or the model; -1 is none.</summary>
public abstract class SkinPiece : BaseConfig
{
    public int id, res;
    public string name = "";

    public override object UniqueID => id;
}

public sealed class WallPaperConfig : SkinPiece;

public sealed class FloorPaperConfig : SkinPiece;

/// <summary>The cloth over the racks.</summary>
public sealed class SlotPaperConfig : SkinPiece;

/// <summary>The skirting board.</summary>
public sealed class BasePaperConfig : SkinPiece;

/// <summary>What drifts through the room.</summary>
public sealed class EffectPaperConfig : SkinPiece;

/// <summary>Small signs on the racks, one of them for each.</summary>
public sealed class WidgetPaperConfig : BaseConfig
{
    public int id;
    public int[] res = [];
    public string name = "";

    public override object UniqueID => id;
}
