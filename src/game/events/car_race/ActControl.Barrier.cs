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

    /// <summary>
    /// Nobody may have answered when the race began: the server still knows the room before, in which somebody has won. Older versions
    /// could also lose the player himself, who would never have come to the end.
    /// </summary>
    public void barrierInfoRequest(ActivitySystem system)
    {
        if (!Events.IsBarrierRacing || IsRoomComing) return;
        var racers = Events.BarrierPlayerList;
        if (racers.Exists(racer => racer.robotGrade == RobotGrade.Hard) || !racers.Exists(racer => racer.isPlayer)) barrierStartRequest(system);
        else Server.barrierInfoRequest((int)ActivitySystem.Barrier);
    }

    public void barrierStartResponse(string reply)
    {
        roomAsked = null;
        if (Read<BarrierStartResponse>(reply) is not { data: { } room } answer) return;
        // Nobody waits for a slow answer before the first level.
        Fill(room.playerList, answer.playerIndex, OwnLevel, racer => (racer.name, racer.country, 0));
    }

    public void barrierInfoResponse(string reply)
    {
        if (IsRoomComing || Read<BarrierInfoResponse>(reply) is not { data: { } room }) return;
        Fill(room.list, room.playerIndex, OwnLevel, racer => (racer.name, racer.country, racer.score));
    }

    public void barrierScoreResponse(string reply) { }

    static int OwnLevel => Events.BarrierPlayerList.LastOrDefault(racer => racer.isPlayer)?.currentLevel ?? 0;

    /// <summary>A room without the player would never let him reach the end. Empty places are left out.</summary>
    /// <param name="own">The player's levels, which are counted here.</param>
    /// <param name="read">Name, flag and levels of somebody.</param>
    static void Fill<T>(List<T> racers, int player, int own, Func<T, (string Name, int Area, int Level)> read) where T : class
    {
        var room = new List<BarrierPlayer>();
        for (var i = 0; i < racers.Count; i++)
        {
            if (racers[i] is not { } racer) continue;
            var (name, area, level) = read(racer);
            room.Add(new() { name = name ?? "", area = area, currentLevel = i == player ? own : level, isPlayer = i == player });
        }
        if (room.Exists(racer => racer.isPlayer)) Events.BarrierPlayerList = room;
    }
}
