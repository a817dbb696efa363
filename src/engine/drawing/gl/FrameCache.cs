using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// Most pictures differ from the one before only in what lies on top: a model that is dragged, a window that opens.
/// What stays the same below is kept as one picture and copied, which costs next to nothing even without a graphics card. So is what
/// stays the same in front, where much moves behind it.
/// </summary>
/// <param name="isFront">The last steps instead of the first ones.</param>
sealed class FrameCache(GL gl, GlReserve reserve, bool isFront = false) : IDisposable
{
    /// <summary>So many pictures in a row decide how much is worth keeping.</summary>
    const int Watched = 8;

    /// <summary>What pulses now and then is left out of the kept picture in the end.</summary>
    const float MostPatience = 64;

    readonly List<ulong> before = [];
    GlTarget? target;
    GlPlacement place;
    Vector2 size;
    int lowest = int.MaxValue, usual, seen;
    float drawn, patience = 1;

    /// <summary>Steps that the kept picture shows.</summary>
    public int Count { get; private set; }

    public uint Texture => target!.Texture;

    /// <summary>
    /// Compares with the picture before. True when now is the time to draw the <see cref="Count"/> steps anew.
    /// </summary>
    /// <param name="share">Part of the picture that has to be drawn this time.</param>
    public bool Follow(List<DrawCall> steps, Vector2 areaSize, float share)
    {
        var same = areaSize == size ? CountSame(steps) : 0;
        size = areaSize;
        before.Clear();
        foreach (var step in CollectionsMarshal.AsSpan(steps)) before.Add(step.Mark);
        if (same < Count)
        {
            // A larger picture that was soon outdated was not worth its drawing: the next one comes later.
            patience = drawn < patience ? Math.Min(MostPatience, patience * 2) : 1;
            Count = 0;
        }
        lowest = Math.Min(lowest, same);
        drawn += share;
        if (++seen == Watched) (usual, lowest, seen) = (lowest, int.MaxValue, 0);
        // It takes as long as a whole picture, so that much has to be drawn before it pays.
        var steady = Math.Min(usual, lowest);
        if (steady <= Count || drawn < (Count == 0 ? 1 : patience)) return false;
        if (isFront && target == null && !reserve.Has(new TargetMemory((int)size.X, (int)size.Y))) return false;
        (Count, drawn) = (steady, 0);
        return true;
    }

    int CountSame(List<DrawCall> steps)
    {
        var most = Math.Min(steps.Count, before.Count);
        for (var i = 0; i < most; i++)
            if (isFront ? steps[^(i + 1)].Mark != before[^(i + 1)] : steps[i].Mark != before[i]) return i;
        return most;
    }

    /// <summary>What is drawn now goes into the kept picture.</summary>
    public void Begin(Color backdrop, in GlPlacement alone)
    {
        place = alone;
        if (target == null || target.Width != (int)size.X || target.Height != (int)size.Y)
        {
            target?.Dispose();
            target = new GlTarget(gl, reserve, (int)size.X, (int)size.Y);
        }
        target.Clear(backdrop);
    }

    /// <summary>Copies it into what is drawn into, as far as its region goes.</summary>
    public void Show(in GlPlacement there)
    {
        if (Count > 0) target!.Copy(there.Region, place, there);
    }

    /// <summary>It may not be wanted for a long time.</summary>
    public void Sweep()
    {
        if (Count == 0) Dispose();
    }

    public void Dispose()
    {
        target?.Dispose();
        target = null;
    }
}
