namespace Varnlake;

public enum StarOpenType { notjoin = 0, normal = 1, last = 2, hide = 3, getAward = 4 }

public enum LightningType { not = 0, notjoin = 1, normal = 2, endnotopenbox = 3, endopenbox = 4, frist = 5, close = 6 }

public enum RobotGrade { Easy = 0, Normal = 1, Hard = 2 }

/// <summary>Somebody in the room of a barrier race.</summary>
public sealed class BarrierPlayer
{
    public string name = "OtherPlayer";
    public bool isPlayer;
    public RobotGrade robotGrade;

    /// <summary>Levels won in the race, and the place that makes; 0 is the first.</summary>
    public int currentLevel, rank;

    /// <summary>The flag.</summary>
    public int area;
}

/// <summary>
/// What is kept of lives, boosters and events between two runs. Times are those of the device or of the server, as
/// <see cref="TimeData.GetNowDateTime"/> gives them; events end in milliseconds of the server.
/// </summary>
public sealed class ActivityData
{
    // ---- the star race, its chests and the exchange of stars

    public int starBoxID = -1, starXID;
    public DateTime starXTime;

    // ---- collecting

    public int collectID;
    public DateTime collectTime;

    /// <summary>All that are held, and those that the menu has not shown yet.</summary>
    public int collectCount, collectCount_Just;

    // ---- the races

    public string gameDayInterval = "";
    public GetRankinglRequestData rankdata = new();

    /// <summary>By the server, and by the plan of the week.</summary>
    public long starEndTime, lightEndTime, starAEndTime, lightAEndTime;
    public bool isOpen, strFristOpen;
    public StarOpenType starOpenType;
    public int giftBagState;

    /// <summary>The player's stars on joining.</summary>
    public int activStarCount, activLightCount;
    public int light_no;
    public LightningType isOpenLightning, lightningState = LightningType.notjoin;
    public string starNode = "", lightningNode = "";
    public long lastTime;
    public bool isBarrierRacing;
    public DateTime barrierStartTime = Never;
    public int barrierStartLevel;
    public List<BarrierPlayer> barrierPlayerList = [];
    public DateTime downLoadTime = DateTime.UnixEpoch, continuousExchangeTime;
    public long timeDifference;

    // ---- lives and boosters

    public int hp = 5;
    public DateTime lastRecoverTime = TimeData.GetNowDateTime();
    public DateTime InfiniteHpTime = Never;
    public DateTime propTime_Magnet = Never, propTime_AddTime = Never, propTime_AddStar = Never;

    // ---- the streak, and counts of a lifetime

    public int successiveLevel, allPropCount, allFailCount;

    static DateTime Never => new(2000, 1, 1);
}
