using Varnlake.UI.MainMenu;

namespace Varnlake;

/// <summary>
/// What crowns a win: the last three goods, dancing over a ribbon. The shout after the last match shows it large and in the middle,
/// where the eye still is; the window that follows takes it over there and pushes it up to its place.
/// </summary>
public sealed class WinHead : Component
{
    const float Low = -310, Large = 1.08f;

    /// <summary>The fanfare begins half a second into the shout: a note for each star, and a chord for the ribbon.</summary>
    public const double Fanfare = .5;
    const double Note = .13, Flight = .4;

    public RectNode? glow, ribbon;

    /// <summary>In the order in which they land. Goods take their places, if there were any.</summary>
    public List<RectNode> stars = [];

    /// <summary>Large and in the middle.</summary>
    public void StandLow()
    {
        PutGoods();
        ribbon!.GetBelow<UILangText>(inactiveToo: true)!.Key = Praise;
        (Rect.Anchored, Rect.LocalScale) = (new Vector2(0, Low), new Vector3(Large));
        // They dance by the clock, so nobody sees that others go on dancing.
        foreach (var dance in Node.GetAllBelow<ClipAnimator>())
            if (dance.Clip is { Length: > 0 } clip) dance.Time = (float)(Engine.Clock.Time % clip.Length);
    }

    /// <summary>Not the same after each level, and something of its own for one with a flame.</summary>
    static string Praise => Player.IsOnRoad && Player.GetLevelConfigByID(Player.Level).uiHard == 1 ? "Ui.WinFlame"
        : (Player.Level % 3) switch { 1 => "Ui.Win", 2 => "Ui.Win_2", _ => "Ui.Win_3" };

    void PutGoods()
    {
        // They have feet, which would stand on the words.
        const float Higher = 63;
        if (BoxContent.Instance?.LastKind is not { Length: > 0 } kind) return;
        foreach (var star in stars)
        {
            var place = (RectNode)star.ChildAt(0);
            place.Get<Image>()!.Enabled = false;
            place.Anchored += new Vector2(0, Higher / star.LocalScale.X);
            ShownGood.Put(kind, place, place.Size, turns: false, BoxContent.Instance.AreLastHatched);
        }
    }

    /// <summary>The stars shoot out of the last match to where they stay, and the ribbon unrolls below them.</summary>
    /// <param name="match">In the middle of the screen it is zero.</param>
    public void Shout(Sequence story, Vector2 match)
    {
        var from = (match - new Vector2(0, Low)) / Large;
        for (var i = 0; i < stars.Count; i++) Shoot(story, stars[i], from, Fanfare + i * Note);
        var chord = Fanfare + stars.Count * Note;
        story.Insert(chord - .14, ribbon!.ScaleTo(1, .3).From(new Vector3(0, 1, 1)).Ease(Ease.OutBack));
        story.Insert(chord - .1, glow!.Pop(.4));
    }

    /// <summary>Up to its place.</summary>
    public void Rise(Sequence story)
    {
        story.Insert(0, Rect.SlideTo(Vector2.Zero, .3));
        story.Insert(0, Rect.ScaleTo(1, .3));
    }

    /// <summary>Landed it swells, and sparks fly.</summary>
    void Shoot(Sequence story, RectNode star, Vector2 from, double lands)
    {
        var (home, size) = (star.Anchored, star.LocalScale.X);
        story.Insert(lands - Flight, star.SlideTo(home, Flight).From(from));
        story.Insert(lands - Flight, star.ScaleTo(size * .8f, Flight).From(Vector3.Zero));
        story.Insert(lands, star.ScaleTo(size * 1.22f, .07));
        story.Insert(lands + .07, star.ScaleTo(size, .2).Ease(Ease.OutBack));
        story.Insert(lands, () => GameFrameEntry.GetModule<EffectModule>().Show(EffectParams.Burst, new Vector3(home, 0), Node, -1, -1));
    }
}
