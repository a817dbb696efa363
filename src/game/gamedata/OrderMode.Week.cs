namespace Varnlake;

/// <summary>
/// The leaderboard of the week: a thousand places on this device. Only the player moves, so his place and the first name are all
/// that has to be kept.
/// </summary>
partial class OrderMode
{
    public const int Places = 1000;
    const int FirstStart = 961, LastStart = 980, NotBegun = 2021, MostWeeks = 10_000, UsualStars = 60, Pursuers = 5;
    static readonly TimeSpan Week = TimeSpan.FromDays(7);

    List<SortPerson>? people;
    double[]? ways;

    double[] Ways => ways ??= MeasureWays();

    /// <summary>By place.</summary>
    public List<SortPerson> PersonList => people ??= SeatAll();

    /// <summary>Places gained by the last climb.</summary>
    public int addCount { get; private set; }

    /// <summary>Stars won this week. Who comes from a version that did not count them has what his place is usually worth.</summary>
    int WeekStars => Data.weekStars >= 0 ? Data.weekStars : (int)Way(LocalPerson.rank);

    /// <summary>A level was won. Kept with the next save.</summary>
    /// <param name="stars">That it brought.</param>
    /// <param name="isMore">They come on top of those for the win, whose places the player has already.</param>
    public void AddLocalRank(int stars = UsualStars, bool isMore = false)
    {
        // After its prize a week is over, even if nothing has told the player so.
        if (Data.rewardedWeek == Data.lastWeek) CheckTime();
        var (me, all, before) = (LocalPerson, PersonList, WeekStars);
        Data.weekClimbs.Add(new WeekClimb(me.rank, before, Data.weekHaste, isMore, TimeData.GetNowDateTime()));
        Data.weekStars = before + stars;
        addCount = Math.Clamp(isMore ? CountBeaten(me.rank, before) : CountPassed(me.rank), 0, me.rank - 1);
        Data.weekHaste = Math.Max(Data.weekHaste, WeekStars - Way(me.rank - addCount));
        if (addCount == 0) return;
        var (from, to) = (me.rank - 1, me.rank - 1 - addCount);
        all.RemoveAt(from);
        all.Insert(to, me);
        for (var i = to; i <= from; i++) all[i].rank = i + 1;
        if (me.rank == 1) ReportRankOne();
    }

    /// <summary>Those ahead who usually have fewer stars by then, but never fewer or more than one win may pass.</summary>
    int CountPassed(int place)
    {
        var (least, most) = Gain(place);
        var passed = 0;
        while (passed < most && place - passed > 1 && Way(place - passed - 1) + Data.weekHaste < WeekStars) passed++;
        return Math.Max(least, passed);
    }

    /// <summary>Those ahead who are seen to have fewer stars now. Nobody else is passed while the player looks.</summary>
    int CountBeaten(int place, int before)
    {
        var (beaten, most) = (0, Gain(place).Most);
        while (beaten < most && place - beaten > 1 && StarsAhead(place - beaten - 1, before, Data.weekHaste) < WeekStars) beaten++;
        return beaten;
    }

    /// <summary>By the first row of the table that begins above the place.</summary>
    static (int Least, int Most) Gain(int place)
    {
        var rows = Settings.RankSpeed;
        for (var i = 0; i + 2 < rows.Length; i += 3)
            if (rows[i] < place) return (rows[i + 1], rows[i + 2]);
        return (1, 1);
    }

    static void ReportRankOne() =>
        ReportManager.Instance.OnNewEvent(new item_get { game_name = "VL_mode", activity_name = "RankOne" });

    // ---- what a place is worth

    /// <summary>
    /// The stars of a week. The others have what it usually takes to get to their places, so that everybody sees how far the next one is.
    /// If the player wins more than usual, those ahead do so, too, and keep it.
    /// </summary>
    public int StarsOf(SortPerson person)
    {
        var own = WeekStars;
        if (person == LocalPerson) return own;
        if (person.rank < LocalPerson.rank) return StarsAhead(person.rank, own, Data.weekHaste);
        var passed = StarsWhenPassed(person.rank - 1);
        return LocalPerson.rank == 1 && person.rank - 1 <= Pursuers ? Math.Max(passed, StarsOfPursuer(person)) : passed;
    }

    /// <summary>
    /// Whoever is first has some behind him, who win when he does, but not while he looks. Not all of them do each time, and nobody plays as
    /// much as somebody who sits there all evening: they come close again while he is away.
    /// </summary>
    int StarsOfPursuer(SortPerson person)
    {
        const double Behind = .03, GoldenPart = .618034, MostInAnHour = 3000;
        var (stars, last) = (0.0, default(DateTime));
        foreach (var (win, climb) in Data.weekClimbs.Index().Where(static one => one.Item is { Place: 1, IsMore: false }))
        {
            var luck = (person.nameID + win) * GoldenPart % 1;
            var close = climb.Stars * (1 - Behind * (person.rank - 1.6 + .9 * luck));
            stars = Math.Max(stars, Math.Min(close, stars + MostInAnHour * (climb.At - last).TotalHours));
            last = climb.At;
        }
        return (int)stars;
    }

    int StarsAhead(int place, int own, double haste) => Math.Max(own + 1, (int)Math.Round(Worth(place) + haste));

