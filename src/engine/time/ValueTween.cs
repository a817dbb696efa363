/*
 * Moves one value of a target through delegates that read, write and blend it, so the class needs
 * no knowledge of the value's type. From or Begin settles the start, then Show writes the value
 * for each part of the way. Mix holds blends that fit the mix parameter.
 */
namespace Awning;

/// <summary>One value of a target on its way to another.</summary>
public sealed class ValueTween<TTarget, TValue>(
    TTarget target, Func<TTarget, TValue> get, Action<TTarget, TValue> set,
    Func<TValue, TValue, float, TValue> mix, TValue to, double duration)
    : Tween(target) where TTarget : class
{
    TValue from = default!;
    bool hasFrom;

    public override double Duration => duration;

    /// <summary>Begins at this value, written at once: nothing flashes in the frame before.</summary>
    public ValueTween<TTarget, TValue> From(TValue value)
    {
        from = value;
        hasFrom = true;
        set(target, value);
        return this;
    }

    protected override void Begin()
    {
        // Read here, not in the constructor, so the start is what the target holds when Begin
        // runs.
        if (!hasFrom) from = get(target);
    }

    /// <summary>
    /// The ends bypass curve and blend, so they are written exactly. With Mix.Float from 2 to 6, a
    /// curved 0.25 writes 3.
    /// </summary>
    protected override void Show(long leg, double part) =>
        set(target, part >= 1 ? to : part <= 0 ? from : mix(from, to, Curve.At((float)part)));
}

/// <summary>Interpolation (lerp) between two values.</summary>
public static class Mix
{
    public static readonly Func<float, float, float, float> Float = static (a, b, t) => a + (b - a) * t;
    public static readonly Func<Vector2, Vector2, float, Vector2> Vector2 = static (a, b, t) =>
        System.Numerics.Vector2.Lerp(a, b, t);
    public static readonly Func<Vector3, Vector3, float, Vector3> Vector3 = static (a, b, t) =>
        System.Numerics.Vector3.Lerp(a, b, t);
    public static readonly Func<Quaternion, Quaternion, float, Quaternion> Rotation = static (a, b, t) =>
        Quaternion.Slerp(a, b, t);
    public static readonly Func<Color, Color, float, Color> Color = static (a, b, t) => Awning.Color.Mix(a, b, t);
}
