using Varnlake.UI.MainMenu;

namespace Varnlake.Content;

static partial class Kit
{
    /// <summary>A tile that gives way under the finger, with words, an icon, or both.</summary>
    public static RectNode Button(Hue hue, Shown words, float width = 320, float height = 132, Shown icon = default) =>
        Button<Button>(hue, words, width, height, icon);

    /// <summary>The same for kinds of buttons that decide about their clicks, such as those that play a video first.</summary>
    public static RectNode Button<TControl>(Hue hue, Shown words, float width = 320, float height = 132, Shown icon = default)
        where TControl : Control, new() =>
        Tile(new TControl(), hue, width, height, Caption(hue, words, icon, width, height));

    /// <summary>Words to press, for what has to be there and wants no attention.</summary>
    public static RectNode Link(Shown words, float width = 320, float height = 88)
    {
        var face = Text(words, Style.Body, width).Tinted(Style.OnPaperLink);
        return Group(width, height, face).Having(new EmptyGraphic(), new Button(), new PressMotion { face = face, depth = 3 });
    }

    /// <summary>The main button of a screen: a word, and below it what it leads to.</summary>
    public static RectNode PlayButton(Hue hue, Shown words, Shown below, float width = 540, float height = 190) =>
        Tile(new Button(), hue, width, height,
            Text(hue, words, height * .46f, width * .86f).At(0, height * .13f),
            Text(hue, below, height * .23f, width * .80f).Tinted(Style.OnTileBelow).At(0, -height * .25f));

    /// <summary>Something for coins: what it does, and below that the price, which window code says.</summary>
    public static RectNode PriceButton(Shown words, Shown coins, float width = 600, float height = 176) =>
        Button<Button>(Hue.Leaf, width, height, Text(Hue.Leaf, words, height * .4f, width - 60).At(0, height * .15f),
            Across(8, Picture("item_2001", height * .35f), Text(Hue.Leaf, coins, height * .26f, 240).Snug()).At(0, height * -.26f))
            .ForCoins(coins.Name);

    /// <summary>A tile with whatever is given on its face, which sinks with it.</summary>
    public static RectNode Button<TControl>(Hue hue, float width, float height, params Node[] onFace)
        where TControl : Control, new() => Tile(new TControl(), hue, width, height, onFace);

    /// <summary>The way on from a window, its one large green tile.</summary>
    public static RectNode MainButton(Shown words) => Button(Hue.Leaf, words, Style.MainButton.X, Style.MainButton.Y);

    /// <summary>The other way, for those who don't want what the window offers.</summary>
    public static RectNode QuietButton(Shown words) => Button(Hue.Sky, words, 400, 112);

    /// <summary>
    /// Whatever plays a little show first is grape, and says in the same words everywhere that there is a puppet show to watch. Where there
    /// is room its star looks out beside them.
    /// </summary>
    /// <param name="id">What it is played for: its row of the table "VideoBtnConfig".</param>
    public static RectNode VideoButton(int id) => VideoButton(id, Style.MainButton.X, Style.MainButton.Y);

    public static RectNode VideoButton(int id, float width, float height) =>
        Button<UIVideoBtn>(Hue.Grape, width, height, ShowWords(Hue.Grape, width, height)).ForVideo(id);

    /// <summary>What one gets, and below it the show in the place of a price.</summary>
    public static RectNode VideoButton(int id, Shown words, float width, float height) =>
        Button<UIVideoBtn>(Hue.Grape, width, height, Text(Hue.Grape, words, height * .38f, width - 60).At(0, height * .18f),
            ShowPrice(width, height * .28f).At(0, height * -.22f)).ForVideo(id);

    /// <summary>In two lines; also for tiles that show more than these words.</summary>
    public static RectNode ShowWords(Hue hue, float width, float height)
    {
        // Of the longest line in any language, in letters.
        const float Line = 6.6f, Edge = 18, Gap = 12;
        if (!IsRoomy(width)) return Text(hue, "Ui.Show", MathF.Min(height * .32f, (width - Edge) / Line), width - Edge, 2);
        var icon = height * .66f;
        var letters = MathF.Min(height * .32f, (width - icon - Gap - 2 * Edge) / Line);
        return Across(Gap, Picture("ic_video", icon), Text(hue, "Ui.Show", letters, letters * Line, 2));
    }

    /// <summary>The same in the place of coins: in one line, or in two where it is narrow.</summary>
    public static RectNode ShowPrice(float width, float letters)
    {
        // Of the longest line with its picture, in letters.
        const float Line = 13.4f, Edge = 18;
        if (!IsRoomy(width)) return Text(Hue.Grape, "Ui.Show", letters * .7f, width - 2 * Edge, 2);
        letters = MathF.Min(letters, (width - 2 * Edge) / Line);
        return Across(8, Picture("ic_video", letters * 1.55f), Text(Hue.Grape, "Ui.Show", letters).Snug());
    }

    /// <summary>There is a place for the star of the shows, too.</summary>
    static bool IsRoomy(float width) => width >= 400;

    /// <summary>What a button plays a video for: its row of the table "VideoBtnConfig".</summary>
    public static RectNode ForVideo(this RectNode button, int id)
    {
        button.Get<UIVideoBtn>()!.videoID = id;
        return button;
    }

