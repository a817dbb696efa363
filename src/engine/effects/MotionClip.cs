using System.Text;
using System.Text.Json;

namespace Awning;

/// <summary>
/// What a curve moves. X and y of a rectangle are its anchored position, angles are degrees about the z axis;
/// alpha is that of the group or the graphic on the node.
/// </summary>
public enum MotionOf { X, Y, Z, Angle, Scale, ScaleX, ScaleY, Alpha, Active }

/// <summary>A keyframe: a value at a time, and how it is reached from the key before.</summary>
[Saved]
public struct MotionKey(float time, float value, Ease ease = Ease.InOutQuad)
{
    public float Time = time, Value = value;
    public Ease Ease = ease;
}

/// <summary>One value of one node over time.</summary>
[Saved]
public sealed class MotionTrack
{
    /// <summary>From the animated node downwards, "Lid/Ribbon"; empty is the node itself.</summary>
    public string Path = "";
    public MotionOf What;
    public MotionKey[] Keys = [];

    /// <summary>Before the first key and after the last one it stands.</summary>
    public float At(float time)
    {
        if (Keys.Length == 0) return 0;
        var next = 0;
        while (next < Keys.Length && Keys[next].Time <= time) next++;
        if (next == 0) return Keys[0].Value;
        if (next == Keys.Length) return Keys[^1].Value;
        var (from, to) = (Keys[next - 1], Keys[next]);
        return from.Value + (to.Value - from.Value) * to.Ease.At((time - from.Time) / (to.Time - from.Time));
    }
}

/// <summary>A motion written down as curves, for a node and what hangs below it.</summary>
public sealed class MotionClip(string name, MotionTrack[] tracks, bool loops = false) : Asset(name)
{
    public IReadOnlyList<MotionTrack> Tracks { get; } = tracks;
    public bool Loops { get; } = loops;

    /// <summary>Seconds until the last key.</summary>
    public float Length { get; } = End(tracks);

    static float End(MotionTrack[] tracks)
    {
        var end = 0f;
        foreach (var track in tracks)
            foreach (var key in track.Keys) end = Math.Max(end, key.Time);
        return end;
    }
}

/// <summary>A motion clip as JSON.</summary>
static class MotionFile
{
    internal sealed class Stored
    {
        public bool loops;
        public MotionTrack[] tracks = [];
    }

    public static byte[] Write(MotionClip clip) =>
        Encoding.UTF8.GetBytes(JsonText.Write(new Stored { loops = clip.Loops, tracks = [.. clip.Tracks] }));

    internal static MotionClip Make(AssetContext context, Stored stored) => new(context.Name, stored.tracks, stored.loops);
}
