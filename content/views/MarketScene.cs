using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The market of the menu, in layers from the land to those who stand in front.</summary>
static class MarketScene
{
    /// <summary>Lower edge of the stall, from the middle of the picture.</summary>
    const float Foot = -532;

    /// <summary>The picture of the start, seen from a few steps nearer: the tabs cover what is missing below.</summary>
    public const float Walk = 150;

    /// <summary>Over the picture of the start, which shows the same until the player's own market is loaded.</summary>
    public static RectNode Make()
    {
        var market = Morning().Called("Bg");
        // What seldom changes comes first: the renderer keeps it as one picture, up to the first thing that moves.
        foreach (var part in (IEnumerable<RectNode>)
        [
            Shown(1080, 1920).Having(Beside(Materials.MarketVista)).Called("Land").Off(),
            Shop(), .. MarketFinery.Make(),
            Shadow(-375, -520, 1.25f), Shadow(405, -492, 1),
            Cloud(0, -250, 640, 1, 3), Cloud(1, 300, 815, .8f, 2.4f), Cloud(2, 90, 236, .5f, 1.8f),
            Somebody("duck", 398, -180, 4.2f, .05f), Flag().At(-215, 150).Called("Flag").Off(),
            Somebody("chick", 130, 92, 2.9f, .025f).Called("Chick").Off(),
            .. Enumerable.Range(0, MainUI.InTheAir).Select(i => Drawn("air_0").Called($"Air_{i}").At(-330 + i * 290, Math.Min(350, 480 - i * 437 % 700))
                .Scaled(1.1f - i * .2f).Having(new Drift())),
            Somebody("bear", -375, -526, 3.6f), Somebody("pineapple", 405, -498, 4.3f),
            Shadow(322, -548, .5f), Roller(), Dawn(),
        ]) market.With.Add(part);
        return market;
    }

    /// <summary>Of the pages of the menu, where the market lies there.</summary>
    public static RectNode Ground() => Morning().Having(new MarketGround()).At(0, Walk);

    /// <summary>The picture of the start. In a wide window its land goes on to both sides.</summary>
    public static RectNode Morning() => Picture("load_back").Having(Beside(Materials.MorningVista));

    static Panorama Beside(Piece<Material> surface) => new() { Surface = surface.Asset, Place = Vista.Market };

    static RectNode Shown(float width, float height) => Group(width, height).Having(new Picture { TakesHits = false });

    static RectNode Cloud(int number, float x, float y, float size, float speed) =>
        Drawn("cloud_0").Called($"Cloud_{number}").At(x, y).Scaled(2 * size).Having(new Drift { speed = new Vector2(speed, 0) });

    internal static RectNode Drawn(string picture)
    {
        var sprite = Market.Friends[picture];
        return Group(sprite.Size.X, sprite.Size.Y).Having(new Image { Sprite = sprite, TakesHits = false });
    }

    // ---- who stands there

    /// <summary>It stays on the ground when its owner hops.</summary>
    static RectNode Shadow(float x, float y, float size) => Drawn("foot").At(x, y).Scaled(size);

    /// <summary>With all of his faces, which stand on the same foot.</summary>
    static RectNode Somebody(string name, float x, float foot, float pace, float breath = .012f)
    {
        var front = Face(name, "Front");
        var body = Group(front.Width, front.Height, front).Called(name).Having(new EmptyGraphic(),
            new Friend { pace = pace, breath = breath, sound = AudioParams.Jump });
        (body.Pivot, body.Anchored) = (new Vector2(.5f, 0), new Vector2(x, foot));
        foreach (var look in (string[])["HalfRight", "HalfLeft", "ToRight", "ToLeft", "Asleep", "Wave", "Waved"])
        {
            var sprite = look.StartsWith("To") ? "Right" : look.StartsWith("Half") ? "Half" : look;
            if (!Market.Friends.Names.Contains($"{name}_{sprite}")) continue;
            var face = Face(name, sprite).Called(look);
            face.Anchored = new Vector2(look.StartsWith("Wave") ? (face.Width - front.Width) / 2 : 0, (face.Height - front.Height) / 2);
            if (look.EndsWith("Left")) face.LocalScale = new Vector3(-1, 1, 1);
            body.With.Add(face.Off());
        }
        return body;
    }

    static RectNode Face(string name, string look) => Drawn($"{name}_{look}").Called(look);

    static RectNode Flag() => Group(8, 96, Group(8, 96).Having(new Image { Color = Color.Parse("FFF6E3"), TakesHits = false }),
        Drawn("flag_0").Having(new Waft()).At(50, 20).Called("FlagCloth"));

    /// <summary>The tool of whoever paints the shop leans on the pineapple.</summary>
    static RectNode Roller()
    {
        var roller = Drawn("roller").Having(new Friend { sound = AudioParams.Jump }, new Button()).Called("BtnSkin");
        roller.Get<Image>()!.TakesHits = true;
        (roller.Pivot, roller.Anchored) = (new Vector2(.5f, 0), new Vector2(318, -548));
        return roller;
    }

    /// <summary>The picture of the start, which turns into the player's own market.</summary>
    static RectNode Dawn() => Morning().Having(new CanvasGroup()).Called("Dawn").Off();

    // ---- the stall

    /// <summary>Wherever it is pressed, a good in it included.</summary>
    static RectNode Shop()
    {
        var shop = Group(0, 0, [.. Kiosk.Sizes.Select((size, i) => Stall(size).Called($"Stall_{i}").Off())]);
        return shop.Having(new Button(), new PressMotion { face = shop, depth = 8 }).Called("BtnShop");
    }

    static RectNode Stall(Kiosk.Size size)
    {
        var stall = Shown(size.Width, size.Height).At(5, Foot - size.Foot);
        for (var floor = size.Floors - 1; floor >= 0; floor--)
            for (var cell = 0; cell < size.Cells; cell++) stall.With.Add(Good(size, floor, cell));
        stall.Get<Picture>()!.TakesHits = true;
        return stall;
    }

    static RectNode Good(Kiosk.Size size, int floor, int cell)
    {
        var scale = (float)size.Scale / Kiosk.GoodScale;
        var good = Group(Kiosk.GoodSize.X * scale, Kiosk.GoodSize.Y * scale).Having(new Picture(),
            new Friend { restless = 80, sound = AudioParams.AUDIO_STAR_GROUP[floor * size.Cells + cell] });
        (good.Pivot, good.Anchored) = (new Vector2(.5f, Kiosk.Foot), size.Spot(floor, cell));
        return good.Off();
    }
}
