namespace GameFrame;

public enum TransitionAnimaType { None = 0, Show = 1, Hide = 2 }

/// <summary>
/// A black cover over everything, for changes of scene: <see cref="Hide"/> draws it and <see cref="Show"/> takes it away. It
/// takes all touches while it is there.
/// </summary>
public sealed class TransitionAnima : Component
{
    const double Duration = 0.5;
    const int AboveAll = 9999;

    static ref TransitionAnima? instance => ref RunningGame.Slot<TransitionAnima>();

    TransitionAnimaType type;
    Image cover = null!;
    HitTester blocker = null!;
    Tween? fade;
    Action? afterFade;

    public static TransitionAnima I => instance.Exists() ? instance : instance = Make();

    /// <summary>From black to the scene. Asked for again, it calls back at once.</summary>
    public void Show(Action? onDone = null) => Change(TransitionAnimaType.Show, onDone);

    /// <summary>From the scene to black, where it stays. Asked for again, it calls back at once.</summary>
    public void Hide(Action? onDone = null) => Change(TransitionAnimaType.Hide, onDone);

    static TransitionAnima Make()
    {
        var root = new RectNode("TransitionAnimaView");
        Engine.Current.Scenes.Keep(root);
        root.Add(new Canvas { Kind = CanvasKind.Overlay, Order = AboveAll });
        var child = new RectNode("imgObj", root) { Size = new Vector2(4000) };
        return root.Add(new TransitionAnima
        {
            blocker = child.Add<HitTester>(),
            cover = child.Add(new Image { Color = Color.Clear }),
        });
    }

    void Change(TransitionAnimaType to, Action? onDone)
    {
        if (type == to) onDone?.Invoke();
        else
        {
            type = to;
            Fade(to == TransitionAnimaType.Show, onDone);
        }
    }

    void Fade(bool show, Action? onDone)
    {
        var isUnderWay = fade is { IsRunning: true };
        fade?.Stop();
        var interrupted = isUnderWay ? afterFade : null;
        afterFade = onDone;
        blocker.Enabled = cover.Enabled = true;
        if (!isUnderWay) cover.Color = Color.Black.WithAlpha(show ? 1 : 0);
        var mine = cover.FadeTo(show ? 0 : 1, Duration).RealTime();
        fade = mine.Then(() => End(mine, show));
        // Whoever waits for the fade that ends here must not wait for ever.
        interrupted?.Invoke();
    }

    void End(Tween mine, bool show)
    {
        try
        {
            afterFade?.Invoke();
        }
        finally
        {
            // What came next may have drawn the cover again.
            if (show && fade == mine) blocker.Enabled = cover.Enabled = false;
        }
    }
}
