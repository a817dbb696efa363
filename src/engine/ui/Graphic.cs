namespace Awning;

/// <summary>Anything flat that the interface draws. Its mesh is built again only when something about it changed.</summary>
public abstract class Graphic : Component
{
    [Saved] Color color = Color.White;
    [Saved] Material? material;
    [Saved] bool maskable = true;
    [Saved] bool takesHits = true;
    readonly UiMesh mesh = new();
    Vector2 builtFor = new(float.NaN);
    bool changed = true;

    public Color Color { get => color; set { if (color != value) { color = value; Changed(); } } }

    /// <summary>None is the plain one.</summary>
    public Material? Material { get => material; set { material = value; Changed(); } }

    /// <summary>Cut by the masks above it.</summary>
    public bool Maskable { get => maskable; set { maskable = value; Changed(); } }

    /// <summary>Found by the pointer. Off for decoration, or the field below can't be touched.</summary>
    public bool TakesHits { get => takesHits; set { Alive(); takesHits = value; } }

    /// <summary>The picture its mesh is drawn with; none is plain white.</summary>
    public virtual Texture? Texture => null;

    /// <summary>A closer test for a point that lies in the rectangle, in its own space.</summary>
    public virtual bool IsHit(Vector2 local) => true;

    /// <summary>Has to be called by every setter that changes the picture. Throws when destroyed.</summary>
    public void Changed()
    {
        Alive();
        changed = true;
        if (IsAttached) Engine.VisualVersion++;
    }

    /// <summary>Fills an empty mesh, in the space of the rectangle.</summary>
    protected abstract void Build(UiMesh into);

    /// <summary>The mesh as it is to be drawn now, with all modifiers applied.</summary>
    public UiMesh Mesh
    {
        get
        {
            var size = Rect.Size;
            if (!changed && size == builtFor) return mesh;
            (changed, builtFor) = (false, size);
            mesh.Clear();
            Build(mesh);
            foreach (var part in Node.Components)
                if (part is IMeshModifier modifier && part.IsLive) modifier.Modify(mesh);
            return mesh;
        }
    }
}

public static class GraphicMotions
{
    public static ValueTween<Graphic, Color> ColorTo(this Graphic g, Color color, double seconds) =>
        new(g, static g => g.Color, static (g, v) => g.Color = v, Mix.Color, color, seconds);

    public static ValueTween<Graphic, float> FadeTo(this Graphic g, float alpha, double seconds) =>
        new(g, static g => g.Color.A, static (g, v) => g.Color = g.Color.WithAlpha(v), Mix.Float, alpha, seconds);
}
