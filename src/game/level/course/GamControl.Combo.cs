using Varnlake.UI.MainMenu;

namespace Varnlake;

// Goods cleared in quick succession, which only counts while time does, and the stars of the level.
public sealed partial class GamControl
{
    const int NoCombo = -1;

    /// <summary>Sets cleared in quick succession.</summary>
    public int _comboCount { get; private set; }

    public int StarCount { get; private set; }

    /// <summary>The player has used the booster for it. Ends with the level.</summary>
    public bool IsStarDouble { get; set; }

    public void AddStarCount(int stars) => StarCount += Doubled(stars);

    int Doubled(int stars) => IsStarDouble ? 2 * stars : stars;

    /// <summary>Time left becomes stars when the level is won; not in the first one, nor where something else counts.</summary>
    bool TimeIsWorthStars => gameModel.Level != 1 && !gameModel.IsChampion && !gameModel.IsLevelStep;

    /// <summary>Those that the level has brought, with what the time or the moves left are worth.</summary>
    int CountWonStars() => gameModel.IsLevelStep ? (BoxContent.Instance?.limitStepCount ?? 0) * gameModel.StepToStarFactor
        : StarCount + (TimeIsWorthStars ? Doubled(UIModule.GetUI<GameUI>()?.StarsForTime ?? 0) : 0);

    /// <summary>One more, or the end of it.</summary>
    public void OnComboTrigger(bool reset)
    {
        if (gameModel.IsLevelStep) return;
        var count = reset ? NoCombo : Math.Min(++_comboCount, Math.Max(0, ConfigMgr.Instance.setConfig.MAX_COMBO));
        MsgDispatcher.SendMessage(GameEvent.COMBO_TRIGGERED, count);
    }

    public void OnComboTimeout()
    {
        _comboCount = 0;
        OnComboTrigger(reset: true);
    }

    void ClearCombo()
    {
        (StarCount, IsStarDouble) = (0, false);
        OnComboTimeout();
    }
}
