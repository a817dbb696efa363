using Varnlake.UI.MainMenu;

namespace Varnlake;

/// <summary>The level as it was before a move.</summary>
/// <param name="Goods">Those of the save, in its order.</param>
internal sealed record Before(LevelSave Level, List<ModelItem> Goods);

// Where moves are counted one slip can cost the level. So the last move can be taken back, once: the level goes on from before it.
public sealed partial class BoxContent
{
    /// <summary>None before the first counted move, and when a booster has changed the goods since.</summary>
    Before? lastMove;

    bool hasTakenBack, hasMoved;

    internal bool CanTakeBack => lastMove != null && Board is { IsWon: false } && !IsBoosterAtWork;

    // ---- what there is to take back

    /// <summary>To be called before a good is dropped in another rack.</summary>
    /// <returns>None where that can't be taken back.</returns>
    internal Before? Remember()
    {
        if (Board is not { Level.stepCount: > 0 } || hasTakenBack) return null;
        var level = Board.Save();
        Game.Save(level);
        return new Before(level, [.. Board.itemList]);
    }

    /// <summary>The move was made, and has been counted.</summary>
    internal void KeepMove(Before? before)
    {
        if (before == null) return;
        if (!hasMoved && Game.Resumed == null) Player.CountedLevels++;
        (lastMove, hasMoved) = (before, true);
        ShowTakeBack();
        if (!board!.Events.Exists(static happened => happened is SetCleared)) TellTakeBack();
    }

    /// <summary>What has happened since is worth more than the move.</summary>
    void ForgetMove()
    {
        lastMove = null;
        ShowTakeBack();
    }

    /// <summary>The last move can still be taken back after the program has ended.</summary>
    void SaveMove(LevelSave level)
    {
        (level.hasTakenBack, level.hasMoved) = (hasTakenBack, hasMoved);
        if (lastMove == null) return;
        var goods = board!.itemList.ToList();
        (level.before, level.stayed) = (lastMove.Level, lastMove.Goods.ConvertAll(goods.IndexOf));
    }

    void TakeUpMove(LevelSave level, List<ModelItem> goods)
    {
        (hasTakenBack, hasMoved) = (level.hasTakenBack, level.hasMoved);
        if (level.before is { } before && before.Goods.Count() == level.stayed.Count)
            lastMove = new Before(before, level.stayed.ConvertAll(place => goods.ElementAtOrDefault(place) ?? new ModelItem()));
    }

    void ResetMoves()
    {
        (lastMove, hasTakenBack, hasMoved) = (null, false, false);
        ShowTakeBack();
    }

    /// <summary>Once the moves are used up, it only comes back with more of them.</summary>
    void ShowTakeBack()
    {
        var isOn = board is { IsWon: false, limitStepCount: > 0 } || lastMove != null;
        Windows.GetUI<GameUI>()?.ShowTakeBack(isThere: hasMoved && !hasTakenBack && isOn, isReady: lastMove != null);
    }

    /// <summary>In his first level of the kind he has enough to look at until he has made some moves.</summary>
    void TellTakeBack()
    {
        const double Seen = .5;
        const int Some = 3;
        if (Player.takeBackTip || Player.CountedLevels < 2 && board!.limitStepCount > Player.CurrentLevelConfig.stepCount - Some) return;
        view!.Later(Seen, () =>
        {
            if (Player.takeBackTip || !CanTakeBack || IsSomethingOn || Windows.GetUI<GameUI>() is not { } display) return;
            Player.takeBackTip = true;
            display.TellNewsOfTakeBack();
            EndSoon(GameUI.TakeBackNews);
        });
    }

    // ---- and back

    /// <summary>Sets that were cleared since need their goods again. It also takes back that the moves are used up.</summary>
    internal void TakeBack()
    {
        if (!CanTakeBack) return;
        var (level, goods) = lastMove!;
        RackControl!.LetGo();
        LetNewsGo();
        view!.End();
        var seen = goods.Where(static good => good.slot != null).ToDictionary(static good => good, static good => good.Node.Position);
        // Nobody plays until all of them are there.
        (lastMove, placementCycle) = (null, -1);
        var saved = level.Goods.ToList();
        AssetLoad!.GiveClearedBack();
        for (var i = 0; i < goods.Count; i++)
            if (!goods[i].IsAttached) goods[i] = ModelItem.Of(saved[i]);
        AssetLoad.Bring(goods.FindAll(static good => !good.IsAttached),
            () => GoBack(level, goods.FindAll(static good => good.IsAttached), seen));
    }

    void GoBack(LevelSave level, List<ModelItem> goods, IReadOnlyDictionary<ModelItem, Vector3> seen)
    {
        var shut = board!.slotList.FindAll(static rack => !rack.LooksOpen);
        view = new BoardView(board, this);
        if (!PutBack(level, goods)) return;
        (placementCycle, hasTakenBack, RackControl!.Active) = (Game.GameCycle, true, true);
        view.ShowAll();
        view.GlideBack(seen, shut);
        Game.TakeUpCounts(level);
        MsgDispatcher.SendMessage(GameEvent.SetCollectBg, totalCount, AssetLoad!.createTypeCount);
        Windows.GetUI<StepAddUI>()?.GoBack(level);
        ShowTakeBack();
        SaveSoon();
    }
}
