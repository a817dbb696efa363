namespace Varnlake;

/// <summary>Where the player stands in a race, as the activity server tells it.</summary>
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
