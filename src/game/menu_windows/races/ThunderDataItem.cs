namespace Varnlake.UI.MainMenu;

/// <summary>Somebody in a race: his place and stars, and the chest that this place wins.</summary>
public sealed class ThunderDataItem : DynamicBaseItem
{
    /// <summary>From the middle of a row to beyond its end.</summary>
    const float Way = 530;

    static readonly string[] Medals = ["rank_1", "rank_2", "rank_3"], Crowns = ["Crown_1", "Crown_2", "Crown_3"];

    [Part] Image Bg, No_icon, Crown, AreaIcon, AreaOutline;
    [Part] Label no_txt, name_txt;
    [Part] public Label score_txt;
    [Part] public Button btn_award;
    [Part] Image AwardIcon;
    [Part] Node LightBg;
    [Part] RectNode Light;

    RaceRanking? ranking;

    public int Place { get; private set; }

    public override void OnProvider(IDynamicListProvider provider) => ranking = (RaceRanking)provider;

    protected override void OnCreate()
    {
        if (ranking != null) OnClick(btn_award, () => ranking.OnChest?.Invoke(this));
    }

    public override void OnRenderer(int index)
    {
        var entry = ranking!.GetData(index);
        var isPlayer = entry == ranking.Player;
        SetRankRow(entry, ranking.PlaceOf(index), isPlayer, ranking.Race);
        // Its place is free as long as he is on his way there.
        Root.Need<CanvasGroup>().Alpha = isPlayer && ranking.IsClimbing ? 0 : 1;
        if (ranking.StartsAnew) score_txt.Text = "0";
    }

    internal void SetRankRow(GetRankinglRequestData.Entry entry, int place, bool isPlayer, Race race)
    {
        (name_txt.Text, score_txt.Text) = (entry.name, entry.score.ToString());
        AreaIcon.SetSprite($"land_{entry.country}", "success");
        AreaOutline.SetSprite(isPlayer ? "cycle_0" : "cycle_2", "success");
        Bg.SetSprite(isPlayer ? "Slot_Blue" : "Slot_White", "staract");
        LightBg.Active = false;
        if (isPlayer) Shine();
        ShowPlace(place, race);
    }

    /// <summary>A light runs over the row.</summary>
    internal void Shine()
    {
        LightBg.Active = true;
        Light.StopTweens();
        Light.SlideTo(new Vector2(Way, 0), 1.1).From(new Vector2(-Way, 0)).Ease(Ease.InOutQuad).Then(() => LightBg.Active = false);
    }

    internal void ShowPlace(int place, Race race)
    {
        if (place == Place) return;
        Place = place;
        var isFirst = place <= Medals.Length;
        no_txt.Text = isFirst ? "" : place.ToString();
        No_icon.Node.Active = Crown.Node.Active = isFirst;
        if (isFirst)
        {
            No_icon.SetSprite(Medals[place - 1], "clear");
            Crown.SetSprite(Crowns[place - 1], "clear");
        }
        var prize = race.PrizeOf(place);
        btn_award.Node.Active = prize != null;
        if (prize != null) AwardIcon.SetSprite($"boxgift_{prize.BoxIcon}", "obstacle");
    }
}
