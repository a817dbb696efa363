using System.Collections;

namespace Awning;

// A player who follows a script, for tests and tools. Each act begins when the one before has ended.
public sealed partial class Input
{
    readonly Queue<IEnumerator> acts = [];
    Coroutine? player;

    /// <summary>Something of the script is still to come. Run frames until it isn't.</summary>
    public bool IsPlaying => player is { IsRunning: true } || waiting.Count > 0;

    public void MoveTo(float x, float y) => Play(Send(InputKind.PointerMoved, new Vector2(x, y)));
    public void Press(float x, float y) => Play(Send(InputKind.PointerPressed, new Vector2(x, y)));

    /// <summary>Where the pointer is.</summary>
    public void Release() => Play(Send(InputKind.PointerReleased, null));

    public void Click(float x, float y)
    {
        Press(x, y);
        Release();
    }

    /// <summary>In the middle of a rectangle, or of a model as the camera that shows it sees it.</summary>
    public void Click(Node node) => Play(ClickOn(node));

    /// <summary>Pressed at one point, moved evenly to the other in so many real seconds, released there.</summary>
    public void Drag(Vector2 from, Vector2 to, double seconds)
    {
        Press(from.X, from.Y);
        Play(Glide(from, to, seconds));
        Release();
    }

    public void Turn(float wheel) => Play(Send(new InputEvent(InputKind.Wheel, Amount: wheel)));

    public void Type(string text) => Play(Send(new InputEvent(InputKind.Text, Text: text)));

    public void Type(Key key) =>
        Play(Send(new InputEvent(InputKind.KeyDown, Key: key), new InputEvent(InputKind.KeyUp, Key: key)));

    void Play(IEnumerator act)
    {
        acts.Enqueue(act);
        if (player is not { IsRunning: true }) player = engine.Coroutines.Start(PlayAll());
    }

    IEnumerator PlayAll()
    {
        while (acts.TryDequeue(out var act))
            while (act.MoveNext()) yield return act.Current;
    }

    IEnumerator Send(params InputEvent[] those)
    {
        waiting.AddRange(those);
        yield break;
    }

    IEnumerator Send(InputKind kind, Vector2? at)
    {
        Push(new InputEvent(kind, at is { } point ? engine.Screen.ToWindow(point) : LastPixel));
        yield break;
    }

    IEnumerator ClickOn(Node node)
    {
        var at = engine.Screen.ToWindow(PlaceOf(node));
        return Send(new InputEvent(InputKind.PointerPressed, at), new InputEvent(InputKind.PointerReleased, at));
    }

    Vector2 PlaceOf(Node node)
    {
        if (node is RectNode rect) return rect.ToScreen(rect.Box.Center);
        var middle = node.Get<BoxCollider>()?.Bounds.Center ?? node.Position;
        foreach (var camera in engine.View.Cameras)
            if (camera.Shows(node.Layer) && camera.ToScreen(middle) is { Z: > 0 } at) return new Vector2(at.X, at.Y);
        throw new InvalidOperationException($"No camera shows '{node.Name}'.");
    }

    IEnumerator Glide(Vector2 from, Vector2 to, double seconds)
    {
        var start = engine.Clock.UnscaledTime;
        for (var t = 0.0; t < 1;)
        {
            yield return null;
            t = seconds <= 0 ? 1 : Math.Min(1, (engine.Clock.UnscaledTime - start) / seconds);
            Push(new InputEvent(InputKind.PointerMoved, engine.Screen.ToWindow(Vector2.Lerp(from, to, (float)t))));
        }
        yield return null;
    }

    /// <summary>Where the pointer will be when all that waits has been taken.</summary>
    Vector2 LastPixel
    {
        get
        {
            for (var i = waiting.Count - 1; i >= 0; i--)
                if (waiting[i].Kind is InputKind.PointerMoved or InputKind.PointerPressed or InputKind.PointerReleased)
                    return waiting[i].At;
            return pixel;
        }
    }
}
