namespace Varnlake.Content;

/// <summary>
/// Motions written as curves: <c>Motion.Of("pop").Move("Ring", MotionOf.Scale, (0, .2f), (.35f, 1)).ToAnimator()</c>. Each pair is a
/// time in seconds and a value; how a value is reached is told behind it.
/// </summary>
sealed class Motion(string name, bool loops)
{
    readonly List<MotionTrack> tracks = [];

    public static Motion Of(string name) => new(name, loops: false);
    public static Motion Endless(string name) => new(name, loops: true);

    /// <param name="path">From the animated node down; empty is the node itself.</param>
    public Motion Move(string path, MotionOf what, params ReadOnlySpan<Key> keys)
    {
        var track = new MotionTrack { Path = path, What = what, Keys = new MotionKey[keys.Length] };
        for (var i = 0; i < keys.Length; i++) track.Keys[i] = new MotionKey(keys[i].Time, keys[i].Value, keys[i].Ease);
        tracks.Add(track);
        return this;
    }

    public ClipAnimator ToAnimator() => new() { Clip = new MotionClip(name, [.. tracks], loops) };

    public readonly record struct Key(float Time, float Value, Ease Ease)
    {
        public static implicit operator Key((float Time, float Value) key) => new(key.Time, key.Value, Ease.OutQuad);
        public static implicit operator Key((float Time, float Value, Ease Ease) key) => new(key.Time, key.Value, key.Ease);
    }
}
