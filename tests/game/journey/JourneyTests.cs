namespace Varnlake.Tests.Journeys;

public sealed class JourneyTests
{
    static GameMode Player => GamControl.I.gameModel;

    /// <summary>Windows, racks and saves as players get them.</summary>
    [Fact]
    public void From_a_fresh_start_with_breaks_and_a_crash()
    {
        Log.ToConsole = false;
        using var journey = new Journey(seed: 1);
        journey.PlayTo(3);
        journey.StartAgain(isKilled: true);
        Assert.Equal((3, 200), (Player.Level, Player.Coin));

        journey.PlayOn();
        journey.LeaveLevel("BtnHome");
        Assert.Equal((3, GameState.Main), (Player.Level, GamControl.I.GameState));
        journey.PlayTo(5);
        journey.LeaveLevel("BtnRestart");
        journey.PlayTo(8);
        journey.StartAgain(isKilled: false);
        journey.PlayTo(12);

        Assert.Empty(journey.DeadEnds);
        Assert.Empty(journey.Errors);
        // The first gifts come when they are planned.
        string[] gifts = ["2:ModelShowUI", "4:UnlockItemTipUI", "5:CurrencyRewardUI", "8:UnlockItemTipUI", "11:ClothTipUI"];
        Assert.Equal(gifts, gifts.Where(journey.Seen.Contains));
    }
}
