namespace Varnlake.Content;

/// <summary>A picture of no atlas. It comes along with whatever shows it, unless it is there from the start.</summary>
sealed class LoosePicture
{
    static readonly List<LoosePicture> all = [];

    readonly Lazy<Sprite> sprite;

    LoosePicture(string name, Func<Snapshot> draw, bool isAtStart = false)
    {
        Name = name;
        if (isAtStart) Home = new("Start/" + name, "", _ => new Drawing(name, draw).ToSprite());
        sprite = new(() => Home?.Asset ?? new Drawing(name, draw).ToSprite());
        all.Add(this);
    }

    /// <summary>Its place among what is built in.</summary>
    Piece<Sprite>? Home { get; }

    public string Name { get; }
    public Sprite Sprite => sprite.Value;

    // ---- all there are

    /// <summary>The game's name, and the market behind it while everything loads.</summary>
    public static readonly LoosePicture Logo = new("logo", Content.Logo.Drawing(), isAtStart: true),
        LoadBack = new("load_back", MarketDay.Drawing(), isAtStart: true), Vista = new("vista", MarketDay.Beside(0), isAtStart: true);

    /// <summary>Of the program's window.</summary>
    public static readonly LoosePicture Icon = new("icon", ProgramIcon.Drawing(), isAtStart: true);

    /// <summary>Before a battle of the tournament: both halves of the screen, and the sign between them.</summary>
    public static readonly LoosePicture DuelLeft = new("duel_left", () => Duel.Half(Hue.Sky, isLeft: true)),
        DuelRight = new("duel_right", () => Duel.Half(Hue.Coral, isLeft: false)), DuelSign = new("duel_pk", Duel.Versus);

    /// <summary>The little theater: what is painted behind its scenes, and the stall around them.</summary>
    public static readonly LoosePicture ShowBack = new("show_back", PuppetStall.Back()),
        ShowAwning = new("show_awning", PuppetStall.Awning), ShowPost = new("show_post", PuppetStall.Post),
        ShowCounter = new("show_counter", PuppetStall.Front());

    /// <summary>Asks the player for something.</summary>
    public static readonly LoosePicture Friend = new("friend", Photo("toy_1", 330));

    static Func<Snapshot> Photo(string model, int size)
    {
        var thing = ModelSketch.Thing(model);
        return () => ModelSketch.Photograph(size, size, thing);
    }

    /// <summary>The first thing that players see, so it is there before any bundle.</summary>
    public static IEnumerable<Piece> AtStart => all.Select(picture => picture.Home).OfType<Piece>();

    public static LoosePicture? Find(string name) => all.FirstOrDefault(picture => picture.Name == name);

    public static IReadOnlyList<LoosePicture> All => all;
}
