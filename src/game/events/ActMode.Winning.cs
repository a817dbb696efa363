namespace Varnlake;

/// <summary>What a level that is won or lost counts for besides itself.</summary>
partial class ActMode
{
    /// <summary>Streak, eggs and races count at once, as the level does: the program may end before the player goes on.</summary>
    internal void NoteWin()
    {
        // Whoever comes to the level where streaks begin has just won the one before.
        if (IsSuccessiveOpenAt(Player.Level + 1)) SuccessiveLevel++;
        BankEggs();
        AddBarrierLevel();
        // Whoever plays is not away, even if he never comes by the menu.
        if (TimeData.connect) LastTime = TimeData.severTime;
        OnSave();
    }

    internal void NoteLoss()
    {
        // Not of an extra level, which can be tried as often as the player likes.
        if (!Player.IsHard) AddBarrierLoss();
        OnSave();
    }
}
