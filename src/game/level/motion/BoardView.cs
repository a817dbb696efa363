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
        foreach (var rack in board.slotList) PutUp(rack);
    }

    /// <summary>Everything stands where it belongs, at once.</summary>
    public void ShowAll()
    {
        foreach (var good in board.itemList) Stand(good);
    }

    /// <summary>In the place that the layout has for it.</summary>
    static void PutUp(BoxItem rack)
    {
        rack.RandomSlotDir(Engine.Current.Random);
        var (node, motion) = (rack.Node, rack.Motion);
        node.Active = true;
        motion.Home = new Vector3(rack.mapPos.X / 10 * rack.Width, rack.mapPos.Y / 10 * BoxItem.Height, 0);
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
            case GoodsDealt: ShowAll(); break;
        }
    }

    /// <summary>The level is over, one way or the other.</summary>
    public void End() => stage.DestroyNow();

    /// <summary>Unless the board has ended by then.</summary>
    void Later(double seconds, Action call) => stage.After(seconds, call);

    void Sound(int id) => field.PlaySound(id);

    static double Now => Engine.Current.Clock.Time;
}
