using System.Collections;

namespace Varnlake.UI.MainMenu;

// The market behind it all. It wears the look of the player's shop, the stall grows and sells what he has met, and his friends are glad
// to see him. Nothing of it is kept: all follows from what he has.
public sealed partial class MainUI
{
    public const int InTheAir = 3;
    const int StallSizes = 3;

    /// <summary>
    /// How it moves in each look, how far it sways, and how low it comes: butterflies, gulls, snow, sweets, butterflies, fireflies, leaves.
    /// </summary>
    static readonly (Vector2 Speed, float Sway, float Lowest)[] Airs =
    [
        (new(7, 3), 46, Low), (new(44, 0), 8, OverRoof), (new(5, -34), 16, Low), (new(3, -30), 12, Low), (new(-8, 4), 50, Low),
        (new(3, 6), 34, Low), (new(-9, -26), 40, Low),
    ];
    const float Low = -860, OverRoof = 290;

    /// <summary>From so many known goods on the stall is larger.</summary>
    static readonly int[] Growth = [13, 28];

    /// <summary>Seconds in which a larger stall, or something new on it, is celebrated. No tip comes up meanwhile.</summary>
    const double Feast = 1.8;
    double feastEnds;

    /// <summary>Something new for the stall is shown in front of it at first, so many times as large if there is room.</summary>
    const float Held = 3, HeldWidth = 800, HeldAt = -330;

    /// <summary>They stand on the market themselves.</summary>
    static readonly string[] NotForSale = ["toy_1", "fruit_4", "toy_4", "Egg_1"];

    /// <summary>Who has met them finds them here, too.</summary>
    [Part] Node Chick, Flag;
    [Part] Picture Land;
    [Part("Stall_", StallSizes)] Picture[] Stalls;
    [Part] Image FlagCloth;
    [Part("Cloud_", 3)] Image[] Clouds;
    [Part("Air_", InTheAir)] Image[] Airborne;

    string dressed = "", vista = "";

    /// <summary>The pictures that each place shows or waits for.</summary>
    readonly Dictionary<Picture, string> wanted = [];

    /// <summary>Of the two largest pictures. Without them another place would be seen for a moment.</summary>
    int marketToCome;

    /// <summary>For pages that lie over it.</summary>
    internal RectNode Market => Bg;

    /// <summary>Nothing of the field can be seen through it.</summary>
    internal bool CoversField => IsVisible && Bg.Get<CanvasGroup>() is { Alpha: 1 };

    static int StallSize => Growth.Count(goods => Player.MetGoods().Count() >= goods);

    /// <summary>The stall has become larger in the last level. It shows that once the player looks at it.</summary>
    bool isGrowing;

    bool HasGrown => Game.IsWinnerComing && StallSize > 0 && Game.popModel.IsFirstHello(Stalls[StallSize].Node.Name);

    void LoadMarket()
    {
        foreach (var name in (string[])[$"land_{Looks.CurrentWallRes}", $"stall_{Looks.CurrentSlotRes}_{StallSize}"])
        {
            if (ResLoadHelper.LoadedTexture(PathOf(name)) != null) continue;
            marketToCome++;
            ResLoadHelper.LoadTexture(PathOf(name), _ => marketToCome--);
        }
    }

    /// <summary>Also when the player chooses another look.</summary>
    void DressMarket()
    {
        var (land, cloth, met) = (Looks.CurrentWallRes, Looks.CurrentSlotRes, Player.MetGoods().ToList());
        isGrowing |= HasGrown;
        var size = isGrowing ? StallSize - 1 : StallSize;
        // Whoever has seen it at its size is not told so later.
        if (size == StallSize && Game.popModel.IsFirstHello(Stalls[size].Node.Name)) Game.popModel.KeepHello(Stalls[size].Node.Name);
        var now = $"{land} {cloth} {size} {Player.Level}";
        if (dressed == now) return;
        dressed = now;
        DressAir(land, cloth);
        LayLand($"land_{land}");
        LayVista($"vista_{land}");
        Put(Stalls[size], $"stall_{cloth}_{size}", () =>
        {
            for (var i = 0; i < StallSizes; i++) Stalls[i].Node.Active = i == size;
        });
        Flag.Active = size > 0;
        Chick.Active = met.Contains("Egg_1");
        foreach (var thing in Adornments)
            thing.Node.Active = Player.Level >= thing.level && thing.FitsOn(size) && !Player.NewFinery.Contains(thing.level);
        Fill(Stalls[size].Node, [.. met.Except(NotForSale)]);
    }

