namespace Varnlake.Content;

/// <summary>What can be shown before anything is loaded, also when nothing can be loaded.</summary>
static class StartViews
{
    const int Lights = 10;
    const float Ring = 78;

    static readonly Color Night = Color.Parse("#1B2A52B0"), Ink = Color.Parse("#5A3B63");

    public static IEnumerable<Piece> All { get; } =
    [
        Piece.Template("UI/ConfirmUI", Confirm),
        Piece.Template("UI/LoadingUI", Loading),
    ];

    /// <summary>A question with two answers, or a message with one.</summary>
    static RectNode Confirm() => Outlets.Name(new RectNode
    {
        With =
        {
            new Image { Color = Night },
            new RectNode("sheet")
            {
                Size = new Vector2(900, 620),
                With =
                {
                    new Image { Sprite = StartPictures.Tile(StartPictures.Paper, 60), Kind = ImageKind.Sliced },
                    new RectNode("content")
                    {
                        With = { new Label("Shall we go on?") { Size = 46, Wraps = true, Color = Ink } },
                    }.Stretch(70, 230, 70, 60),
                    Answer("btnFalse", "No", StartPictures.Coral, -205, 370),
                    Answer("btnTrue", "Yes", StartPictures.Leaf, 205, 370),
                    Answer("btnReconnect", "OK", StartPictures.Leaf, 0, 460, isShown: false),
                },
            },
        },
    }.Stretch(), typeof(ConfirmTips), "btnTrue", "btnFalse", "btnReconnect", "content");

    static RectNode Answer(string name, string text, TileHues hues, float x, float width, bool isShown = true) => new(name)
    {
        Active = isShown,
        Anchor = new Vector2(.5f, 0),
        Anchored = new Vector2(x, 130),
        Size = new Vector2(width, 140),
        With =
        {
            new Image { Sprite = StartPictures.Tile(hues, 40), Kind = ImageKind.Sliced },
            new Button(),
            new ButtonScale { pressed = new Vector3(.94f) },
            new RectNode("text")
            {
                With = { new Label(text) { Size = 50, Font = Font.Title, Shrinks = true, Style = TextStyle.Toy(hues.Edge) } },
            }.Stretch(30, 12, 30),
        },
    };

    /// <summary>A ring of lights that goes round over whatever is there.</summary>
    static RectNode Loading() => new RectNode
    {
        With =
        {
            new Image { Color = Night },
            new RectNode("ring") { With = { new ClipAnimator { Clip = Spin() }, Enumerable.Range(0, Lights).Select(Light) } },
        },
    }.Stretch();

    static MotionClip Spin()
    {
        var round = new MotionTrack { What = MotionOf.Angle, Keys = [new(0, 0), new(1.1f, -360, Ease.Linear)] };
        return new MotionClip("spin", [round], loops: true);
    }

    /// <summary>The first one leads; those behind it fade.</summary>
    static RectNode Light(int i)
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / Lights);
        var strength = 1 - i / (float)Lights;
        return new RectNode("light")
        {
            Anchored = new Vector2(-sin, cos) * Ring,
            Size = new Vector2(14 + 18 * strength),
            With = { new Image { Sprite = StartPictures.Light, Color = Color.White with { A = .25f + .75f * strength } } },
        };
    }
}
