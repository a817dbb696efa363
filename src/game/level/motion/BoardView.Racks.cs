namespace Varnlake;

// Racks that fall, sink, shut or hop away once they are empty.
public sealed partial class BoardView
{
    /// <summary>From the last burst of a rack until it leaves.</summary>
    const double Pause = .1;

    /// <summary>When those above begin to sink, and how many already do.</summary>
    double sinksAt;
    int sinking;

    /// <summary>Rows that a rack still goes down after the one that it is on: one for each below it that has yet to make room.</summary>
    readonly Dictionary<BoxItem, int> rowsLeft = [];

    /// <summary>On their way out, or gone. Until then an empty rack hangs in its tower and sinks with it.</summary>
    readonly HashSet<BoxItem> fallen = [];

    double AfterSet => UntilBurst + Pause;

    static Vector3 HomeOf(BoxItem rack) =>
        new(rack.mapPos.X / 10 * rack.Width, rack.mapPos.Y / 10 * BoxItem.Height, 0);

    // ---- falling

    /// <summary>One hook gives way first: it hangs askew for a moment, then it is gone.</summary>
    void Show(RackFell fell)
    {
        const float Hang = .16f, Fall = .34f, Gone = .45f;
        var motion = fell.Rack.Motion;
        var side = motion.Home.X > .1f ? 1 : -1;
        (sinksAt, sinking) = (Now + AfterSet + Gone, 0);
        // No set is on its way out of a rack that was kept, and nobody should aim at it any more.
        Later(fell.Rack.IsKept ? 0 : AfterSet, () =>
        {
            fallen.Add(fell.Rack);
            // It may still be sinking itself.
            motion.StopTweens();
            var from = motion.Home;
            Sound(AudioParams.Jump);
            field.Vibrate(Settings.VibrateLid);
            motion.Animate(_ => 0, (m, time) =>
            {
                var (hang, t) = (MathF.Min(1, time / Hang), MathF.Max(0, time - Hang) / Fall);
                m.Home = from + new Vector3(side * (.03f * hang + .25f * t), .03f * hang + .28f * t - 4.6f * t * t, -.5f - t);
                m.Turn = -side * (9 * hang * hang + 34 * t);
            }, Hang + Fall, Hang + Fall).Ease(Ease.Linear).Then(() => fell.Rack.Node.Active = false);
        });
    }

    /// <summary>It lands hard, bounces once, and everything in it hops. Those above land a breath later.</summary>
    void Show(RackSank sank)
    {
        const double Fall = .5, FirstTouch = Fall * 4 / 11;
        var (rack, order) = (sank.Rack, sinking++);
        var start = sinksAt - Now + order * .05;
        rowsLeft[rack] = rowsLeft.GetValueOrDefault(rack) + 1;
        Later(start, () =>
        {
            var left = --rowsLeft[rack];
            if (fallen.Contains(rack)) return;
            rack.Motion.StopTweens();
            rack.Motion.Drop();
            var to = HomeOf(rack) + new Vector3(0, left * BoxItem.Height, 0);
            rack.Motion.Animate(m => m.Home.Y, (m, y) => m.Home = to with { Y = y }, to.Y, Fall).Ease(Ease.OutBounce);
        });
        Later(start + FirstTouch, () =>
        {
            if (fallen.Contains(rack)) return;
            rack.Motion.Squash.Push(1.3f);
            rack.Motion.Lean.Push(order % 2 == 0 ? 26 : -26);
            foreach (var good in rack.frontList)
            {
                good.Motion.Hop.Push(2.4f);
                good.Motion.Squash.Push(3);
                good.Motion.Lean.Push(good.mapIndex * 90 - 90);
            }
            foreach (var good in rack.backList) good.Motion.Hop.Push(1.6f);
            field.PlayEffect(EffectParams.Dust, rack.Node.Position - new Vector3(0, .36f, 0));
            if (order == 0) Sound(AudioParams.CloseDoor);
        });
    }

    /// <summary>When the others would have gone.</summary>
    void Show(RackKept kept) => Later(AfterSet, () => HangKeptSign(kept.Rack));

    /// <summary>An anchor: the player can go on planning with it.</summary>
    void HangKeptSign(BoxItem rack)
    {
        if (rack is { IsKept: true, isHide: false }) HangSign(rack, "KeptSign");
    }

    /// <summary>With goods in it a rack falls like any other.</summary>
    void TakeKeptSigns()
    {
        foreach (var rack in signs.Keys.ToList())
            if (!rack.HasShutter && !rack.IsKept) TakeSign(rack);
    }

    // ---- what a rack will do when it is empty

    /// <summary>Of racks that close behind their last good; or, where racks fall, of those that stay.</summary>
    readonly Dictionary<BoxItem, Node> signs = [];

    /// <summary>On the right end of the awning. It drops there and swings out.</summary>
    void HangSign(BoxItem rack, string template)
    {
        const float FromTop = .05f;
        if (signs.ContainsKey(rack)) return;
        Hang(template, rack.Node, sign =>
        {
            signs[rack] = sign;
            sign.LocalPosition = rack.SignPlace - new Vector3(0, FromTop, 0);
            sign.ScaleTo(1, .3).From(Vector3.Zero).Ease(Ease.OutBack);
            rack.Motion.Dip.Push(.2f);
        });
    }

