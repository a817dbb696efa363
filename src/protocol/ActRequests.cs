namespace Varnlake;

// What is sent there. The player goes by the name of the device; systemId is an ActivitySystem, country a flag.

/// <summary>Asks for a place in a race.</summary>
public class SendStartStarLvRequestData : IRequesData
{
    public string? uid;
    public int systemId;
    public string? userName;
    public int country;
}

public class SendRankinglRequestData : IRequesData
{
    public string? uid;
    public int systemId;

    /// <summary>The last race is meant, which is over.</summary>
    public bool oldDataFlag;
}

/// <summary>Stars won since joining.</summary>
public class SendStarCountData : IRequesData
{
    public string? uid;
    public int systemId, score;
}

public sealed class SendBarrierStartRequestData : SendStartStarLvRequestData;

/// <summary>Levels won in the race.</summary>
public sealed class SendBarrierScoreRequestData : SendStarCountData
{
    /// <summary>Attempts that were lost meanwhile.</summary>
    public int lost;
}

public sealed class SendBarrierInfoRequestData : SendRankinglRequestData;

/// <summary>How far the player has come, in this season and ever.</summary>
public sealed class SendPlayerUpdateInfo : IRequesData
{
    public string? uid, userName;
    public int levelSeasonTotal, levelTotal, starSeasonTotal, starTotal;
}

/// <summary>Asks for a page of the season's ranking.</summary>
public sealed class SendQueryInfo : IRequesData
{
    public string? uid;

    /// <summary>A <see cref="RankType"/>.</summary>
    public int id;
    public int count, page;
    public bool oldDataFlag;
}

/// <summary>What a season's ranking counts.</summary>
public enum RankType { LevelRank = 1, StarRank = 2 }
