namespace Awning;

/// <summary>Changes the mesh of the graphic beside it, and has it built anew when switched on or off.</summary>
public abstract class MeshEffect : Component
{
    protected override void OnEnabled() => Rebuild();
    protected override void OnDisabled() => Rebuild();

    /// <summary>Has to be called by every setter that changes the picture.</summary>
    protected void Rebuild()
    {
        Alive();
        if (IsAttached && Get<Graphic>() is { IsDestroyed: false } graphic) graphic.Changed();
    }
}

/// <summary>A layer below the letters of the label beside it. Several add up, each below the one before.</summary>
public abstract class LetterEffect : MeshEffect, IColored
{
    [Saved] Color color = Color.Black;

    public Color Color
    {
        get => color;
        set
        {
            Alive();
            if (color == value) return;
            color = value;
            Rebuild();
        }
    }

    /// <param name="reach">Em that the layers above stand out from the letter; grows with this one.</param>
    internal abstract LetterLayer Layer(ref float reach);
}

/// <summary>An edge around the letters.</summary>
public sealed class Outline : LetterEffect
{
    [Saved] float width = 0.08f;

    /// <summary>In em.</summary>
    public float Width { get => width; set { width = value; Rebuild(); } }

    internal override LetterLayer Layer(ref float reach) => new(new LetterShape(reach += width), Color);
}

/// <summary>The shape of the letters once more behind them.</summary>
public sealed class Shadow : LetterEffect
{
    [Saved] Vector2 offset = new(0, -0.06f);

    /// <summary>In em, y up.</summary>
    public Vector2 Offset { get => offset; set { offset = value; Rebuild(); } }

    internal override LetterLayer Layer(ref float reach) => new(new LetterShape(reach), Color, offset);
}
