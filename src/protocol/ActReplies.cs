namespace Varnlake;

// What the activity server tells. Times are moments, in Unix milliseconds.

public sealed class GetSeverTimeRequestData : IResponseData
{
    public sealed class Data
    {
        public long nowTime;
    }

    public Data data = new();
}

/// <summary>The player is in a race for stars.</summary>
public sealed class GetStartStarLvRequestData : IResponseData
{
    /// <summary>The player was in it already.</summary>
    public const int HasJoined = 5011;

    public sealed class Data
    {
        public long competitionEndTime;
        public List<string> nameList = [];
        public List<serverPlayer> playerList = [];
    }

    public sealed class serverPlayer
    {
        public string name = "";
        public int country;
    }

    public Data data = new();
}

/// <summary>Where the player stands in a race for stars.</summary>
public sealed class GetRankinglRequestData : IResponseData
{
    public sealed class Data
    {
        public int score = 1, no = 1;
        public long competitionEndTime;
        public List<Entry> list = [];
    }

    public sealed class Entry
    {
        public string name = "";
        public int score = 1, no = 1;

        /// <summary>The flag.</summary>
        public int country = 1;
    }

    public int no = 1;
    public Data data = new();
}

/// <summary>A page of the ranking of all players in this season.</summary>
public sealed class GetRankQueryResponseData : IResponseData
{
    public sealed class Data
    {
        /// <summary>Which ranking was asked for, a <see cref="RankType"/>; 0 from a server that doesn't tell.</summary>
        public int id;
        public long endTime;
        public int PlayerNo, playerScore;
        public List<Entry> list = [];
    }

    public sealed class Entry
    {
        public string name = "";
        public int score = 1, no = 1;

        /// <summary>The flag; -1 from a server that doesn't tell.</summary>
        public int country = -1;
    }

    public Data data = new();
}

// ---- the car race

/// <summary>The room that the player has come into.</summary>
public sealed class BarrierStartResponse : IResponseData
{
    /// <summary>Which one of the list is the player.</summary>
    public int playerIndex;
    public BarrierPlayerData? data;
}

public sealed class BarrierPlayerData
{
    public long competitionEndTime;
    public List<BarrierOnePlayer> playerList = [];
}

public sealed class BarrierOnePlayer
{
    public string name = "";
    public int country;
}

public sealed class BarrierScoreResponse : IResponseData;

/// <summary>How far everybody in the room has come.</summary>
public sealed class BarrierInfoResponse : IResponseData
{
    public BarrierInfoData? data;
}

public sealed class BarrierInfoData
{
    /// <summary>Whoever has won so many is through.</summary>
    public const int Levels = 10;

    public bool isFinish;
    public int playerIndex;
    public int[] winnerIndexs = [];
    public List<BarrierOneInfo> list = [];
}

public sealed class BarrierOneInfo
{
    public string name = "";
    public int country;

    /// <summary>Levels won.</summary>
    public int score;
}
