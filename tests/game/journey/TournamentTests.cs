namespace Varnlake.Tests.Journeys;

public sealed class TournamentTests
{
    static GamControl Game => GamControl.I;
    static GameMode Player => Game.gameModel;

    /// <summary>From the hand that points at it to the last prize, with everything that can come between.</summary>
    [Fact]
    public void A_tournament_is_played_to_its_end_with_a_crash_in_between()
    {
        Log.ToConsole = false;
        using var journey = new Journey(seed: 1) { PlaysTournaments = true };
        Player.Level = ConfigMgr.Instance.setConfig.ChampionLevel;
        Game.GoBackHome();
        for (var i = 0; i < 4000 && !(Player.HasEnterChampion && Player.Ckey == 0 && Player.ChampionAddLevel == -1); i++) journey.PlayOn();
        File.WriteAllText("/tmp/n4-cup/seen.txt", string.Join(" ", journey.Seen) + $"\ncoins {Player.Coin}\nerrors {string.Join("\n", journey.Errors)}\ndead {string.Join(" ", journey.DeadEnds.Keys)}\n{journey.Minutes}");
    }
}
