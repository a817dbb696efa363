namespace Varnlake;

// Goods that come to a cell: from the player, from the row behind, from the reserve.
public sealed partial class BoardView
{
    /// <summary>The burst of a set is over then, and its cells can be seen.</summary>
    const double AfterBurst = .3;

    void Stand(ModelItem good)
    {
        good.Node.Active = !good.isReserve;
        good.Motion.Stand(CellOf(good), good.slot!.OffsetOf(good));
        good.SetGrey(!good.isFront);
    }

    void Show(GoodPlaced placed)
    {
        var (good, rack, cell) = placed;
        TakeKeptSigns();
        // It may have been on its way out of the back row.
        if (good.isGrey) good.SetGrey(false, .1);
        // One that changes places with another crosses the field before all racks.
        if (good.Motion.Hand == null && good.Node.Parent!.Parent != rack.Node)
            good.Motion.Take(field.AssetLoad!.Container!, good.EffectPos with { Z = Before });
        if (good.Motion.Hand != null) Land(good, rack, cell);
        else good.Motion.GlideTo(rack.frontTList[cell], rack.OffsetOf(good), new Glide(.2f) { Arc = 0 });
    }

    /// <summary>Near ones go there in one go, others across the field first and then into the rack.</summary>
    void Land(ModelItem good, BoxItem rack, int cell)
    {
        const float Far = .63f;
        var isFar = Away(good, rack, cell) > Far;
        var way = isFar ? new Glide(.1f) { Into = .05f } : new Glide(.15f);
        good.Motion.GlideTo(rack.frontTList[cell], rack.OffsetOf(good), way with { Landed = () => Landed(good, rack) });
    }

    static float Away(ModelItem good, BoxItem rack, int cell)
    {
        var way = rack.frontTList[cell].Position - good.Motion.Hand!.Middle;
        return new Vector2(way.X, way.Y).Length();
    }

    void Landed(ModelItem good, BoxItem rack)
    {
        Sound(AudioParams.SelectItem);
        good.Motion.Squash.Push(5);
        rack.Motion.Dip.Push(.42f);
        rack.Motion.Squash.Push(.22f);
        foreach (var other in rack.frontList)
        {
            if (other == good) continue;
            other.Motion.Squash.Push(1.4f);
            other.Motion.Lean.Push(70 / SideOf(other, good));
        }
    }

    /// <summary>Cells from one good to another of its row, to the right.</summary>
    static float SideOf(ModelItem from, ModelItem to)
    {
        const float Cell = .34f;
        var cells = (to.Node.Position.X - from.Node.Position.X) / Cell;
        return MathF.Abs(cells) < .5f ? cells < 0 ? -.5f : .5f : cells;
    }

    void Show(GoodForward forward)
    {
        var (good, rack, cell, afterMatch) = forward;
        if (rack.IsBlindBox)
        {
            JumpOut(forward);
            return;
        }
        var (delay, seconds) = afterMatch ? (AfterBurst, .2f) : (0, .3f);
        delay += cell * .03;
        if (good.Node.Active) good.Motion.Later(delay, seconds, Step);
        else Appear(good, rack, rack.frontTList[cell], delay);

        void Step()
        {
            good.Motion.GlideTo(rack.frontTList[cell], rack.OffsetOf(good), new Glide(seconds)
            {
                Arc = 0,
                Landed = () =>
                {
                    good.Motion.Squash.Push(2.6f);
                    rack.Motion.Dip.Push(.1f);
                },
            });
            good.Motion.Hop.Push(1.1f);
            good.SetGrey(false, .4);
        }
    }

    void Show(GoodAppeared appeared)
    {
        var (good, rack, cell) = appeared;
        Appear(good, rack, rack.backTList[cell], AfterBurst + cell * .04);
    }

    /// <summary>Grows out of nothing.</summary>
    void Appear(ModelItem good, BoxItem rack, Node cell, double delay) => good.Motion.Later(delay, .1, () =>
    {
        var motion = good.Motion;
        good.Node.Active = true;
        motion.Stand(cell, rack.OffsetOf(good));
        motion.Grow(.1);
        good.SetGrey(!good.isFront);
    });
}
