namespace GameFrame;

/// <summary>Somebody or something on the stage of the little show. The clip moves it, and it gives way under a press.</summary>
public sealed class ShowActor : Component, IPressHandler
{
    /// <summary>All of it, from its foot. The clip moves what lies above and below this node, never the node itself.</summary>
    public RectNode? body;

    /// <summary>Its note.</summary>
    public int sound;

    [NotSaved] public Action<ShowActor>? Pressed;

    public void OnPress(PointerEvent e) => Pressed?.Invoke(this);

    /// <summary>What stands on one spot is one thing, such as a rocket and its cap.</summary>
    public bool IsOneWith(ShowActor other) => Vector2.DistanceSquared(Rect.Anchored, other.Rect.Anchored) < 1;

    /// <summary>Where a finger points at it.</summary>
    public Vector2 Middle
    {
        get
        {
            var seen = (RectNode)body!.ChildAt(0);
            return Rect.Anchored + seen.Anchored + new Vector2(0, seen.Height * .4f);
        }
    }

    public void Squash()
    {
        if (!body.Exists()) return;
        body.StopTweens();
        body.LocalScale = new Vector3(1.08f, .88f, 1);
        body.ScaleTo(Vector3.One, .3).Ease(Ease.OutBack).RealTime();
    }
}
