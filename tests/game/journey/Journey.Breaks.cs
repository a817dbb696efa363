namespace Varnlake.Tests.Journeys;

// What comes between a player and the end of a level.
partial class Journey
{
    static string Belongings => $"level {Player.Level}, {Player.Coin} coins, {Player.Star} stars, {Player.SavingGoldCount} saved, "
        + string.Join(' ', Enum.GetValues<PropType>().Select(prop => Player.GetPropData(prop).count));

    static int Boosters => Enum.GetValues<PropType>().Sum(prop => Player.GetPropData(prop).count);

    /// <summary>Everything in the racks, and what has been won so far.</summary>
    static string Level => BoxContent.Instance?.Board is not { } board ? "none"
        : $"{Player.Mode} {Player.Level}, {Game.StarCount} stars, {JsonText.Write(board.Save())}, {string.Join(' ', board.slotList.Select(Look))}";

    /// <summary>Where the rack is seen, if it is, and how far it is shut. Those that glide are somewhere.</summary>
    static string Look(BoxItem rack)
    {
        var at = BoxContent.Instance!.Glides ? default : rack.Node.LocalPosition * 10;
        return rack.Node.Active ? $"({(int)MathF.Round(at.X)} {(int)MathF.Round(at.Y)} {rack.Lid?.LocalScale.Y:F1})" : "gone";
    }

    /// <summary>Plays until a window comes up.</summary>
    public void PlayUntil(string window)
    {
        for (var from = Minutes; Windows.GetUI(window) == null; PlayOn())
            if (Minutes - from > LongestLevel) throw new TimeoutException($"{window} never came: {Describe()}");
    }

    /// <summary>Plays for some seconds of the level, then the program ends. The player has to find everything as it was.</summary>
    public void EndProgram(bool isKilled, double seconds)
    {
        EnterLevel();
        for (rests = time.Seconds + seconds; time.Seconds < rests && BoxContent.Instance?.Board is { IsWon: false };) PlayOn();
        rests = double.MaxValue;
        EnterLevel();
        ComeToRest();
        var (before, boosters, level) = (Belongings, Boosters, Level);
        StartAgain(isKilled);
        if (Belongings != before) Errors.Add($"Had {before}, and finds {Belongings}.");
        if (Player.Level == 1) return;
        EnterLevel();
        ComeToRest();
        // The menu leads to the normal levels, unless it has just pointed at the other game. Duels are left for good.
        if (level.Split(' ')[0] is "Normal" or "Hard" && !Player.IsStep && Level != level) Errors.Add($"Left {level}, and finds {Level}.");
        // The menu may have had a gift.
        if (Boosters < boosters) Errors.Add($"Had {before}, and has paid again: {Belongings}.");
    }

    void ComeToRest()
    {
        Until(() => BoxContent.Instance is { isUsingManet: false }, "the end of the magnet");
        Pass(2);
        // What has just changed is written down a frame later.
        for (var level = ""; level != Level; Pass(Frame)) level = Level;
    }

    /// <summary>Goes on until the player plays.</summary>
    public void EnterLevel()
    {
        var from = Minutes;
        // A level may explain something first.
        for (var seen = 0d; seen < Looking; seen += Frame)
        {
            if (Minutes - from > 3) throw new TimeoutException($"No level begins: {Describe()}");
            if (!ComesByItself && FindWindow() is { } window) Press(window);
            else Pass(Frame);
            if (Game.GameState != GameState.Gaming || FindWindow() != null || BoxContent.Instance?.Board == null) seen = 0;
        }
    }

    /// <summary>A second press on the way into a level lands on a booster.</summary>
    public void PressOnTheWayIn(string booster)
    {
        LeaveLevel("BtnHome");
        Control? button = null;
        for (var from = Minutes; button == null; Pass(Frame))
        {
            if (Minutes - from > 3) throw new TimeoutException($"No level begins: {Describe()}");
            if (FindWindow() is { } window) Press(window);
            if (BoxContent.Instance is { IsArriving: true }) button = Controls("GameUI").Find(one => one.Node.Name == booster);
        }
        Click(button);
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
            case var other: EndProgram(isKilled: other == 3, seconds: random.Next(90)); break;
        }
    }
}
