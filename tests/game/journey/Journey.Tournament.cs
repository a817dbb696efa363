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
}
