namespace Varnlake.UI.MainMenu;

// The stars of the level, and those on their way to the counter.
public sealed partial class GameUI
{
    const int StarsOfTime = 5;
    const double StarFlight = 0.4, GroupTime = 0.6, Grow = 0.12;

    [Part] RectNode ImgStar, AddStarPos;
    [Part] Label TxtStar;

    StarPool starPool = null!;
    float shownStars;

    /// <summary>On their way to the counter.</summary>
    int flyingStars;
    int timeStarSeconds;

    void SetUpStars()
    {
        Game.StarPos = ImgStar.Position;
        starPool = new StarPool(Root, "2002");
        Listen(GameEvent.PlayStarEffect, args => PlayStarEffect(
            (Vector2)args![0], Convert.ToSingle(args[1]), Convert.ToSingle(args[2]), Convert.ToSingle(args[3]), (StarPathType)args[4]));
        Listen(GameEvent.TimeToStar, TurnTimeToStars);
    }

    void ResetStars()
    {
        shownStars = Game.StarCount;
        TxtStar.Text = $"{Game.StarCount}";
        ImgStar.Get<Image>().ShowItem(Game.IsStarDouble ? (int)PropType.AddStar : GameMode.StarItem);
        // Where sets bring none a counter that stays at 0 would look broken.
        StarCounter.StopTweens();
        StarCounter.Alpha = Game.HasComboStars || Game.StarCount > 0 ? 1 : 0;
    }

    CanvasGroup StarCounter => ImgStar.Parent!.Need<CanvasGroup>();

    /// <param name="point">Where it starts, in the display.</param>
    /// <param name="index">Of the star in its group, from 0.</param>
    /// <param name="countMax">Of stars in the group.</param>
    /// <param name="value">What it adds to the number shown.</param>
    /// <param name="pathType">Stars of time leave the clock and take its seconds along.</param>
    public void PlayStarEffect(Vector2 point, float index, float countMax, float value, StarPathType pathType)
    {
        var cycle = Game.GameCycle;
        starPool.Take(star => Fly(star, point, GroupTime / countMax * index, pathType, () =>
        {
            if (pathType == StarPathType.Time && cycle == Game.GameCycle) TakeSeconds((int)index, (int)countMax);
        }, () =>
        {
            if (cycle == Game.GameCycle) CountStar(value, pathType == StarPathType.Time);
        }));
    }

    void Fly(RectNode star, Vector2 from, double delay, StarPathType way, Action leave, Action land)
    {
        flyingStars++;
        if (StarCounter.Alpha == 0) StarCounter.FadeTo(1, .2);
        if (HasNews) KeepNewsReadable();
        (star.Anchored, star.LocalScale) = (from, Vector3.Zero);
        star.ScaleTo(1, Grow).Ease(Ease.OutBack).Delay(delay);
        var (start, goal) = (star.Position, Player.IsChampion ? Ranking.ChampionStarPos : ImgStar.Position);
        Vector3[] points = way == StarPathType.Time ? [start, (start + goal) / 2 - Vector3.UnitY, goal] : [start, goal];
        star.FlyThrough(points, StarFlight).Ease(Ease.InQuad).Delay(delay).OnStart(leave).Then(() =>
        {
            flyingStars--;
            starPool.Land(star);
            land();
        });
    }

    /// <param name="value">Rounded; with the last of them the number is exact.</param>
    /// <param name="isWon">Then there are some for the win, too, as its window will count them.</param>
    void CountStar(float value, bool isWon)
    {
        var all = Game.StarCount + (isWon ? Player.GetLevelConfigByID(Player.Level).star : 0);
        shownStars = flyingStars == 0 ? all : Math.Min(all, shownStars + (Game.IsStarDouble ? 2 : 1) * value);
        TxtStar.Text = MathF.Round(shownStars).ToString();
        ImgStar.Kick(1.35f);
        if (Player.IsChampion) MsgDispatcher.SendMessage(GameEvent.SetChampionStar, shownStars);
    }

    // ---- the level is won, and time was left

    /// <summary>What the seconds left are worth.</summary>
    public int StarsForTime => !HasLimit ? 0
        : (int)(gameDuration / 10f * Player.TimeToStarFactor) + (gameDuration % 10 > 0 ? 1 : 0);

    void TurnTimeToStars()
    {
        if (!HasLimit) return;
        timeStarSeconds = gameDuration;
        Game.AddStarCount(StarsForTime);
        var from = Root.ToLocal(Clock.Position);
        for (var i = 0; i < StarsOfTime; i++)
            PlayStarEffect(new Vector2(from.X, from.Y), i, StarsOfTime, Player.TimeToStarFactor, StarPathType.Time);
    }

    /// <summary>The clock runs down to nothing as they leave it.</summary>
    void TakeSeconds(int index, int count)
    {
        var left = index == count - 1 ? 0 : Math.Max(0, timeStarSeconds - (index + 1) * (timeStarSeconds / count));
        CountDownTxt.Text = TimeData.GetNormolTimeFormat(left);
        CountDownFill.Fill = left / (float)fullDuration;
        Clock.Kick(1.15f);
    }
}
