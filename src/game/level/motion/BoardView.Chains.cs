namespace Varnlake;

// Locked racks. Each set, wherever it is cleared, throws out a key; the key flies into the lock, and one chain bursts. So one sees
// what opens it without a word.
public sealed partial class BoardView
{
    /// <summary>Until the lock hangs there.</summary>
    const double ChainTime = .45;

    /// <summary>Until a show is offered: whoever breaks the chain himself has done so by then.</summary>
    internal const double UntilShow = 35;

    /// <summary>The chains fall over the rack and the lock snaps shut: this is locked, and by four.</summary>
    void Chain(BoxItem rack, double delay) => Hang("ChainPlane", rack.Node, made =>
    {
        var chain = rack.chainItem = made.Get<ChainLinkItem>()!;
        chain.Init(rack.Links, () => field.BreakAllChain(rack));
        // The awning, and the links that still hold.
        for (var i = 0; i < chain.showList.Count; i++)
            if (i == 0 || i > Board.Chain - rack.Links) Throw(chain.showList[i], i, rack, delay);
        Later(delay + ChainTime, () =>
        {
            chain.NumBg!.Active = true;
            var plate = chain.Plate;
            (plate.Size.At, plate.Size.Goal) = (.8f, 0);
            plate.Lean.Push(260);
            rack.Motion.Squash.Push(.6f);
            rack.Motion.Dip.Push(.8f);
            Sound(AudioParams.CloseDoor);
        });
        if (BoxContent.HasChainShows) Later(UntilShow, () =>
        {
            if (!rack.isChain) return;
            chain.BtnAD!.Node.Active = true;
            Springy.On(chain.BtnAD.Node).Size.Push(4);
        });
    });

    /// <summary>From its side. The first part is a gray awning, which drops over the other.</summary>
    void Throw(Node link, int order, BoxItem rack, double delay) => Later(delay + order * .07, () =>
    {
        link.Active = true;
        rack.Motion.Dip.Push(.22f);
        var home = link.LocalPosition;
        link.LocalPosition = home + order switch
        {
            0 => new Vector3(0, .2f, 0),
            _ => new Vector3(order is 2 or 3 ? .3f : -.3f, .2f, 0),
        };
        var fall = link.MoveTo(home, .09).Ease(Ease.InQuad);
        if (order == 0) fall.Then(rack.CoverSign);
    });

    void Show(ChainBroken broken)
    {
        var (rack, left, byVideo) = broken;
        if (rack.chainItem is not { } chain) return;
        // By a video they go like a zip.
        if (byVideo) Later((Board.Chain - left) * .11, () => Snap(rack, chain));
        else Later(UntilBurst, () => SendKey(rack, chain));
    }

    /// <summary>Up out of the burst first, then faster and faster into the lock.</summary>
    void SendKey(BoxItem rack, ChainLinkItem chain) => Send("Key", key =>
    {
        const float Grow = .12f, Flight = .42f;
        var (from, to) = (OnSky(lastPlace), OnSky(chain.NumBg!.Position) + new Vector2(0, 30));
        var top = from + new Vector2((to.X - from.X) * .12f, 95);
        (key.Anchored, key.LocalScale) = (from, Vector3.Zero);
        key.ScaleTo(1.15f, Grow).Ease(Ease.OutBack);
        key.Animate(_ => 0, (k, t) =>
        {
            var way = t * t * (1.6f - .6f * t);
            k.Anchored = Vector2.Lerp(Vector2.Lerp(from, top, way), Vector2.Lerp(top, to, way), way);
            k.LocalAngles = new Vector3(0, 0, 380 * way);
            if (t > .7f) k.LocalScale = new Vector3(1.15f - (t - .7f) * 1.6f);
        }, 1, Flight).Ease(Ease.Linear).Then(() =>
        {
            key.Destroy();
            Snap(rack, chain);
        });
    });

    /// <summary>Keys may overtake each other, so the chain counts its links itself.</summary>
    void Snap(BoxItem rack, ChainLinkItem chain)
    {
        var left = chain.Break();
        var side = left % 2 == 0 ? 1 : -1;
        Sound(left == 0 ? AudioParams.Chain : AudioParams.SelectItem);
        chain.Plate.Lean.Push(side * 420);
        Springy.On(chain.NumTxt!.Node).Size.Push(11);
        rack.Motion.Dip.Push(.5f);
        rack.Motion.Lean.Push(side * 26);
        foreach (var good in rack.frontList) good.Motion.Squash.Push(2);
        if (left == 0) Unlock(rack, chain);
    }

    /// <summary>The one strong moment: the lock springs off, the awning is as before, the goods jump for joy.</summary>
    void Unlock(BoxItem rack, ChainLinkItem chain)
    {
        chain.DropLock();
        rack.UncoverSign();
        field.Vibrate(Settings.VibrateLid);
        field.PlayEffect(EffectParams.Joy, rack.Node.Position);
        rack.Motion.Squash.Push(-1.4f);
        rack.Motion.Dip.Push(-1.1f);
        foreach (var good in rack.frontList)
            Later(good, .06 + good.mapIndex * .05, () =>
            {
                good.Motion.Hop.Push(2.6f);
                good.Motion.Squash.Push(-2);
            });
    }

    /// <summary>Touched though it is locked: it rattles, and shows the way round.</summary>
    public void Rattle(BoxItem rack)
    {
        Sound(AudioParams.ButtonClick);
        rack.Motion.Shake.Push(.9f);
        if (rack.chainItem is not { } chain) return;
        chain.Plate.Lean.Push(500);
        if (chain.Sign != null) Springy.On(chain.BtnAD!.Node).Size.Push(7);
    }
}
