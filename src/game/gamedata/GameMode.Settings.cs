namespace Varnlake;

/// <summary>Settings of the game as its windows ask for them, and the difficulty, which grows for those who win.</summary>
partial class GameMode
{
    int hardGradeWins;

    public bool IsIOS => MyCustomTool.Instance is { IsIOS: true };
    public int ScreenWidth => (int)Engine.Current.Screen.Width;
    public bool HideVideoBtn => !SDKOpenFunction.AdsVideo.IsOpen();

    // ---- switches

    public bool HasShop => Settings.HasShop == 1;
    public bool OpenSkinShop => Settings.OpenSkinShop == 1;
    public bool OpenModelGift => Settings.OpenModelGift == 1;
    public bool ChampionOpen => Settings.ChampionOpen == 1;
    public bool ChampionReviveADOpen => Settings.ChampionReviveADOpen == 1;
    public bool ReviveADOpen => Settings.ReviveADOpen == 1;
    public bool IsStepOpen => Settings.StepOpen == 1;
    public bool IsCollectOpen => Settings.CollectOpen == 1 && Level > CollectStartLevel;
    public bool IsPigAD => Settings.IsPigAD == 1;
    public bool IsChina => Settings.IsChina == 1;
    public bool IsChristmas => Settings.IsChristmas == 1;
    public bool LocalServer => Settings.LocalServer == 1;

    /// <summary>Without a server that other computers can reach, an account brings nothing.</summary>
    public bool LoginOpen => Settings.LoginOpen == 1 && ServerConst.ServerMyRootURL_Login_2 != "";
    public bool RemoveHardInsert => Settings.RemoveHardInsert == 1;
    public bool SetRetrive_1 => Settings.SetRetrive_1 == 1;
    public bool SetRetrive_2 => Settings.SetRetrive_2 == 1;

    // ---- how racks behave

    public bool CloseLid => Settings.CloseLid == 1;
    public bool MatchBack => Settings.MatchBack == 1;
    public bool EmptyBack => Settings.EmptyBack == 1;
    public bool ModelExchange => Settings.ModelExchange == 1;
    public bool JumpSlot => GetDesignMode() && Settings.JumpSlot == 1 && CurrentLevelConfig is { slotMove: 0, slotFall: 0 };
    public float SlotSpeed => (float)Settings.SlotSpeed;

    // ---- numbers

    public int ADSort => Settings.ADSort;
    public int WinUIType => Settings.WinUIType;
    public int ExtraBannerHigh => Settings.ExtraBannerHigh;
    public int BackHomeLimit => Settings.BackHomeLimit;
    public int InsertInterval => Settings.InsertInterval;
    public int WhiteTipCD => Settings.WhiteTipCD;
    public int VibrateMatch => Settings.VibrateMatch;
    public int VibrateLid => Settings.VibrateLid;
    public int VibrateTip => Settings.VibrateTip;
    public int TimeToStarFactor => Settings.TimeToStarFactor;
    public int StepToStarFactor => Settings.StepToStarFactor;
    public int TimeSlotReward => Settings.TimeSlotReward;
    public int TimeSlotDuration => Settings.TimeSlotDuration;
    public int TimeSlotRevive => Settings.TimeSlotRevive;

    /// <summary>Seconds until the way out of a defeat is shown. Nobody waits for ever.</summary>
    public int TimeSlotCloseFail => Math.Clamp(Settings.TimeSlotCloseFail, 0, 10);
    public int PigADCount => Settings.PigADCount;
    public int SkinPrice => Settings.SkinPrice;
    public int SkinADPrice => Settings.SkinADPrice;
    public int ChampionPrice => Settings.ChampionPrice;
    public int ChampionRevivePrice => Settings.ChampionRevivePrice;
    public double ChampionHardLevelFactor => Settings.ChampionHardLevelFactor;

    // ---- levels from which something is there

    public int PreviousLevel => Settings.PreviousLevel;
    public int PreviewsADLevel => Settings.PreviousADLevel;
    public int BarrierLevel => Settings.BarrierLevel;
    public int StarXLevel => Settings.StarXLevel;
    public int CollectStartLevel => Settings.CollectStartLevel;
    public int CollectBgLevel => Settings.CollectBgLevel;
    public int StepStartLevel => GetDesignMode() ? Settings.StepStartLevel : 2;
    public int StepWinInsertLevel => Settings.StepWinInsertLevel;

    // ---- the hard grade: it grows with levels won without help, and a loss ends it

    public int HardGradeMax => Math.Max(0, Settings.HardGradeMax);
    public int HardGradeStartLevel { get => Settings.HardGradeStartLevel; set => Settings.HardGradeStartLevel = value; }

    public int HardGrade
    {
        get => Level < HardGradeStartLevel ? 0 : Data.hardGrade;
        set
        {
            if (Level >= HardGradeStartLevel) Data.hardGrade = Math.Clamp(value, 0, HardGradeMax);
        }
    }

    /// <summary>A level was won.</summary>
    public void CheckHardGrade()
    {
        if (CurrentLevelConfig.grade == -1) return;
        if (hasUseProp) ClearHardGrade();
        else if (++hardGradeWins == Settings.AddGradeLevel) (hardGradeWins, HardGrade) = (0, HardGrade + 1);
        hasUseProp = false;
    }

    /// <summary>A level was lost.</summary>
    public void ClearHardGrade() => (hardGradeWins, HardGrade) = (0, 0);

    // ---- the pace: opponents go by it

    /// <summary>What most people need for a set, in seconds.</summary>
    const float UsualPace = 7;

    /// <summary>Opponents are people, too.</summary>
    const float Quickest = 5.5f;

    /// <summary>How fast the player was in the last levels.</summary>
    public float SecondsOfSet => Data.secondsOfSet > 0 ? Math.Max(Quickest, Data.secondsOfSet) : UsualPace;

    /// <summary>A level was won. A single one changes little.</summary>
    public void LearnPace(int seconds, int sets)
    {
        const float Weight = .3f;
        if (seconds > 0 && sets > 0) Data.secondsOfSet = float.Lerp(SecondsOfSet, (float)seconds / sets, Weight);
    }
}
