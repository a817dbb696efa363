namespace Varnlake.UI.MainMenu;

// Matches in quick succession: how many, and how long the next one has time.
public sealed partial class GameUI
{
    const float LittleFill = 0.1f;

    [Part] RectNode ProgressComboParent, GetStarImg;
    [Part] Image ProgressCombo;
    [Part] Label TxtCombo, GetStarTxt;

    int comboIndex = GamControl.NoCombo;
    Vector2 starsPos;

    /// <summary>Seconds of the whole bar.</summary>
    double comboDuration;

    void SetUpCombo()
    {
        ReadComboTimes();
        starsPos = GetStarImg.Anchored;
        Listen(GameEvent.COMBO_TRIGGERED, args => ShowCombo((int)args![0]));
        Listen(GameEvent.AddLittleFill, AddLittleFill);
        Listen(GameEvent.StopComboFill, () => ProgressCombo.StopTweens());
        Listen(GameEvent.ResumeComboFill, Drain);
        // After the magnet it waits for the first move, as the clock does.
        Listen(GameEvent.SetInsertPause, args =>
        {
            if (args is not [true, ..]) TakeUpCombo();
        });
        // The stars of the win come up where it stands, and where words about something new do.
        Listen(GameEvent.OnGameSuccess, () =>
        {
            LetNewsGo();
            EndNews();
            HideTip();
            FadeCombo();
        });
        Listen(GlobalEventType.GamePause, args =>
        {
            if (args is [true, ..]) ProgressCombo.StopTweens();
            else Drain();
        });
        ResetCombo();
    }

    void ShowCombo(int index)
    {
        comboIndex = index;
        if (index == GamControl.NoCombo)
        {
            ProgressCombo.StopTweens();
            FadeCombo().Then(ResetCombo);
            return;
        }
        StayCombo();
        ShowComboText();
        ShowComboStars();
        PopCombo();
        ProgressCombo.Fill = 1;
        comboDuration = SecondsOf(index);
        Drain();
    }

    void ShowComboText() => TxtCombo.Text = comboIndex == GamControl.NoCombo ? "" : $"{Lang("Combo")} x{comboIndex}";

    void ShowComboStars()
    {
        var stars = GamControl.StarsOf(comboIndex);
        GetStarTxt.Text = stars < 2 ? "" : "X" + stars;
        GetStarImg.SetVisible(stars >= 2);
        if (stars >= 2 && comboIndex > 0 && GamControl.StarsOf(comboIndex - 1) < stars) Pop(GetStarTxt.Node, 1.5f);
    }

    static void ReadComboTimes()
    {
        if (Settings.COMBO_DURATION is [var first, var less, var least, ..])
            (Const.COMBO_INIT_DURTION, Const.COMBO_REDUCE_DURTION, Const.COMBO_MIN_DURTION) = (first, less, least);
    }

    /// <summary>The more there are, the less time is left for the next.</summary>
    static double SecondsOf(int combo) =>
        Math.Max(Const.COMBO_MIN_DURTION, Const.COMBO_INIT_DURTION - Const.COMBO_REDUCE_DURTION * combo);

    /// <summary>The word grows, and its stars give way by as much.</summary>
    void PopCombo()
    {
        const float Gap = 24;
        var (words, width) = (TxtCombo.Node, TxtCombo.PreferredWidth);
        var home = new Vector2(Math.Max(starsPos.X, width + Gap), starsPos.Y);
        words.StopTweens();
        Grow(1.8f, 0.2).Then(() => Grow(1, 0.1));

        Tween Grow(float to, double seconds) => words.Animate(static w => w.LocalScale.X, (w, size) =>
        {
            w.LocalScale = new Vector3(size);
            GetStarImg.Anchored = home + new Vector2(width * (size - 1), 0);
        }, to, seconds);
    }

    static void Pop(Node part, float size)
    {
        part.StopTweens();
        part.ScaleTo(size, 0.2).Then(() => part.ScaleTo(1, 0.1));
    }

    /// <summary>It stands while the clock does.</summary>
    void Drain()
    {
        ProgressCombo.StopTweens();
        if (freezeTime > 0 || Game.lockTime || Game.insertPause) return;
        // Evenly, so that the bar says how much time is left.
        ProgressCombo.FillTo(0, comboDuration * ProgressCombo.Fill).Ease(Ease.Linear).Then(Game.OnComboTimeout);
    }

    void TakeUpCombo()
    {
        if (comboIndex != GamControl.NoCombo && Game.TimeRuns) Drain();
    }

    void AddLittleFill()
    {
        if (Game._comboCount == 0) return;
        ProgressCombo.Fill = Math.Min(1, ProgressCombo.Fill + LittleFill);
        Drain();
    }

    Tween FadeCombo()
    {
        var all = ProgressComboParent.Need<CanvasGroup>();
        all.StopTweens();
        return all.FadeTo(0, .2).RealTime();
    }

    void StayCombo()
    {
        var all = ProgressComboParent.Need<CanvasGroup>();
        all.StopTweens();
        all.Alpha = 1;
    }

    void ResetCombo()
    {
        ProgressCombo.StopTweens();
        StayCombo();
        (ProgressCombo.Fill, comboIndex) = (0, GamControl.NoCombo);
        GetStarTxt.Text = TxtCombo.Text = "";
        GetStarImg.Anchored = starsPos;
        GetStarImg.SetVisible(false);
    }
}
