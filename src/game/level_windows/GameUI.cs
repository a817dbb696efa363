#pragma warning disable CS0169 // Its view is there, its work is not.

namespace Varnlake.UI.MainMenu;

/// <summary>The head-up display of a level.</summary>
public sealed class GameUI : BaseUI
{
    [Part] RectNode Top, Bot, Clock, AddTimePos, AddStarPos, ImgStar, CollectEgg, ProgressComboParent, GetStarImg, freezeParent;
    [Part] Button BtnSet, BtnTipClose;
    [Part] Label LevelTxt, CoinTxt, CountDownTxt, TxtStar, CollectEggCount, CollectFillTxt, TxtCombo, GetStarTxt, TipTxt;
    [Part] Image CountDownFill, CollectFill, ProgressCombo;
    [Part] Node CollectBg, TipBg;
    [Part] RectNode HintBg, RefreshBg, FreezeBg, StickBg, HintTipPos, RefreshTipPos, FreezeTipPos, StickTipPos;
    [Part] Button BtnHint, BtnRefresh, BtnFreeze, BtnStick, BtnHintLock, BtnRefreshLock, BtnFreezeLock, BtnStickLock;
    [Part] Node HintLock, RefreshLock, FreezeLock, StickLock, HintAdd, RefreshAdd, FreezeAdd, StickAdd;
    [Part] Label HintLockTxt, RefreshLockTxt, FreezeLockTxt, StickLockTxt, HintTxt, RefreshTxt, FreezeTxt, StickTxt;
    [Part] Node HintGreenSlot, RefreshGreenSlot, FreezeGreenSlot, StickGreenSlot;
    [Part] Node HintSlotBg, RefreshSlotBg, FreezeSlotBg, StickSlotBg, HintCycle, RefreshCycle, FreezeCycle, StickCycle;

    protected override void OnCreate() => GetArg<Action>(0)?.Invoke();
}
