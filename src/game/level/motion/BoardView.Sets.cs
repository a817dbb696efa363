namespace Varnlake;

// Sets that are complete.
public sealed partial class BoardView
{
    const double Gather = .15, Leap = .1, BurstFades = 1.2;

    /// <summary>Until then nothing would be seen of the burst, nor of the good.</summary>
    const double FirstLight = .03;

    /// <summary>When and where the last set bursts.</summary>
    double lastBurst;
    Vector3 lastPlace;

    /// <summary>Seconds until then.</summary>
    internal double UntilBurst => Math.Max(0, lastBurst - Now);

    /// <summary>Where that is.</summary>
    public Vector3 LastMatch => lastPlace;

    /// <summary>Of which goods it is.</summary>
    public string LastKind { get; private set; } = "";

    /// <summary>Those were eggs, and none of them had a shell any more.</summary>
    public bool AreLastHatched { get; private set; }

    /// <summary>Until the stars have flown and what they were worth has faded.</summary>
    public bool IsBursting => Now < lastBurst + BurstFades;

    /// <summary>They squeeze together, leap and burst. By the rules they are long gone.</summary>
    void Show(SetCleared cleared)
    {
        (LastKind, AreLastHatched) = (cleared.Goods[0].Kind, cleared.Goods.All(static good => good is { IsEgg: true, ShellsLeft: 0 }));
        CollectEggs(cleared.Goods);
        CrackEggs(cleared.Eggs);
        // A booster may have taken what was still to come out of one.
        if (cleared.By != default)
            foreach (var box in board.slotList.Where(rack => rack is { IsBlindBox: true, isHide: false })) FillBox(box);
        if (cleared.By == PropType.Hint) ShowHint(cleared);
        else if (cleared.By == PropType.Magnet) ShowPull(cleared);
        else ShowMatch(cleared);
    }

    void ShowMatch(SetCleared cleared)
    {
        var goods = cleared.Goods;
        var middle = goods.Average(good => good.Node.Parent!.Position.X);
        // The last one may still be on its way.
        var wait = Math.Max(0, goods.Max(good => good.Motion.Arrival) - Now);
        foreach (var good in goods)
        {
            good.Node.Layer = Const.Layer_Wall;
            var side = Math.Sign(MathF.Round((good.Node.Parent!.Position.X - middle) * 10));
            Later(wait, () =>
            {
                good.Motion.PoseTo(new Vector2(1.12f, .86f), new Vector3(-side * .03f, 0, -.1f), side * 7, Gather);
                Reveal(good, side);
            });
            // Before the awning, or it would hide them.
            Later(wait + Gather, () => good.Motion.PoseTo(new Vector2(.9f, 1.14f), new Vector3(-side * .07f, .1f, -.35f), 0, Leap));
        }
        lastBurst = Now + wait + Gather + Leap;
        Later(wait + Gather + Leap, () => Burst(cleared));
        if (cleared.Rack != null) ShowRoom(cleared.Rack);
    }

    void Burst(SetCleared cleared)
    {
        var at = lastPlace = cleared.Goods[1].EffectPos;
        foreach (var good in cleared.Goods)
        {
            field.PlayEffect(EffectParams.Burst, good.EffectPos);
            Later(good, FirstLight, () => ModelLoad.GiveBack(good));
        }
        Sound(AudioParams.ItemRemove);
        field.Vibrate(Settings.VibrateMatch);
        field.ShowCombo(cleared, at);
        Ripple(at, cleared.Rack);
    }

    /// <summary>The push of a burst runs outward through everything that stands near.</summary>
    void Ripple(Vector3 from, BoxItem? source)
    {
        const float Reach = 1.9f, SecondsPerUnit = .07f;
        source?.Motion.Dip.Push(-.5f);
        source?.Motion.Squash.Push(-.25f);
        foreach (var rack in board.slotList)
        {
            var away = rack.Node.Position - from;
            var power = 1 - away.Length() / Reach;
            if (rack == source || power <= 0) continue;
            Later(away.Length() * SecondsPerUnit, () =>
            {
                rack.Motion.Dip.Push(MathF.CopySign(.55f, -away.Y) * power);
                foreach (var good in rack.frontList)
                    good.Motion.Lean.Push(-Math.Sign(good.Node.Position.X - from.X) * 340 * power);
            });
        }
    }
}
