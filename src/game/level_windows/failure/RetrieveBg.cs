namespace Varnlake;

/// <summary>What the player loses by giving up the level: its eggs, a life and its stars.</summary>
public sealed class RetrieveBg_1 : Component
{
    public Node? Egg, Hp, Star;

    protected override void OnCreated()
    {
        var (course, player, lives) = (GamControl.I, Player, Events);
        Show(Egg!, player.IsCollectOpen, lives.CollectCount_Level);
        Show(Star!, !player.IsChampion, course.StarCount);
        Hp!.Active = lives.HpOpen && player.Level >= ConfigMgr.Instance.setConfig.HpReduceLevel;
    }

    static void Show(Node thing, bool isLost, int count)
    {
        thing.Active = isLost;
        if (isLost) thing.Find("Text")!.Get<Label>()!.Text = count.ToString();
    }
}

/// <summary>The streak of levels won, running out before the player's eyes.</summary>
public sealed class RetrieveBg_2 : Component
{
    const float Longest = 3;

    public Image? SuccessiveFill;

    protected override void OnEnabled()
    {
        SuccessiveFill!.StopTweens();
        SuccessiveFill!.Fill = Events.SuccessiveLevel / Longest;
        SuccessiveFill.FillTo(0, 1);
    }
}
