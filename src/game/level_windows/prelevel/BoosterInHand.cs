namespace Varnlake.UI.MainMenu;

/// <summary>
/// A booster that was chosen does not go with the window: it waits in the air while the racks arrive, until it is put to work from
/// there.
/// </summary>
public sealed class BoosterInHand : Component
{
    const float Size = 120;
    const double Longest = 2.5, Magnet = .5;

    PropType prop;

    static RectNode Air => (RectNode)Game.TipUIRoot!;

    public static void Take(RectNode icon, PropType prop)
    {
        var from = icon.Spot(Air);
        var taken = (RectNode)icon.Copy(Air);
        (taken.Anchor, taken.Anchored) = (new Vector2(.5f), from);
        taken.SlideTo(PlaceOf(prop), .3).Ease(Ease.OutBack);
        taken.ScaleTo(Size / taken.Width, .3);
        taken.Add(new BoosterInHand { prop = prop });
    }

    /// <summary>Where it is now; from here on whoever asks shows it. None when it was never seen.</summary>
    public static Vector3? Use(PropType prop)
    {
        if (Air.GetAllBelow<BoosterInHand>().Find(taken => taken.prop == prop) is not { } booster) return null;
        var place = booster.Node.Position;
        booster.Node.Destroy();
        return place;
    }

    static Vector2 PlaceOf(PropType prop) =>
        prop switch { PropType.AddTime => new(100, 0), PropType.AddStar => new(-100, 0), _ => new(0, 190) };

    /// <summary>The magnet comes as a thing of its own, and a level that is left needs none of them.</summary>
    protected override void OnEnabled() =>
        Node.After(prop == PropType.Magnet ? Magnet : Longest, () => Node.ScaleTo(0, .16).Ease(Ease.InBack).Then(Node.Destroy));
}
