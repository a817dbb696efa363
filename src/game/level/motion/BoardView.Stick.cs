namespace Varnlake;

// Goods turn into others: sparks fly from the one that is copied to all the rest, from the nearest on.
public sealed partial class BoardView
{
    static readonly Color Gold = Color.Parse("FFE873");

    void Show(GoodsChanged changed)
    {
        const double Step = .03, Together = .78, Done = 1;
        var (goods, like) = changed;
        // It may be cleared before the last one has turned.
        var (from, look) = (like.EffectPos, like.OutLook);
        Sound(AudioParams.Refresh);
        SendBooster(PropType.Stick, OnSky(from) + new Vector2(40, 60), .2, .45, wand =>
            wand.Animate(_ => 0, (w, t) => w.LocalAngles = new Vector3(0, 0, 40 - 70 * t), 1, .2));
        // Behind others it would show through the roof.
        if (like.isFront) Gild(like);
        // All at once would hide the whole field.
        var order = goods.OrderBy(good => Vector3.Distance(good.Node.Position, from)).ToList();
        for (var i = 0; i < order.Count; i++) Turn(order[i], look, from, Forward + i * Step);
        // A set that they complete waits until it can be seen.
        foreach (var good in goods) good.Motion.Arrival = Now + Done;
        Later(Together, () =>
        {
            foreach (var good in goods.Append(like).Where(good => good.IsAttached)) good.Motion.Hop.Push(2);
            Sound(AudioParams.SelectItem);
        });
    }

    void Gild(ModelItem good)
    {
        good.SetOutLine(true);
        good.Get<Highlight>()!.Color = Gold;
        good.Motion.Size.Goal = .1f;
        Later(good, .9, () =>
        {
            good.Motion.Size.Goal = 0;
            good.SetOutLine(false);
        });
    }

    void Turn(ModelItem good, ModelItem.Shape look, Vector3 from, double at)
    {
        // What waits in reserve is not seen until it comes.
        if (!good.Node.Active)
        {
            good.ChangeOutLook(look);
            return;
        }
        good.Motion.Size.Goal = .1f;
        Send("Trail", spark => Fly(spark, OnSky(from), OnSky(good.EffectPos), at));
        Later(good, at, () =>
        {
            field.PlayEffect(EffectParams.Change, good.EffectPos);
            if (good.RemoveBlind() is { } mark) TakeDown(mark);
            good.ChangeOutLook(look);
            good.SetGrey(!good.isFront);
            good.Motion.Grow(.22, from: .4f);
            good.Motion.Lean.Push(good.mapIndex % 2 == 0 ? 320 : -320);
        });
        Later(good, at + .4, () =>
        {
            good.Motion.Size.Goal = 0;
            good.Motion.Squash.Push(3);
        });
    }

    /// <summary>The way it took stays to be seen for a moment.</summary>
    static void Fly(RectNode spark, Vector2 from, Vector2 to, double seconds)
    {
        (spark.Anchored, spark.LocalScale) = (from, new Vector3(.7f));
        spark.SlideTo(to, seconds).Ease(Ease.InOutQuad).Then(() =>
        {
            spark.Get<Image>()!.Enabled = false;
            spark.After(.5, spark.Destroy);
        });
    }
}
