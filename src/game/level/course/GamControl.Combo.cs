using Varnlake.UI.MainMenu;

namespace Varnlake;

// Goods cleared in quick succession, which only counts while time does, and the stars of the level.
public sealed partial class GamControl
{
    /// <summary>What is told when the row has ended.</summary>
    internal const int NoCombo = -1;

    /// <summary>Sets cleared in quick succession.</summary>
    public int _comboCount { get; private set; }

    public int StarCount { get; private set; }

    /// <summary>How many of them were time, before the level was won.</summary>
    public int StarsOfTime { get; private set; }

    /// <summary>The player has used the booster for it. Ends with the level.</summary>
    public bool IsStarDouble { get; set; }

    public void AddStarCount(int stars) => StarCount += Doubled(stars);

    internal int Doubled(int stars) => IsStarDouble ? 2 * stars : stars;

    /// <summary>Time left becomes stars when the level is won; not in the first one, nor where something else counts.</summary>
    bool TimeIsWorthStars => Player.Level != 1 && !Player.IsChampion && !Player.IsLevelStep;

    /// <summary>Those that the level has brought, with what the time or the moves left are worth.</summary>
    int CountWonStars() => Player.IsLevelStep ? (BoxContent.Instance?.limitStepCount ?? 0) * Player.StepToStarFactor
        : StarCount + (TimeIsWorthStars ? Doubled(UIModule.GetUI<GameUI>()?.StarsForTime ?? 0) : 0);

    /// <summary>One more, or the end of it.</summary>
    public void OnComboTrigger(bool reset) => TellCombo(reset ? NoCombo : CountCombo());

    public int CountCombo() => Player.IsLevelStep ? 0 : ++_comboCount;

    /// <summary>A set may be on its way for a while before the player sees that it counts.</summary>
    public void TellCombo(int combo)
    {
        if (Player.IsLevelStep) return;
        MsgDispatcher.SendMessage(GameEvent.COMBO_TRIGGERED, Math.Min(combo, Const.COMBO_MAX_COUNT));
    }

    /// <summary>What a set is worth, by its place in the row.</summary>
    public static int StarsOf(int combo) =>
        Settings.ComboDic is { Length: > 0 } stars ? (int)stars[Math.Min(combo, stars.Length - 1)] : 0;

    /// <summary>Sets are worth stars; not in levels with counted moves, nor in the first.</summary>
    public bool HasComboStars => !Player.IsLevelStep && Player.Level != 1;

    /// <summary>Stars fly from a set that was cleared.</summary>
    /// <param name="position">Where.</param>
    /// <param name="combo">Which one in its row; none for the latest.</param>
    public void SendFlyStarMessage(Vector3 position, int? combo = null)
    {
        if (HasComboStars) MsgDispatcher.SendMessage(GameEvent.FLY_STAR, combo ?? _comboCount, position);
    }

    public void OnComboTimeout()
    {
        _comboCount = 0;
        OnComboTrigger(reset: true);
    }

    void ClearCombo()
    {
        (StarCount, StarsOfTime, IsStarDouble) = (0, 0, false);
        OnComboTimeout();
    }
}
