namespace Varnlake;

/// <summary>The settings of the game, one record. Switches are on at 1; prices are coins, times seconds.</summary>
public sealed class SetConfig : BaseConfig
{
    // ---- going on after a failure
    public int[] RevivePrice = [];
    public int ReviveADOpen;
    public int AddMoveCount;

    public double[] multiList = [];
    public int Evaluate, HasShop, IsChristmas;

    // ---- lives
    public int HpOpen, HpMax, HpSpeed, HpPrice, HpReduceLevel, HasHpAD;

    // ---- combos and stars
    public double[] COMBO_DURATION = [];
    public int MAX_COMBO, Combo_Create, Combo_Reward;
    public double[] ComboDic = [];
    public string[] ComboTxt = [];
    public int TimeToStarFactor, StepToStarFactor;

    /// <summary>How the player climbs in the ranking of this device, in threes: from this place on, at least, at most.</summary>
    public int[] RankSpeed = [];

    // ---- racks with a countdown
    public int TimeSlotReward, TimeSlotDuration, TimeSlotRevive, TimeSlotCloseFail;

    public int SkinPrice, SkinADPrice;
    public int VibrateMatch, VibrateError, VibrateLid, VibrateTip;
    public int WhiteTipCD;
    public int NotNewPopTime;

    // ---- coins for a video
    public double[] ADCoin = [];
    public int ADCoinCount, ADCoinTime;

    public int BackHomeLimit, ActiveHomeLimit;

    // ---- the piggy bank and what is offered beside it
    public int SavingPotOpen, DiscountOpen;
    public int PigAddCount, PigMax, PigStage;
    public float PigHideTime;
    public int IsPigAD, PigADCount;

    public int IsChina, HardAD, InsertInterval;

    // ---- levels that grow harder for those who win
    public int HardGradeStartLevel, HardGradeMax, AddGradeLevel;

    public int ADSort, ExtraBannerHigh;
    public int StarLevelOpen, LightningOpen;
    public int RemoveHardInsert, WinUIType;

    /// <summary>From this level on, the boosters are offered before it begins.</summary>
    public int PreviousLevel;
    public int PreviousADLevel;

    // ---- how racks behave
    public int CloseLid, JumpSlot, MatchBack, EmptyBack, ModelExchange;
    public int GameType;
    public double SlotSpeed;

    // ---- the tournament
    public int ChampionOpen;
    public double[] ChampionReward = [];
    public int ChampionPrice, ChampionRevivePrice, ChampionReviveADOpen, ChampionLevel, ChampionTime, ChampionAddTime;
    public double[] ChampionRobotStatus = [];
    public double ChampionHardLevelFactor;

    // ---- events, by the level they open at
    public int BarrierLevel, StarXLevel, TreasureLevel;
    public int StepOpen, StepStartLevel, StepWinInsertLevel;
    public int SuccessiveOpen, SuccessiveLevel;
    public double[] SuccessiveInfo = [];
    public int CollectOpen, CollectStartLevel, CollectBgLevel;

    public double[] Giftpush = [];
    public int OpeningActivities, LocalServer, FirstLoginCoin, OpenModelGift, OpenSkinShop, OpenRankLevel;
    public double[] Signin = [], Signin2 = [];
    public int SignLevel;
    public int BotTip, LoginOpen, SetRetrive_1, SetRetrive_2;
    public int IsInserCD, InserCD;
    public int IsDiscountGift, DiscountGiftADCount;

    public override object UniqueID => RevivePrice;
}
