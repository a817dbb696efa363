namespace Varnlake;

/// <summary>Names of the game's messages. A few travel under another text than their name.</summary>
public static class GameEvent
{
    public const string RestartScene = nameof(RestartScene);
    public const string CloseGamePlayUI = nameof(CloseGamePlayUI);
    public const string OpenGamePlayUI = nameof(OpenGamePlayUI);
    public const string ClosePreviewMask = nameof(ClosePreviewMask);
    public const string PlayWoodenSound = nameof(PlayWoodenSound);
    public const string SetPasteEffectRot = nameof(SetPasteEffectRot);
    public const string ChangeRotTop = nameof(ChangeRotTop);
    public const string ChangeBubble = nameof(ChangeBubble);
    public const string CreateNewLotu = nameof(CreateNewLotu);
    public const string FinshOneNail = nameof(FinshOneNail);
    public const string OnGameRestart = nameof(OnGameRestart);
    public const string OnGameSuccess = nameof(OnGameSuccess);
    public const string onItemRemoved = nameof(onItemRemoved);
    public const string CheckCloseAllSlot = nameof(CheckCloseAllSlot);
    public const string LeadLevelOne = nameof(LeadLevelOne);
    public const string ChangeTipAttachUI = nameof(ChangeTipAttachUI);
    public const string RefreshModel = nameof(RefreshModel);
    public const string InitCollectBg = nameof(InitCollectBg);
    public const string SetCollectBg = nameof(SetCollectBg);

    /// <summary>Coins, boosters or rewards have changed: whoever shows them looks again.</summary>
    public const string OnCoinChange = nameof(OnCoinChange);

    /// <summary>The player's record is there.</summary>
    public const string InitMainLevel = nameof(InitMainLevel);
    public const string ChangeTag = nameof(ChangeTag);
    public const string OnChangeArea = nameof(OnChangeArea);
    public const string CloseCommonRewardUI = nameof(CloseCommonRewardUI);
    public const string BuyModelShopItem = nameof(BuyModelShopItem);
    public const string SetCameraPos = nameof(SetCameraPos);
    public const string ShowGamePlay = nameof(ShowGamePlay);
    public const string SetCameraPos_Direct = "SetCameraPosDirect";

    /// <summary>Carries a good that can't be put back: it is cleared where it is.</summary>
    public const string DirectMatch = nameof(DirectMatch);
    public const string AddLittleFill = nameof(AddLittleFill);
    public const string TimeSlot_Revive = nameof(TimeSlot_Revive);
    public const string AddTimeRevive = nameof(AddTimeRevive);
    public const string StepRevive = nameof(StepRevive);
    public const string AddTime = nameof(AddTime);
    public const string AddSlot = nameof(AddSlot);
    public const string CheckSlotFail = nameof(CheckSlotFail);
    public const string CheckStepFail = nameof(CheckStepFail);
    public const string JumpSlot = nameof(JumpSlot);
    public const string CloseJumpSlotUI = nameof(CloseJumpSlotUI);
    public const string Success = nameof(Success);
    public const string SetWhiteTip = nameof(SetWhiteTip);
    public const string ResetHintTip = "HintTip";
    public const string ResetRefreshTip = nameof(ResetRefreshTip);
    public const string ResetFreezeTip = nameof(ResetFreezeTip);
    public const string ResetStickTip = nameof(ResetStickTip);
    public const string ResetWhiteTip = nameof(ResetWhiteTip);
    public const string ShowHintTip = nameof(ShowHintTip);
    public const string ShowRefreshTip = nameof(ShowRefreshTip);
    public const string CloseTagUI = nameof(CloseTagUI);
    public const string SetInsertPause = nameof(SetInsertPause);

