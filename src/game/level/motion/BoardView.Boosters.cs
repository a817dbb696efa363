namespace Varnlake;

// One whole set leaves its racks, meets in the middle and bursts.
public sealed partial class BoardView
{
    /// <summary>Before all racks and their awnings.</summary>
    const float Before = -.8f;

    const double Forward = .2;

    void ShowHint(SetCleared cleared)
    {
        // Together they rest for a moment, or nobody would see that they belong together.
        const double Flight = .2, Rest = .1;
        const float Cell = .33f;
        var center = field.fieldCenter with { Z = Before };
        var goods = cleared.Goods.OrderBy(good => good.Node.Position.X).ToList();
        SendBooster(PropType.Hint, OnSky(center) + new Vector2(0, 190), Forward + Flight * .8, Forward + Flight + Rest);
        for (var i = 0; i < goods.Count; i++)
        {
            var (good, order) = (goods[i], i - (goods.Count - 1) / 2f);
            PullOut(good);
            // One a frame: each needs a new picture.
            Later(good, i * .017, good.SetWhiteOutline);
            Carry(good, () => center + new Vector3(order * Cell * good.Size, 0, 0), Forward, Flight);
            Later(good, Forward + Flight, () => good.Motion.Squash.Push(-4));
        }
        lastBurst = Now + Forward + Flight + Rest;
        Later(Forward + Flight + Rest, () => Burst(cleared));
    }

    /// <summary>Out of its rack, towards the player.</summary>
    void PullOut(ModelItem good)
    {
        good.Node.Active = true;
        good.Node.Layer = Const.Layer_Wall;
        if (good.Mark != null) Reveal(good, 0);
        // Before the racks it is seen where it stood.
        var at = good.EffectPos;
        good.Motion.Take(field.AssetLoad!.Container!, new Vector3(at.X, at.Y + Sight.Rise * (at.Z - Before), Before));
        good.SetGrey(false, .1);
    }

    /// <summary>To a place that may move itself.</summary>
    void Carry(ModelItem good, Func<Vector3> to, double delay, double seconds, Action? there = null) => Later(good, delay, () =>
    {
        if (good.Motion.Hand is not { } hand) return;
        var from = hand.Goal;
        var flight = good.Motion.Animate(_ => 0, (_, t) => hand.Goal = from + (to() - from) * t, 1, seconds).Ease(Ease.InBack);
        if (there != null) flight.Then(there);
    });
}
