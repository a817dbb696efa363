using Varnlake.UI.MainMenu;

namespace Varnlake;

// Boosters that work on racks and goods: those chosen before the level, and those of the buttons.
public sealed partial class BoxContent
{
    /// <summary>Seconds in which goods turn into others. No other booster works meanwhile.</summary>
    const double StickTime = 1;

    internal const int UsualGroups = 3;

    /// <summary>Seconds until one sees the level behind the menu.</summary>
    const double MenuLeaves = .25;

    int startedCycle = -1;
    bool stickBusy;

    /// <summary>The magnet is at work.</summary>
    public bool isUsingManet { get; private set; }

    void ListenForBoosters()
    {
        Listen(GameEvent.SetPrevious, _ => BeginPlay());
        Listen(GameEvent.SetPrevious, _ => LeadFirstLevel());
        Listen(GameEvent.UseHintProp, args => UseHint(isFree: args is [true, ..]));
        Listen(GameEvent.UseStickProp, args => UseStick(args is [true, ..], args is [_, int groups, ..] ? groups : UsualGroups));
        Listen(GameEvent.UseRefreshProp, args => UseRefresh(isFree: args is [_, ..]));
        Listen(GameEvent.AddSlot, _ => AddSlot());
    }

    // ---- before the level

    /// <summary>Once for each start of a level: as soon as its goods are there and the player is, whichever comes last.</summary>
    void BeginPlay()
    {
        if (Board == null || Game.previousCycle != Game.GameCycle || startedCycle == Game.GameCycle) return;
        startedCycle = Game.GameCycle;
        var greeting = view!.Greet(isNear ? 0 : MenuLeaves);
        // Whoever has played here before the program ended has heard it.
        if (Game.isUntouched) view.Later(greeting + .3, TellNews);
        if (Game.Resumed is { coming: null } left) view.Later(greeting, () => GoOn(left));
        else BringBoosters(Game.Resumed?.coming, greeting);
    }

    /// <param name="paid">In a level that has ended with the program before they came; none for those that are chosen now.</param>
    /// <param name="delay">Seconds until the level stands.</param>
    void BringBoosters(List<PropType>? paid, double delay)
    {
        var boosters = paid ?? ChosenBoosters();
        if (paid == null)
        {
            Game.FreeBoosters = boosters.FindAll(Events.IsFree);
            Game.PaidBoosters = [.. boosters.Except(Game.FreeBoosters)];
        }
        // On the disk before any of them is gone.
        Save(atOnce: boosters.Count > 0, boosters);
        if (boosters.Contains(PropType.Magnet)) UseMagnet(delay, Take);
        if (boosters.Contains(PropType.AddTime))
        {
            MsgDispatcher.SendMessage(GameEvent.UseAddTimeProp, (Action)AddStreakTime);
            Take(PropType.AddTime);
        }
        else if (Player.IsPreviousOpen) AddStreakTime();
        if (!boosters.Contains(PropType.AddStar)) return;
        MsgDispatcher.SendMessage(GameEvent.UseAddStarProp);
        Take(PropType.AddStar);

        void Take(PropType booster)
        {
            if (paid == null && Game.PaidBoosters.Contains(booster)) Player.UseOneProp(booster);
        }
    }

    /// <summary>Stars that are doubled for a while are so in extra levels, too, where nothing can be chosen.</summary>
    static List<PropType> ChosenBoosters() =>
        Player.IsPreviousOpen ? [.. GameMode.ChosenBefore.Where(Player.Brings)]
        : Player.IsHard && Events.IsFree(PropType.AddStar) && Player.Brings(PropType.AddStar) ? [PropType.AddStar]
        : [];

    /// <summary>What a row of wins is worth.</summary>
    static void AddStreakTime()
    {
        if (Events.HasStreak) MsgDispatcher.SendMessage(GameEvent.UseSuccessiveProp);
    }

    /// <summary>It needs the field for itself until it leaves.</summary>
    void UseMagnet(double delay, Action<PropType> take)
    {
        var sets = board!.FindSets(Player.GetPropConfig(PropType.Magnet).itemvalue, PropType.Magnet).Count;
        if (sets == 0)
        {
            Game.PaidBoosters.Remove(PropType.Magnet);
            Game.FreeBoosters.Remove(PropType.Magnet);
            return;
        }
        (RackControl!.Active, isUsingManet) = (false, true);
        take(PropType.Magnet);
        view!.Later(delay, () => view.BringMagnet(sets, Pull, Leave));

        void Pull()
        {
            board!.TakeSets(1, PropType.Magnet);
            Follow();
        }

        void Leave()
        {
            (RackControl!.Active, isUsingManet) = (true, false);
            MsgDispatcher.SendMessage(GameEvent.StopComboFill);
            Ask(static board => board.CheckSlotFail());
        }
    }

    // ---- during the level

    void UseHint(bool isFree)
    {
        if (Board == null || stickBusy || !RackControl!.Active) return;
        MsgDispatcher.SendMessage(GameEvent.SetInsertPause, false);
        if (board!.TakeSets(1) == 0) return;
        // What has come forward may fill the racks.
        board.CheckSlotFail();
        Follow();
        Pay(PropType.Hint, isFree);
    }

    void UseStick(bool isFree, int groups)
    {
        if (Board == null || stickBusy || isUsingManet || !board!.Stick(groups)) return;
        MsgDispatcher.SendMessage(GameEvent.SetInsertPause, false);
        stickBusy = true;
        view!.Later(StickTime, () => stickBusy = false);
        board.CheckSlotFail();
        Follow();
        Pay(PropType.Stick, isFree);
    }

    void UseRefresh(bool isFree)
    {
        if (Board == null || stickBusy || !RackControl!.Active || totalCount == 0) return;
        MsgDispatcher.SendMessage(GameEvent.SetInsertPause, false);
        RackControl.LetGo();
        board!.Refresh();
        Follow();
        Pay(PropType.Refresh, isFree);
    }

    /// <summary>Where racks stay open or fall, a set is taken out instead.</summary>
    void AddSlot()
    {
        if (Board == null) return;
        if (!HideSlot || !Player.CloseLid || Player.CurrentLevelConfig.slotFall == 1) UseHint(isFree: true);
        else
        {
            board!.AddSlot();
            ForgetMove();
            Follow();
        }
    }

    void Pay(PropType prop, bool isFree)
    {
        ForgetMove();
        if (!isFree) Player.UseOneProp(prop);
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
    }

    void ResetBoosters() => (stickBusy, isUsingManet, removeAction) = (false, false, null);

    /// <summary>The button that uses it, while there is one.</summary>
    internal RectNode? ButtonOf(PropType prop) => Windows.GetUI<GameUI>()?.Root?.GetAllBelow<Button>()
        .FirstOrDefault(button => button.Node.Name == $"Btn{prop}")?.Node as RectNode;
}
