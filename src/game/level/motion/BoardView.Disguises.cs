namespace Varnlake;

// Goods in one plain color behind a question mark. Their shape tells what they are; the last one of a set proves it.
public sealed partial class BoardView
{
    void Disguise(ModelItem good) => Hang("WenHao", good.Node, good.SetBlind);

    /// <summary>At the start the marks wobble once, one after the other: here is something to find out.</summary>
    void Wobble(ModelItem good, double delay) => Later(good, delay, () =>
    {
        if (good.Mark is not { } mark) return;
        Springy.On(mark).Lean.Push(520);
        Springy.On(mark).Size.Push(7);
        good.Motion.Hop.Push(1);
    });

    /// <summary>While the set is squeezed together the mark flies off. A quarter of a second to say "I knew it".</summary>
    void Reveal(ModelItem good, int side)
    {
        if (good.RemoveBlind() is not { } mark) return;
        good.SetGrey(false);
        field.PlayEffect(EffectParams.FewStars, good.EffectPos);
        Springy.On(mark).Rest();
        mark.SetParent(field.slotParent, keepWorld: true);
        var (from, size) = (mark.LocalPosition, mark.LocalScale);
        mark.Animate(_ => 0, (m, t) =>
        {
            m.LocalPosition = from + new Vector3((side + .3f) * .45f * t, 1.1f * t - 1.2f * t * t, -.5f);
            m.LocalScale = size * (t < .3f ? 1 + t : 1.3f * (1 - t) / .7f);
            m.LocalRotation = Sight.Lean(side * -200 * t) * Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
        }, 1, .42).Ease(Ease.Linear).Then(() => TakeDown(mark));
    }
}
