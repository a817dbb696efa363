namespace Varnlake;

// All racks at once.
public sealed partial class BoxContent
{
    /// <summary>Where the last set has burst, in the world.</summary>
    public Vector3 LastMatch => view?.LastMatch ?? fieldCenter;

    /// <summary>What that was; nothing before the first one.</summary>
    public string LastKind => view?.LastKind ?? "";
    public bool AreLastHatched => view is { AreLastHatched: true };

    /// <summary>They hop away after a win. Where they fall, they are gone by then.</summary>
    void LeaveField()
    {
        if (view == null || Player.CurrentLevelConfig.slotFall == 1) Done();
        else view.LeaveField(Done);

        static void Done() => MsgDispatcher.SendMessage(GameEvent.CloseJumpSlotUI);
    }

    /// <summary>They are pressed together, spring up and tremble for a while.</summary>
    void Bounce(Action? then)
    {
        const double Step = .2;
        var (racks, size) = (slotParent!, slotParent!.LocalScale);
        racks.StopTweens();
        racks.ScaleTo(size * new Vector3(1.1f, .6f, 1), Step);
        racks.ScaleTo(size, Step).Delay(Step).Then(() =>
        {
            then?.Invoke();
            racks.ShakeScale(.7, .04f);
        });
    }
}
