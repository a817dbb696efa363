namespace Varnlake;

/// <summary>What a level that is won counts for besides itself.</summary>
partial class ActMode
{
    /// <summary>Streak and eggs count at once, as the level does: the program may end before the player goes on.</summary>
    internal void NoteWin()
    {
        if (IsSuccessiveOpen) SuccessiveLevel++;
        BankEggs();
        OnSave();
    }
}
