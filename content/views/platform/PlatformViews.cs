namespace Varnlake.Content;

/// <summary>Windows around the game that the platform's side of it opens by itself. They come with the program.</summary>
static class PlatformViews
{
    public static IEnumerable<Piece> All { get; } =
    [
        Piece.Template("UI/EvaluateUI", EvaluateView.Make),
        Piece.Template("LogoutUIV", () => LoginOutView.Make(isUpright: true)),
        Piece.Template("LogoutUIH", () => LoginOutView.Make(isUpright: false)),
        Piece.Template("AntiAddiction", AntiAddictionView.Make),
    ];
}
