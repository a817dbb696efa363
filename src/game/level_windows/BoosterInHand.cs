namespace Varnlake.UI.MainMenu;

/// <summary>
/// A booster that was chosen does not go with the window: it waits in the air while the racks arrive, until it is put to work from
/// there.
/// </summary>
public sealed class BoosterInHand : Component
{
    /// <summary>Where their work begins, what begins it, and how long they wait for that.</summary>
    static (Vector2 Place, string Message, double Longest) Of(PropType prop) => prop switch
    {
        PropType.AddTime => (new(100, 0), GameEvent.UseAddTimeProp, 2.5),
        PropType.AddStar => (new(-100, 0), GameEvent.UseAddStarProp, 2.5),
        // The magnet comes as a thing of its own.
        _ => (new(0, 190), GameEvent.UseHintProp, .9),
    };

    PropType prop;

    public static void Take(RectNode icon, PropType prop)
    {
        var air = GamControl.I.TipUIRoot!;
        var from = icon.Spot(air);
        var taken = (RectNode)icon.Copy(air);
        (taken.Anchor, taken.Anchored) = (new Vector2(.5f), from);
        taken.SlideTo(Of(prop).Place, .3).Ease(Ease.OutBack);
        taken.Add(new BoosterInHand { prop = prop });
    }

    protected override void OnEnabled()
    {
        MsgDispatcher.AddEventListener(Of(prop).Message, LetGo);
        Node.After(Of(prop).Longest, () => Node.ScaleTo(0, .16).Ease(Ease.InBack).Then(Node.Destroy));
    }

    protected override void OnDisabled() => MsgDispatcher.RemoveEventListener(Of(prop).Message, LetGo);

    /// <summary>The level shows it in the same place from now on.</summary>
    void LetGo(object[]? args) => Node.Destroy();
}
