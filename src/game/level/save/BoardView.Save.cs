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
            for (var crack = 0; crack < save.cracks; crack++) egg.RemoveShell();
    }

    /// <summary>It has fallen, hopped away or shut.</summary>
    void PutAway(BoxItem rack)
    {
        if (board.Level.slotFall == 1) rack.Node.Active = false;
        else if (field.RacksHop && rack.jumpSlot && !rack.IsBlindBox) rack.Motion.Home = WayOut(rack, SideOf(rack))[^1];
        else (rack.Lid!.LocalScale, rack.Lid.LocalAngles) = (Vector3.One, Vector3.Zero);
    }
}
