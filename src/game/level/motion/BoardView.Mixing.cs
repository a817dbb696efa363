namespace Varnlake;

// All free goods are dealt anew. They meet in the middle, so one sees that they are the same ones, only elsewhere.
public sealed partial class BoardView
{
    void Show(GoodsDealt dealt)
    {
        var random = Engine.Current.Random;
        var center = field.fieldCenter;
        Sound(AudioParams.Stick);
        TakeKeptSigns();
        SendBooster(PropType.Refresh, OnSky(center), .25, .5, arrows =>
            arrows.Animate(_ => 0, (a, t) => a.LocalAngles = new Vector3(0, 0, -720 * t), 1, .62));
        foreach (var rack in board.slotList) rack.Motion.Squash.Push(.5f);
        // One that was on its way elsewhere goes, too.
        foreach (var good in dealt.Goods)
            if (good.Node.Parent != CellOf(good) || good.Motion.Arrival > Now)
                Move(good, center + new Vector3(random.Range(-.3f, .3f), random.Range(-.3f, .3f), 0));
    }

    static Node CellOf(ModelItem good) => good.isReserve ? good.slot!.reserveT!
        : (good.isFront ? good.slot!.frontTList : good.slot!.backTList)[good.mapIndex];

    /// <summary>Those nearest to the middle leave first.</summary>
    void Move(ModelItem good, Vector3 center)
    {
        const double Flight = .45, Latest = .12;
        const float Far = 2.2f;
        var (motion, wasSeen) = (good.Motion, good.Node.Active);
        // It may be cleared on its way there.
        var (cell, offset, isFront, isReserve) = (CellOf(good), good.slot!.OffsetOf(good), good.isFront, good.isReserve);
        var delay = Latest * MathF.Min(1, Vector3.Distance(good.Node.Position, center) / Far);
        motion.Squash.Push(3);
        motion.Later(delay, Flight, () =>
        {
            var from = good.Node.Position;
            good.Node.Active = !isReserve;
            motion.Stand(cell, offset);
            good.SetGrey(!isFront);
            if (isReserve) return;
            if (!wasSeen)
            {
                motion.Grown = 0;
                Later(good, Flight, () => motion.Grow(.1));
                return;
            }
            FlyThrough(good, from, center, Flight);
        });
    }

    /// <summary>The awnings are before the goods, so they leave their racks towards the player and come back in.</summary>
    static void FlyThrough(ModelItem good, Vector3 start, Vector3 center, double seconds)
    {
        var (motion, cell) = (good.Motion, good.Node.Parent!);
        var (from, middle) = (cell.ToLocal(start), cell.ToLocal(center));
        from.Y += Sight.Rise * from.Z;
        var bow = Engine.Current.Random.Range(.08f, .2f);
        motion.Shift = from;
        motion.Lean.Push(from.X > 0 ? 400 : -400);
        motion.Animate(_ => 0, (m, t) =>
        {
            var way = t * t * (3 - 2 * t);
            var at = t < .5f ? Vector3.Lerp(from, middle, 4 * t * t) : Vector3.Lerp(middle, Vector3.Zero, 1 - 4 * (1 - t) * (1 - t));
            // All to the same side of their straight way: together it looks like stirring.
            var aside = new Vector3(-from.Y, from.X, 0) * bow * 4 * way * (1 - way);
            m.Shift = at + aside - new Vector3(0, 0, .75f * MathF.Min(1, 5 * MathF.Min(t, 1 - t)));
        }, 1, seconds).Ease(Ease.Linear).Then(() =>
        {
            motion.Shift = Vector3.Zero;
            motion.Squash.Push(4);
        });
    }
}
