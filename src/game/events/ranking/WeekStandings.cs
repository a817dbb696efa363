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
    SuccessSortItem me = null!;
    int place;
    bool isClimbing;

    /// <param name="player">His row.</param>
    /// <param name="first">The first place that can be seen.</param>
    /// <param name="last">The last one.</param>
    public void Show(SuccessSortItem player, int first, int last)
    {
        Show(player);
        Begin();
        Seat(first, last);
    }

    /// <summary>The others come with the climb.</summary>
    public void Show(SuccessSortItem player)
    {
        me = player;
        me.Init(Ranking.LocalPerson);
        me.SetYellow();
    }

    void Begin()
    {
        Content.InitRendererList<SuccessSortItem, SortPerson>(people);
        Scroll.Changed.Add(_ => Stay());
        ShowWinners();
    }

    RectNode Row => (RectNode)me.Root;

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
        if (!isClimbing) Row.Anchored = new Vector2(0, Content.InSight(place));
    }

    /// <summary>The player has climbed already. Now the others pass below him, up to the gap that they leave.</summary>
    /// <param name="story">The time line of the climb.</param>
    /// <param name="at">When he sets off there.</param>
    /// <param name="places">How many he has gained.</param>
    /// <param name="seconds">How long it takes.</param>
    public void Climb(Sequence story, double at, int places, double seconds)
    {
        isClimbing = true;
        if (people.datas.Count == 0) Begin();
        Seat(1, OrderMode.Places);
        var start = place + places;
        var riding = (float)start;
        var (had, has) = (me.StarsShown, Ranking.StarsOf(Ranking.LocalPerson));
        var (from, to) = (Content.LookAt(start), Content.LookAt(place));
        (Content.Rect.Anchored, Row.Anchored) = (new Vector2(0, from.Scrolled), new Vector2(0, from.Row));
        story.Insert(at, Content.Rect.SlideYTo(to.Scrolled, seconds).Ease(Ease.InOutQuad));
        story.Insert(at, Row.SlideYTo(to.Row, seconds).Ease(Ease.InOutQuad));
        story.Insert(at, Row.Animate(_ => start, (_, now) => Pass(now), place, seconds).From(start).Ease(Ease.InOutQuad));
        story.Insert(at + seconds, () => isClimbing = false);
        story.Insert(at + seconds, ShowWinners);
        // Rows that come into view are passed like the others.
        Content.OnNewItemRender = () => Pass(riding);
        Pass(start);

        // Whoever is still ahead stands where he was, one place higher. The player has as many stars as fit between his neighbors.
        void Pass(float now)
        {
            riding = now;
            var next = (int)MathF.Ceiling(now + .5f) - 1;
            me.Rise(next + 1, Stars(now, next));
            for (var i = place + 1; i <= start; i++)
            {
                var ahead = Math.Clamp(now - i + 1, 0, 1);
                Content.Lift(i, ahead);
                (Content.GetItem(i)?.baseItem as SuccessSortItem)?.ShowRank(ahead > .5f ? i : i + 1);
            }
        }

        // Halfway between two places he passes somebody, and has as many.
        int Stars(float now, int next)
        {
            var (from, behind) = next == start ? (start, had) : (next + .5f, Ranking.StarsOf(people.datas[next + 1]));
            var (to, ahead) = next == place ? (place, has) : (next - .5f, Ranking.StarsOf(people.datas[next]));
            return from > to ? (int)float.Lerp(behind, ahead, (from - now) / (from - to)) : isClimbing ? had : has;
        }
    }
}

/// <summary>One of the first three of the week.</summary>
public sealed class WeekWinner : PartGroup
{
    static readonly Color Highlight = new(.28235295f, .972549f, .07058824f);

    /// <summary>Thin, for the letters are small and a long name is narrow.</summary>
    static readonly TextStyle Edge = new() { Line = Color.Parse("14522A"), Outline = .075f };

    [Part("*_area")] Image area = null!;
    [Part("*_name")] Label name = null!;

    (Color Color, TextStyle Style)? plain;

    public void Show(SortPerson person)
    {
        plain ??= (name.Color, name.Style);
        area.ShowFlag(person.Badge);
        name.Text = person.name;
        (name.Color, name.Style) = person == Ranking.LocalPerson ? (Highlight, Edge) : plain.Value;
    }
}
