namespace Varnlake;

/// <summary>
/// Names of the game's messages, each with what it carries. A few travel under another text than their name. The build fails
/// for one that nobody sends or nobody hears.
/// </summary>
public static partial class GameEvent
{
    // ---- the course of a level. GamControl sends them, unless another is named

    public const string OnGameRestart = nameof(OnGameRestart); // a level begins, this one or another
    public const string SetPrevious = nameof(SetPrevious); // the player looks at the field and may begin
    public const string Success = nameof(Success); // the last set is gone, and what flies has landed
    public const string OnGameSuccess = nameof(OnGameSuccess); // the level is won and paid
    public const string OpenStuckTip = nameof(OpenStuckTip); // no move is left, and the refresh booster would help
    public const string AddTimeRevive = nameof(AddTimeRevive); // the player goes on with more time
    public const string StepRevive = nameof(StepRevive); // goes on with more moves
    public const string AddSlot = nameof(AddSlot); // goes on with one more rack
    public const string TimeSlot_Revive = nameof(TimeSlot_Revive); // bool: whether the rack whose time is up stays
    public const string SetInsertPause = nameof(SetInsertPause); // bool: the clock stands until the player does something on the field
    public const string SetVideoPause = nameof(SetVideoPause); // bool: an advert mutes the game

    // ---- from the play field to the display over it

    public const string InitCollectBg = nameof(InitCollectBg); // int: goods of the level
    public const string SetCollectBg = nameof(SetCollectBg); // int, int: sets that are left, sets of the level
    public const string LeadLevelOne = nameof(LeadLevelOne); // IReadOnlyList<Vector2>, IReadOnlyList<ModelItem>: goods and their places
    public const string CheckStepFail = nameof(CheckStepFail); // a good was moved: one move less
    public const string PlayStarEffect = nameof(PlayStarEffect); // Vector2, float, float, float, StarPathType: from, number, of, worth, way
    public const string PlayStarEffect_Step = nameof(PlayStarEffect_Step); // string, Vector2: a set of this good was cleared there
    public const string PlayStarEffect_Egg = nameof(PlayStarEffect_Egg); // int, Vector2: eggs that were found, and where
    public const string StarCount = nameof(StarCount); // Vector2, string, CountType, int?: a text that rises from there, and its color
    public const string UseAddTimeProp = nameof(UseAddTimeProp); // Action: seconds of a booster fly to the clock; what comes then
    public const string UseAddStarProp = nameof(UseAddStarProp); // stars count twice
    public const string UseSuccessiveProp = nameof(UseSuccessiveProp); // seconds of a win streak fly to the clock
    public const string CloseJumpSlotUI = nameof(CloseJumpSlotUI); // the racks of a level that is won have hopped away

    // ---- from the display and its windows to the play field, or within that

    public const string DirectMatch = nameof(DirectMatch); // ModelItem: it can't be put back, and is cleared with all of its kind
    public const string UseRefreshProp = nameof(UseRefreshProp); // true: for nothing. Without it the player pays
    public const string UseHintProp = nameof(UseHintProp); // bool: for nothing
    public const string UseStickProp = nameof(UseStickProp); // bool, int?: for nothing, kinds that it turns into others
    public const string SetWhiteTip = nameof(SetWhiteTip); // show a set that can be cleared
    public const string JumpSlot = nameof(JumpSlot); // the level is won: its racks hop away
    public const string TimeSlot_FlyStar = nameof(TimeSlot_FlyStar); // int, Vector3, bool?: stars of a rack emptied in time; whether they are counted
    public const string InsertUI_FlyStar = nameof(InsertUI_FlyStar); // int: stars out of a gift

    // ---- the display among its parts: clock, combo bar, boosters

    public const string AddTime = nameof(AddTime); // int?: seconds more, else a minute
    public const string ChangeMoveCount = nameof(ChangeMoveCount); // float: moves that are shown
    public const string UseFreezeProp = nameof(UseFreezeProp); // true: for nothing. Without it the player pays
    public const string CheckPropTip = nameof(CheckPropTip); // which booster would help now?
    public const string ShowHintTip = nameof(ShowHintTip); // point at hint or wand
    public const string ShowRefreshTip = nameof(ShowRefreshTip); // point at the refresh booster
    public const string ResetHintTip = "HintTip"; // enough of that; the play field says it with a move
    public const string ResetRefreshTip = nameof(ResetRefreshTip); // likewise
    public const string ResetWhiteTip = nameof(ResetWhiteTip); // likewise, of the set that is shown
    public const string ChangeTipAttachUI = nameof(ChangeTipAttachUI); // _, IReadOnlyList<Vector2> or Vector2: the hand moves there
    public const string COMBO_TRIGGERED = nameof(COMBO_TRIGGERED); // int: length of the combo
    public const string FLY_STAR = nameof(FLY_STAR); // int, Vector3: length of the combo whose stars fly, and from where
    public const string StopComboFill = nameof(StopComboFill); // the time of the combo stands
    public const string ResumeComboFill = nameof(ResumeComboFill); // it runs again
    public const string TimeToStar = nameof(TimeToStar); // what is left of the time turns into stars
    public const string SetChampionStar = nameof(SetChampionStar); // int: stars of this level, for the duel

