using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Flat things that hang before racks.</summary>
static class Signboards
{
    /// <summary>A pixel of a sprite is one of the screen when the field fills it.</summary>
    public const float Scale = 1 / 300f;

    /// <summary>Before shutter and awning.</summary>
    public const float Before = RackPlan.ShutterZ - .08f;

    /// <summary>A canvas in the scene. The place is that of its middle, in units of the rack.</summary>
    public static RectNode Board(string name, float x, float y, float width, float height, params Node[] inside) => new(name)
    {
        Layer = Const.Layer_Slot,
        Anchored3D = new Vector3(x, y, Before),
        Size = new Vector2(width, height),
        LocalScale = new Vector3(Scale),
        With = { new Canvas { Kind = CanvasKind.World }, inside },
    };

    /// <summary>One that shows a picture and nothing else.</summary>
    public static RectNode Sign(string sprite, float x, float y, float width, float height)
    {
        var picture = new RectNode("Picture") { Size = new Vector2(width, height), With = { new Image { Sprite = Effects.Of(sprite) } } };
        return Board("Board", x, y, width, height, picture);
    }

    /// <summary>
    /// The emblem of the player's theme, sewn on the left end of the roof. It hangs on no board, for a board tells what a rack does. There is
    /// room for a clock beside it.
    /// </summary>
    public static RectNode Theme(float width, string sprite = "cloth/attach_1")
    {
        var sign = Picture(sprite).Called("ThemeBg");
        sign.Size *= .42f;
        return Board("ThemeCanvas", -width / 2 + .13f, BoxItem.Height / 2 + .012f, 70, 54, sign).Off();
    }

    /// <summary>What makes a rack one against the clock: the stop-watch, and an amber awning where there is one.</summary>
    public static RectNode Clock(BoxItem rack, string? awning)
    {
        const float ClockX = .07f, Y = BoxItem.Height / 2 - .07f;
        var seconds = Text(Hue.Coral, Live("clockTxt", "15s"), 40, 100);
        (rack.clock_1, rack.clock_2) = (AtRest(), Running(seconds));
        List<Node> parts = [rack.clock_1, rack.clock_2];
        if (awning != null) parts.Insert(0, Amber(awning, new Vector3(-ClockX, -Y, -Before - .001f)));
        var board = Board("clockCanvas", ClockX, Y, 200, 96, [.. parts]).Off();
        (rack.clockCanvas, rack.clockTxt) = (board.Get<Canvas>(), seconds.Get<Label>());
        return board;
    }

    /// <summary>Lies over the awning that is always there, in the rack's own units.</summary>
    static Node Amber(string awning, Vector3 at) => new("Amber")
    {
        Layer = Const.Layer_Slot,
        LocalPosition = at / Scale,
        LocalScale = new Vector3(1 / Scale),
        With = { RackTemplates.Awning(awning) },
    };

    /// <summary>With a star beside the clock: that is what it pays.</summary>
    static RectNode AtRest() =>
        Group(0, 0, Picture("clock_idle", 88).At(-34, 0), Picture("item_2002", 62).At(32, -6)).Called("clock_1");

    static RectNode Running(RectNode seconds) => Group(0, 0,
        Picture("clock_run", 88).At(-38, 0),
        Group(104, 56, Ground("badge"), seconds).At(44, 12)).Called("clock_2").Off();

    /// <summary>How many goods are still to come out of a blind box, on its lip.</summary>
    public static RectNode Count(BoxItem rack)
    {
        var (bar, count) = (Picture("BlindFill_4", 36).Called("BlindFill"), Text(Hue.Sun, Live("FillTxt", "4"), 38, 60));
        (rack.BlindFill, rack.FillTxt) = (bar.Get<Image>(), count.Get<Label>());
        var well = Group(258, 46, Ground("well_low"), bar).At(22, 0);
        var plate = Group(64, 64, Picture("num_plate", 64), count).At(-118, 0);
        var board = Board("BlindCanvas", 0, -BoxItem.Height / 2 + .056f, 300, 64, well, plate);
        rack.BlindCanvas = board.Get<Canvas>();
        return board;
    }
}
