namespace Varnlake;

/// <summary>All that the player loses by giving up the level: eggs, a life, stars and a streak of wins.</summary>
public sealed class RetrieveBg_1 : Component
{
    public Node? Egg, Hp, Star, Streak;

    /// <summary>Holds these four, and what is there without them.</summary>
    public Node? Something, Nothing;

    protected override void OnCreated()
    {
        var (player, lives) = (Player, Events);
        Show(Egg!, player.IsCollectOpen, lives.CollectCount_Level);
        Show(Star!, !player.IsChampion, GamControl.I.StarCount);
        Show(Streak!, lives.HasStreak, lives.SuccessiveLevel);
        Hp!.Active = lives.LossCostsLife;
        var isLosing = Egg!.Active || Hp.Active || Star!.Active || Streak!.Active;
        Something?.Active = isLosing;
        Nothing?.Active = !isLosing;
    }

    static void Show(Node thing, bool isCounted, int count)
    {
        thing.Active = isCounted && count > 0;
        if (thing.Active) thing.Find("Text")!.Get<Label>()!.Text = count.ToString();
    }
}

/// <summary>The streak of levels won, running out before the player's eyes.</summary>
public sealed class RetrieveBg_2 : Component
{
    const float Longest = 3;

    public Image? SuccessiveFill;

    /// <summary>How long it is. That can still be read when the bar is empty.</summary>
    public Label? Wins;

    protected override void OnEnabled()
    {
        Wins?.Text = new Lang("Ui.StreakNow").Value.Replace("XX", Events.SuccessiveLevel.ToString());
        SuccessiveFill!.StopTweens();
        SuccessiveFill!.Fill = Events.SuccessiveLevel / Longest;
        SuccessiveFill.FillTo(0, 1);
    }
}
