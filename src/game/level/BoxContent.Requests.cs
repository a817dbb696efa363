namespace Varnlake;

// What others may ask for that the board otherwise does by itself.
public sealed partial class BoxContent
{
    /// <summary>Emptied racks close where the settings want it. Off, they stay open in any case.</summary>
    public bool HideSlot
    {
        get;
        set
        {
            field = value;
            if (board != null) board.HideSlot = value;
        }
    } = true;

    /// <summary>Its racks are still on their way in.</summary>
    internal bool IsArriving => view is { UntilArrived: > 0 };

    void ListenForRequests()
    {
        Listen(GameEvent.CheckSlotFail, _ =>
        {
            OfferRefresh();
            Ask(static board => board.CheckSlotFail());
        });
        Listen(GameEvent.CheckStepFail, args =>
        {
            // With a good it is the player's own move, which the board has counted.
            if (args is not [ModelItem, ..]) Ask(static board => board.UseStep());
        });
        Listen(GameEvent.CheckCloseAllSlot, _ => Ask(static board => board.CheckCloseAllSlot()));
        Listen(GameEvent.BreakOneChain, _ => Ask(static board => board.BreakOneChain()));
        Listen(GameEvent.SetSlotFall, args => Ask(board => board.Sink((Vector2)args![0])));
        Listen(GameEvent.CheckEgg, _ => view?.CrackEggs([.. board!.Eggs]));
        Listen(GameEvent.DirectMatch, args =>
        {
            if (args is [ModelItem { slot: not null } good, ..]) Ask(board => board.DirectMatch(good));
        });
    }

    /// <summary>With so few free cells left a new deal may help.</summary>
    internal void OfferRefresh()
    {
        const int Crowded = 3;
        if (Board?.Room <= Crowded) MsgDispatcher.SendMessage(GameEvent.ShowRefreshTip);
    }

    void Ask(Action<Board> what)
    {
        if (Board is not { } asked) return;
        what(asked);
        Follow();
    }
}
