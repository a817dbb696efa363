/*
 * Builds a message box straight under the canvas from one generated sprite and plain labels,
 * without loading a template. Show lays a full-size ground, puts a plate with the text on it, and
 * adds one button plate per answer. No state is kept here: the box on screen is found again by its
 * node name.
 */
namespace GameFrame;

/// <summary>A message box that no file is needed for: plain shapes, made here.</summary>
static class PlainMessage
{
    const string Name = "message";
    const float Width = 860, Height = 560, Edge = 60, ButtonHeight = 130;
    const int Corner = 40;

    public static readonly Color Red = Color.Parse("E8604C"), Green = Color.Parse("4FA83D");
    static readonly Color Ground = Color.Parse("2B4A78"), Paper = Color.Parse("FFF4DE"), Ink = Color.Parse("5A3B63");

    /// <summary>Takes the place of the last one, and goes with the click that answers it.</summary>
    public static void Show(string text, params (string Caption, Color Color, Action OnClick)[] answers)
    {
        var canvas = UIModule.FindCanvas();
        canvas.Need<HitTester>();
        // Removed at once rather than later, so that two grounds of the same name never stand
        // together.
        canvas.Find(Name)?.DestroyNow();
        var ground = new RectNode(Name, canvas).Stretch();
        ground.Add(new Image { Color = Ground });
        var round = RoundSquare();
        var box = Plate(ground, round, Paper, Width, Height);
        Words(box, text, 46, Ink).Stretch(Edge, Edge + ButtonHeight, Edge, Edge);

        // Two answers give 400 each: buttons 340 wide with their middles at -200 and 200, which
        // leaves 60 at both sides and between them.
        var room = (Width - Edge) / answers.Length;
        for (var i = 0; i < answers.Length; i++)
        {
            var (caption, color, onClick) = answers[i];
            var button = Plate(box, round, color, room - Edge, ButtonHeight);
            button.Anchored = new Vector2((i - (answers.Length - 1) / 2f) * room, Edge + (ButtonHeight - Height) / 2);
            Words(button, caption, 52, Color.White).Stretch();
            button.Add(new Button()).Clicked.Add(() =>
            {
                // The box goes before the callback runs, so an answer may call Show again, and one
                // that throws leaves no box behind.
                ground.Destroy();
                onClick();
            });
        }
    }

    static RectNode Plate(Node above, Sprite shape, Color color, float width, float height)
    {
        var plate = new RectNode("plate", above) { Size = new Vector2(width, height) };
        plate.Add(new Image { Sprite = shape, Kind = ImageKind.Sliced, Color = color });
        return plate;
    }

    static RectNode Words(Node above, string text, float size, Color color)
    {
        var words = new RectNode("words", above);
        words.Add(new Label(text)
        {
            Size = size,
            Color = color,
            Wraps = true,
            Shrinks = true,
            TakesHits = false,
            Style = TextStyle.Paper,
        });
        return words;
    }

    /// <summary>White, to be stretched and tinted.</summary>
    static Sprite RoundSquare()
    {
        const int Size = 2 * Corner;
        var pixels = new byte[Size * Size * 4];
        pixels.AsSpan().Fill(255);
        for (var i = 0; i < Size * Size; i++)
        {
            // Distance from the circle's centre to the pixel's middle; the last unit fades. Column
            // 0, row 40 lies 39.503 away, giving alpha 126.
            var from = new Vector2(i % Size + .5f - Corner, i / Size + .5f - Corner).Length();
            pixels[i * 4 + 3] = (byte)(255 * Math.Clamp(Corner - from, 0, 1));
        }
        var picture = new Texture("round", Size, Size, pixels);
        // Borders of half the size cut the disc into four quarter corners, which keep their shape
        // when sliced.
        var border = new Border(Corner, Corner, Corner, Corner);
        return new Sprite("round", picture, Box.At(0, 0, Size, Size), new Vector2(.5f), border);
    }
}
