namespace Varnlake.UI.MainMenu;

/// <summary>Somebody in a race: his place and stars, and the chest that this place wins.</summary>
public sealed class ThunderDataItem : DynamicBaseItem
{
    /// <summary>From the middle of a row to beyond its end.</summary>
    const float Way = 530;

    /// <summary>The player's row is a colored tile; all others are paper.</summary>
    static readonly TextStyle OnTile = TextStyle.Toy(Color.Parse("174E94")) with { Plump = .006f, Outline = .095f };
    static readonly Color OnPaper = Color.Parse("5A3B63");

    [Part] Image Bg, No_icon, Crown, AreaIcon, AreaOutline;
    [Part] Label no_txt, name_txt;
    [Part] public Label score_txt;
    [Part] public Button btn_award;
    [Part] Image AwardIcon;
    [Part] Node LightBg;
    [Part] RectNode Light;

    RaceRanking? ranking;
    string? chest;
    bool isOwn;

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
        Root.Need<CanvasGroup>().Alpha = isPlayer && ranking.HasOwnRow ? 0 : 1;
    }

    internal void SetRankRow(GetRankinglRequestData.Entry entry, int place, bool isPlayer, Race race)
    {
        (name_txt.Text, score_txt.Text) = (entry.name, entry.score.ToString());
        AreaIcon.ShowFlag(entry.country);
        LightBg.Active = false;
        isOwn = isPlayer;
        foreach (var words in (Label[])[no_txt, name_txt, score_txt])
            (words.Style, words.Color) = isPlayer ? (OnTile, Color.White) : (TextStyle.Paper, OnPaper);
        if (isPlayer) InitColor();
        else
        {
            AreaOutline.SetSprite("cycle_2", "success");
            Bg.SetSprite("Slot_White", "staract");
        }
        ShowPlace(place, race);
    }

    /// <summary>The player finds himself at once.</summary>
    public void InitColor()
    {
        AreaOutline.SetSprite("cycle_0", "success");
        Bg.SetSprite("Slot_Blue", "staract");
        Shine();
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
        Crown.Node.Active = No_icon.ShowPlace(no_txt, place);
        if (Crown.Node.Active) Crown.SetSprite($"Crown_{place}", "clear");
        // Without a star the player has nothing to win yet.
        chest = isOwn && !race.HasScored ? null : race.ChestOf(place);
        btn_award.Node.Active = chest != null;
        if (chest != null) AwardIcon.SetSprite($"boxgift_{chest}", "obstacle");
    }

    /// <summary>The picture of the chest for this place; none where there is none to win.</summary>
    public Sprite? GetMyShowBoxIcon() => chest == null ? null : AwardIcon.Sprite;
}
