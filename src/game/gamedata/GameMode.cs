using System.Text.Json;

namespace Varnlake;

/// <summary>
/// The player's progress, purse, boosters and settings. What is written here is kept with the next save, unless it says that it
/// saves.
/// </summary>
[ModelRegister("Varnlake")]
public sealed partial class GameMode : RecordMode<GameData>
{
    protected override string OldKey => "GameModel";

    public override void UpdateDataCallBack(string text)
    {
        base.UpdateDataCallBack(text);
        // There is no menu for such a player.
        if (Data.level != Possible(Data.level)) throw new InvalidDataException($"There is no level {Data.level}.");
        (Data.hardLevel, Data.stepLevel, Data.championLevel) =
            (Possible(Data.hardLevel), Possible(Data.stepLevel), Possible(Data.championLevel));
        // In older versions it began with one.
        Data.levelSeasonTotal = Math.Min(Data.levelSeasonTotal, Data.level - 1);
        foreach (var prop in Enum.GetValues<PropType>()) GetPropData(prop);
        Data.EditorDeviceId ??= Guid.NewGuid().ToString("N");
        if (Data.wonMode != "") LeaveWonLevel();
        FindWonStars();
        Tell(GameEvent.InitMainLevel);
        Tell(GameEvent.OnCoinChange);
    }

    protected internal override void Check(string text)
    {
        if (JsonText.ReadObject<GameData>(text) is { } data && (data.level != Possible(data.level) || data.propList.Contains(null!)))
            throw new JsonException("No player can have come there.");
    }

    /// <summary>Levels, and then stars. A level that is won counts before the player has gone on from it.</summary>
    protected internal override long ProgressOf(string text)
    {
        if (text == "" || JsonText.ReadObject<GameData>(text) is not { } data) return 0;
        var level = data.level + (data.wonMode == NormalMode ? 1 : 0);
        return level * 1_000_000L + Math.Clamp(data.star, 0, 999_999);
    }

    /// <summary>
    /// Whatever a player wins or buys shows here. Hints that were given don't count, nor does what begins anew each day. A level that is won
    /// counts as left, for the next start does that by itself.
    /// </summary>
    protected internal override string PlayedIn(string text)
    {
        if (JsonText.ReadObject<GameData>(text) is not { } data) return "";
        return string.Join(' ',
        [
            Next(data.level, NormalMode), Next(data.hardLevel, HardMode), Next(data.stepLevel, StepMode), Next(data.championLevel, ChampionMode),
            data.star + data.wonStars, data.coin, .. data.propList.Where(prop => prop.count > 0).Select(prop => $"{prop.type}:{prop.count}"),
        ]);
        int Next(int level, string mode) => data.wonMode == mode ? level + 1 : level;
    }

    /// <summary>Nobody has come any further, nor begun below the first.</summary>
    static int Possible(int level) => Math.Clamp(level, 1, 1_000_000);

    /// <summary>A listener that fails says nothing about the record, which would be put aside.</summary>
    static void Tell(string message)
    {
        try { MsgDispatcher.SendMessage(message); }
        catch (Exception error) { Engine.Current.Failures.Report(error, message); }
    }

    // ---- progress

    /// <summary>Saves.</summary>
    public int Level { get => Data.level; set { Data.level = value; OnSave(); } }
    public int OldLevel { get => Data.oldLevel; set => Data.oldLevel = value; }
    public int HardLevel { get => Data.hardLevel; set => Data.hardLevel = value; }
    public int StepLevel { get => Data.stepLevel; set => Data.stepLevel = value; }
    public int ChampionLevel { get => Data.championLevel; set => Data.championLevel = value; }

    /// <summary>Battles won in the tournament that is on, and those for which a prize waits; <see cref="NoRun"/> for neither.</summary>
    public int ChampionAddLevel { get => Data.championAddLevel; set => Data.championAddLevel = value; }
    public int ChampionRewardLevel { get => Data.championRewardLevel; set => Data.championRewardLevel = value; }
    public const int NoRun = -1;

