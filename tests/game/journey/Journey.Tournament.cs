using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.Journeys;

// What the player does about duels.
partial class Journey
{
    /// <summary>Enters every tournament that costs no coins. Others only look at its page: its coins are not part of the plan.</summary>
    public bool PlaysTournaments { get; init; }

    public void OpenTournament()
    {
        Pass(2 * Reading);
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Champion);
        Until(() => Windows.GetUI(nameof(TurnamentUI)) != null, "the tournament");
    }

    /// <summary>Back to the menu by the bar below it, unless there is something to do on this page.</summary>
    bool LeavesTournament(BaseUI window)
    {
        if (window is not TurnamentUI || WayOn(window) != null) return false;
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Main);
        Pass(1);
        return true;
    }

    Button? WayOnInTournament(List<Button> buttons)
    {
        string[] ways = Player.HasEnterChampion ? ["BtnClaim", "BtnNext", "BtnOpen"] : ["BtnBuy"];
        return PlaysTournaments ? buttons.Find(button => ways.Contains(button.Node.Name)) : null;
    }
}
