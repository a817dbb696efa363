using System.Collections;
using Varnlake.UI.MainMenu;

namespace Varnlake;

// Nothing of a level is lost when the program ends: it is written down after each change, and goes on from there.
public sealed partial class BoxContent
{
    bool isSaving;

    /// <summary>What the player gets is no change of the board.</summary>
    void ListenForSaves()
    {
        Listen(GlobalEventType.GamePause, args =>
        {
            if (args is [true, ..]) Save(atOnce: true);
        });
        foreach (var gain in (string[])[GameEvent.AddTime, GameEvent.AddTimeRevive, GameEvent.StepRevive, GameEvent.UseFreezeProp,
            GameEvent.InsertUI_FlyStar, GameEvent.OnCoinChange]) Listen(gain, _ => SaveSoon());
    }

    /// <summary>With the next frame: by then everybody has heard of the change, and it is paid for.</summary>
    void SaveSoon()
    {
        if (isSaving) return;
        isSaving = true;
        StartCoroutine(Later());

        IEnumerator Later()
        {
            yield return null;
            isSaving = false;
            Save(atOnce: false);
        }
    }

    /// <param name="atOnce">The program may end.</param>
    /// <param name="coming">Boosters that the player has just paid for. Until they are there this save stands, and would bring them again.</param>
    internal void Save(bool atOnce, List<PropType>? coming = null)
    {
        if (GameFrameEntry.HaveModule<UIModule>()?.GetUI<GameUI>() is not { } display) return;
        if (!IsPlayed || Board is not { IsWon: false } || Game.IsInTheMainUI || Game.previousCycle != Game.GameCycle) return;
        // The first level leads by the hand, and a duel is not to be left.
        if (Player.IsFirstLevel || Player.IsChampion) return;
        if (coming == null && isUsingManet) return;
        var level = board!.Save();
        (level.coming, level.sets) = (coming, AssetLoad!.createTypeCount);
        SaveMove(level);
        Game.Save(level);
        display.Save(level);
        LevelFile.Of(Player.Mode).Keep(level, atOnce);
    }

    // ---- the way back

    /// <summary>Racks and goods as they were left.</summary>
    /// <returns>False when they don't fit. Then the level begins anew.</returns>
    bool PutBack(LevelSave level, List<ModelItem> goods)
    {
        if (!board!.Restore(level, goods))
        {
            Game.ForgetLevel();
            Game.OnFieldReady();
            return false;
        }
        view!.TakeUp(level, goods);
        foreach (var rack in board.slotList.Where(rack => rack.timeStarted)) RunClock(rack);
        return true;
    }

    /// <summary>The player is there again.</summary>
    void GoOn(LevelSave left)
    {
        AskAgain();
        Windows.GetUI<GameUI>()?.GoOn(left);
        ShowTakeBack();
    }

    /// <summary>Not over the sheet that says what is to be cleared.</summary>
    void AskAgain()
    {
        if (IsCovered)
        {
            view!.Later(LookAgain, AskAgain);
            return;
        }
        board!.AskAgain();
        Follow();
    }
}
