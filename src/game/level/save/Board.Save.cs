namespace Varnlake;

// A board is written down, and another one goes on from there.
public sealed partial class Board
{
    /// <summary>Racks, goods and whatever is counted.</summary>
    internal LevelSave Save() => new()
    {
        racks = slotList.ConvertAll(static rack => rack.Save()),
        grade = calcHardGrade,
        moves = limitStepCount,
        wanted = new(stepTargets),
    };

    /// <summary>Goes on from there, in place of a deal or of what has happened since.</summary>
    /// <param name="goods">Those of the save, in its order.</param>
    /// <returns>False when it doesn't fit these racks. Then nobody can play on this board.</returns>
    internal bool Restore(LevelSave save, IEnumerable<ModelItem> goods)
    {
        if (save.racks.Count != slotList.Count) return false;
        var left = new Queue<ModelItem>(goods);
        if (left.Count != save.Goods.Count() || !slotList.Zip(save.racks).All(pair => pair.First.Restore(pair.Second, left))) return false;
        (calcHardGrade, limitStepCount) = (save.grade, save.moves);
        foreach (var (kind, sets) in save.wanted) stepTargets[kind] = sets;
        return true;
    }

    /// <summary>What the player had not answered yet is asked again.</summary>
    internal void AskAgain()
    {
        foreach (var rack in slotList)
            if (rack is { timeStarted: true, timeLeft: 0 }) Events.Add(new ClockTicked(rack, 0));
        CheckStepFail();
        CheckSlotFail();
    }
}
