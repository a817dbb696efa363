namespace GameFrame;

/// <summary>A time in which what is earned offline is multiplied.</summary>
public sealed class OfflineAdd
{
    public int starTime;
    public int endTime;
    public int multiple;
}
