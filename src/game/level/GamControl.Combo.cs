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

    public void AddStarCount(int stars) => StarCount += IsStarDouble ? 2 * stars : stars;

    /// <summary>One more, or the end of it.</summary>
    public void OnComboTrigger(bool reset)
    {
        if (gameModel.IsLevelStep) return;
        var count = reset ? NoCombo : Math.Clamp(++_comboCount, 0, ConfigMgr.Instance.setConfig.MAX_COMBO);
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
