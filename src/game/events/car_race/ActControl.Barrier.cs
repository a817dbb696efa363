namespace Varnlake;

/// <summary>The car race, whose room the server fills.</summary>
partial class ActControl
{
    /// <summary>When a new room was asked for; none once it is there.</summary>
    double? roomAsked;

    /// <summary>What is said of the old room meanwhile comes too late.</summary>
    bool IsRoomComing => Engine.Current.Clock.RealTime - roomAsked < WebRequestManager.Instance.Timeout;

    public void barrierStartRequest(ActivitySystem system)
    {
        roomAsked = Engine.Current.Clock.RealTime;
        Server.barrierStartRequest((int)ActivitySystem.Barrier);
    }

    public void barrierScoreRequest(ActivitySystem system)
    {
        if (Events.IsBarrierRaceOpen || Events.IsBarrierRacing) Server.barrierScoreRequest((int)ActivitySystem.Barrier);
    }

    /// <summary>Nobody may have answered when the race began: the server still knows the room before, in which somebody has won.</summary>
    public void barrierInfoRequest(ActivitySystem system)
    {
        if (!Events.IsBarrierRacing || IsRoomComing) return;
        if (Events.BarrierPlayerList.Exists(racer => racer.robotGrade == RobotGrade.Hard)) barrierStartRequest(system);
        else Server.barrierInfoRequest((int)ActivitySystem.Barrier);
    }

    public void barrierStartResponse(string reply)
    {
        roomAsked = null;
        if (Read<BarrierStartResponse>(reply) is not { data: { } room } answer) return;
        // Nobody waits for a slow answer before the first level.
        var own = OwnLevel;
        Fill(room.playerList.Select((racer, i) => Racer(racer.name, racer.country, i == answer.playerIndex ? own : 0, i == answer.playerIndex)));
    }

    public void barrierInfoResponse(string reply)
    {
        if (IsRoomComing || Read<BarrierInfoResponse>(reply) is not { data: { } room }) return;
        // The player's own levels are counted here.
        var own = OwnLevel;
        Fill(room.list.Select((racer, i) => Racer(racer.name, racer.country, i == room.playerIndex ? own : racer.score, i == room.playerIndex)));
    }

    public void barrierScoreResponse(string reply) { }

    static int OwnLevel => Events.BarrierPlayerList.LastOrDefault(racer => racer.isPlayer)?.currentLevel ?? 0;

    static BarrierPlayer Racer(string name, int area, int level, bool isPlayer) =>
        new() { name = name, area = area, currentLevel = level, isPlayer = isPlayer };

    /// <summary>A room without the player would never let him reach the end.</summary>
    static void Fill(IEnumerable<BarrierPlayer> racers)
    {
        var room = racers.ToList();
        if (room.Exists(racer => racer.isPlayer)) Events.BarrierPlayerList = room;
    }
}
