using System.Runtime.InteropServices;

namespace Awning;

/// <summary>
/// Draws the way its node has come as a ribbon that gets thinner and fades. It starts anew whenever it is switched on.
/// </summary>
public sealed class Trail : Visual, ILateFrame
{
    /// <summary>Seconds of game time that a point of the way stays.</summary>
    public float Life = 0.3f;

    /// <summary>At the node, in its own units.</summary>
    public float Width = 40;
    public Color Color = Color.White;

    /// <summary>Its color at the far end.</summary>
    public Color EndColor = Color.Clear;

    /// <summary>Laid along the ribbon, its right side at the node; none is plain.</summary>
    public Sprite? Sprite;
    public bool Shines;

    /// <summary>A shorter step is not worth a corner; part of the width.</summary>
    const float Step = 0.1f;

    readonly record struct Point(Vector3 At, float Width, double Time);

    readonly List<Point> points = [];
    readonly UiMesh mesh = new();

    public int Count => points.Count;

    public void Clear()
    {
        points.Clear();
        Changed();
    }

    protected override void OnEnabled() => Clear();

    public void LateFrame()
    {
        var now = Engine.Clock.Time;
        var before = points.Count;
        var old = 0;
        while (old < points.Count && now >= points[old].Time + Life) old++;
        points.RemoveRange(0, old);
        var here = new Point(Node.Position, Width * Node.WorldScale.X, now);
        if (points.Count == 0 || Vector3.Distance(points[^1].At, here.At) > here.Width * Step) points.Add(here);
        // The last point waits at the node for as long as that rests.
        else points[^1] = here;
        if (before > 1 || points.Count > 1) Changed();
    }

    protected internal override void Draw(Painter painter)
    {
        if (points.Count < 2) return;
        mesh.Clear();
        var now = Engine.Clock.Time;
        var all = CollectionsMarshal.AsSpan(points);
        var along = Vector3.UnitX;
        for (var i = 0; i < all.Length; i++)
        {
            var way = all[Math.Min(i + 1, all.Length - 1)].At - all[Math.Max(i - 1, 0)].At;
            // Where it turned back on its way, it keeps its direction.
            if (way.LengthSquared() > 1e-12f) along = Vector3.Normalize(way);
            var age = Math.Clamp((float)(now - all[i].Time) / Life, 0, 1);
            var side = new Vector3(-along.Y, along.X, 0) * (all[i].Width * (1 - age) / 2);
            EffectMesh.AddRib(mesh, all[i].At + side, all[i].At - side, Sprite, 1 - age, Color.Mix(Color, EndColor, age).Packed);
        }
        mesh.Measure();
        painter.Flat(mesh, Sprite?.Texture, Shines ? EffectMesh.Light : null, Matrix4x4.Identity);
    }
}
