namespace Varnlake.Content;

/// <summary>
/// Motions written as curves: <c>Motion.Of("pop").Move("Ring", MotionOf.Scale, (0, .2f), (.35f, 1)).ToAnimator()</c>.
/// Each key is a time in seconds, a value, and how that is reached.
/// </summary>
sealed class Motion(string name, bool loops)
{
    readonly List<MotionTrack> tracks = [];

    public static Motion Of(string name) => new(name, loops: false);
    public static Motion Endless(string name) => new(name, loops: true);

    /// <param name="path">From the animated node down; empty is the node itself.</param>
    /// <param name="what">Of that node.</param>
    /// <param name="keys">In the order of their times.</param>
    public Motion Move(string path, MotionOf what, params ReadOnlySpan<Key> keys)
    {
        var track = new MotionTrack { Path = path, What = what, Keys = new MotionKey[keys.Length] };
        for (var i = 0; i < keys.Length; i++) track.Keys[i] = new MotionKey(keys[i].Time, keys[i].Value, keys[i].Ease);
        tracks.Add(track);
        return this;
    }

    public ClipAnimator ToAnimator() => new() { Clip = new MotionClip(name, [.. tracks], loops) };

    /// <summary>Up and down so many times in a round, without a seam.</summary>
    /// <param name="round">Seconds.</param>
    /// <param name="middle">Of the values.</param>
    /// <param name="half">To each side of it.</param>
    /// <param name="count">Of waves.</param>
    /// <param name="phase">Where in a wave it begins, 0 to 1.</param>
    public static Key[] Waves(float round, float middle, float half, int count, float phase)
    {
        var keys = new Key[count * 12 + 1];
        for (var i = 0; i < keys.Length; i++)
            keys[i] = (round * i / (keys.Length - 1), middle + half * MathF.Sin((i / 12f + phase) * MathF.Tau), Ease.Linear);
        return keys;
    }

    public readonly record struct Key(float Time, float Value, Ease Ease)
    {
        public static implicit operator Key((float Time, float Value) key) => new(key.Time, key.Value, Ease.OutQuad);
        public static implicit operator Key((float Time, float Value, Ease Ease) key) => new(key.Time, key.Value, key.Ease);
    }
}
