namespace Varnlake.Content;

/// <summary>Every loose picture, by the address that the game asks for.</summary>
public static class Textures
{
    /// <summary>Four pictures for each look of the shop.</summary>
    public static readonly IReadOnlyList<TexturePlan> Skins =
        [.. Theme.All.SelectMany(theme => (TexturePlan[])[Walls.For(theme), Floors.For(theme), RackCloths.For(theme), Floors.Skirting(theme)])];
}
