namespace Varnlake.Content;

/// <summary>The looks of the shop: five pictures each, loaded by their address and known by their names.</summary>
static class Textures
{
    const string Tiles = "tiles", Shrinks = "shrinks";

    public static IEnumerable<Piece> All => Theme.All.SelectMany(Skin);

    static IEnumerable<Piece> Skin(Theme theme) =>
    [
        Make("cloth_wall", $"clothwall_{theme.Number}", () => Walls.Draw(theme), Shrinks),
        Make("cloth_floor", $"clothfloor_{theme.Number}", () => Floors.Draw(theme), Shrinks),
        Make("cloth_slot", $"clothslot_{theme.Number}", () => RackCloths.Draw(theme), Tiles),
        Make("cloth_vista", $"clothvista_{theme.Number}", ShopRoom.Vista(theme)),
        Make("cloth_base", $"clothbase_{theme.Number}", () => Floors.DrawSkirting(theme), Tiles),
    ];

    static Piece Make(string folder, string name, Func<Snapshot> draw, string traits = "") =>
        Piece.Picture($"textures/{folder}/{name}.png", new Drawing(name, draw), traits);
}
