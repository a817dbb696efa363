namespace Varnlake;

// What has happened in a level before the player left it is seen at once when he comes back.
public sealed partial class BoardView
{
    /// <summary>Before <see cref="ShowAll"/>.</summary>
    /// <param name="goods">Those of the save, in its order.</param>
    internal void TakeUp(LevelSave level, IEnumerable<ModelItem> goods)
    {
        foreach (var rack in board.slotList)
        {
            // Those that fell have other places now. Those that glide keep their even distances.
            if (!field.Glides) rack.Motion.Home = HomeOf(rack);
            if (rack.isHide) PutAway(rack);
        }
        foreach (var (egg, save) in goods.Zip(level.Goods))
        {
            egg.InitEgg();
            for (var crack = 0; crack < save.cracks; crack++) egg.RemoveShell();
        }
    }

    /// <summary>A move was taken back. After <see cref="ShowAll"/>.</summary>
    /// <param name="seen">Where goods were until now. The others had been cleared, and grow anew.</param>
    /// <param name="shut">Racks that were closed.</param>
    internal void GlideBack(IReadOnlyDictionary<ModelItem, Vector3> seen, IEnumerable<BoxItem> shut)
    {
        Sound(AudioParams.SelectItem);
        foreach (var rack in shut.Where(static rack => !rack.isHide))
        {
            (rack.Lid!.LocalScale, rack.Lid.LocalAngles) = (Vector3.One, Vector3.Zero);
            Show(new RackOpened(rack));
        }
        foreach (var rack in board.slotList.Where(static rack => rack.isChain))
        {
            rack.UncoverSign();
            Chain(rack, 0);
        }
        foreach (var good in board.itemList.Where(static good => !good.isReserve))
            if (seen.TryGetValue(good, out var start)) GlideBack(good, start);
            else good.Motion.Grow(.25);
    }

    /// <summary>From another rack it comes before the awnings.</summary>
    static void GlideBack(ModelItem good, Vector3 start)
    {
        const float Near = .01f, Width = .5f, Seconds = .25f;
        var (motion, way) = (good.Motion, start - good.Node.Position);
        if (way.Length() < Near) return;
        var isFar = new Vector2(way.X, way.Y).Length() > Width;
        good.Node.Position = isFar ? start with { Z = Before } : start;
        motion.GlideTo(CellOf(good), good.slot!.OffsetOf(good), new Glide(Seconds)
        {
            Into = isFar ? .05f : 0,
            Landed = () => motion.Squash.Push(3),
        });
        if (good.isFront) return;
        good.SetGrey(false);
        good.SetGrey(true, Seconds);
    }

    /// <summary>It has fallen, hopped away or shut.</summary>
    void PutAway(BoxItem rack)
    {
        if (board.Level.slotFall == 1) rack.Node.Active = false;
        else if (field.RacksHop && rack.jumpSlot && !rack.IsBlindBox) rack.Motion.Home = WayOut(rack, SideOf(rack))[^1];
        else (rack.Lid!.LocalScale, rack.Lid.LocalAngles) = (Vector3.One, Vector3.Zero);
    }
}
