namespace Varnlake;

/// <summary>How a race is run.</summary>
public sealed class ActSystemConfig : BaseConfig
{
    public int Id;
    public string name = "";

    /// <summary>Players in a room, and minutes.</summary>
    public int CompetitionRoomSize, CompetitionDuration;

    /// <summary>1: whoever is done may join again at once.</summary>
    public int CanRepeatParticipation;
    public int[] OpenConditionType = [];
    public List<ListArrayInt> OpenConditionParam = [];
    public int ScoreType;

    public override object UniqueID => Id;
}
