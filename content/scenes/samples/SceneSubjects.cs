namespace Varnlake.Content;

/// <summary>Pictures of scenes in use.</summary>
static class SceneSubjects
{
    public static IEnumerable<Subject> All =>
    [
        new("level", "Level", true, studio => Show(studio, Theme.Corner)),
        new("level", "Level/full", true, studio => Show(studio, Theme.Corner, isFull: true)),
        new("level", "Level/far", true, studio =>
        {
            Show(studio, Theme.Corner);
            Field.sceneCamera!.Node.LocalPosition += new Vector3(0, 0, -11);
        }),
        new("level", "Level/store", true, ShowStore),
        new("play", "Level/play", true, studio =>
        {
            studio.ShowScene(GameScene.Piece.Asset);
            PlaySample.Fill(Field);
        }),
        new("rules", "Level/rules", true, studio =>
        {
            studio.ShowScene(GameScene.Piece.Asset);
            RulesSample.Fill(Field);
        }),
        .. Layouts.All.Select(layout => new Subject("layouts", $"Layout/{layout.id}", true, studio =>
        {
            studio.ShowScene(GameScene.Piece.Asset);
            LayoutSample.Fill(Field, layout);
            studio.ShowFlat(LevelBars.Make, fills: true);
        })),
        .. Theme.All.Select(theme => new Subject("themes", $"Theme/{theme.Name}", true, studio => Show(studio, theme))),
    ];

    /// <summary>That of the scene that was just entered. It plays no level by itself.</summary>
    public static BoxContent Field
    {
        get
        {
            var found = Engine.Current.Scenes.First(n => n.Get<BoxContent>() != null)!.Get<BoxContent>()!;
            found.Enabled = false;
            return found;
        }
    }

    /// <summary>As players see the room while they choose a skin.</summary>
    static void ShowStore(Studio studio)
    {
        studio.ShowScene(GameScene.Piece.Asset);
        Theme.Seaside.Dress(Field);
        var (eye, shop) = (Field.sceneCamera!.Node, Field.shopParent!);
        (eye.LocalPosition, eye.LocalAngles) = (new Vector3(0, 7.5f, -87.6f), new Vector3(9.8f, 0, 0));
        (shop.Active, shop.LocalScale) = (true, new Vector3(2));
        LevelSample.Copy("Scene/StoreParent", shop);
    }

    static void Show(Studio studio, Theme theme, bool isFull = false)
    {
        studio.ShowScene(GameScene.Piece.Asset);
        _ = new LevelSample(theme, isFull);
        studio.ShowFlat(LevelBars.Make, fills: true);
    }
}
