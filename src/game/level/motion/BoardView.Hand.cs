namespace Varnlake;

// What the player's hand does to goods and racks, before and after the rules have their say.
public sealed partial class BoardView
{
    /// <summary>What stood beside it leans a little into the gap and back.</summary>
    public void Take(ModelItem good, Node hand, Vector3 middle)
    {
        Sound(AudioParams.ButtonClick);
        foreach (var other in good.slot!.frontList)
            if (other != good) other.Motion.Lean.Push(-60 * Math.Sign(SideOf(other, good)));
        good.slot.Motion.Dip.Push(-.25f);
        good.Motion.Take(hand, middle);
        // It may have been taken on its way out of the back row.
        good.SetGrey(false, .1);
    }

    /// <summary>It can't be taken now: it shakes its head.</summary>
    public void Refuse(ModelItem good)
    {
        Sound(AudioParams.ButtonClick);
        field.Vibrate(Settings.VibrateTip);
        good.Motion.Lean.Push(320);
        good.Motion.Squash.Push(1.5f);
    }

    /// <summary>There is no place for it where it was let go: it hesitates and flies home.</summary>
    /// <param name="refusing">The rack that has no room; none for beside all of them.</param>
    public void Return(ModelItem good, BoxItem? refusing)
    {
        var (rack, motion) = (good.slot!, good.Motion);
        if (refusing != null && refusing != rack)
        {
            ShakeHead(refusing);
            // Behind a door or chains nothing is free.
            if (good.Size == 2 && refusing is { isHide: false, isChain: false }) ShowNoRoom(refusing, refusing.CellAt(good, motion.Hand!.Middle));
        }
        Sound(AudioParams.ButtonClick);
        field.Vibrate(Settings.VibrateTip);
        var (cell, way) = (rack.frontTList[good.mapIndex], Away(good, rack, good.mapIndex));
        var isLeft = motion.Hand!.Middle.X < cell.Position.X;
        motion.GlideTo(cell, rack.OffsetOf(good), new Glide(.16f + .05f * way)
        {
            Into = .05f,
            Arc = .18f,
            IsReluctant = true,
            Landed = () =>
            {
                Sound(AudioParams.SelectItem);
                motion.Squash.Push(3);
                rack.Motion.Dip.Push(.42f);
            },
        });
        motion.Squash.Push(4);
        motion.Lean.Push(isLeft ? -300 : 300);
    }

    /// <summary>A red frame blinks where a wide good would have to stand.</summary>
    void ShowNoRoom(BoxItem rack, float at)
    {
        var cell = rack.FindCell(new ModelItem(), rack.frontList, at);
        if (cell < 0) return;
        var beside = cell + 1 < rack.frontTList.Count ? cell + 1 : cell - 1;
        var middle = (rack.frontTList[cell].Position + rack.frontTList[beside].Position) / 2;
        var pool = ResourcesManager.Instance;
        pool.GetResourceByBundleName(LoadResourceType.Prefab, "Scene/RedBox", box =>
        {
            if (!stage.Exists())
            {
                pool.RecycleResource(box);
                return;
            }
            box.SetParent(stage);
            (box.Position, box.LocalScale) = (middle with { Z = rack.Lid!.Position.Z }, field.slotParent!.LocalScale);
            box.Active = true;
            var frame = box.ChildAt(0).Get<Image>()!;
            frame.Color = Color.White.WithAlpha(0);
            frame.FadeTo(1, .3).Legs(3, backAndForth: true);
            Later(.9, () => pool.RecycleResource(box));
        });
    }

    void ShakeHead(BoxItem rack)
    {
        rack.Motion.Shake.Push(1.5f);
        foreach (var good in rack.frontList) good.Motion.Lean.Push(90);
    }
}
