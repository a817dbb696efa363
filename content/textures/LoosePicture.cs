namespace Varnlake.Content;

/// <summary>A picture of no atlas and no address: it comes along with whatever shows it.</summary>
sealed class LoosePicture
{
    readonly Lazy<Sprite> sprite;

    LoosePicture(string name, Func<Snapshot> draw)
    {
        Name = name;
        sprite = new(() =>
        {
            var (width, height, pixels) = PngFile.Read(new Drawing(name, draw).File);
            return new Sprite(name, new Texture(name, width, height, pixels));
        });
    }

    public string Name { get; }
    public Sprite Sprite => sprite.Value;
    public Texture Texture => Sprite.Texture;

    // ---- all there are

    /// <summary>The game's name, and the market behind it while everything loads.</summary>
    public static readonly LoosePicture Logo = new("logo", Content.Logo.Drawing()), LoadBack = new("load_back", MarketDay.Drawing());

    /// <summary>Of the program's window.</summary>
    public static readonly LoosePicture Icon = new("icon", ProgramIcon.Drawing());

    /// <summary>Before a battle of the tournament: both halves of the screen, and the sign between them.</summary>
    public static readonly LoosePicture DuelLeft = new("duel_left", () => Duel.Half(Hue.Sky, isLeft: true)),
        DuelRight = new("duel_right", () => Duel.Half(Hue.Coral, isLeft: false)), DuelSign = new("duel_pk", Duel.Versus);

    /// <summary>White bits that effects color and throw about, by name: "dot", "star", "ring", "flake", "spark", "paper", "puff", "trail".</summary>
    public static readonly IReadOnlyDictionary<string, LoosePicture> Bits = Sparks.All.ToDictionary(bit => bit.Name, bit => new LoosePicture("fx_" + bit.Name, bit.Draw));

    public static LoosePicture? Find(string name) => All.FirstOrDefault(picture => picture.Name == name);

    public static IEnumerable<LoosePicture> All => [Logo, LoadBack, Icon, DuelLeft, DuelRight, DuelSign, .. Bits.Values];
}
