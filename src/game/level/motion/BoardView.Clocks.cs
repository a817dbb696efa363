namespace Varnlake;

// Racks against the clock. At rest the sign shows a clock and what it pays: a star. The first touch turns the star into seconds;
// emptied in time, the seconds turn into stars again.
public sealed partial class BoardView
{
    /// <summary>From here on everybody should hear it.</summary>
    const int Urgent = 10;

    /// <summary>Racks whose clock still has to pay. No other sparks there.</summary>
    readonly HashSet<BoxItem> paying = [];

    void SetClock(BoxItem rack)
    {
        rack.clockCanvas!.Node.Active = true;
        rack.clockCanvas.Camera = field.sceneCamera;
        (rack.clock_1!.Active, rack.clock_2!.Active) = (!rack.timeStarted, rack.timeStarted);
        rack.clockTxt!.Text = $"{rack.timeLeft}s";
        Invite(rack);
    }

    /// <summary>Now and then the clock shakes itself: some short swings, and a rest that is much longer.</summary>
    void Invite(BoxItem rack) => Later(3.5, () =>
    {
        if (rack is not { timeSlot: true, timeStarted: false }) return;
        var sign = Springy.On(rack.clock_1!);
        sign.Pace = Pace.Calm;
        if (!Engine.Current.View.IsShaded(stage)) sign.Lean.Push(300);
        Invite(rack);
    });

    void Show(ClockStarted started)
    {
        var rack = started.Rack;
        (rack.clock_1!.Active, rack.clock_2!.Active) = (false, true);
        rack.clockTxt!.Text = $"{rack.timeLeft}s";
        var watch = Springy.On(rack.clock_2.ChildAt(0));
        watch.Lean.Push(900);
        watch.Size.Push(8);
        rack.clockTxt.Node.StopTweens();
        rack.clockTxt.Node.LocalScale = new Vector3(.1f);
        rack.clockTxt.Node.ScaleTo(1, .3).Ease(Ease.OutBack);
        Sound(AudioParams.ButtonClick);
        Later(.14, () => Sound(AudioParams.ButtonClick));
        rack.Motion.Dip.Push(.3f);
    }

    /// <summary>It beats with every second, and harder when it gets close.</summary>
    void Show(ClockTicked ticked)
    {
        var (rack, left) = ticked;
        var (number, watch, side) = (rack.clockTxt!.Node, Springy.On(rack.clock_2!.ChildAt(0)), left % 2 == 0 ? 1 : -1);
        rack.clockTxt.Text = $"{left}s";
        number.StopTweens();
        number.ScaleTo(left <= Urgent ? 1.7f : 1.25f, .3).Then(() => number.ScaleTo(1, .3));
        watch.Lean.Push(side * 130);
        if (left == 0 && rack.timeStarted) Ring(rack);
        if (left > Urgent) return;
        Sound(AudioParams.ButtonClick);
        watch.Size.Push(3);
        rack.Motion.Lean.Push(side * 14);
    }

    /// <summary>For as long as it still pays whoever is a little late.</summary>
    void Ring(BoxItem rack)
    {
        const double Stroke = .14;
        Sound(AudioParams.Bell);
        Shake(1);

        void Shake(int side) => Later(Stroke, () =>
        {
            if (rack is not { timeStarted: true, timeLeft: 0 }) return;
            if (Game.GameState == GameState.Gaming) Springy.On(rack.clock_2!.ChildAt(0)).Lean.Push(side * 300);
            Shake(-side);
        });
    }

    /// <summary>The clock leaps up and bursts into the stars that it promised.</summary>
    void Show(ClockBeaten beaten)
    {
        var rack = beaten.Rack;
        paying.Add(rack);
        Later(AfterSet + .05, () =>
        {
            // The clock only: the amber awning hangs in the same canvas.
            var sign = (rack.clock_2!.Active ? rack.clock_2 : rack.clock_1)!;
            var (at, from, size) = (sign.Position, sign.LocalPosition, sign.LocalScale);
            rack.Motion.Squash.Push(-1.1f);
            rack.Motion.Dip.Push(-.9f);
            sign.Animate(_ => 0, (s, t) =>
            {
                s.LocalPosition = from + new Vector3(0, 34 * t, 0);
                s.LocalScale = size * (1 + .45f * t);
            }, 1, .16).Then(() =>
            {
                (sign.LocalPosition, sign.LocalScale, rack.clockCanvas!.Node.Active) = (from, size, false);
                field.PlayEffect(EffectParams.Burst, at + new Vector3(0, .1f, 0));
                // In the emptied rack, where they hide nothing.
                field.PayClock(rack.Node.Position - new Vector3(0, .04f, 0));
                paying.Remove(rack);
            });
        });
    }

    /// <summary>The clock drops off, nothing more.</summary>
    void Show(ClockGone gone)
    {
        var (sign, canvas) = (gone.Rack.clock_2!, gone.Rack.clockCanvas!.Node);
        var from = sign.LocalPosition;
        sign.Animate(_ => 0, (s, t) =>
        {
            s.LocalPosition = from + new Vector3(30 * t, 75 * t - 480 * t * t, 0);
            s.LocalAngles = new Vector3(0, 0, -70 * t);
        }, 1, .6).Ease(Ease.Linear).Then(() =>
            (sign.LocalPosition, sign.LocalAngles, canvas.Active) = (from, Vector3.Zero, false));
    }

    /// <summary>Stars first open into a ring, so that one sees how many they are; then they can fly.</summary>
    /// <param name="at">Its middle.</param>
    /// <param name="count">Of stars.</param>
    /// <param name="open">Gets their places in the interface.</param>
    internal void OpenRing(Vector3 at, int count, Action<Vector2[]> open)
    {
        const float Ring = 92;
        const double Opening = .2, Rest = .1, Between = .1;
        var middle = OnSky(at);
        var places = new Vector2[count];
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
            var (place, order) = (places[i] = middle + new Vector2(sin, cos) * Ring, i);
            Send("2002", star =>
            {
                (star.Anchored, star.LocalScale) = (middle, Vector3.Zero);
                star.SlideTo(place, Opening).Ease(Ease.OutBack);
                star.ScaleTo(1.25f, .16).Ease(Ease.OutBack);
                star.After(Opening + Rest + order * Between, star.Destroy);
            });
        }
        Later(Opening + Rest, () => open(places));
    }
}
