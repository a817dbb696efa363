namespace Varnlake;

// Eggs: with the sets that clear, their shell breaks off piece by piece.
public sealed partial class BoardView
{
    public void CrackEggs(IEnumerable<ModelItem> eggs)
    {
        foreach (var egg in eggs)
        {
            if (egg.RemoveShell() is not { } place) continue;
            if (egg.ShellsLeft == 0) field.TellHatched();
            Hang("EggEffect", place, crack =>
            {
                crack.SetParent(field.AssetLoad!.Container, keepWorld: true);
                Later(2, () => TakeDown(crack));
            });
        }
    }

    /// <summary>One that is cleared before it has hatched is collected. If none was, that is said.</summary>
    void CollectEggs(IReadOnlyCollection<ModelItem> cleared)
    {
        if (!Player.IsLevelStep && cleared.FirstOrDefault() is { IsEgg: true } && cleared.All(good => good.ShellsLeft == 0))
            ToastManager.Instance.Show("Ui.Hatched");
        foreach (var egg in cleared.Where(good => good is { IsEgg: true, ShellsLeft: > 0 }))
        {
            Events.CollectCount_Level++;
            var at = egg.EffectPos;
            Later(.15, () => MsgDispatcher.SendMessage(GameEvent.PlayStarEffect_Egg, 1, field.CalWorldPositionToLocalRect(null, at)));
        }
    }
}
