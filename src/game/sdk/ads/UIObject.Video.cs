namespace GameFrame;

public abstract partial class UIObject
{
    /// <summary>For a video that was watched to its end. The button makes its own sound.</summary>
    protected internal static void OnVideo(UIVideoBtn button, Action action) => button.AddVideoPlayCallBack(isWatched =>
    {
        if (isWatched) action();
    });
}
