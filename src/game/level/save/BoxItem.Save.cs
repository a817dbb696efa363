namespace Varnlake;

// What stands in the rack and what has happened to it, for a level that is left half-played.
public sealed partial class BoxItem
{
    internal RackSave Save() => new()
    {
        column = mapPos.X,
        row = mapPos.Y,
        front = frontList.ConvertAll(static good => good.Save()),
        back = backList.ConvertAll(static good => good.Save()),
        reserve = reserveList.ConvertAll(static good => good.Save()),
        fromRight = FillsFromRight,
        staysEmpty = dontPut,
        isHidden = isHide,
        hasShutter = HasShutter,
        staysOpen = StaysOpen,
        isKept = IsKept,
        busy = Busy,
        links = Links,
        chainOrder = ChainOrder,
        isTimed = timeSlot,
        hasStarted = timeStarted,
        isRevived = IsRevived,
        timeLeft = timeLeft,
        boxed = initItemCount,
    };

    /// <param name="goods">Those of this rack come next.</param>
    /// <returns>False when one has no place here.</returns>
    internal bool Restore(RackSave save, Queue<ModelItem> goods)
    {
        mapPos = new Vector2(save.column, save.row);
        FillFrom(save.fromRight);
        (dontPut, isHide, HasShutter, StaysOpen) = (save.staysEmpty, save.isHidden, save.hasShutter, save.staysOpen);
        (Links, ChainOrder) = (save.links, save.chainOrder);
        (timeSlot, timeStarted, IsRevived, timeLeft) = (save.isTimed, save.hasStarted, save.isRevived, save.timeLeft);
        initItemCount = save.boxed;
        foreach (var row in (List<ModelItem>[])[frontList, backList, reserveList]) row.Clear();
        var fits = Refill(frontList, save.front, goods) && Refill(backList, save.back, goods) && Refill(reserveList, save.reserve, goods);
        (IsKept, Busy) = (save.isKept, save.busy);
        return fits;
    }

    bool Refill(List<ModelItem> row, List<GoodSave> saved, Queue<ModelItem> goods)
    {
        foreach (var place in saved)
        {
            var good = goods.Dequeue();
            if (row != reserveList && !Fits(good, row, place.cell)) return false;
            Put(good, row, place.cell);
        }
        return true;
    }
}
