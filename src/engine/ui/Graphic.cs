namespace Awning;

/// <summary>Anything flat that the interface draws. Its mesh is built again only when something about it changed.</summary>
public abstract class Graphic : Component, IColored, INeedsRect
{
    [Saved] Color color = Color.White;
    [Saved] Material? material;
    [Saved] bool maskable = true;
    [Saved] bool takesHits = true;
    readonly UiMesh mesh = new();
    Box builtFor;
    bool changed = true;

    public Color Color
    {
        get => color;
        set
        {
            Alive();
            if (color == value) return;
            color = value;
            Repaint();
        }
    }

    /// <summary>None is the plain one.</summary>
    public Material? Material { get => material; set { material = value; Changed(); } }

    /// <summary>Cut by the masks above it.</summary>
    public bool Maskable
    {
        get => maskable;
        set
        {
            maskable = value;
            Changed();
            Resorted();
        }
    }

    /// <summary>Drawn where the masks above it are not: a cover with a hole.</summary>
    public virtual bool IsOutsideMasks => false;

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
        Repaint();
        // Not for a mere color: a list of fading texts would be laid out in every frame.
        if (IsAttached && this is IMeasured) Engine.LayoutChanged();
    }

    void Repaint()
    {
        changed = true;
        if (IsAttached) Engine.VisualVersion++;
    }

    /// <summary>Fills an empty mesh, in the space of the rectangle.</summary>
    protected abstract void Build(UiMesh into);

    /// <summary>Adds what is not for modifiers, after them.</summary>
    protected virtual void Finish(UiMesh mesh) { }

    /// <summary>The mesh as it is to be drawn now, with all modifiers applied.</summary>
    public UiMesh Mesh
    {
        get
        {
            var place = Rect.Box;
            if (changed || place != builtFor) Rebuild(place);
            return mesh;
        }
    }

    /// <summary>The material as the parts beside it want it. Asked for together with the mesh.</summary>
    internal Material? DrawnMaterial { get; private set; }

    /// <summary>False while its picture isn't there: it is then left out, not drawn as a white area.</summary>
    protected internal virtual bool HasPicture => true;

    /// <summary>Stands on whole pixels unless it is turned or scaled, as letters must to be sharp.</summary>
    protected internal virtual bool IsSharp => false;

    void Rebuild(Box place)
    {
        (changed, builtFor) = (false, place);
        mesh.Clear();
        DrawnMaterial = material;
        try
        {
            Build(mesh);
            foreach (var part in Node.Components)
            {
                if (!part.IsLive) continue;
                if (part is IMeshModifier shape) shape.Modify(mesh);
                if (part is IMaterialModifier look) DrawnMaterial = look.Modify(DrawnMaterial);
            }
            Finish(mesh);
        }
        catch (Exception e)
        {
            Engine.Failures.Report(e, $"{this}.{nameof(Build)}");
            mesh.Clear();
        }
        mesh.Measure();
    }
}

/// <summary>Whatever has one color that can be tweened: graphics, sprites, outlines.</summary>
public interface IColored
{
    Color Color { get; set; }
}

public static class ColorMotions
{
    public static ValueTween<IColored, Color> ColorTo(this IColored c, Color color, double seconds) =>
        new(c, static c => c.Color, static (c, v) => c.Color = v, Mix.Color, color, seconds);

    public static ValueTween<IColored, float> FadeTo(this IColored c, float alpha, double seconds) =>
        new(c, static c => c.Color.A, static (c, v) => c.Color = c.Color.WithAlpha(v), Mix.Float, alpha, seconds);
}