    /// <summary>Turns gray for who can't pay. Window code says the price.</summary>
    /// <param name="price">The text on it that shows the coins.</param>
    /// <param name="isSmall">There is no room for what the player has.</param>
    public static RectNode ForCoins(this RectNode button, string price, bool isSmall = false)
    {
        var (lip, face) = (button.ChildAt(0).Get<Image>()!, button.ChildAt(1).ChildAt(0).Get<Image>()!);
        return button.Having(new CoinPrice
        {
            price = button.GetAllBelow<Label>(inactiveToo: true).Find(text => text.Node.Name == price)!,
            lip = lip,
            face = face,
            otherLip = Gray(lip),
            otherFace = Gray(face),
            otherWords = Style.On(Hue.Gray),
            isSmall = isSmall,
        });

        static Sprite Gray(Image part) => Atlases.Sprite(part.Sprite!.Name.Replace($"_{Hue.Leaf.Name}_", $"_{Hue.Gray.Name}_"));
    }

    /// <summary>A square tile with a picture.</summary>
    public static RectNode IconButton(Hue hue, Shown icon, float size = 112) =>
        Tile(new Button(), hue, size, size, Picture(icon, size * (hue == Hue.Cream ? .80f : .64f)));

    /// <summary>The same, round: for what lies over pictures and at the corner of other things.</summary>
    public static RectNode RoundButton(Hue hue, Shown icon, float size = 104) =>
        Tile(new Button(), hue, "disc", TileSize.DiscLip, size, size + TileSize.DiscLip, Picture(icon, size * .62f));

    /// <summary>For what can be pressed and is no tile: it gives way under the finger.</summary>
    public static RectNode Yielding(this RectNode part, RectNode? face = null) =>
        part.Having(new ButtonScale { tweenTarget = face, pressed = new Vector3(.94f) });

    /// <summary>The same for a group of parts, which becomes a button as a whole.</summary>
    /// <param name="pressed">How small it gets; large ones yield less.</param>
    public static RectNode Pressable(this RectNode part, float pressed = .92f) =>
        part.Having(new EmptyGraphic(), new Button(), new ButtonScale { pressed = new Vector3(pressed) });

    /// <summary>A press anywhere on the screen, but for what lies over it.</summary>
    public static RectNode Anywhere() => Group(0, 0).Having(new EmptyGraphic(), new Button()).Stretch();

    /// <summary>An area that takes the press for something else, which gives way in its place.</summary>
    public static RectNode TouchOf(RectNode face, float width = 0, float height = 0) =>
        Group(width, height).Having(new EmptyGraphic(), new Button()).Yielding(face);

    /// <summary>Between two levels: where these have their settings, and far from the way on.</summary>
    public static RectNode WayHome() => IconButton(Hue.Sky, "ic_home", 104).At(-460, 880).Called("BtnHome").Off();

    /// <summary>On the corner of a window, and what its code calls it.</summary>
    public static RectNode CloseButton(string called) => CloseButton().AtTopRight(-30, -30).Called(called);

    public static RectNode CloseButton(float size = 92)
    {
        var (control, shape) = (new Button(), TileSize.For(size));
        var top = Group(0, 0, Picture("ic_cross", size * .64f)).Stretch(bottom: shape.Lip);
        var face = Group(0, 0, Layer($"face_coral_{shape.Name}", bottom: shape.Lip), top).Stretch();
        var rim = Group(0, 0, Layer("card")).Stretch(-11, -14, -11, -11);
        return Group(size, size, rim, Layer($"lip_coral_{shape.Name}", top: shape.Lip), face)
            .Having(new EmptyGraphic(), control, new PressMotion { face = face, depth = shape.Lip });
    }

    static RectNode Caption(Hue hue, Shown words, Shown icon, float width, float height)
    {
        var (text, picture) = (height * Style.ButtonText, height * Style.ButtonIcon);
        if (icon.IsNone) return Text(hue, words, text, width - height * .44f);
        if (words.IsNone) return Picture(icon, picture);
        return Group(width, picture, Picture(icon, picture), Text(hue, words, text).Snug())
            .Having(new Row { Align = new Vector2(.5f), Spacing = text * .25f });
    }

    /// <summary>As wide as its words, for rows of texts and pictures.</summary>
    public static RectNode Snug(this RectNode text)
    {
        text.Get<Label>()!.Shrinks = false;
        return text.Having(new SizeFitter { Width = true });
    }

    static RectNode Tile(Control control, Hue hue, float width, float height, params Node[] onFace)
    {
        var size = TileSize.For(height);
        return Tile(control, hue, size.Name, size.Lip, width, height, onFace);
    }

    static RectNode Tile(Control control, Hue hue, string shape, int lip, float width, float height, params Node[] onFace)
    {
        var top = Group(0, 0, onFace).Stretch(bottom: lip);
        var face = Group(0, 0, Layer($"face_{hue.Name}_{shape}", bottom: lip), top).Stretch();
        return Group(width, height, Layer($"lip_{hue.Name}_{shape}", top: lip), face)
            .Having(new EmptyGraphic(), control, new PressMotion { face = face, depth = lip });
    }
}
