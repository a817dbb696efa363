namespace Varnlake.Content;

/// <summary>Windows around the game that the platform's side of it opens by itself. They come with the program.</summary>
static class PlatformViews
{
    public static IEnumerable<Piece> All { get; } =
    [
        Piece.Template("UI/EvaluateUI", EvaluateView.Make),
        Piece.Template("LogoutUIV", () => LogoutView.Make(isUpright: true)),
        Piece.Template("LogoutUIH", () => LogoutView.Make(isUpright: false)),
        Piece.Template("AntiAddiction", AdviceView.Make),
    ];
}
