namespace Awning;

/// <summary>
/// Plays a clip on its node, on game time unless told otherwise: from the beginning whenever the node is activated.
/// Switching the component itself off freezes it, switching it on again lets it go on.
/// </summary>
public sealed class ClipAnimator : Component, IEachFrame
{
    /// <summary>Goes on while the game stands.</summary>
    public bool UsesRealTime;

    [Saved] MotionClip? clip;
    Node?[] targets = [];
    float time;
    bool isAsleep = true;

    public MotionClip? Clip
    {
        get => clip;
        set
        {
            Alive();
            clip = value;
            Restart();
        }
    }

    /// <summary>Seconds into the clip.</summary>
    public float Time
    {
        get => time;
        set
        {
            time = value;
            if (IsAttached) Show();
        }
    }

    public bool IsPlaying => IsLive && clip is { } c && (c.Loops || time < c.Length);

    /// <summary>In the scene it decorates; on a page it may be all there is to see.</summary>
    public Pace Pace => clip is { Loops: true } && Node is not RectNode ? Pace.Calm : Pace.Full;

    public void Restart()
    {
        targets = [];
        Time = 0;
    }

    /// <summary>From where it is with another clip, which was the same up to here.</summary>
    public void GoOnWith(MotionClip other)
    {
        Alive();
        (clip, targets) = (other, []);
        Time = time;
    }

    protected override void OnEnabled()
    {
        if (isAsleep) Restart();
        isAsleep = false;
    }

    // Off by its own switch it is only frozen; with its node it starts over.
    protected override void OnDisabled() => isAsleep = !Node.IsActive;

    public void EachFrame()
    {
        if (!clip.Exists() || !IsPlaying || clip.Loops && Engine.View.IsShaded(Node)) return;
        var next = time + (UsesRealTime ? Engine.Clock.WatchedDelta : Engine.Clock.Delta);
        Time = clip.Loops && clip.Length > 0 ? next % clip.Length : MathF.Min(next, clip.Length);
    }

    void Show()
    {
        if (!clip.Exists()) return;
        if (targets.Length != clip.Tracks.Count) targets = [.. clip.Tracks.Select(t => t.Path == "" ? Node : Node.Find(t.Path))];
        for (var i = 0; i < targets.Length; i++)
            if (targets[i] is { IsDestroyed: false } node) Set(node, clip.Tracks[i].What, clip.Tracks[i].At(time));
    }

    static void Set(Node node, MotionOf what, float value)
    {
        var (at, scale) = (node.LocalPosition, node.LocalScale);
        switch (what)
        {
            case MotionOf.X when node is RectNode rect: rect.Anchored = rect.Anchored with { X = value }; break;
            case MotionOf.Y when node is RectNode rect: rect.Anchored = rect.Anchored with { Y = value }; break;
            case MotionOf.X: node.LocalPosition = at with { X = value }; break;
            case MotionOf.Y: node.LocalPosition = at with { Y = value }; break;
            case MotionOf.Z: node.LocalPosition = at with { Z = value }; break;
            case MotionOf.Angle: node.LocalAngles = node.LocalAngles with { Z = value }; break;
            case MotionOf.Scale: node.LocalScale = new Vector3(value); break;
            case MotionOf.ScaleX: node.LocalScale = scale with { X = value }; break;
            case MotionOf.ScaleY: node.LocalScale = scale with { Y = value }; break;
            case MotionOf.Active: node.Active = value > 0.5f; break;
            case MotionOf.Alpha:
                if (node.Get<CanvasGroup>() is { } group) group.Alpha = value;
                else if (node.Get<IColored>() is { } colored) colored.Color = colored.Color.WithAlpha(value);
                break;
        }
    }
}
