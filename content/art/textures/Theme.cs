namespace Varnlake.Content;

/// <summary>
/// One of the looks that players choose for their shop. Walls stay pale and even, so that the goods are what one sees.
/// </summary>
sealed record Theme(int Number, string Name, Color WallHigh, Color WallLow, Color Pattern, Color FloorFar, Color FloorNear,
    Color Skirting, Color Cloth)
{
    public static readonly Theme Corner = Make(0, "corner", "6FBFC8 CDEFE6 FFFFFF EDB673 C67C3E FFF1D6 F8604A");
    public static readonly Theme Seaside = Make(1, "seaside", "F6B98A FFF0D2 FFFFFF F7DDA4 DBA765 FFFFFF 17A3C9");
    public static readonly Theme Winter = Make(2, "winter", "7D9BE0 DCE9FB FFFFFF E6EEFB A9BEE6 FFFFFF 5068E0");
    public static readonly Theme Sweets = Make(3, "sweets", "F58FB4 FFE3DC FFFFFF FFD9DE F2A3B8 FFF6EA F45C94");
    public static readonly Theme Garden = Make(4, "garden", "8CD4E4 EFF8DC FFFFFF A9D36E 63A548 FFF6E0 3DA845");
    public static readonly Theme Night = Make(5, "night", "34307A 8F62B8 FFD98A 7A4C7E 3D2759 F0C48A D8408C");
    public static readonly Theme Autumn = Make(6, "autumn", "F4BC50 FFF2C2 FFFFFF C98A56 8E5230 FFF1D6 1A7E76");

    public static readonly IReadOnlyList<Theme> All = [Corner, Seaside, Winter, Sweets, Garden, Night, Autumn];

    static Theme Make(int number, string name, string colors)
    {
        var c = colors.Split(' ').Select(Color.Parse).ToArray();
        return new Theme(number, name, c[0], c[1], c[2], c[3], c[4], c[5], c[6]);
    }
}
