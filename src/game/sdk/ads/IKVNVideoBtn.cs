namespace GameFrame;

public enum BtnState
{
    Hide = 0,

    /// <summary>There, but no video is ready.</summary>
    ActiveNotClick = 1,
    Active = 2,
}

/// <summary>What reports know of a button so far.</summary>
public enum BtnReportState { None = 0, Create = 1, Ready = 2 }

/// <summary>A button that the platform's news about videos concern.</summary>
public interface IKVNVideoBtn
{
    void SetButtonState(BtnState state);
    void VideoBtnShow(bool shown);
}
