namespace Varnlake.UI.MainMenu;

// Boosters draw the eye when the player seems to need them, one at a time.
public sealed partial class GameUI
{
    /// <summary>Seconds without a tip after each, and until the first ones.</summary>
    const int TipPause = 11, RefreshPause = 11, HintPause = 16;

    [Part] RectNode TipBg;
    [Part] Label TipTxt;
    [Part] Button BtnTipClose;

    PropSlot? tipped, pointedAt, explained;
    bool tipShowing, hasSaid;
    int showHintTipCount, hintTipTime, refreshTipTime, whiteTipTime, tipCD;

    void SetUpTips()
    {
        TipBg.Active = false;
        TryHand.Active = false;
        BtnTipClose.AddClick(() =>
        {
            if (offered != null)
            {
                Player.NoteTaught(offered.Prop);
                HideTip();
            }
            ShowTipBg(false);
        });
        Listen(GameEvent.ShowHintTip, () => ShowTip(showHintTipCount++ % 2 == 0 ? stick : hint));
        Listen(GameEvent.ShowRefreshTip, () =>
        {
            // Nobody shuffles the last set, nor beside one that can be made.
            var board = BoxContent.Instance?.Board;
            if (board is not { totalCount: <= 1 } && board?.FindTip() == null) ShowTip(refresh);
        });
        Listen(GameEvent.ResetHintTip, () => EndTip(ref hintTipTime, HintPause));
        Listen(GameEvent.ResetRefreshTip, () =>
        {
            EndTip(ref refreshTipTime, RefreshPause);
            NoteSet();
        });
        Listen(GameEvent.ResetWhiteTip, () => EndTip(ref whiteTipTime, Player.WhiteTipCD));
        Listen(GameEvent.ResetFreezeTip, EndTip);
        Listen(GameEvent.ResetStickTip, EndTip);
        // Whatever comes before the level has the player's whole attention.
        Listen(GameEvent.StopComboFill, EndTip);
        Listen(GameEvent.CheckPropTip, () => CheckPropTip(force: false));
        Listen(GameEvent.OpenStuckTip, OfferRefresh);
    }

    // ---- while the player hesitates

    void CountTips()
    {
        if (CountOffer()) return;
        (hintTipTime, refreshTipTime, whiteTipTime, tipCD) = (hintTipTime - 1, refreshTipTime - 1, whiteTipTime - 1, tipCD - 1);
        if (Player.IsLevelStep) return;
        if (hintTipTime == 0) MsgDispatcher.SendMessage(GameEvent.ShowHintTip);
        else if (refreshTipTime == 0) MsgDispatcher.SendMessage(GameEvent.ShowRefreshTip);
        else if (whiteTipTime == 0 && tipCD <= 0)
        {
            // Beside a set that can be made nobody wants to hear of a booster.
            if (BoxContent.Instance?.Board?.FindTip() != null) HideTip();
            tipShowing = true;
            MsgDispatcher.SendMessage(GameEvent.SetWhiteTip);
        }
    }

    void ShowTip(PropSlot prop)
    {
        if (tipShowing || HasNews || prop.IsLocked || tipCD > 0) return;
        (tipShowing, tipped) = (true, prop);
        prop.StartTip();
        // Praise for what he has used up would be an advert.
        ShowTipBg(Settings.BotTip != 0 && prop.Count > 0);
        BtnTipClose.Node.Active = true;
        PointTipAt(prop);
    }

    void PointTipAt(PropSlot prop)
    {
        TipBg.GetBelow<SpeechBubble>()?.PointAt(TipBg, prop.Whole.Anchored.X);
        ShowTipText();
    }

    void ShowTipText()
    {
        if ((tipped ?? explained) is { } prop) TipTxt.Text = Describe(prop);
    }

    /// <summary>In a duel ice holds the rival.</summary>
    static string Describe(PropSlot prop) => Lang(Player.IsChampion && prop.Prop == PropType.Freeze ? "Ui.DuelIce" : prop.Config.describe)
        .Replace("XX", prop.Config.itemvalue.ToString());

    // ---- while the pointer rests on one

    void ExplainUnderPointer(PropSlot prop)
    {
        const float Rest = .5f;
        var pointer = EventListener.Get(prop.Button);
        pointer.onEnter = _ =>
        {
            pointedAt = prop;
            After(Rest, () => Explain(prop), gameTime: false);
        };
        pointer.onExit = pointer.onDown = _ => StopExplaining();
    }

    void Explain(PropSlot prop)
    {
        if (pointedAt != prop || tipped != null || HasNews || Game.GameState != GameState.Gaming) return;
        explained = prop;
        ShowTipBg(true);
        BtnTipClose.Node.Active = false;
        PointTipAt(prop);
    }

    /// <summary>What the wand has done, or ice to a rival, is not seen at once: the first time it says so.</summary>
    void SayOnce(PropSlot prop)
    {
        const float Readable = 3.5f;
        if (hasSaid || tipped != null || HasNews) return;
        (hasSaid, pointedAt) = (true, prop);
        Explain(prop);
        After(Readable, StopExplaining);
    }

    void StopExplaining()
    {
        if (explained != null && tipped == null) ShowTipBg(false);
        (pointedAt, explained) = (null, null);
    }

    void EndTip(ref int countdown, int seconds)
    {
        countdown = seconds;
        EndTip();
    }

    void EndTip()
    {
        if (offered == null) HideTip();
        tipCD = TipPause;
    }

    /// <summary>For a better one: there is one at a time.</summary>
    void HideTip()
    {
        tipped?.EndTip();
        (tipShowing, tipped, offered) = (false, null, null);
        ShowTipBg(false);
        TryHand.Active = false;
        TryHand.StopTweens();
    }

    void ShowTipBg(bool isShown)
    {
        TipBg.Active = isShown;
        // In a duel the combo stands there, too. After it both are gone.
        if (Player.IsChampion && Game.GameState == GameState.Gaming) ProgressComboParent.Need<CanvasGroup>().Alpha = isShown ? 0 : 1;
    }

    /// <summary>Where its button is, or will be once the bar is in view.</summary>
    Vector3 PointOf(PropSlot prop) =>
        Module.UIRoot!.ToLocal(prop.TipPos.Position) + new Vector3(0, IsBotAway ? botShownPos.Y - Bot.Anchored.Y : 0, 0);

    // ---- no good fits anywhere

    void OfferRefresh() => Game.Open(nameof(ItemTipUI), otherwise: Shuffle,
        "prop_" + (int)PropType.Hint, PointOf(refresh), Lang("stuckTip"), (Action)Shuffle, (Action)GiveUp);

    void Shuffle()
    {
        if (refresh.IsUsedUp)
        {
            BuyRefresh();
            return;
        }
        onClickBtnRefresh();
        LookOn();
    }

    static void LookOn()
    {
        Game.OnGameResume();
        Game.ChangeBgm(true);
        Module.Close<ItemTipUI>();
    }

    /// <summary>The shop lets the level go on when it closes, but the player has not answered yet.</summary>
    static void BuyRefresh()
    {
        if (Module.Show<BuyItemUI>(PropType.Refresh) is { } shop)
            shop.CloseAction += () =>
            {
                if (Module.GetUI<ItemTipUI>() != null) Game.OnGamePause();
            };
    }

    /// <summary>Who still has a shuffle pays for none. He may look at the racks first.</summary>
    void GiveUp()
    {
        if (!refresh.IsUsedUp)
        {
            LookOn();
            return;
        }
        if (Player.IsChampion) Game.LoseDuel();
        else Module.Show<TrapFailUI>();
        Module.Close<ItemTipUI>();
    }
}
