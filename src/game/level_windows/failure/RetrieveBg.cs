namespace Varnlake;

/// <summary>What the player loses by giving up the level: its eggs, a life and its stars.</summary>
public sealed class RetrieveBg_1 : Component
{
    public Node? Egg, Hp, Star;

    /// <summary>Holds these three, who stands by them while there is no streak, and what is there instead of them.</summary>
    public Node? Cards, Consoler, Nothing;

    /// <summary>Says what they are.</summary>
    public UILangText? Heading;

    protected override void OnCreated()
    {
        Hp!.Active = Events.LossCostsLife;
        var isLosing = Show(Egg!, Player.IsCollectOpen, Events.EggsAtStake) | Hp.Active;
        // Nobody mourns for them alone.
        Show(Star!, !Player.IsChampion, Game.StarCount);
        Cards?.Active = isLosing;
        Consoler?.Active = isLosing && !Events.HasStreak;
        Nothing?.Active = !isLosing && !Events.HasStreak;
        // A streak is something.
        if (!isLosing) Heading?.Key = Events.HasStreak ? "Ui.StreakAtStake" : "Ui.LoseNothing";
    }

    /// <returns>Whether any are lost.</returns>
    static bool Show(Node thing, bool isCounted, int count)
    {
        thing.Active = isCounted;
        if (!isCounted) return false;
        thing.Find("Text")!.Get<Label>()!.Text = count.ToString();
        // It makes room for what is really lost.
        thing.Need<CanvasGroup>().Alpha = count > 0 ? 1 : 0;
        if (count == 0) thing.Need<IgnoreLayout>();
        return count > 0;
    }
}

/// <summary>The streak of levels won, running out before the player's eyes.</summary>
public sealed class RetrieveBg_2 : Component
{
    public Image? SuccessiveFill;

    /// <summary>How long it is. That can still be read when the bar is empty.</summary>
    public Label? Wins;

    protected override void OnEnabled()
    {
        Wins?.Text = new Lang("Ui.StreakNow").Value.Replace("XX", Events.SuccessiveLevel.ToString());
        SuccessiveFill!.StopTweens();
        SuccessiveFill!.Fill = (float)Events.SuccessiveLevel / ActMode.LongestStreak;
        SuccessiveFill.FillTo(0, 1);
    }
}
