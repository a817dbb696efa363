namespace Varnlake.Desktop;

/// <summary>Tells the game of another size of the window, and of its going down to the task bar.</summary>
sealed class WindowWatch : Component, IEachFrame, IAppEvents
{
    Vector2 size;

    [NotSaved] public required Action<string> Tell;

    protected override void OnCreated() => size = Engine.Screen.WindowSize;

    public void EachFrame()
    {
        if (size == Engine.Screen.WindowSize) return;
        size = Engine.Screen.WindowSize;
        Tell("notifyScreenSizeChanged");
    }

    public void OnPause(bool paused)
    {
        if (paused) Tell("applicationWillResignActive");
    }
}
