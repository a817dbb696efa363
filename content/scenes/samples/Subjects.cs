namespace Varnlake.Content;

/// <summary>Pictures of scenes in use.</summary>
static class SceneSubjects
{
    public static IEnumerable<Subject> All =>
    [
        new("level", "Level", true, studio => Show(studio, Theme.Corner)),
        .. Theme.All.Select(theme => new Subject("themes", $"Theme/{theme.Name}", true, studio => Show(studio, theme))),
    ];

    static void Show(Studio studio, Theme theme)
    {
        studio.ShowScene(GameScene.Piece.Asset);
        _ = new LevelSample(theme);
        studio.ShowFlat(LevelBars.Make, fills: true);
    }
}
