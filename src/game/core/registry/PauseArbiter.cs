namespace GameFrame;

public enum PauseState { Normal = 0, Pause = 1 }

/// <summary>Who can pause the game. The later in the list, the stronger.</summary>
public enum PauseSource { AppFocus = 0, AppPause = 1, ActiveTriggerPause = 2 }

/// <summary>Between those who want the game to stand and to go on: nobody lifts a pause that a stronger one holds.</summary>
sealed class PauseArbiter
{
    PauseSource source;

    public PauseState State { get; private set; }

    public void Ask(bool pause, PauseSource by)
    {
        if (pause) Pause(by);
        else Resume(by);
    }

    void Pause(PauseSource by)
    {
        if (State == PauseState.Pause)
        {
            if (by > source) source = by;
            return;
        }
        State = PauseState.Pause;
        source = by;
        Tell(true);
    }

    void Resume(PauseSource by)
    {
        if (State == PauseState.Normal || by < source) return;
        State = PauseState.Normal;
        CLog.DefaultLog(by == source
            ? $"GamePause：游戏继续  来源[{by}]"
            : $"GamePause：被更高优先级来源解除暂停  来源[{by}]  当前状态来源[{source}]");
        Tell(false);
    }

    void Tell(bool paused) => MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, paused, source);
}