    /// <summary>The next battle has been lost, or left after the first move. To play it again costs some coins.</summary>
    public bool IsBattleLost { get => Data.championLost; set => Data.championLost = value; }

    public DateTime ChampionTime { get => Data.championTime; set => Data.championTime = value; }
    public bool HasEnterChampion { get => Data.hasEnterChampion; set => Data.hasEnterChampion = value; }
    public bool HasEnterStep { get => Data.hasEnterStep; set => Data.hasEnterStep = value; }

    /// <summary>The player has been told what the clock of a rack is for.</summary>
    public bool timeSlotTip { get => Data.timeSlotTip; set => Data.timeSlotTip = value; }

    /// <summary>… and what the sign of one with a shutter says.</summary>
    public bool shutterTip { get => Data.shutterTip; set => Data.shutterTip = value; }
    public bool keptTip { get => Data.keptTip; set => Data.keptTip = value; }

    /// <summary>… and that a show opens a locked rack.</summary>
    public bool chainShowTip { get => Data.chainShowTip; set => Data.chainShowTip = value; }

    /// <summary>… and that a counted move can be taken back.</summary>
    public bool takeBackTip { get => Data.takeBackTip; set => Data.takeBackTip = value; }
    public int CountedLevels { get => Data.countedLevels; set => Data.countedLevels = value; }

    public int WinsUntilBonus { get => Data.winsUntilBonus; set => Data.winsUntilBonus = value; }

    /// <summary>Saves.</summary>
    public int LevelSeasontotal { get => Data.levelSeasonTotal; set { Data.levelSeasonTotal = value; OnSave(); } }

    /// <summary>Saves.</summary>
    public int StarSeasonTotal { get => Data.starSeasonTotal; set { Data.starSeasonTotal = value; OnSave(); } }

    /// <summary>One for each stage of the tournament.</summary>
    public List<int> ChampionAreaList =>
        Data.championAreaList is { Count: > 2 } areas ? areas : Data.championAreaList = [0, 0, 0, 0, 0];

    // ---- settings and what has been shown

    public bool Voice { get => Data.voice; set { Data.voice = value; OnSave(); } }
    public bool Vibrates { get => Data.vibrates; set { Data.vibrates = value; OnSave(); } }
    public bool Music { get => Data.music; set { Data.music = value; OnSave(); } }
    public bool Evaluate { get => Data.evaluate; set => Data.evaluate = value; }
    public bool FirstOpen { get => Data.firstOpen; set => Data.firstOpen = value; }
    public long InsertCD { get => Data.insertCD; set => Data.insertCD = value; }

    /// <summary>Tells the player from all others, whatever device he plays on.</summary>
    internal string Id => Data.EditorDeviceId ?? "";

    /// <summary>The platform's name for it; where that has none, one that came with the record.</summary>
    public string DeviceId => AppInfoManager.Instance.GetDeviceId() is { Length: > 0 } id ? id : Data.EditorDeviceId!;

    /// <summary>The name that others see.</summary>
    public string? Solename
    {
        get => Data.solename;
        set
        {
            Data.solename = value;
            if (value != null) Ranking.LocalPerson.name = value;
        }
    }

    // ---- of this run only

    /// <summary>What windows show once in a run.</summary>
    public bool FirstIn = true, FirstLogin = true;
    public bool useLid = true, isFreezing, magnetTip, addTimeTip, addStarTip;

    /// <summary>The kind of the last advert.</summary>
    public int lastADType;

    /// <summary>The hard grade for which the level was built.</summary>
    public int calcHardGrade;

    /// <summary>After a win the way leads home.</summary>
    public bool WinBackHome;
    public bool IsWinShowInterest = true;

    /// <summary>Levels in a row before which boosters were offered, and none was wanted.</summary>
    public int offersDeclined;

    /// <summary>The scale of the racks in the level.</summary>
    public float MultiScale = 1;

    /// <summary>On the screen: the corners between which racks may stand, and those of the wall.</summary>
    public Vector3[] GameArea = new Vector3[4], GameWall = new Vector3[4];
}
