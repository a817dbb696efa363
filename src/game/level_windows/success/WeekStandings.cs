namespace Varnlake.UI.MainMenu;

/// <summary>The ranking of the week in a window: the first three, and the places around the player.</summary>
public sealed class WeekStandings : PartGroup
{
    /// <summary>One of the first three.</summary>
    public sealed class Winner : PartGroup
    {
        static readonly Color Highlight = new(.28235295f, .972549f, .07058824f);

        [Part("*_area")] Image area = null!;
        [Part("*_name")] Label name = null!;

        Color? plain;

        public void Show(SortPerson person)
        {
            plain ??= name.Color;
            area.SetSprite("land_" + person.area, "success");
            name.Text = person.name;
            name.Color = person == Ranking.LocalPerson ? Highlight : plain.Value;
        }
    }

    [Part("Top", 3, 1)] Winner[] winners = null!;
    [Part] DynamicList Content = null!;
    [Part] ScrollView Scroll = null!;

    /// <summary>What a row looks like.</summary>
    [Part] public RectNode SortItem = null!;

    readonly DynamicListProvider<SortPerson> people = new();

    static OrderMode Ranking => GamControl.I.sortModel;

    float Step => SortItem.Height + Content.SpacingSize.Y;

    /// <param name="first">The first place that can be seen. The player's is in the middle, as far as the ends allow.</param>
    /// <param name="last">The last one.</param>
    public void Show(int first, int last)
    {
        Content.InitRendererList<SuccessSortItem, SortPerson>(people);
        people.datas.Clear();
        people.datas.AddRange(Ranking.PersonList.Take(last).Skip(first - 1));
        people.UpdateList();
        people.CenteredWithIndex(people.IndexOf(Ranking.LocalPerson), 0);
        ShowWinners();
    }

    void ShowWinners()
    {
        for (var i = 0; i < winners.Length; i++) winners[i].Show(Ranking.PersonList[i]);
    }

    // ---- a climb: the others pass below the player, who takes the gap that they leave

    /// <summary>The player has climbed already. His own row is not in the list until he has <see cref="Arrive">arrived</see>.</summary>
    /// <param name="story">The time line of the climb.</param>
    /// <param name="at">When it begins there.</param>
    /// <param name="row">Of the player, over the list.</param>
    /// <param name="places">How many he has gained.</param>
    /// <param name="seconds">How long it takes.</param>
    public void Climb(Sequence story, double at, RectNode row, int places, double seconds)
    {
        var place = Ranking.LocalPerson.rank - 1;
        Scroll.Vertical = false;
        Show(1, OrderMode.Places);
        people.datas[place] = new SortPerson { rank = 0 };
        people.UpdateList();
        var (from, to) = (Look(place + places), Look(place));
        (Content.Rect.Anchored, row.Anchored) = (from.Content, from.Row);
        story.Insert(at, Content.Rect.SlideTo(to.Content, seconds).Ease(Ease.InOutQuad));
        story.Insert(at, row.SlideTo(to.Row, seconds).Ease(Ease.InOutQuad));
    }

    public void Arrive()
    {
        people.datas[Ranking.LocalPerson.rank - 1] = Ranking.LocalPerson;
        people.UpdateList();
        Scroll.Vertical = true;
        ShowWinners();
    }

    /// <summary>Where the list and a row over it stand while that place is in the middle.</summary>
    (Vector2 Content, Vector2 Row) Look(int place)
    {
        var view = Scroll.Viewport!.Height;
        var scrolled = Math.Clamp(place * Step + (Step - view) / 2, 0, people.datas.Count * Step - view);
        return (new Vector2(0, scrolled), new Vector2(0, scrolled - place * Step - SortItem.Height / 2));
    }
}
