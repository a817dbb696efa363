namespace Varnlake;

// Goods that change places, where the settings want that.
public sealed partial class Board
{
    /// <summary>Which good would go where the dropped one comes from; none when that one just finds room.</summary>
    /// <param name="rack">Over which it is.</param>
    /// <param name="good">In the player's hand.</param>
    /// <param name="at">Where over the front row, in cells.</param>
    public ModelItem? GetOrangeItem(BoxItem rack, ModelItem good, float at)
    {
        if (settings.ModelExchange != 1 || rack is { isHide: true } or { isChain: true } or { IsBlindBox: true }) return null;
        if (rack.frontList.Where(other => CanExchange(good, other)).MinBy(Away) is not { } nearest) return null;
        return Away(nearest) < nearest.Size / 2f || !HasRoom(rack, good) ? nearest : null;

        float Away(ModelItem other) => Math.Abs(MiddleOf(other, other.mapIndex) - MiddleOf(good, at));
    }

    /// <summary>Each finds room where the other one stood. Between racks only goods that differ change places.</summary>
    static bool CanExchange(ModelItem good, ModelItem other)
    {
        var (from, to) = (good.slot!, other.slot!);
        if (other == good || from.IsBlindBox) return false;
        return from == to || other.Kind != good.Kind && from.Room + good.Size >= other.Size && to.Room + other.Size >= good.Size;
    }

    void Exchange(ModelItem good, ModelItem other)
    {
        var (from, to, old, cell) = (good.slot!, other.slot!, good.mapIndex, other.mapIndex);
        from.RemoveItem(good);
        to.RemoveItem(other);
        Place(other, from, old);
        Place(good, to, cell);
    }

    static float MiddleOf(ModelItem good, float cell) => good.Size == 2 ? cell + .5f : cell;
}
