using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.Journeys;

// What the player does about duels.
partial class Journey
{
    public void OpenTournament()
    {
        Pass(2 * Reading);
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Champion);
        Until(() => Windows.GetUI(nameof(TurnamentUI)) != null, "the tournament");
    }
}
