namespace Varnlake;

/// <summary>Moments at which an advert may come.</summary>
public enum NOTFICTION
{
    Level_Win_Next = 1,
    Level_Win_Home = 2,
    Level_Fail_Restart = 3,
    Level_Fail_Home = 4,
    Level_Pause_Home = 5,
    Level_Pause_Close = 6,
    Level_Pause_Continue = 7,
    Level_Pause_Restart = 8,
    InsertProp_Get = 9,
    BuyHp_Home = 10,
    Insert_Time = 11,
}

/// <summary>Hears of the moments at which an advert may come.</summary>
public sealed class InsertManager : BaseOfInstance<InsertManager>
{
    /// <summary>Tells everybody who listens for it by its name.</summary>
    public void CallEvent(NOTFICTION moment) => MsgDispatcher.SendMessage(moment.ToString());
}
