namespace Varnlake.UI.MainMenu;

// A booster that is new is presented before the level. One of it is free there, whenever the player takes it; it is pointed at when it
// would help. Nobody has to stop for that.
public sealed partial class GameUI
{
    /// <summary>Seconds for which it is pointed at.</summary>
    const int OfferStays = 15;

    /// <summary>Seconds, or moves, without a set after which help is welcome.</summary>
    const int SlowForShuffle = 4, SlowForHint = 6, SlowForStick = 12, MovesInVain = 6;

    /// <summary>What is left of the clock when it is time to stop it.</summary>
    const float ShortOfTime = .35f;

    [Part] RectNode TryHand;

    /// <summary>Those that were presented in this run of the program, and those that were pointed at in this attempt.</summary>
    readonly HashSet<PropType> unlockShown = [], offeredProps = [];

    PropSlot? offered;
    int offerTime, sinceSet, stepsAtSet;

    static bool HasCards => !Player.IsIOS || Player.GetDesignMode();

    /// <param name="force">Also while the bar is still on its way.</param>
    void CheckPropTip(bool force)
    {
        if (!force && IsBotAway || !Player.IsLevelNormal) return;
        foreach (var prop in props)
        {
            // One after the other: a second window of the kind would not open.
            if (Module.GetUI<UnlockItemTipUI>() != null) return;
            if (!Player.IsFreeToTry(prop.Prop) || !unlockShown.Add(prop.Prop)) continue;
            if (HasCards) Module.Show<UnlockItemTipUI>(prop.Prop, prop.TipPos, (Action)(() => Unlock(prop)));
            prop.Refresh();
        }
    }

    /// <summary>It has landed.</summary>
    void Unlock(PropSlot prop)
    {
        prop.Refresh();
        // The player has left meanwhile.
        if (Game.IsInTheMainUI) return;
        PlaySound(AudioParams.Reward);
        ShowBurst(PointOf(prop), Module.UIRoot);
        prop.Whole.Kick();
        CheckPropTip(force: false);
    }

    // ---- the free one

    void ForgetOffers()
    {
        offeredProps.Clear();
        HideTip();
        NoteSet();
    }

    void NoteSet() => (sinceSet, stepsAtSet) = (0, Game.Steps);

    /// <summary>Every second of play.</summary>
    /// <returns>Whether one is pointed at. Other tips wait.</returns>
    bool CountOffer()
    {
        sinceSet++;
        if (offered != null)
        {
            if (--offerTime <= 0 || !IsOfUse(offered.Prop)) EndOffer();
        }
        else if (!HasNews) OfferWhatHelps();
        return offered != null;
    }

    void OfferWhatHelps()
    {
        foreach (var prop in props)
        {
            if (!IsDue(prop)) continue;
            Offer(prop);
            return;
        }
    }

    bool IsDue(PropSlot prop) => prop.IsFree && !offeredProps.Contains(prop.Prop) && IsOfUse(prop.Prop) && Helps(prop.Prop);

    /// <summary>Nobody shuffles the last set.</summary>
    bool IsOfUse(PropType prop) => prop switch
    {
        PropType.Refresh => BoxContent.Instance?.Board is not { totalCount: <= 1 },
        PropType.Freeze => freezeTime <= 0,
        PropType.Stick => BoxContent.Instance?.Board is not { CanStick: false },
        _ => true,
    };

    /// <summary>It is the moment for it.</summary>
    bool Helps(PropType prop) => prop switch
    {
        PropType.Hint => sinceSet >= SlowForHint,
        PropType.Refresh => Game.Steps - stepsAtSet >= MovesInVain || sinceSet >= SlowForShuffle && !SeesSet,
        PropType.Freeze => HasLimit && gameDuration <= fullDuration * ShortOfTime,
        _ => sinceSet >= SlowForStick || IsHalfDone,
    };

    static bool SeesSet => BoxContent.Instance?.Board is not { } board || board.FindTip() != null;
    static bool IsHalfDone => BoxContent.Instance is { AssetLoad: { } goods } racks && 2 * racks.totalCount <= goods.createTypeCount;

    void Offer(PropSlot prop)
    {
        HideTip();
        StopExplaining();
        offeredProps.Add(prop.Prop);
        (tipShowing, tipped, offered, offerTime) = (true, prop, prop, OfferStays);
        prop.StartTip();
        TipBg.Active = BtnTipClose.Node.Active = TryHand.Active = true;
        PointTipAt(prop);
        TipBg.Pop();
        TryHand.Anchored = TryHand.Anchored with { X = prop.Whole.Anchored.X };
        TryHand.LocalScale = Vector3.One;
        TryHand.ScaleTo(.8f, .5).Endless(backAndForth: true);
    }

    void EndOffer()
    {
        HideTip();
        (hintTipTime, refreshTipTime, whiteTipTime, tipCD) = (HintPause, RefreshPause, Player.WhiteTipCD, TipPause);
    }
}
