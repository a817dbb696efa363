namespace Varnlake.Content;

/// <summary>Everything that the game shows and plays. Whoever adds a new sort of thing adds a line here.</summary>
static class Catalogue
{
    /// <summary>There before anything is loaded: what the start needs, and the materials that all windows share.</summary>
    public static IEnumerable<Piece> BuiltIn =>
        [.. Materials.BuiltIn, .. LoosePicture.AtStart, .. StartViews.All, .. PlatformViews.All, StartScene.Piece];

    /// <summary>Loaded when the game asks for it. What takes longest to make comes first.</summary>
    public static IEnumerable<Piece> Bundles =>
    [
        .. SoundFiles.All,
        .. Atlases.All,
        .. Textures.All,
        .. Market.All,
        .. Materials.All,
        .. Goods.All,
        .. RackTemplates.All,
        .. SceneProps.All,
        GameScene.Piece,
        .. Effects.All,
        .. FlightIcons.All,
        .. LittleShows.All.SelectMany(show => show.Pieces),
        Piece.Template(UIRoot.Path, UIRoot.Make),
        .. WindowView.All.Select(v => v.ToPiece()),
    ];

    /// <summary>Tables whose rows follow a rule. All others are written in <c>tables/</c>.</summary>
    public static IEnumerable<TextAsset> Tables =>
        [SoundFiles.Table, Goods.Table, Package.Make(Layouts.All), Package.Make(People.All), LittleShows.Table];
}
