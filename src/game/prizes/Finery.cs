namespace Varnlake.UI.MainMenu;

/// <summary>Something that the market has from a level on. The chest on the road that is won with it brings it.</summary>
public sealed class Finery : Component
{
    public int level;

    public const int AnyStall = -1;

    /// <summary>Its parts, and the atlas that has the same picture in the size of a gift.</summary>
    public const string Picture = nameof(Picture), Shadow = nameof(Shadow), Gifts = "finery";

    /// <summary>The size of the stall that it hangs on. Another one may have the same elsewhere.</summary>
    public int stall = AnyStall;

    /// <summary>Where its foot is, from the middle of the market.</summary>
    public Vector2 home;

    public bool FitsOn(int size) => stall is AnyStall || stall == size;
}
