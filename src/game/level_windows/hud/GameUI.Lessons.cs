namespace Varnlake.UI.MainMenu;

// A booster that is new is presented before the level. It is pointed at once, when it would help: in that level or in a later one.
// Nobody has to stop for that.
public sealed partial class GameUI
{
    /// <summary>Seconds for which it is pointed at, and after which the player has seen that.</summary>
    const int OfferStays = 15, OfferSeen = 3;

    /// <summary>So many levels later nobody needs to be told.</summary>
    const int StaysNew = 10;

    /// <summary>Seconds without a set after which help is welcome.</summary>
    const int SlowForShuffle = 16, SlowForHint = 20, SlowForStick = 24;

    /// <summary>With less room than that, goods are hard to get out of the way.</summary>
    const int FewPlaces = 3;

    /// <summary>What is left of the clock when it is time to stop it.</summary>
    const float ShortOfTime = .35f;

    const float LastThird = 1 / 3f;

    [Part] RectNode TryHand;

    PropSlot? offered;
    int offerTime, sinceSet;

    static bool HasCards => !Player.IsIOS || Player.GetDesignMode();

    /// <param name="force">Also while the bar is still on its way.</param>
    void CheckPropTip(bool force)
    {
        if (!force && IsBotAway || !Player.IsLevelNormal) return;
        foreach (var prop in props)
        {
            // One after the other: a second window of the kind would not open.
            if (Module.GetUI<UnlockItemTipUI>() != null) return;
            if (!Player.IsNew(prop.Prop)) continue;
            if (HasCards) Module.Show<UnlockItemTipUI>(prop.Prop, prop.TipPos, (Action)(() => Unlock(prop)));
            else Player.NoteShown(prop.Prop);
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

    // ---- when it helps

    void ForgetOffers()
    {
        HideTip();
        NoteSet();
    }

    void NoteSet() => sinceSet = 0;

    /// <summary>Every second of play.</summary>
    /// <returns>Whether one is pointed at. Other tips wait.</returns>
    bool CountOffer()
    {
        sinceSet++;
        if (offered != null)
        {
            if (--offerTime == OfferStays - OfferSeen) Player.NoteTaught(offered.Prop);
            if (offerTime <= 0 || !IsOfUse(offered.Prop)) EndOffer();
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

    /// <summary>Where moves are counted the player thinks, and has a plan.</summary>
    bool IsDue(PropSlot prop) => Player is { IsLevelNormal: true, IsLevelStep: false } && !prop.IsLocked && !prop.IsUsedUp
        && !Player.GetPropData(prop.Prop).isTaught && Player.Level < Player.GetPropConfig(prop.Prop).unlockedLevel + StaysNew
        && IsOfUse(prop.Prop) && Helps(prop.Prop);

    /// <summary>Near the end everybody gets on without one, but for the clock.</summary>
    bool IsOfUse(PropType prop) => prop switch
    {
        PropType.Freeze => freezeTime <= 0 && GoodsLeft * fullDuration > gameDuration,
        PropType.Stick => GoodsLeft > LastThird && BoxContent.Instance?.Board is not { CanStick: false },
        _ => GoodsLeft > LastThird,
    };

    /// <summary>It is the moment for it.</summary>
    bool Helps(PropType prop) => prop switch
    {
        PropType.Hint => sinceSet >= SlowForHint,
        PropType.Refresh => sinceSet >= SlowForShuffle && (!SeesSet || BoxContent.Instance?.Board is { Room: < FewPlaces }),
        PropType.Freeze => HasLimit && gameDuration <= fullDuration * ShortOfTime,
        _ => sinceSet >= SlowForStick,
    };

    static bool SeesSet => BoxContent.Instance?.Board is not { } board || board.FindTip() != null;

    /// <summary>Of all that the level had.</summary>
    static float GoodsLeft =>
        BoxContent.Instance is { AssetLoad.createTypeCount: > 0 and var all } racks ? racks.totalCount / (float)all : 1;

    void Offer(PropSlot prop)
    {
        HideTip();
        StopExplaining();
        (tipShowing, tipped, offered, offerTime) = (true, prop, prop, OfferStays);
        prop.StartTip();
        ShowTipBg(true);
        BtnTipClose.Node.Active = TryHand.Active = true;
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
