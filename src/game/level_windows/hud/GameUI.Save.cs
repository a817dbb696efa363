namespace Varnlake.UI.MainMenu;

// The clock of a level that was left half-played goes on where it stood.
public sealed partial class GameUI
{
    /// <summary>Seconds that boosters bring, and that are still on their way.</summary>
    int comingTime;

    internal void Save(LevelSave level)
    {
        (level.time, level.fullTime) = (gameDuration + comingTime, fullDuration + comingTime);
        (level.played, level.frozen) = (realCostTime, freezeTime);
        (level.combo, level.comboLeft) = (Game._comboCount, ProgressCombo.Fill);
        level.hasGift = Module.GetUI<StickUI>() != null || BoxContent.Instance!.removeAction != null || HasGiftComing;
    }

    void TakeUpClock()
    {
        comingTime = 0;
        if (Game.Resumed is not { coming: null } left) return;
        (gameDuration, fullDuration, realCostTime) = (left.time, left.fullTime, left.played);
        longestFreeze = freezeTime = left.frozen;
    }

    /// <summary>The player is there again.</summary>
    internal void GoOn(LevelSave left)
    {
        if (freezeTime > 0)
        {
            StartFreeze();
            ShowIce(true);
        }
        // He may have gone on with it already.
        if (left.combo > 0 && Game._comboCount == left.combo)
        {
            Game.TellCombo(left.combo);
            ProgressCombo.Fill = left.comboLeft;
            Drain();
        }
        if (left.hasGift) BoxContent.Instance!.removeAction += OfferGift;
        if (HasLimit && gameDuration is > 0 and <= LastSeconds) StartClockShake();
        CheckTime();
    }
}
