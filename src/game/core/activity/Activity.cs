namespace GameFrame.Activity;

/// <summary>An activity that the player is in, and how far.</summary>
public sealed class Activity
{
    public string? ActivityText1, ActivityText2, ActivityText3;
    public int ProgressA, ProgressB;
}

/// <summary>Remembers the one activity that the player is in.</summary>
public sealed class ActivityManager
{
    public Activity? Current { get; private set; }

    public void EnterActivity(string text1, string text2, string text3, int progressA, int progressB) => EnterActivity(new Activity
    {
        ActivityText1 = text1,
        ActivityText2 = text2,
        ActivityText3 = text3,
        ProgressA = progressA,
        ProgressB = progressB,
    });

    public void EnterActivity(Activity activity) => Current = activity;

    public void ChangeProgress(int progressA, int progressB)
    {
        if (Current == null) CLog.Log("Activity:请先进入某个活动");
        else (Current.ProgressA, Current.ProgressB) = (progressA, progressB);
    }
}
