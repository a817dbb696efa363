namespace Varnlake;

// What the rest of the game hears of the board, and what it wants to see on the field.
public sealed partial class BoxContent
{
    List<ModelItem> tip = [];

    /// <summary>Called for each set that clears.</summary>
    public Action? removeAction { get; set; }

    /// <summary>Sets that are left, and moves.</summary>
    public int totalCount => Board?.totalCount ?? 0;
    public int limitStepCount => Board?.limitStepCount ?? 0;

    /// <summary>That can be had once those are used up.</summary>
    public static int RevivingMoves => Instance?.Board?.RevivingMoves ?? Settings.AddMoveCount;

    /// <summary>Shows and tells what has happened. To be called after everything that changes the board.</summary>
    public void Follow()
    {
        if (board == null) return;
        // Whoever hears of it may change the board again.
        BoardEvent[] happened = [.. board.Events];
        board.Events.Clear();
        if (happened.Length > 0) SaveSoon();
        foreach (var one in happened) Try(view!.Show, one);
        // Coins for the last set of a level and the win itself are saved as one.
        DataManagerPool.Instance.Transact(() =>
        {
            foreach (var one in happened) Try(Tell, one);
        });
    }

    /// <summary>Something that fails must not keep the end of the level from the player.</summary>
    void Try(Action<BoardEvent> tell, BoardEvent happened)
    {
        try { tell(happened); }
        catch (Exception error) { Engine.Failures.Report(error, happened.GetType().Name); }
    }

    void Tell(BoardEvent happened)
    {
        // A booster may have taken away what is being explained.
        if (happened is SetCleared or GoodsChanged or GoodsDealt) LetNewsGo();
        switch (happened)
        {
            case GoodPlaced placed: FollowGuided(placed); break;
            case SetCleared cleared: TellSet(cleared); break;
            case LevelWon:
                ForgetMove();
                Game.OnGameSuccess();
                break;
            case NoMoveLeft: Game.OnStuckFail(); break;
            case NoStepLeft: Game.OnStepFail(); break;
            case ShutterHung(var rack): TellShutter(rack); break;
            case RackKept(var rack): TellKept(rack); break;
            case ClockStarted(var rack): RunClock(rack); break;
            case ClockTicked ticked: TellTime(ticked); break;
            case ClockBeaten: Game.AddStarCount(Settings.TimeSlotReward); break;
        }
    }

    void TellSet(SetCleared cleared)
    {
        CountCombo(cleared);
        var (kind, at) = (cleared.Goods[0].Kind, PointOf(cleared));
        MsgDispatcher.SendMessage(GameEvent.ResetRefreshTip);
        MsgDispatcher.SendMessage(GameEvent.onItemRemoved, kind, at);
        MsgDispatcher.SendMessage(GameEvent.SetCollectBg, totalCount, AssetLoad!.createTypeCount);
        removeAction?.Invoke();
        if (board!.StepTargets.ContainsKey(kind))
            MsgDispatcher.SendMessage(GameEvent.PlayStarEffect_Step, kind, CalWorldPositionToLocalRect(null, at));
    }

    static Vector3 PointOf(SetCleared cleared) =>
        cleared.Goods.Aggregate(Vector3.Zero, (sum, good) => sum + good.EffectPos) / cleared.Goods.Count;

    // ---- seen over the field

    /// <summary>It is the one that is played on, not one that only stands for a picture.</summary>
    internal bool IsPlayed => Instance == this;

    /// <summary>Racks are part of a fridge, which has a look of its own.</summary>
    internal bool IsFridge => IsPlayed && Player.GetCurrentSceneType() == SceneType.Fridge;

    /// <summary>Emptied racks hop out of the field.</summary>
    internal bool RacksHop => IsPlayed && Player.JumpSlot;

    /// <summary>Rows of racks glide past.</summary>
    internal bool Glides => IsPlayed && Player.CurrentLevelConfig.slotMove != 0;
    internal float GlideSpeed => Player.SlotSpeed / Player.CurrentLevelConfig.slotMove;

