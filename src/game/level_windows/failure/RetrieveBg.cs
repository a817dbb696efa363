namespace Varnlake;

/// <summary>What the player loses by giving up the level: its eggs, a life and its stars.</summary>
public sealed class RetrieveBg_1 : Component
{
    public Node? Egg, Hp, Star;

    /// <summary>Holds these three, and what is there without them.</summary>
    public Node? Something, Nothing;

    /// <summary>Giving up costs nothing.</summary>
    public bool IsFree { get; private set; }

    protected override void OnCreated()
    {
        Show(Egg!, Player.IsCollectOpen, Events.CollectCount_Level);
        Show(Star!, !Player.IsChampion, Game.StarCount);
        Hp!.Active = Game.LossCostsLife;
        var isLosing = Egg!.Active || Hp.Active || Star!.Active;
        Something?.Active = isLosing;
        Nothing?.Active = !isLosing;
        IsFree = !isLosing && !Events.HasStreak;
        // A streak is something. It ends on the next sheet.
        if (Events.HasStreak) Nothing?.GetBelow<UILangText>(inactiveToo: true)!.Key = "Ui.StreakLost";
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
