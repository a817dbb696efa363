namespace Awning;

/// <summary>
/// Tweens as verbs on nodes, so that game code never creates one itself: <c>icon.ScaleTo(1.2f, 0.5f).Ease(Ease.OutBack).Then(Next)</c>.
/// </summary>
public static class Motions
{
    public static ValueTween<Node, Vector3> MoveTo(this Node n, Vector3 local, double seconds) =>
        new(n, static n => n.LocalPosition, static (n, v) => n.LocalPosition = v, Mix.Vector3, local, seconds);

    public static ValueTween<Node, Vector3> MoveWorldTo(this Node n, Vector3 world, double seconds) =>
        new(n, static n => n.Position, static (n, v) => n.Position = v, Mix.Vector3, world, seconds);

    public static ValueTween<Node, float> MoveXTo(this Node n, float x, double seconds) =>
        new(n, static n => n.LocalPosition.X, static (n, v) => n.LocalPosition = n.LocalPosition with { X = v },
            Mix.Float, x, seconds);

    public static ValueTween<Node, float> MoveYTo(this Node n, float y, double seconds) =>
        new(n, static n => n.LocalPosition.Y, static (n, v) => n.LocalPosition = n.LocalPosition with { Y = v },
            Mix.Float, y, seconds);

    public static ValueTween<Node, Vector3> ScaleTo(this Node n, float scale, double seconds) =>
        n.ScaleTo(new Vector3(scale), seconds);

    public static ValueTween<Node, Vector3> ScaleTo(this Node n, Vector3 scale, double seconds) =>
        new(n, static n => n.LocalScale, static (n, v) => n.LocalScale = v, Mix.Vector3, scale, seconds) { Scales = true };

    public static ValueTween<Node, float> ScaleXTo(this Node n, float x, double seconds) =>
        new(n, static n => n.LocalScale.X, static (n, v) => n.LocalScale = n.LocalScale with { X = v }, Mix.Float, x, seconds)
        { Scales = true };

    public static ValueTween<Node, float> ScaleYTo(this Node n, float y, double seconds) =>
        new(n, static n => n.LocalScale.Y, static (n, v) => n.LocalScale = n.LocalScale with { Y = v }, Mix.Float, y, seconds)
        { Scales = true };

    /// <summary>
    /// Grows from this scale to the present one, or to that of a growth that has not ended yet. The start is written at once.
    /// </summary>
    public static ValueTween<Node, Vector3> ScaleFrom(this Node n, float scale, double seconds)
    {
        var goal = n.Engine.Tweens.GrowthOf(n) ?? n.LocalScale;
        var tween = n.ScaleTo(goal, seconds).From(new Vector3(scale));
        tween.GrowsTo = goal;
        return tween;
    }

    /// <summary>To these angles in the parent, the shorter way round.</summary>
    public static ValueTween<Node, Quaternion> TurnTo(this Node n, Vector3 angles, double seconds) =>
        new(n, static n => n.LocalRotation, static (n, v) => n.LocalRotation = v,
            Mix.Rotation, Angles.ToRotation(angles), seconds);

    /// <summary>To these angles counting full turns: 720 turns twice.</summary>
    public static ValueTween<Node, Vector3> SpinTo(this Node n, Vector3 angles, double seconds) =>
        new(n, static n => n.LocalAngles, static (n, v) => n.LocalAngles = v, Mix.Vector3, angles, seconds);

    public static ValueTween<Node, Vector2> SlideTo(this RectNode n, Vector2 anchored, double seconds) =>
        new(n, static n => ((RectNode)n).Anchored, static (n, v) => ((RectNode)n).Anchored = v, Mix.Vector2, anchored, seconds);

    public static ValueTween<Node, float> SlideXTo(this RectNode n, float x, double seconds) =>
        new(n, static n => ((RectNode)n).Anchored.X,
            static (n, v) => ((RectNode)n).Anchored = ((RectNode)n).Anchored with { X = v }, Mix.Float, x, seconds);

    public static ValueTween<Node, float> SlideYTo(this RectNode n, float y, double seconds) =>
        new(n, static n => ((RectNode)n).Anchored.Y,
            static (n, v) => ((RectNode)n).Anchored = ((RectNode)n).Anchored with { Y = v }, Mix.Float, y, seconds);

    public static ValueTween<Node, Vector2> ResizeTo(this RectNode n, Vector2 size, double seconds) =>
        new(n, static n => ((RectNode)n).Size, static (n, v) => ((RectNode)n).Size = v, Mix.Vector2, size, seconds);

    public static ValueTween<Node, float> WidthTo(this RectNode n, float width, double seconds) =>
        new(n, static n => ((RectNode)n).Width, static (n, v) => ((RectNode)n).Width = v, Mix.Float, width, seconds);

    /// <summary>From where it is through these world points.</summary>
    public static PathTween FlyThrough(this Node n, Vector3[] points, double seconds) => new(n, points, seconds);

    public static ShakeTween ShakeScale(
        this Node n, double seconds, float strength = 1, int perSecond = 10, float randomness = 90, bool fades = true) =>
        new(n, seconds, new Vector3(strength), perSecond, randomness, fades) { Scales = true };

    /// <summary>Any value of any target, through a getter and a setter.</summary>
    public static ValueTween<T, float> Animate<T>(
        this T target, Func<T, float> get, Action<T, float> set, float to, double seconds)
        where T : class =>
        new(target, get, set, Mix.Float, to, seconds);

    /// <summary>Ends all its tweens where they are, without callbacks.</summary>
    public static void StopTweens(this Node n) => n.Engine.Tweens.StopAll(n);

    /// <summary>Ends only what changes its size.</summary>
    public static void StopScaling(this Node n) => n.Engine.Tweens.StopAll(n, onlyScaling: true);
    public static void StopTweens(this Component c) => c.Node.Engine.Tweens.StopAll(c);

    /// <summary>Something to do after a time of the game; ends with the node.</summary>
    public static Tween After(this Node n, double seconds, Action call) =>
        new ValueTween<Node, float>(n, static _ => 0, static (_, _) => { }, Mix.Float, 0, 0).Delay(seconds).Then(call);
}
