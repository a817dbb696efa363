namespace Varnlake.UI.MainMenu;

/// <summary>
/// The ranking of the week in a window: the first three, and the places around the player. His own row lies over the list and stays
/// in sight, however far the others are scrolled.
/// </summary>
public sealed class WeekStandings : PartGroup
{
    [Part("Top", 3, 1)] WeekWinner[] winners = null!;
    [Part] DynamicList Content = null!;
    [Part] ScrollView Scroll = null!;

    /// <summary>What a row looks like, and where the player's one lies.</summary>
    [Part] public RectNode SortItem = null!, Rank = null!;

    readonly DynamicListProvider<SortPerson> people = new();
    RectNode row = null!;
    int place;
    bool isClimbing;

    /// <param name="me">The player's row.</param>
    /// <param name="first">The first place that can be seen.</param>
    /// <param name="last">The last one.</param>
    public void Show(SuccessSortItem me, int first, int last)
    {
        Show(me);
        Seat(first, last);
    }

    /// <summary>The others come with the climb.</summary>
    public void Show(SuccessSortItem me)
    {
        row = (RectNode)me.Root;
        Content.InitRendererList<SuccessSortItem, SortPerson>(people);
        Scroll.Changed.Add(_ => Stay());
        me.Init(Ranking.LocalPerson);
        me.SetYellow();
        ShowWinners();
    }

    void ShowWinners()
    {
        for (var i = 0; i < winners.Length; i++) winners[i].Show(Ranking.PersonList[i]);
    }

    /// <summary>Whoever else is there, with a gap for the player in the middle.</summary>
    void Seat(int first, int last)
    {
        people.datas.Clear();
        people.datas.AddRange(Ranking.PersonList.Take(last).Skip(first - 1));
        place = people.IndexOf(Ranking.LocalPerson);
        people.datas[place] = new SortPerson { rank = 0 };
        people.UpdateList();
        people.CenteredWithIndex(place, 0);
        Stay();
    }

    /// <summary>Amounts that rise over the list can be read.</summary>
    public void Fade() => Scroll.Node.Parent!.Need<CanvasGroup>().FadeTo(.15f, .12).RealTime();

    void Stay()
    {
        if (!isClimbing) row.Anchored = new Vector2(0, Content.InSight(place));
    }

    /// <summary>The player has climbed already. Now the others pass below him, up to the gap that they leave.</summary>
    /// <param name="story">The time line of the climb.</param>
    /// <param name="at">When he sets off there.</param>
    /// <param name="places">How many he has gained.</param>
    /// <param name="seconds">How long it takes.</param>
    public void Climb(Sequence story, double at, int places, double seconds)
    {
        isClimbing = true;
        Seat(1, OrderMode.Places);
        var start = place + places;
        var riding = (float)start;
        var (from, to) = (Content.LookAt(start), Content.LookAt(place));
        (Content.Rect.Anchored, row.Anchored) = (new Vector2(0, from.Scrolled), new Vector2(0, from.Row));
        story.Insert(at, Content.Rect.SlideYTo(to.Scrolled, seconds).Ease(Ease.InOutQuad));
        story.Insert(at, row.SlideYTo(to.Row, seconds).Ease(Ease.InOutQuad));
        story.Insert(at, row.Animate(_ => start, (_, now) => Pass(now), place, seconds).From(start).Ease(Ease.InOutQuad));
        story.Insert(at + seconds, () => isClimbing = false);
        story.Insert(at + seconds, ShowWinners);
        // Rows that come into view are passed like the others.
        Content.OnNewItemRender = () => Pass(riding);
        Pass(start);

        // Whoever is still ahead stands where he was, one place higher.
        void Pass(float now)
        {
            riding = now;
            for (var i = place + 1; i <= start; i++)
            {
                var ahead = Math.Clamp(now - i + 1, 0, 1);
                Content.Lift(i, ahead);
                (Content.GetItem(i)?.baseItem as SuccessSortItem)?.ShowRank(ahead > .5f ? i : i + 1);
            }
        }
    }
}

/// <summary>One of the first three of the week.</summary>
public sealed class WeekWinner : PartGroup
{
    static readonly Color Highlight = new(.28235295f, .972549f, .07058824f), Edge = Color.Parse("1C6B30");

    [Part("*_area")] Image area = null!;
    [Part("*_name")] Label name = null!;

    (Color Color, TextStyle Style)? plain;

    public void Show(SortPerson person)
    {
        plain ??= (name.Color, name.Style);
        area.ShowFlag(person.Badge);
        name.Text = person.name;
        (name.Color, name.Style) = person == Ranking.LocalPerson ? (Highlight, TextStyle.Toy(Edge)) : plain.Value;
    }
}
