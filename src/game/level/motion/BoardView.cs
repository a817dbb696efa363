namespace Varnlake;

/// <summary>
/// What one sees and hears of a board. Each event becomes motion here, in the file of its kind; what it shows is long decided, and
/// nothing waits for it. It ends with its board, and so does all that is still to come.
/// </summary>
public sealed partial class BoardView
{
    readonly Board board;
    readonly BoxContent field;

    /// <summary>Carries what is to happen later.</summary>
    readonly Node stage = new("Board");

    public BoardView(Board board, BoxContent field)
    {
        (this.board, this.field) = (board, field);
        // A source of its own: those who only count on the board get the same goods without a view.
        var chance = board.Level.ChanceOr(Game.DealChance);
        foreach (var rack in board.slotList) PutUp(rack, chance);
        if (field.Glides) Glide();
    }

    /// <summary>Everything stands where it belongs, at once.</summary>
    public void ShowAll()
    {
        foreach (var good in board.itemList) Stand(good);
        foreach (var rack in board.slotList.Where(rack => rack.IsBlindBox)) FillBox(rack);
        foreach (var rack in board.slotList.Where(rack => rack.timeSlot)) SetClock(rack);
        foreach (var rack in board.slotList.Where(rack => rack is { HasShutter: true, isHide: false })) HangShutterSign(rack);
        foreach (var rack in board.slotList) HangKeptSign(rack);
        foreach (var good in board.itemList.Where(good => good.isBlind)) Disguise(good);
    }

    /// <summary>The player comes to the level, and special things tell what they are.</summary>
    /// <param name="delay">Seconds until one can see it.</param>
    /// <returns>Seconds until they have.</returns>
    public double Greet(double delay)
    {
        const double Between = .12;
        Arrive(delay);
        delay += ArrivalTime;
        var locked = board.slotList.FindAll(rack => rack.isChain);
        for (var i = 0; i < locked.Count; i++) Chain(locked[i], delay + i * 2 * Between);
        var blind = board.itemList.Where(good => good.isBlind).ToList();
        for (var i = 0; i < blind.Count; i++) Wobble(blind[i], delay + i * Between);
        return delay + (locked.Count > 0 ? ChainTime : 0) + 2 * Between * locked.Count;
    }

    /// <summary>In the place that the layout has for it.</summary>
    void PutUp(BoxItem rack, RandomSource chance)
    {
        rack.RandomSlotDir(chance);
        var (node, motion) = (rack.Node, rack.Motion);
        node.Active = true;
        motion.StopTweens();
        (motion.Home, motion.Grown) = (HomeOf(rack), 1);
        // In a fridge each keeps the size and turn that it was made with.
        (motion.Size, motion.Facing) = field.IsFridge && node.Get<ResourceItemMono>() is { } own
            ? (own.InitScale, Angles.ToRotation(own.InitRotation)) : (Vector3.One, Quaternion.Identity);
        (rack.Lid!.LocalScale, rack.clockCanvas!.Node.Active, rack.chainItem) = (Vector3.Zero, false, null);
        motion.Rest();
    }

    public void Show(BoardEvent happened)
    {
        switch (happened)
        {
            case GoodPlaced placed: Show(placed); break;
            case GoodForward forward: Show(forward); break;
            case GoodAppeared appeared: Show(appeared); break;
            case SetCleared cleared: Show(cleared); break;
            case LevelWon: ShowWin(); break;
            case GoodsChanged changed: Show(changed); break;
            case GoodsDealt dealt: Show(dealt); break;
            case RackFell fell: Show(fell); break;
            case RackSank sank: Show(sank); break;
            case RackKept kept: Show(kept); break;
            case ShutterHung hung: Show(hung); break;
            case RackClosed closed: Show(closed); break;
            case RackOpened opened: Show(opened); break;
            case ChainBroken broken: Show(broken); break;
            case ClockStarted started: Show(started); break;
            case ClockTicked ticked: Show(ticked); break;
            case ClockBeaten beaten: Show(beaten); break;
            case ClockGone gone: Show(gone); break;
        }
    }

    /// <summary>The level is over, one way or the other.</summary>
    public void End()
    {
        stage.DestroyNow();
        TakeAllDown();
        PutAwayMagnet();
    }

    /// <summary>Unless the board has ended by then.</summary>
    internal void Later(double seconds, Action call) => stage.After(seconds, call);

    /// <summary>And unless the good is gone by then.</summary>
    void Later(ModelItem good, double seconds, Action call) => Later(seconds, () =>
    {
        if (good.IsAttached) call();
    });

    void Sound(int id) => field.PlaySound(id);

    static double Now => Engine.Current.Clock.Time;
}