    /// <summary>A new place for things that fly over the field.</summary>
    internal RectNode NewSky()
    {
        var sky = new RectNode("Sky", Display);
        sky.Stretch();
        sky.Add(new Canvas { OwnOrder = true, SortingLayer = SortingLayer.UIPopup, Order = EffectParams.OverAll });
        return sky;
    }

    public void PlayEffect(int effect, Vector3 world)
    {
        if (!IsPlayed) return;
        var at = new Vector3(CalWorldPositionToLocalRect(null, world), 0);
        // The last set may burst after the player has paused: behind that window.
        var (layer, order) = Game.UIModule.IsGameCovered ? (SortingLayer.UIWindow, 0) : (SortingLayer.UIPopup, EffectParams.OverAll);
        GameFrameEntry.GetModule<EffectModule>().Show(effect, at, Display, (int)layer, order);
    }

    public void PlaySound(int sound)
    {
        if (IsPlayed) UIAudioManager.PlaySound(sound);
    }

    /// <param name="strength">As the settings have it for what has happened.</param>
    internal void Vibrate(int strength)
    {
        const int Milliseconds = 50;
        if (IsPlayed) SDKToolManager.Instance.VibrateStatic_Override(Milliseconds, strength);
    }

    // ---- stars

    /// <summary>Its stars are won now, though they are seen to fly when it bursts: it may be the last one of the level.</summary>
    void CountCombo(SetCleared cleared)
    {
        var combo = cleared.Combo = Game.CountCombo();
        // What the magnet takes has to hang there first.
        if (cleared.By == PropType.Magnet) view!.Later(view.UntilBurst, () => Game.TellCombo(combo));
        else Game.TellCombo(combo);
        if (Game.HasComboStars) Game.AddStarCount(Math.Min(Settings.Combo_Reward, GamControl.StarsOf(cleared.Combo)));
    }

    /// <summary>A set has burst.</summary>
    internal void ShowCombo(SetCleared cleared, Vector3 at)
    {
        if (IsPlayed) Game.SendFlyStarMessage(at, cleared.Combo);
    }

    void FlyComboStars(int combo, Vector3 from)
    {
        const int MostFlights = 20;
        var worth = GamControl.StarsOf(combo);
        var (stars, flights) = (Math.Min(Settings.Combo_Reward, worth), Math.Min(Math.Min(Settings.Combo_Create, MostFlights), worth));
        var sounds = AudioParams.AUDIO_STAR_GROUP;
        PlaySound(sounds[Math.Clamp(flights - 1, 0, sounds.Length - 1)]);
        for (var i = 0; i < flights; i++)
            MsgDispatcher.SendMessage(GameEvent.PlayStarEffect, CalWorldPositionToLocalRect(null, from),
                (float)i, (float)flights, (float)stars / flights, (int)StarPathType.Normal);
        // It would rise over the window in which the player has just paused, or lost.
        if (Settings.ComboTxt.Length == 0 || Game.UIModule.IsGameCovered) return;
        // Out of the way of the goods that come forward, and of the word for the combo.
        const float AboveRack = 60, BelowCombo = 530;
        // Beyond their list sets bring as much as the last of it.
        var text = Settings.ComboTxt[Math.Min(combo, Math.Max(0, Settings.ComboDic.Length - 1)) % Settings.ComboTxt.Length];
        if (int.TryParse(text, out var plain)) text = $"+{Game.Doubled(plain)}";
        var at = CalWorldPositionToLocalRect(null, from - new Vector3(0, BoxItem.Height, 0));
        var top = CalWorldPositionToLocalRect(null, from + new Vector3(0, BoxItem.Height / 2 * slotParent!.LocalScale.Y, 0));
        MsgDispatcher.SendMessage(GameEvent.StarCount, at, text, CountType.Txt, combo, Math.Min(top.Y + AboveRack, BelowCombo) - at.Y);
    }

    /// <summary>Shows a set that can be cleared now, until the player does something.</summary>
    void ShowWhiteTip()
    {
        EndWhiteTip();
        tip = Board?.FindTip() ?? [];
        foreach (var good in tip) good.SetWhiteOutline();
    }

    void EndWhiteTip()
    {
        foreach (var good in tip.Where(good => good.IsAttached)) good.SetOutLine(false);
        tip = [];
    }
}
