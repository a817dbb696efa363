namespace Varnlake.Tests.Journeys;

// What comes between a player and the end of a level.
partial class Journey
{
    static string Belongings => $"level {Player.Level}, {Player.Coin} coins, {Player.Star} stars, {Player.SavingGoldCount} saved, "
        + string.Join(' ', Enum.GetValues<PropType>().Select(prop => Player.GetPropData(prop).count));

    /// <summary>Goes on until the player plays.</summary>
    public void EnterLevel()
    {
        var from = Minutes;
        // A level may explain something first.
        for (var seen = 0d; seen < Looking; seen += Frame)
        {
            if (Minutes - from > 3) throw new TimeoutException($"No level begins: {Describe()}");
            if (Windows.GetUI("EmptyQueueUI") == null && FindWindow() is { } window) Press(window);
            else Pass(Frame);
            if (Game.GameState != GameState.Gaming || FindWindow() != null || BoxContent.Instance?.Board == null) seen = 0;
        }
    }

    /// <summary>Ends the level that is played, as the play field would.</summary>
    public void End(Action<GamControl> end)
    {
        EnterLevel();
        end(Game);
        Pass(1);
    }

    /// <summary>Leaves the level, begins it anew, loses it, or ends the program in its middle.</summary>
    public void TakeBreak()
    {
        EnterLevel();
        switch (random.Next(5))
        {
            // The first level has no way home.
            case 0 when Player.Level > 1: LeaveLevel("BtnHome"); break;
            // A duel can't be begun anew.
            case 1: LeaveLevel(Player.IsChampion ? "BtnHome" : "BtnRestart"); break;
            // Duels have no clock: they are lost to the opponent.
            case 2 when Player.IsChampion: Game.OnChampionFail(); break;
            case 2: Game.OnTimeoutFail(); break;
            case var other:
                var before = Belongings;
                StartAgain(isKilled: other == 3);
                if (Belongings != before) Errors.Add($"Had {before}, and finds {Belongings}.");
                break;
        }
    }
}
