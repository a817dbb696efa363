using Varnlake.Content.Modelling;

namespace Varnlake.Content;

/// <summary>A picture of no atlas and no address: it comes along with whatever shows it.</summary>
sealed class LoosePicture
{
    readonly Lazy<Sprite> sprite;

    LoosePicture(string name, Func<Snapshot> draw)
    {
        Name = name;
        sprite = new(() => new Drawing(name, draw).ToSprite());
    }

    public string Name { get; }
    public Sprite Sprite => sprite.Value;

    // ---- all there are

    /// <summary>The game's name, and the market behind it while everything loads.</summary>
    public static readonly LoosePicture Logo = new("logo", Content.Logo.Drawing()),
        LoadBack = new("load_back", MarketDay.Drawing());

    /// <summary>Before a battle of the tournament: both halves of the screen, and the sign between them.</summary>
    public static readonly LoosePicture DuelLeft = new("duel_left", () => Duel.Half(Hue.Sky, isLeft: true)),
        DuelRight = new("duel_right", () => Duel.Half(Hue.Coral, isLeft: false)), DuelSign = new("duel_pk", Duel.Versus);

    public static LoosePicture? Find(string name) => All.FirstOrDefault(picture => picture.Name == name);

    public static IEnumerable<LoosePicture> All => [Logo, LoadBack, DuelLeft, DuelRight, DuelSign];
}