    // ---- camera and look of the field

    public const string SetCameraPos = nameof(SetCameraPos); // CameraPos: it glides there
    public const string SetCameraPos_Direct = "SetCameraPosDirect"; // CameraPos: it stands there at once
    public const string SlotParentScale = nameof(SlotParentScale); // Action?: the racks bounce; what comes afterwards
    public const string ShowShopModel = nameof(ShowShopModel); // bool: the theme shop stands there in the place of the level
    public const string OnChangeWall = nameof(OnChangeWall); // int: the picture of the new one, as for all that follow
    public const string OnChangeFloor = nameof(OnChangeFloor); // int
    public const string OnChangeSlot = "OnChangeMat"; // int
    public const string OnChangeBase = nameof(OnChangeBase); // int
    public const string OnChangeEffect = nameof(OnChangeEffect); // int
    public const string OnChangeWidget = nameof(OnChangeWidget); // int[]: signs of the racks

    // ---- menu and its pages

    public const string InitMainLevel = nameof(InitMainLevel); // the player's record is there
    public const string MainMenuStart = nameof(MainMenuStart); // play the next level
    public const string ChangeTag = nameof(ChangeTag); // TagType: turn to this page
    public const string SetMainVisible = nameof(SetMainVisible); // bool
    public const string ShowGamePlay = nameof(ShowGamePlay); // bool: the bars of the display are seen
    public const string ClosePropTipUI = nameof(ClosePropTipUI); // bool: whether the notice of a new booster hides
    public const string ShopCloseOther = nameof(ShopCloseOther); // bool: whether all that lies beside a shop hides
    public const string OnCoinChange = nameof(OnCoinChange); // coins, boosters or rewards have changed: whoever shows them looks again
    public const string OnChangeArea = nameof(OnChangeArea); // the player has another name
    public const string REDCHANGE = nameof(REDCHANGE); // so has the piggy bank
    public const string DrawMoney = nameof(DrawMoney); // the piggy bank breaks, if it is to be seen
    public const string CloseCommonRewardUI = nameof(CloseCommonRewardUI); // a prize was seen and taken
    public const string BuyModelShopItem = nameof(BuyModelShopItem); // one offer was bought, which changes the others
    public const string RefreshSkinSelect = "RefreshSelect"; // SkinComboConfig?: the theme that is looked at
    public const string TryBuyTheme = nameof(TryBuyTheme); // ClothStoreItem: the card whose button was pressed

    // ---- events

    public const string ISSTARTOPEN = nameof(ISSTARTOPEN); // the star race has changed: its button looks again
    public const string LIGHTINIT = nameof(LIGHTINIT); // likewise the short one
    public const string OPENEACIBTN = nameof(OPENEACIBTN); // ActivitySystem: one begins
    public const string CLOSEACIBTN = nameof(CLOSEACIBTN); // ActivitySystem: one ends
    public const string SetBarrierBtn = nameof(SetBarrierBtn); // bool: whether the car race is on
    public const string SetStarXBtn = nameof(SetStarXBtn); // bool: whether the star exchange is on
    public const string Receive_ContinuousExchange_Prop = nameof(Receive_ContinuousExchange_Prop); // a gift of the chain was taken
    public const string INITRANK = nameof(INITRANK); // ActivitySystem, GetRankinglRequestData: a ranking has arrived
    public const string FRISTSHOWRANK = nameof(FRISTSHOWRANK); // ActivitySystem: the player has joined this race
    public const string REBUBBLE = nameof(REBUBBLE); // a list is dragged: speech bubbles go
    public const string BarrierRoom = nameof(BarrierRoom); // who is in the car race has changed
    public const string RequestRankBack = nameof(RequestRankBack); // GetRankQueryResponseData: the ranking of the season
}
