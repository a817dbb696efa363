namespace Varnlake.Content;

/// <summary>Motions written down as curves.</summary>
static class Clips
{
    /// <param name="keys">Seconds and values.</param>
    public static MotionTrack Track(string path, MotionOf what, Ease ease, params ReadOnlySpan<(float Time, float Value)> keys)
    {
        var track = new MotionTrack { Path = path, What = what, Keys = new MotionKey[keys.Length] };
        for (var i = 0; i < keys.Length; i++) track.Keys[i] = new MotionKey(keys[i].Time, keys[i].Value, ease);
        return track;
    }

    /// <summary>Values at equal distances from the start to the end.</summary>
    public static MotionTrack Even(string path, MotionOf what, float seconds, params ReadOnlySpan<float> values)
    {
        var keys = new (float, float)[values.Length];
        for (var i = 0; i < keys.Length; i++) keys[i] = (seconds * i / (keys.Length - 1), values[i]);
        return Track(path, what, Ease.InOutQuad, keys);
    }

    /// <summary>Thrown from where it stands, turning, and gone at the end.</summary>
    public static IEnumerable<MotionTrack> Thrown(Node bit, Vector2 speed, float turn, float seconds)
    {
        const float Pull = 5.5f;
        var (at, top) = (bit.LocalPosition, Math.Clamp(speed.Y / Pull, 0, seconds));
        var high = at.Y + speed.Y * top - Pull * top * top / 2;
        var left = seconds - top;
        yield return Track(bit.Name, MotionOf.X, Ease.Linear, (0, at.X), (seconds, at.X + speed.X * seconds));
        yield return new MotionTrack
        {
            Path = bit.Name,
            What = MotionOf.Y,
            Keys = [new(0, at.Y), new(top, high, Ease.OutQuad), new(seconds, high - Pull * left * left / 2, Ease.InQuad)],
        };
        yield return Track(bit.Name, MotionOf.Angle, Ease.Linear, (0, 0), (seconds, turn));
        yield return Track(bit.Name, MotionOf.Scale, Ease.InQuad, (0, bit.LocalScale.X), (seconds * .6f, bit.LocalScale.X), (seconds, 0));
    }
}
