namespace Varnlake.UI.MainMenu;

// What a level has for the first time is explained once, right there and in a few words.
// It stops nobody, and who plays on ends it as soon as it could be read.
public sealed partial class GameUI
{
    /// <summary>From the thing to the middle of the bubble, which just touches it when it is near.</summary>
    const float NewsDistance = 180, NewsNear = 116;

    /// <summary>What a hand shows in the highest racks is right below the bubble.</summary>
    const float HighestRacks = 220;

    /// <summary>From the middle of the clock to that of a bubble below it; and what the pictures of the counters stand out by.</summary>
    const float BelowClock = 122, BesideCounters = 44;

    /// <summary>Where no rack is near, the star beside the clock stays whole, too.</summary>
    const float BelowStar = 142;

    [Part] RectNode NewsBg;
    [Part] Label NewsTxt;

    /// <summary>Seconds that a few words take.</summary>
    const double Readable = 3.5;

    readonly HashSet<string> newsTold = [];
    double newsUntil;
    string news = "";
    bool showsMove, hasStoppedTime;

    internal bool HasNews => news != "";
    internal bool Tells(string text) => news == text;

    /// <summary>For what is easily missed: it stays so long while the player plays on.</summary>
    internal void KeepNews(double seconds) => newsUntil = Engine.Current.Clock.Time + seconds;

    /// <param name="text">The key of the words.</param>
    /// <param name="at">Where the thing is in the display; or the upper edge of what a hand shows, which nothing may cover.</param>
    /// <param name="move">From there to there the hand goes.</param>
    internal void TellNews(string text, Vector2 at, IReadOnlyList<Vector2>? move = null) =>
        Tell(text, at, move != null ? NewsNear : at.Y > 0 ? -NewsDistance : NewsDistance, move);

    /// <summary>Under the racks, where it covers none of them.</summary>
    /// <param name="isAbout">It speaks of what is right above it.</param>
    internal void TellNewsBelow(string text, Vector2 at, IReadOnlyList<Vector2>? move = null, bool isAbout = true)
    {
        Tell(text, at, -NewsNear, move);
        if (!isAbout && Tells(text)) NewsBg.GetBelow<SpeechBubble>()!.PointAt(NewsBg, at.X, isAbove: true, isFar: true);
    }

    void Tell(string text, Vector2 at, float away, IReadOnlyList<Vector2>? move = null)
    {
        if (!newsTold.Add(text)) return;
        (news, newsUntil) = (text, Engine.Current.Clock.Time + Readable);
        ShowNewsText();
        StopExplaining();
        NewsBg.StopTweens();
        (NewsBg.Active, NewsBg.LocalScale) = (true, Vector3.One);
        KeepNewsReadable();
        showsMove = move != null && Module.Show<TipAddUI>(true, move) != null;
        NewsBg.Anchored = at + new Vector2(0, away);
        NewsBg.GetBelow<SpeechBubble>()!.PointAt(NewsBg, at.X, away < 0, isFar: move != null && MathF.Abs(move[^1].Y - at.Y) > HighestRacks);
        if (move != null) StandClear(at.X);
        if (comboIndex != GamControl.NoCombo && Covers(ProgressComboParent)) FadeCombo();
        NewsBg.Pop();
        // Nobody loses time by reading.
        hasStoppedTime |= !Game.insertPause;
        StopTime();
    }

    /// <summary>Of the clock, and of the counters that the words may be about.</summary>
    void StandClear(float x)
    {
        NewsBg.Anchored = NewsBg.Anchored with { Y = MathF.Min(NewsBg.Anchored.Y, Clock.Spot(Root).Y - BelowClock) };
        if (!Covers(CollectBg)) return;
        NewsBg.GetBelow<SpeechBubble>()!.PointAt(NewsBg, x, isFar: true);
        var edge = CollectBg.Spot(Root).X - CollectBg.Width / 2 - BesideCounters;
        NewsBg.Anchored = NewsBg.Anchored with { X = edge - NewsBg.Width / 2 };
    }

    /// <summary>Stars fly behind it.</summary>
    void KeepNewsReadable() => NewsBg.SiblingIndex = Root.ChildCount;

    /// <summary>Clock and combo wait for the next move.</summary>
    static void StopTime()
    {
        Game.insertPause = true;
        MsgDispatcher.SendMessage(GameEvent.StopComboFill);
    }

    /// <summary>What has to do with winning and losing. It comes so near that it covers the combo below.</summary>
    internal void TellNewsOfClock(string text) => TellNews(text, Clock.Spot(Root) + new Vector2(0, 36));

    /// <summary>One would see half of it beside the words.</summary>
    bool Covers(RectNode part)
    {
        if (!part.IsActive) return false;
        var (way, reach) = (part.Spot(Root) - NewsBg.Spot(Root), (part.Size + NewsBg.Size) / 2);
        return MathF.Abs(way.X) < reach.X && MathF.Abs(way.Y) < reach.Y;
    }

    /// <summary>The clock stands between the words and the flame, which beats instead of being pointed at.</summary>
    internal void TellNewsOfFlame(string text)
    {
        var x = HardTag.Spot(Root).X;
        Tell(text, new Vector2(x, Clock.Spot(Root).Y), -BelowStar);
        if (news != text) return;
        NewsBg.GetBelow<SpeechBubble>()!.PointAt(NewsBg, x, isFar: true);
        HardTag.ScaleTo(1.4f, .4).Endless(backAndForth: true);
    }

    void ShowNewsText() => NewsTxt.Text = news == "" ? "" : Lang(news);

    /// <summary>The player plays on. A hand that shows a move goes at once.</summary>
    internal void LetNewsGo()
    {
        if (!HasNews) return;
        if (hasStoppedTime)
        {
            Game.insertPause = false;
            TakeUpCombo();
        }
        if (showsMove) Module.Close<TipAddUI>();
        showsMove = hasStoppedTime = false;
        var (told, left) = (news, newsUntil - Engine.Current.Clock.Time);
        if (left <= 0) EndNews();
        else After((float)left, () =>
        {
            if (news == told) EndNews();
        });
    }

    void EndNews()
    {
        if (!NewsBg.Active || !HasNews) return;
        (news, hasStoppedTime) = ("", false);
        if (showsMove) Module.Close<TipAddUI>();
        if (comboIndex != GamControl.NoCombo) ProgressComboParent.Need<CanvasGroup>().FadeTo(1, .12).Delay(.12);
        HardTag.StopTweens();
        HardTag.LocalScale = Vector3.One;
        NewsBg.StopTweens();
        NewsBg.ScaleTo(0, .12).Ease(Ease.InQuad).Then(() => NewsBg.Active = false);
    }
}
