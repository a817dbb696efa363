namespace Awning;

public enum CanvasKind
{
    /// <summary>Fills the screen and is drawn by its camera.</summary>
    Screen,

    /// <summary>Fills the screen, over everything that cameras draw.</summary>
    Overlay,

    /// <summary>Stands in the scene among the models, which can hide it.</summary>
    World,
}

/// <summary>
/// Where graphics are drawn: everything below it lies on it. The topmost one says how large the interface is; one further down
/// only matters when it has its own place in the draw order.
/// </summary>
public sealed class Canvas : Component, ISorted, INeedsRect
{
    /// <summary>Canvas units in a world unit.</summary>
    public const float Density = 100;

    [Saved] CanvasKind kind;
    [Saved] Camera? camera;
    [Saved] bool ownOrder;
    [Saved] SortingLayer sortingLayer;
    [Saved] int order;
    [Saved] Vector2 reference = new(1080, 1920);
    [Saved] float match;

    /// <summary>Counts for the topmost canvas only.</summary>
    public CanvasKind Kind { get => kind; set { kind = value; Resorted(); Fit(); } }

    /// <summary>Whose picture it belongs to. None is an overlay, or the first camera for a canvas in the world.</summary>
    public Camera? Camera { get => camera; set { camera = value; Resorted(); Fit(); } }

    public bool OwnOrder { get => ownOrder; set { ownOrder = value; Resorted(); } }
    public SortingLayer SortingLayer { get => sortingLayer; set { sortingLayer = value; Resorted(); } }
    public int Order { get => order; set { order = value; Resorted(); } }

    /// <summary>The screen that views are drawn for, in canvas units.</summary>
    public Vector2 Reference { get => reference; set { reference = value; Fit(); } }

    /// <summary>
    /// Which side of the reference holds on a screen of another shape: 0 the width, 1 the height, between them a mixture.
    /// </summary>
    public float Match { get => match; set { match = value; Fit(); } }

    /// <summary>The topmost canvas above it, or itself.</summary>
    public Canvas Root
    {
        get
        {
            var root = this;
            for (var at = Node.Parent; at != null; at = at.Parent)
                if (at.Get<Canvas>() is { } above) root = above;
            return root;
        }
    }

    /// <summary>How the player sees it.</summary>
    public Lens Lens => Root.OwnLens;

    internal bool IsOverlay => kind == CanvasKind.Overlay || kind == CanvasKind.Screen && !camera.Exists();

    Lens OwnLens
    {
        get
        {
            if (!IsOverlay && (camera.Exists() ? camera : Engine.View.FirstCamera) is { } seeing) return seeing.Lens;
            return new Lens(new Vector3(0, 0, -Density), Quaternion.Identity, Rect.Size / Density / 2, true, Engine.Screen.Size);
        }
    }

    /// <summary>A canvas for the whole screen, with its camera as the child "UICamera".</summary>
    public static Canvas ForScreen(string name = "Canvas")
    {
        var root = new RectNode(name);
        var eye = new Node("UICamera", root) { LocalPosition = new Vector3(0, 0, -Density * Density) };
        var camera = eye.Add(new Camera { IsFlat = true, Order = 100, Layers = 1 << 5 });
        return root.Add(new Canvas { Camera = camera });
    }

    protected override void OnEnabled()
    {
        Engine.Screen.Changed += Fit;
        Engine.View.Canvases.Add(this);
        Fit();
    }

    protected override void OnDisabled()
    {
        Engine.Screen.Changed -= Fit;
        Engine.View.Canvases.Remove(this);
    }

    /// <summary>
    /// Lays a topmost canvas around the origin of the world, as large as the screen shows it. One without camera is only on its
    /// way to a place below another and keeps its own size.
    /// </summary>
    void Fit()
    {
        Alive();
        if (!IsLive || kind == CanvasKind.World || Root != this || kind == CanvasKind.Screen && !camera.Exists()) return;
        var ratio = Engine.Screen.Size / reference;
        var rect = Rect;
        rect.Size = Engine.Screen.Size / (MathF.Pow(ratio.X, 1 - match) * MathF.Pow(ratio.Y, match));
        rect.LocalPosition = Vector3.Zero;
        rect.LocalScale = new Vector3(1 / Density);
        if (!IsOverlay) camera!.HalfHeight = rect.Size.Y / Density / 2;
    }
}
