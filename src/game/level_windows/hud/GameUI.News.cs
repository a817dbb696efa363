namespace Varnlake.UI.MainMenu;

// What a level has for the first time is explained once, in a few words.
// It stops nobody, and who plays on ends it as soon as it could be read.
public sealed partial class GameUI
{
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

    /// <summary>Between racks and boosters, where no goods are.</summary>
    /// <param name="text">The key of the words.</param>
    /// <param name="move">From there to there goes a hand, which shows what they are about.</param>
    /// <param name="below">A button that they point at.</param>
    internal void TellNews(string text, IReadOnlyList<Vector2>? move = null, RectNode? below = null)
    {
        if (!newsTold.Add(text)) return;
        (news, newsUntil) = (text, Engine.Current.Clock.Time + Readable);
        ShowNewsText();
        StopExplaining();
        HideTip();
        NewsBg.StopTweens();
        (NewsBg.Active, NewsBg.LocalScale) = (true, Vector3.One);
        KeepNewsReadable();
        showsMove = move != null && Module.Show<TipAddUI>(true, PastNews(move)) != null;
        NewsBg.GetBelow<SpeechBubble>()!.PointAt(NewsBg, below?.Spot(Root).X ?? 0, isFar: below == null);
        if (below == null) NewsBg.Anchored = NewsBg.Anchored with { X = 0 };
        NewsBg.Pop();
        // Nobody loses time by reading.
        hasStoppedTime |= !Game.insertPause;
        StopTime();
    }

    /// <summary>What lies right above the words is pointed at from the side: from below the hand would lie on them.</summary>
    IReadOnlyList<Vector2> PastNews(IReadOnlyList<Vector2> move)
    {
        const float Hand = 150, Far = 170, Near = 40, Nod = 40;
        var lowest = NewsBg.Spot(Root).Y + NewsBg.Height / 2 + Hand;
        if (move is not [var from, var to] || from.X != to.X || from.Y >= lowest) return move;
        var height = Math.Max(to.Y, lowest);
        // At the edge of the screen there is no room for the way.
        return to.X + Far + Hand > Root.Width / 2 ? [new(to.X, height), new(to.X, height + Nod)]
            : [new(to.X + Far, height), new(to.X + Near, height)];
    }

    /// <summary>Stars fly behind it.</summary>
    void KeepNewsReadable() => NewsBg.SiblingIndex = Root.ChildCount;

    /// <summary>Clock and combo wait for the next move.</summary>
    static void StopTime()
    {
        Game.insertPause = true;
        MsgDispatcher.SendMessage(GameEvent.StopComboFill);
    }

    /// <summary>It beats instead of being pointed at.</summary>
    internal void TellNewsOfFlame(string text)
    {
        TellNews(text);
        if (Tells(text)) HardTag.ScaleTo(1.4f, .4).Endless(backAndForth: true);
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
        HardTag.StopTweens();
        HardTag.LocalScale = Vector3.One;
        NewsBg.StopTweens();
        NewsBg.ScaleTo(0, .12).Ease(Ease.InQuad).Then(() => NewsBg.Active = false);
    }
}