    /// <summary>
    /// Whom the player passes keeps his. Only those who had about as many as the player has now, or more, and were passed all the same, have
    /// to be content with less, and stand between him and the next one.
    /// </summary>
    int StarsWhenPassed(int place)
    {
        var before = new WeekClimb(LastStart + 1, 0, 0);
        foreach (var after in Data.weekClimbs.Append(new WeekClimb(LocalPerson.rank, WeekStars, 0)))
        {
            if (after.Place > place || place >= before.Place)
            {
                before = after;
                continue;
            }
            // So many that no two of them need to have the same.
            var last = after.Place - 1;
            while (last + 1 < before.Place && Had(last + 1) >= after.Stars - (last + 1 - after.Place)) last++;
            if (place > last) return Had(place);
            var next = last + 1 < before.Place ? Had(last + 1) : before.Stars;
            // The first of them is not right behind the player each time.
            return next + Math.Max(0, after.Stars - 1 - next) * (last - place + 1) / (last - after.Place + 2);
        }
        return 0;

        int Had(int place) => StarsAhead(place, before.Stars, before.Haste);
    }

    /// <summary>Somewhere between this place and the next better one: people are never at even distances.</summary>
    double Worth(int place)
    {
        var (here, ahead) = (Way(place), Way(Math.Max(1, place - 1)));
        return here + (ahead - here) * .8 * Scatter(place);
    }

    /// <summary>Stars that it usually takes to get to a place.</summary>
    double Way(int place) => Math.Max(0, Ways[place - 1] - Ways[LastStart - 1]) * UsualStars;

    /// <summary>From 0 to 1, and the same at every look.</summary>
    static double Scatter(int place) => place * .618 % 1;

    /// <summary>Levels that it usually takes to get from the last place to each of the others.</summary>
    static double[] MeasureWays()
    {
        var ways = new double[Places];
        for (var place = Places - 1; place > 0; place--) ways[place - 1] = ways[place] + 1 / StepTo(place);
        return ways;
    }

    /// <summary>
    /// Places that are usually gained on the way there. Just below a place where steps get shorter the last long one ends, too: there it is
    /// a mean of both, or that climb would be worth four.
    /// </summary>
    static double StepTo(int place)
    {
        var (rows, own) = (Settings.RankSpeed, Usual(Gain(place + 1)));
        for (var i = 0; i + 2 < rows.Length; i += 3)
            if (Usual((rows[i + 1], rows[i + 2])) is var step && place + step > rows[i]) return Math.Sqrt(step * own);
        return own;

        static double Usual((int Least, int Most) gain) => Math.Max(1, (gain.Least + gain.Most) / 2.0);
    }

    // ---- the week

    /// <summary>Until the week ends.</summary>
    public TimeSpan GetTime() => SinceBegin() is var passed && passed < Week ? Week - passed : TimeSpan.Zero;

    /// <summary>Begins the next week if this one is over.</summary>
    public bool CheckTime()
    {
        var passed = SinceBegin();
        if (passed <= Week) return false;
        DrawOpponents();
        Data.lastWeek += (int)(passed / Week);
        OnSave();
        return true;
    }

    /// <summary>The first week begins with the first question. One that has not come yet was begun by a wrong clock.</summary>
    TimeSpan SinceBegin()
    {
        var now = TimeData.GetNowDateTime();
        var passed = now - Data.orderStartTime - Week * Math.Clamp(Data.lastWeek, 0, MostWeeks);
        if (Data.orderStartTime.Year > NotBegun && passed >= TimeSpan.Zero) return passed;
        (Data.orderStartTime, Data.lastWeek, Data.rewardedWeek) = (now.Date, 0, -1);
        return now - now.Date;
    }

    // ---- who is in it

    /// <summary>New opponents, and the player is near the end again.</summary>
    void DrawOpponents()
    {
        var chance = Engine.Current.Random;
        Data.nameOffset = chance.Range(1, Math.Max(2, Tables.dicPersonName.Count - Places));
        (LocalPerson.rank, Data.weekStars, Data.weekHaste) = (chance.Range(FirstStart, LastStart + 1), 0, 0);
        Data.weekClimbs.Clear();
        if (Settings.IsChina == 1) LocalPerson.area = 0;
        people = null;
    }

    List<SortPerson> SeatAll()
    {
        var (names, all, spare) = (Tables.dicPersonName, new List<SortPerson>(Places), Data.nameOffset + Places - 1);
        for (var (place, id) = (1, Data.nameOffset); place <= Places; place++)
        {
            if (place == LocalPerson.rank)
            {
                all.Add(LocalPerson);
                continue;
            }
            var row = At(id);
            // Whoever has a name of the player's is somebody else, from behind all others.
            for (var tries = names.Count; row != null && IsOwnName(row.Name) && tries > 0; tries--) row = At(spare++);
            all.Add(new SortPerson { nameID = id, name = row?.Name ?? $"Player_{id}", area = row?.Area ?? 0, rank = place });
            id++;
        }
        return all;

        // A short table begins again.
        PersonNameConfig? At(int number) => names.GetValueOrDefault((number - 1) % Math.Max(1, names.Count) + 1);
    }

    bool IsOwnName(string name) => name == LocalPerson.name || Data.formerNames.Contains(name);

    /// <summary>The player has taken another name. Kept with the next save.</summary>
    public void LeaveName(string former)
    {
        if (former == LocalPerson.name) return;
        if (!Data.formerNames.Contains(former)) Data.formerNames.Add(former);
        people = null;
    }
}