    void TakeSign(BoxItem rack)
    {
        if (signs.Remove(rack, out var sign)) sign.ScaleTo(0, .3).Ease(Ease.InBack).Then(() => TakeDown(sign));
    }

    // ---- shutting

    void Show(ShutterHung hung) => Later(AfterSet, () =>
    {
        if (!hung.Rack.isHide) HangShutterSign(hung.Rack);
    });

    void HangShutterSign(BoxItem rack)
    {
        if (rack.HasShutter) HangSign(rack, "ShutterSign");
    }

    void Show(RackClosed closed)
    {
        var rack = closed.Rack;
        if (rack.IsBlindBox) FinishBox(rack);
        else Later(AfterSet + .4 + Warn(rack), () => Leave(rack));
    }

    /// <summary>Two quick sets in a row, and its sign was still to come: it hangs there for a moment before the rack goes.</summary>
    /// <returns>The seconds that this takes.</returns>
    double Warn(BoxItem rack)
    {
        const double Seen = .7;
        if (!rack.HasShutter || board.IsWon || signs.ContainsKey(rack)) return 0;
        HangShutterSign(rack);
        return Seen;
    }

    /// <summary>It waits for a good in the hand, which may be on its way here and open it again.</summary>
    void Leave(BoxItem rack)
    {
        const double LookAgain = .05;
        // It may have been opened, or emptied twice in a hurry.
        if (!rack.isHide || !rack.LooksOpen) return;
        if (field.RackControl!.IsHolding && !board.IsWon) Later(LookAgain, () => Leave(rack));
        else if (field.RacksHop && rack.jumpSlot) HopOut(rack, SideOf(rack));
        else Shut(rack);
    }

    /// <summary>The door falls to, bangs, springs open a little and rests.</summary>
    void Shut(BoxItem rack)
    {
        const float Bang = .3f, Whole = .5f;
        var (lid, motion) = (rack.Lid!, rack.Motion);
        TakeSign(rack);
        lid.StopTweens();
        (lid.LocalScale, lid.LocalAngles) = (Vector3.One, new Vector3(0, 90, 0));
        lid.Animate(_ => 0, (l, time) => l.LocalAngles = new Vector3(0, 90 * Ajar(time), 0), Whole, Whole).Ease(Ease.Linear);
        Later(Bang, () =>
        {
            // After the last set many shut at once; one of them is heard.
            if (board.totalCount > 0 || rack.Node.SiblingIndex == 0)
            {
                Sound(AudioParams.CloseDoor);
                field.Vibrate(Settings.VibrateLid);
            }
            motion.Lean.Push(-46);
            motion.Shake.Push(.5f);
            motion.Dip.Push(.4f);
            field.PlayEffect(EffectParams.DoorDust, rack.Node.Position + new Vector3(rack.Width / 2 - .07f, 0, 0));
        });

        static float Ajar(float time)
        {
            if (time < Bang) return 1 - time / Bang * (time / Bang);
            var t = (time - Bang) / (Whole - Bang);
            return .13f * 4 * t * (1 - t);
        }
    }

    /// <summary>The door flies open, and sparks say that there is room.</summary>
    void Show(RackOpened opened)
    {
        var rack = opened.Rack;
        if (rack.HasShutter) HangShutterSign(rack);
        else TakeSign(rack);
        // It may have been opened before it was shut. Others are not at home because they glide.
        if (field.RacksHop && rack.Motion.Home != HomeOf(rack)) HopBack(rack, Open);
        else Open();

        void Open()
        {
            ShowRoom(rack);
            if (rack.LooksOpen) return;
            var lid = rack.Lid!;
            lid.StopTweens();
            lid.TurnTo(new Vector3(0, 90, 0), .5).Ease(Ease.OutBack).Then(() => lid.LocalScale = Vector3.Zero);
            Sound(AudioParams.CloseDoor);
            rack.Motion.Lean.Push(50);
        }
    }

    // ---- gliding

    /// <summary>Wheels below the racks, and a rail for each row, or nothing would tell that these racks move.</summary>
    void Glide()
    {
        const float Rail = -.5f;
        var trains = board.slotList.GroupBy(rack => rack.mapPos.Y).Where(row => row.Any(IsBeside)).Select(row => row.ToList()).ToList();
        var gliding = stage.Add(new Gliding(board.slotList, trains, field.GlideSpeed, Game.IsOdd, field.RackControl!));
        foreach (var rack in trains.SelectMany(row => row)) Hang("Wheels", rack.Node, made => gliding.AddWheels(rack, [.. made.Children]));
        foreach (var row in trains)
            Hang("Rail", field.slotParent!, rail => rail.LocalPosition = new Vector3(0, row[0].Motion.Home.Y + Rail, .1f));
    }

    /// <summary>The layout has no room for it. A row without such racks stands still.</summary>
    static bool IsBeside(BoxItem rack) => MathF.Abs(HomeOf(rack).X) + rack.Width / 2 > (float)Player.CurrentBuildConfig.Size[0] / 2;
}