    /// <summary>Until it is there, the picture of the start shows the same place.</summary>
    void LayLand(string name) => Put(Land, name, () =>
        (Land.Node.Active, Bg.Get<Image>()!.Enabled, Bg.Get<Panorama>()!.Enabled) = (true, false, false));

    /// <summary>What is seen of the land beside the game.</summary>
    void LayVista(string name)
    {
        vista = name;
        ResLoadHelper.LoadTexture(PathOf(name), loaded =>
        {
            if (!Land.Exists() || loaded?.mainObject is not Texture texture) return;
            var surface = Land.Get<Panorama>()!.Surface!;
            // What was there so far, or what comes too late.
            var spare = vista == name ? surface.MainTexture?.Name : name;
            if (vista == name) surface.MainTexture = texture;
            if (spare != null && spare != vista) Forget(spare);
        });
    }

    void DressAir(int land, int cloth)
    {
        FlagCloth.SetSprite($"flag_{cloth}", "market");
        foreach (var cloud in Clouds) cloud.SetSprite($"cloud_{land}", "market");
        foreach (var bit in Airborne)
        {
            bit.SetSprite($"air_{land}", "market", autoSetSize: true);
            var drift = bit.Get<Drift>()!;
            (drift.speed, drift.sway, drift.lowest) = Airs[Math.Clamp(land, 0, Airs.Length - 1)];
        }
    }

    /// <summary>The newest goods, and some of each time before.</summary>
    void Fill(Node stall, List<string> goods)
    {
        var places = stall.Children.ToArray().Where(place => place.Get<Friend>() != null).ToArray();
        for (var i = 0; i < Math.Min(places.Length, goods.Count); i++)
        {
            var place = places[i].Get<Picture>()!;
            Put(place, goods[i < 2 ? i : 2 + (i - 2) * (goods.Count - 2) / (places.Length - 2)], () => place.Node.Active = true);
        }
    }

    static string PathOf(string picture) => $"market/{picture}.png";

    /// <summary>At once, when it is loaded already. What arrives after the player has chosen another look is too late.</summary>
    void Put(Picture place, string name, Action then)
    {
        wanted[place] = name;
        if (ResLoadHelper.LoadedTexture(PathOf(name)) is { } known) Show(known);
        else ResLoadHelper.LoadTexture(PathOf(name), loaded =>
        {
            if (!place.Exists()) return;
            if (wanted[place] != name) Forget(name);
            else if (loaded?.mainObject is Texture texture) Show(texture);
        });

        void Show(Texture texture)
        {
            var before = place.Source?.Name;
            place.Source = texture;
            then();
            foreach (var page in Module.UIRoot!.GetAllBelow<MarketGround>()) page.Copy();
            if (before != null) Forget(before);
        }
    }

    /// <summary>Some are as large as the screen, and a player may try all looks.</summary>
    void Forget(string picture)
    {
        if (!wanted.ContainsValue(picture) && ResLoadHelper.LoadedTexture(PathOf(picture)) != null) ResLoadHelper.ForgetTexture(PathOf(picture));
    }

    IEnumerable<Friend> Friends => Bg.GetAllBelow<Friend>();

    IEnumerable<Finery> Adornments => Bg.GetAllBelow<Finery>(inactiveToo: true);

    /// <summary>Something flies to a counter there.</summary>
    void ShowFriends(RectNode where, double seconds)
    {
        foreach (var friend in Friends) friend.Watch(where.ToScreen(Vector2.Zero).X, (float)seconds);
    }

