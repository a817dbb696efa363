namespace Varnlake.UI.MainMenu;

// The number of stars tells what it is made of: each part comes from where the player has earned it.
public abstract partial class WinUI
{
    const int Flying = 5;

    [Part] RectNode WinBonus;
    [Part] Label WinBonusTxt;
    [Part] UILangText WinBonusName;

    /// <summary>Of those that the level allows.</summary>
    protected static int MovesLeft => BoxContent.Instance is { } room ? Math.Max(0, room.limitStepCount) : 0;

    protected static int LevelStars => Player.GetLevelConfigByID(Player.Level).star;

    /// <summary>Each star takes its part of the moves along.</summary>
    /// <param name="counter">Of the moves; none leaves the stars to come out of nowhere.</param>
    protected void TurnMovesIntoStars(RectNode? counter)
    {
        var (moves, part) = ((float)MovesLeft, MovesLeft / (float)Flying);
        new IconFlight { Count = Flying, Ring = 60, Gap = .1, Fall = .3, Open = .12 }.Start(PigStar, Root, PigStar, i =>
        {
            var isLast = i == Flying - 1;
            moves = isLast ? 0 : moves - part;
            MsgDispatcher.SendMessage(GameEvent.ChangeMoveCount, moves);
            // It goes with the level.
            if (!isLast && counter.Exists()) counter.Kick();
            ShowStars(LevelStars + (reward - LevelStars) * (i + 1) / Flying, isLast);
            if (i == 0) PlaySound(AudioParams.Reward);
        }, from: counter);
    }

    /// <summary>First the stars of the level, then those that leave the clock, and with the way on those for the win itself.</summary>
    protected void TurnTimeIntoStars(Sequence story)
    {
        const int Most = 6;
        const double Leaves = .5, Gap = .12, Flight = .36, Bonus = 1, Goes = .12;
        var (played, time) = (Game.StarCount - Game.StarsOfTime, Game.StarsOfTime);
        PigTxt.Text = played.ToString();
        if (Game.StarCount == 0)
        {
            // Nobody is rewarded with a nought: the first level pays for its win alone, and does so at once.
            story.Insert(.2, PigTxt.CountTo(0, reward, 1.4));
            return;
        }
        var steps = Math.Min(Most, time);
        if (steps > 0) NameBonus(story, Leaves, "Ui.TimeBonus", time);
        for (var i = 1; i <= steps && GameUI.SeenClock is { } clock; i++)
        {
            var stars = played + time * i / steps;
            Fly(story, Leaves + (Most - steps + i - 1) * Gap, Flight, clock, () => ShowStars(stars, isLast: false));
        }
        if (steps > 0) story.Insert(NextComes - Bonus - Goes, WinBonus.ScaleTo(0, Goes).Ease(Ease.InBack));
        AddBonus(story, NextComes - Bonus, Bonus);
    }

    /// <summary>It lies on the time line, so whoever is in a hurry sees none of it.</summary>
    void Fly(Sequence story, double at, double seconds, RectNode from, Action land)
    {
        const float Size = 80, Swing = 160;
        var (star, start, goal) = ((RectNode)PigStar.Copy(Root), Vector2.Zero, Vector2.Zero);
        (star.Anchor, star.Pivot, star.Active) = (new Vector2(.5f), new Vector2(.5f), false);
        star.LocalScale = new Vector3(Size / star.Width);
        story.Insert(at, () => (star.Active, start, goal) = (true, from.Spot(Root), PigStar.Spot(Root)));
        story.Insert(at, star.Animate(_ => 0, (s, t) =>
            s.Anchored = Vector2.Lerp(start, goal, t) + new Vector2(-Swing * 4 * t * (1 - t), 0), 1, seconds).Ease(Ease.InQuad).Then(() =>
        {
            star.Destroy();
            land();
        }));
    }

    /// <summary>What the win itself is worth stands beside them long enough to be read, and then falls in.</summary>
    void AddBonus(Sequence story, double at, double seconds)
    {
        const double Falls = .2;
        NameBonus(story, at, "Ui.WinBonus", LevelStars);
        story.Insert(at + seconds - Falls, WinBonus.SlideTo(PigStar.Anchored, Falls).Ease(Ease.InQuad));
        story.Insert(at + seconds - Falls, WinBonus.ScaleTo(.3f, Falls).Ease(Ease.InQuad));
        story.Insert(at + seconds, () =>
        {
            WinBonus.Active = false;
            ShowStars(reward, isLast: true);
        });
    }

    /// <summary>Says beside the stars where the next ones come from.</summary>
    void NameBonus(Sequence story, double at, string name, int stars) => story.Insert(at, () =>
    {
        (WinBonus.Active, WinBonusName.Key, WinBonusTxt.Text) = (stars > 0, name, $"+{stars}");
        WinBonus.LocalScale = Vector3.One;
        WinBonus.Pop(.24);
    });

    /// <summary>While they are counted there is something beside them. Then both stand in the middle, however long the number is.</summary>
    void CenterStars()
    {
        var (both, number) = ((RectNode)PigStar.Parent!, PigTxt.Rect);
        var (left, right) = (PigStar.Anchored.X - PigStar.Width / 2, number.Anchored.X - number.Width / 2
            + Math.Min(number.Width, PigTxt.PreferredWidth));
        both.SlideXTo(-(left + right) / 2 * both.LocalScale.X, .2);
    }

    void ShowStars(int stars, bool isLast)
    {
        PigTxt.Text = stars.ToString();
        PigStar.Kick(isLast ? 1.25f : 1.1f);
        if (!isLast) return;
        PigTxt.Node.Kick(1.12f);
        Effects.Show(EffectParams.Burst, PigStar);
    }
}
