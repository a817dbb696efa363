using static Varnlake.Known;

namespace Varnlake.Tests.Journeys;

public sealed class TournamentTests
{
    /// <summary>From the hand that points at it until the last prize is taken or the player has had enough.</summary>
    [Fact]
    public void A_tournament_is_played_to_its_end_with_a_break_and_a_crash()
    {
        Log.ToConsole = false;
        using var journey = new Journey(seed: 1) { IsCurious = true };
        (Player.Level, Player.Ckey) = (Settings.ChampionLevel, 0);
        Game.GoBackHome();

        Until(() => Windows.GetUI("TurnamentAddUI") != null);
        journey.LeaveLevel("BtnHome");
        Assert.Equal((0, false, GameState.Main), (Player.ChampionAddLevel, Player.IsChampion, Game.GameState));
        Until(() => Player.ChampionRewardLevel == 1);
        // The star box may have held some.
        var coins = Player.Coin;
        journey.StartAgain(isKilled: true);
        Assert.Equal((1, 1, coins), (Player.ChampionAddLevel, Player.ChampionRewardLevel, Player.Coin));
        journey.OpenTournament();
        Until(() => Player.ChampionAddLevel == -1);

        Assert.Empty(journey.DeadEnds);
        Assert.Empty(journey.Errors);

        void Until(Func<bool> isSo)
        {
            for (var looks = 0; !isSo(); looks++)
            {
                Assert.InRange(looks, 0, 500);
                journey.PlayOn();
            }
        }
    }

    static UIModule Windows => Game.UIModule;
}
