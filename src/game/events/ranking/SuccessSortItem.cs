namespace Varnlake.UI.MainMenu;

/// <summary>
/// Somebody in the ranking of the week. The player's own row stands out, and as long as it climbs it has a star that beats with every place
/// gained.
/// </summary>
public sealed class SuccessSortItem : DynamicRow<SortPerson>
{
    const float Usual = 727, Wide = 811, Height = 132;
    const string Yellow = "ranklistbg_Yellow";
    static readonly Color Honey = Color.Parse("FFE084");
    static readonly Color RankColor = new(.9529412f, .44313726f, .16470589f), NameColor = new(.70980394f, .34901962f, .023529412f);

    [Part] Label Rank, Name, Points, Gained;
    [Part] Image Area, Bg;
    [Part] RectNode Star;

    public SortPerson person = new();

    bool isPlayerRow, isClimbing;

    public Vector3 starPos => Star.Position;
    internal RectNode Goal => Star;

    /// <summary>Nobody has a place below 1: that one is kept free.</summary>
    protected override void Show(SortPerson element)
    {
        viewObject!.SetVisible(element.rank > 0);
        if (element.rank > 0) Init(element);
    }

    /// <param name="shown">None shows the present one anew.</param>
    public void Init(SortPerson? shown = null)
    {
        person = shown ?? person;
        Final();
        if (!isPlayerRow) Name.Text = person.name;
        Area.ShowFlag(person.Badge);
    }

    public void Final() => (Rank.Text, Points.Text) = (person.rank.ToString(), Ranking.StarsOf(person).ToString());

    public void SetYellow()
    {
        isPlayerRow = true;
        // The paper turns yellow as the row grows, so that its new picture doesn't come in one frame.
        if (Bg.Sprite?.Name != Yellow) Bg.ColorTo(Honey, .5);
        Resize(Wide, Yellow);
        Tint(Rank, RankColor);
        Tint(Name, NameColor);
        viewObject!.ScaleTo(1.1f, .2);
    }

    public void SetGrey() => Resize(Usual, "ranklistbg");

    /// <summary>Those that were won fly to it.</summary>
    internal void ShowStar()
    {
        isClimbing = true;
        Star.StopTweens();
        Star.Active = true;
        Star.Pop(.2);
    }

    /// <summary>The climb is over.</summary>
    public void ResetScale()
    {
        isClimbing = false;
        viewObject!.ScaleTo(1, .2);
        Star.StopTweens();
        Star.ScaleTo(0, .2).Then(() => Star.Active = false);
    }

    /// <summary>What this win has brought stands beside the sum, where the star was.</summary>
    internal void TellGain(int stars)
    {
        if (stars <= 0) return;
        Gained.Text = $"+{stars}";
        Gained.Node.Active = true;
        Gained.Node.Pop();
    }

    internal int StarsShown => int.TryParse(Points.Text, out var shown) ? shown : 0;

    internal void ShowRank(int rank) => Rank.Text = rank.ToString();

    /// <summary>On the way up. Each place is heard.</summary>
    internal void Rise(int rank, int stars)
    {
        Points.Text = stars.ToString();
        if (Rank.Text == rank.ToString()) return;
        ShowRank(rank);
        PlaySound(AudioParams.CompleteStar);
        DoStar();
    }

    /// <summary>Some may still fly to it when the player has skipped the climb.</summary>
    public void DoStar()
    {
        if (!isClimbing || !Star.Exists()) return;
        Star.StopTweens();
        Star.ScaleTo(1.2f, .1).Then(() => Star.ScaleTo(1, .1).Delay(.1));
    }

    /// <summary>A row that has gone meanwhile needs no picture.</summary>
    void Resize(float width, string sprite) => Bg.Rect.ResizeTo(new Vector2(width, Height), .5).Then(() =>
    {
        Bg.SetSprite(sprite, "success");
        Bg.StopTweens();
        Bg.Color = Color.White;
    });

    static void Tint(Label text, Color color)
    {
        var from = text.Color;
        text.Animate(static _ => 0, (t, part) => t.Color = Color.Mix(from, color, part), 1, .5);
    }
}
