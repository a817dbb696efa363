namespace Varnlake;

// The magnet sweeps in from the right, pulls whole sets off the racks and takes them away.
public sealed partial class BoardView
{
    /// <summary>Seconds: until it hangs there, between two goods, and of their way.</summary>
    const double Entry = .7, Each = .1, Pull = .5;
    const float Height = 1.2f;

    readonly List<ModelItem> pulled = [];

    Node MagnetBody => this.field.Magnet!.Find("Magnet")!;

    /// <param name="sets">That it will take.</param>
    /// <param name="take">Called when it is the next one's turn.</param>
    /// <param name="leaves">Called when it has them all.</param>
    public void BringMagnet(int sets, Action take, Action leaves)
    {
        const float Outside = 2.8f;
        var magnet = field.Magnet!;
        magnet.StopTweens();
        (magnet.LocalPosition, magnet.Active) = (new Vector3(Outside, Height, Before - .4f), true);
        Sound(AudioParams.Magnet);
        magnet.Animate(_ => 0, (m, t) =>
        {
            m.LocalPosition = new Vector3(Outside * (1 - Ease.OutBack.At(t)), Height, Before - .4f);
            // It leans into its way and swings out.
            m.LocalRotation = Sight.Lean(20 * (1 - t) * (1 - t) - 12 * MathF.Sin(t * MathF.PI) * t);
        }, 1, Entry).Ease(Ease.Linear);
        Later(Entry, () => SetMagnetWorking(true));
        for (var i = 0; i < sets; i++) Later(Entry + i * 3 * Each, take);
        Later(Entry + sets * 3 * Each + Forward + Pull, () =>
        {
            leaves();
            TakeAway();
        });
    }

    void SetMagnetWorking(bool works) =>
        (MagnetBody.Get<ClipAnimator>()!.Enabled, MagnetBody.Find("Effect")!.Active) = (works, works);

    void ShowPull(SetCleared cleared)
    {
        (lastBurst, lastPlace) = (Now + (cleared.Goods.Count - 1) * Each + Forward + Pull, HoldOf(pulled.Count));
        for (var i = 0; i < cleared.Goods.Count; i++)
        {
            var (good, number, isLast) = (cleared.Goods[i], pulled.Count, i == cleared.Goods.Count - 1);
            pulled.Add(good);
            Later(good, i * Each, () =>
            {
                PullOut(good);
                Carry(good, () => HoldOf(number), Forward, Pull, () => Cling(good, number, isLast ? cleared : null));
            });
        }
    }

    /// <summary>Like paper clips: each hangs on the one before, in two chains.</summary>
    Vector3 HoldOf(int number)
    {
        var end = (number % 2 == 0 ? field.Magnet_Left : field.Magnet_Right)!.Position;
        return end - new Vector3(number / 2 % 2 == 0 ? .04f : -.04f, .24f + number / 2 * .27f, .05f + number * .01f);
    }

    /// <param name="complete">The set, with the last one of it.</param>
    void Cling(ModelItem good, int number, SetCleared? complete)
    {
        var body = MagnetBody;
        good.Motion.Squash.Push(5);
        good.Motion.Lean.Push(number % 2 == 0 ? 260 : -260);
        // From now on it goes with the magnet.
        Follow(good, number);
        if (number % 2 == 0) body.ScaleTo(.315f, .1).Then(() => body.ScaleTo(.35f, .1));
        Sound(AudioParams.SelectItem);
        if (complete == null) return;
        // One sees and hears the same as after any other set.
        field.PlayEffect(EffectParams.Stars, good.EffectPos);
        field.ShowCombo(complete, good.EffectPos);
    }

    void Follow(ModelItem good, int number)
    {
        var hand = good.Motion.Hand!;
        good.Motion.Animate(_ => 0, (_, _) => hand.Goal = HoldOf(number), 1, 60);
    }

    void TakeAway()
    {
        var magnet = field.Magnet!;
        SetMagnetWorking(false);
        magnet.Animate(_ => 0, (m, t) =>
        {
            var way = Ease.InBack.At(t);
            m.LocalPosition = new Vector3(-4.2f * way, Height + 1.2f * way, Before - .4f);
            m.LocalRotation = Sight.Lean(t < .35f ? -10 * t / .35f : -10 + 34 * (t - .35f));
        }, 1, 1).Ease(Ease.Linear).Then(PutAwayMagnet);
    }

    /// <summary>With all that hangs on it.</summary>
    void PutAwayMagnet()
    {
        foreach (var good in pulled) ModelLoad.GiveBack(good);
        pulled.Clear();
        SetMagnetWorking(false);
        var magnet = field.Magnet!;
        magnet.StopTweens();
        magnet.Active = false;
    }
}