    /// <summary>One after the other.</summary>
    void WelcomeWinner()
    {
        if (!Game.IsWinnerComing) return;
        Game.IsWinnerComing = false;
        var later = .5f;
        foreach (var friend in Friends.Where(friend => friend.breath > 0)) friend.Wave(later += .22f);
    }

    /// <summary>
    /// What is new about the stall. Whatever else comes on this visit has its turn first, and so has a player who looks at the next level.
    /// </summary>
    IEnumerator ShowNewStall()
    {
        var hasTurn = Wait.Until(() => (hasOffered || isHeldUp) && !IsGiftComing && !IsOnTheWay && IsAtRest);
        yield return hasTurn;
        if (isGrowing) yield return ShowGrowth();
        if (Player.NewFinery.Count == 0) yield break;
        yield return hasTurn;
        PutUpFinery();
    }

    /// <summary>It is larger than the player has ever seen it.</summary>
    IEnumerator ShowGrowth()
    {
        var stall = (RectNode)Stalls[StallSize].Node;
        feastEnds = Now + Feast;
        isGrowing = false;
        DressMarket();
        yield return Wait.Until(() => stall.Active);
        Grow(stall);
        Effects.Show(EffectParams.Joy, stall);
        PlaySound(AudioParams.Reward);
        ToastManager.Instance.Show("Ui.StallGrown");
    }

    /// <summary>What chests have brought for it.</summary>
    void PutUpFinery()
    {
        var things = Adornments.Where(thing => Player.NewFinery.Contains(thing.level) && thing.FitsOn(StallSize)).ToList();
        Player.PutUpFinery();
        if (things.Count == 0) return;
        feastEnds = Now + Feast;
        // Two would cover the coins.
        Module.GetUI<ToastUI>()?.DismissAll();
        ToastManager.Instance.Show("Ui.NewOnStall");
        PlaySound(AudioParams.Reward);
        var width = things.Sum(thing => thing.Rect.Width);
        var (size, left) = (Math.Min(Held, HeldWidth / width), -width / 2);
        foreach (var thing in things)
        {
            Bring(thing, new Vector2((left + thing.Rect.Width / 2) * size, HeldAt), size);
            left += thing.Rect.Width;
        }
    }

    /// <summary>The player has a good look at it; then it hops to its place.</summary>
    /// <param name="from">Where its foot is until then.</param>
    void Bring(Finery thing, Vector2 from, float size)
    {
        const double Seen = 1, Hop = .45;
        var (place, shadow, story) = (thing.Rect, thing.Node.Find(Finery.Shadow), StartSequence());
        var picture = thing.Node.Find(Finery.Picture)!.Get<Image>()!;
        var small = picture.Sprite!;
        picture.SetSprite(small.Name, Finery.Gifts);
        shadow?.Active = false;
        (place.Active, place.Anchored, place.LocalScale) = (true, from, new Vector3(size));
        Effects.Show(EffectParams.Stars, place);
        story.Insert(0, place.Pop(.4));
        story.Insert(Seen, place.Animate(_ => 0, (_, t) =>
            (place.Anchored, place.LocalScale) = (Arc(from, thing.home, t), new Vector3(size + (1 - size) * t)), 1, Hop).Ease(Ease.InQuad));
        story.Insert(Seen + Hop, () =>
        {
            picture.Sprite = small;
            shadow?.Active = true;
            PlaySound(AudioParams.SelectItem);
            Effects.Show(EffectParams.Stars, place);
            place.Kick(1.4f);
        });
    }

    /// <summary>Out of the ground that it stands on.</summary>
    static void Grow(RectNode stall)
    {
        const float Before = .85f;
        var (home, foot) = (stall.Anchored, new Vector2(0, stall.Height / 2));
        stall.Animate(_ => Before, (_, size) => (stall.LocalScale, stall.Anchored) = (new Vector3(size, size, 1), home - foot * (1 - size)), 1, .55)
            .From(Before).Ease(Ease.OutBack);
    }
}
