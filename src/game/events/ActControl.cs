namespace Varnlake;

/// <summary>The events that run by the server's clock, and all that is said with the server about them.</summary>
public sealed partial class ActControl : ControlBase<ActControl>, IControl
{
    /// <summary>As milliseconds; dates end soon after it.</summary>
    const long Year9000 = 221_845_392_000_000;

    const int DaysOfFirstPlan = 7;

    ActTransmotter? transmitter;

    /// <summary>The way to the server. A build without one has it, too: nothing comes back from there.</summary>
    ActTransmotter Server => transmitter ?? Connect();

    public bool ActiveUpdate { get; set; }

    public void OnInit()
    {
        if (Events.DownLoadTime.Year == DateTime.UnixEpoch.Year) Events.DownLoadTime = TimeData.GetNowDateTime();
        if ((TimeData.GetNowDateTime() - Events.DownLoadTime).TotalDays > DaysOfFirstPlan) Tables.ReadDailyActivity_2();
        Events.StrFristOpen = false;
        // By the time the menu opens it is known, and events are there at once.
        ToServer_SendTime();
    }

    public void Updata(float elapse, float realElapse) { }
    public void OnDispose() { }

    ActTransmotter Connect()
    {
        var root = ServerConst.GetServersRootURL();
        CLog.Warning(root + ":url--");
        transmitter = HttpManager.Instance.CreateTransmotter<ActTransmotter>(root);
        transmitter.InitProtocol();
        return transmitter;
    }

    // ---- the time

    /// <summary>Whole days since the server was last heard in an earlier run; -1 when it never was.</summary>
    public int LeaveTime { get; private set; }

    public void ToServer_SendTime() => Server.RequestServerTime();

    public void ToClient_SendTimeRequestData(string reply)
    {
        if (Read<GetSeverTimeRequestData>(reply) is { } answer) OnServerTime(answer.data.nowTime);
    }

    /// <summary>Some calendar has it; 0 stands for none.</summary>
    internal static bool IsTime(long time) => time is >= 0 and < Year9000;

    /// <param name="time">Of the server, in Unix milliseconds. One that no calendar has says nothing.</param>
    public void OnServerTime(long time)
    {
        if (time == 0 || !IsTime(time)) return;
        serverTime = time;
        TimeData.ReceiveServerTime(time);
        LeaveTime = TimeData.GetLeaveTime();
        if (time < Events.LastTime) EndRacesEarlier();
        (Events.LastTime, Events.TimeDifference) = (time, timeDifference);
        CheckStarEndActive();
    }

    /// <summary>None unless the server has done what it was asked for.</summary>
    static T? Read<T>(string reply) where T : IResponseData =>
        BaseHttpNetTransmitter.ReadReply<T>(reply) is { code: IResponseData.Success } good ? good : null;
}
