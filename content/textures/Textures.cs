namespace Varnlake.Content;

/// <summary>Every loose picture, by the address that the game asks for.</summary>
static class Textures
{
    const string Tiles = "tiles";

    public static IEnumerable<Piece> All => Theme.All.SelectMany(Skin);

    /// <summary>The four pictures that make a look of the shop. The game knows them by their names.</summary>
    static IEnumerable<Piece> Skin(Theme theme) =>
    [
        Make($"cloth_wall/clothwall_{theme.Number}", () => Walls.Draw(theme)),
        Make($"cloth_floor/clothfloor_{theme.Number}", () => Floors.Draw(theme)),
        Make($"cloth_slot/clothslot_{theme.Number}", () => RackCloths.Draw(theme), Tiles),
        Make($"cloth_base/clothbase_{theme.Number}", () => Floors.DrawSkirting(theme), Tiles),
    ];

    static Piece Make(string name, Func<Snapshot> draw, string traits = "") =>
        Piece.Snapshot($"textures/{name}.png", new Drawing(name[(name.LastIndexOf('/') + 1)..], draw), traits);
}
