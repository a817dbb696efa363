namespace GameFrame;

/// <summary>A button that plays a video before it does what it promises.</summary>
public sealed class UIVideoBtn : Button
{
    public int videoID;
}
