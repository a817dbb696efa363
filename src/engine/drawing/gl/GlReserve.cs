using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Awning;

/// <summary>Memory for a picture that is drawn into: a texture, or with another format a buffer.</summary>
readonly record struct TargetMemory(int Width, int Height, uint Samples = 0, InternalFormat Format = InternalFormat.Rgba8);

/// <summary>
/// Large pictures that are drawn into, made ahead on a worker thread: without a graphics card one takes longer than a frame has.
/// </summary>
sealed class GlReserve(GL gl, ISharedContext? workers) : IDisposable
{
    /// <summary>Seconds until what nobody has wanted is freed.</summary>
    const double Kept = 5;

    /// <summary>Worker threads add to it.</summary>
    readonly List<(TargetMemory Kind, uint Id, long Since)> ready = [];

    /// <summary>What is still being made.</summary>
    readonly List<TargetMemory> ordered = [];

    /// <summary>Some drivers have a second context, but let no other thread use it. Whoever waited for that would do so for ever.</summary>
    volatile bool isAlone;

    /// <summary>Off where the driver has only one context, and where nobody watches: then all is made when it is needed.</summary>
    public bool WorksAhead => workers != null && !isAlone;

    /// <summary>How many there are, or will be, that nobody has taken yet.</summary>
    public int Count { get { lock (ready) return ready.Count + ordered.Count; } }

    /// <summary>One after the other, for whoever takes them within the next seconds.</summary>
    public void Order(params TargetMemory[] kinds)
    {
        if (!WorksAhead) return;
        lock (ready) ordered.AddRange(kinds);
        Task.Run(() => isAlone = !workers!.Use(() =>
        {
            foreach (var kind in kinds)
            {
                var made = Make(kind);
                // What one context has made, others may only use when it is done.
                gl.Finish();
                lock (ready)
                {
                    ordered.Remove(kind);
                    ready.Add((kind, made, Stopwatch.GetTimestamp()));
                }
            }
        }));
    }

    /// <summary>For whoever may need one soon, and says so again and again: there is never more than one of them.</summary>
    public void OrderSpare(TargetMemory kind)
    {
        lock (ready)
        {
            var i = ready.FindIndex(made => made.Kind == kind);
            if (i >= 0) ready[i] = ready[i] with { Since = Stopwatch.GetTimestamp() };
            if (i >= 0 || ordered.Contains(kind)) return;
        }
        Order(kind);
    }

    /// <summary>For whoever can do without it for some frames: whether <see cref="Take"/> finds it ready. If not it is made from now on.</summary>
    public bool Has(TargetMemory kind)
    {
        if (!WorksAhead) return true;
        lock (ready)
        {
            if (ready.Exists(made => made.Kind == kind)) return true;
            if (ordered.Contains(kind)) return false;
        }
        Order(kind);
        return false;
    }

    /// <summary>Nobody waits for a worker: what isn't ready is made here.</summary>
    public uint Take(TargetMemory kind)
    {
        lock (ready)
        {
            var i = ready.FindIndex(made => made.Kind == kind);
            if (i >= 0)
            {
                var made = ready[i].Id;
                ready.RemoveAt(i);
                return made;
            }
        }
        return Make(kind);
    }

    /// <summary>In each frame, also while the picture rests.</summary>
    public void Sweep() => Free(Kept);

    public void Dispose() => Free(0);

    void Free(double age)
    {
        lock (ready)
        {
            for (var i = ready.Count - 1; i >= 0; i--)
            {
                if (Stopwatch.GetElapsedTime(ready[i].Since).TotalSeconds < age) continue;
                if (IsTexture(ready[i].Kind)) gl.DeleteTexture(ready[i].Id);
                else gl.DeleteRenderbuffer(ready[i].Id);
                ready.RemoveAt(i);
            }
        }
    }

    static bool IsTexture(TargetMemory kind) => kind.Format == InternalFormat.Rgba8;

    uint Make(TargetMemory kind)
    {
        if (IsTexture(kind)) return kind.Samples > 0 ? MakeSmooth(kind) : MakeTexture(kind.Width, kind.Height);
        var id = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, id);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, kind.Samples, kind.Format, (uint)kind.Width, (uint)kind.Height);
        return id;
    }

    uint MakeSmooth(TargetMemory kind)
    {
        var id = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2DMultisample, id);
        gl.TexImage2DMultisample(TextureTarget.Texture2DMultisample, kind.Samples, kind.Format, (uint)kind.Width, (uint)kind.Height, true);
        return id;
    }

    uint MakeTexture(int width, int height)
    {
        var id = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, id);
        GlPixels.Allocate(gl, width, height);
        foreach (var (name, value) in (ReadOnlySpan<(TextureParameterName, int)>)
        [
            (TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear),
            (TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge),
            (TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge),
        ])
        {
            gl.TexParameter(TextureTarget.Texture2D, name, value);
        }
        return id;
    }
}