    /// <summary>Carries whether an advert mutes the game.</summary>
    public const string SetVideoPause = nameof(SetVideoPause);
    public const string OpenStuckTip = nameof(OpenStuckTip);
    public const string SetSlotFall = nameof(SetSlotFall);
    public const string ChangeMoveCount = nameof(ChangeMoveCount);
    public const string CheckPropTip = nameof(CheckPropTip);
    public const string SetPrevious = nameof(SetPrevious);
    public const string UseRefreshProp = nameof(UseRefreshProp);
    public const string UseHintProp = nameof(UseHintProp);
    public const string UseFreezeProp = nameof(UseFreezeProp);
    public const string UseStickProp = nameof(UseStickProp);
    public const string ClosePropTipUI = nameof(ClosePropTipUI);
    public const string UseAddTimeProp = nameof(UseAddTimeProp);
    public const string UseAddStarProp = nameof(UseAddStarProp);
    public const string UseSuccessiveProp = nameof(UseSuccessiveProp);
    public const string TimeToStar = nameof(TimeToStar);
    public const string TimeSlot_FlyStar = nameof(TimeSlot_FlyStar);
    public const string InsertUI_FlyStar = nameof(InsertUI_FlyStar);
    public const string StarCount = nameof(StarCount);
    public const string SetChampionStar = nameof(SetChampionStar);
    public const string StopComboFill = nameof(StopComboFill);
    public const string ResumeComboFill = nameof(ResumeComboFill);
    public const string COMBO_TRIGGERED = nameof(COMBO_TRIGGERED);
    public const string FLY_STAR = nameof(FLY_STAR);
    public const string PlayStarEffect = nameof(PlayStarEffect);
    public const string PlayStarEffect_Step = nameof(PlayStarEffect_Step);
    public const string PlayStarEffect_Egg = nameof(PlayStarEffect_Egg);
    public const string CheckEgg = nameof(CheckEgg);
    public const string SetMainVisible = nameof(SetMainVisible);
    public const string OnChangeWall = nameof(OnChangeWall);
    public const string OnChangeFloor = nameof(OnChangeFloor);
    public const string OnChangeSlot = "OnChangeMat";
    public const string OnChangeBase = nameof(OnChangeBase);
    public const string OnChangeEffect = nameof(OnChangeEffect);
    public const string OnChangeWidget = nameof(OnChangeWidget);
    public const string AddSkin_Wall = nameof(AddSkin_Wall);
    public const string AddSkin_Floor = nameof(AddSkin_Floor);
    public const string AddSkin_Slot = "AddSkin_Mat";
    public const string ShowShopModel = nameof(ShowShopModel);
    public const string RefreshSkinSelect = "RefreshSelect";
    public const string TryBuyTheme = nameof(TryBuyTheme);
    public const string BreakOneChain = nameof(BreakOneChain);
    public const string REDCHANGE = nameof(REDCHANGE);

    /// <summary>Carries nothing. The piggy bank breaks, if it is to be seen.</summary>
    public const string DrawMoney = nameof(DrawMoney);
    public const string CLOSEMAININPUT = nameof(CLOSEMAININPUT);
    public const string ShopCloseOther = nameof(ShopCloseOther);
    public const string FLYEFF = nameof(FLYEFF);
    public const string ISSTARTOPEN = nameof(ISSTARTOPEN);
    public const string INITRANK = nameof(INITRANK);
    public const string REBUBBLE = nameof(REBUBBLE);
    public const string LIGHTINIT = nameof(LIGHTINIT);
    public const string CLOSEACIBTN = nameof(CLOSEACIBTN);
    public const string OPENEACIBTN = nameof(OPENEACIBTN);
    public const string FRISTSHOWRANK = nameof(FRISTSHOWRANK);
    public const string SetBarrierBtn = nameof(SetBarrierBtn);
    public const string SetStarXBtn = nameof(SetStarXBtn);
    public const string BarrierRoom = nameof(BarrierRoom);
    public const string SetCollectBtn = nameof(SetCollectBtn);
    public const string RequestRankBack = nameof(RequestRankBack);
    public const string MainMenuStart = nameof(MainMenuStart);
    public const string SlotParentScale = nameof(SlotParentScale);
    public const string Receive_ContinuousExchange_Prop = nameof(Receive_ContinuousExchange_Prop);
}
