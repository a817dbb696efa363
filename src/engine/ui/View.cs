namespace Awning;

/// <summary>Step 10 of a frame: layout, then the draw list in its order, then the renderer.</summary>
public sealed class View
{
    readonly Engine engine;
    readonly Painter painter;
    bool wasPlain;
    long painted = -1, laidOut = -1;
    double paintedAt;

    internal View(Engine engine)
    {
        this.engine = engine;
        Order = new DrawOrder(engine);
        Dissolve = new Dissolve(engine);
        painter = new Painter(engine, Order, List, Dissolve);
        engine.Screen.Changed += () => engine.VisualVersion++;
    }

    /// <summary>The last picture. It is built anew only when something visible changed.</summary>
    public DrawList List { get; } = new();

    /// <summary>All that is drawn, back to front; the pointer reads it the other way.</summary>
    public DrawOrder Order { get; }

    /// <summary>For what changes all at once, but shouldn't look so.</summary>
    public Dissolve Dissolve { get; }

    /// <summary>What lies under a point of the screen, topmost first.</summary>
    public HitWalk HitsAt(Vector2 screenPoint) => new(Order, screenPoint);

    /// <summary>Sprites that have to be fetched first.</summary>
    public AtlasRequests Atlases { get; } = new();

    internal List<Camera> Cameras { get; } = [];
    internal List<Canvas> Canvases { get; } = [];
    internal List<Shade> Shades { get; } = [];

    /// <summary>The one that draws first: the field's.</summary>
    internal Camera? FirstCamera
    {
        get
        {
            Camera? first = null;
            foreach (var camera in Cameras)
                if (first == null || camera.Order < first.Order) first = camera;
            return first;
        }
    }

    /// <summary>Behind the dark of a pop-up, or hidden by the menu: endless motions rest there.</summary>
    public bool IsShaded(Node node)
    {
        foreach (var shade in Shades)
            if (shade.Covers(node)) return true;
        return false;
    }

    /// <summary>Nothing to do unless a size, a text or the tree changed.</summary>
    void LayOut()
    {
        if (laidOut == engine.LayoutVersion) return;
        Order.Update();
        for (var axis = 0; axis < 2; axis++)
            for (var i = 0; i < Order.Layouts.Count; i++) LayOut(Order.Layouts[i], axis);
        laidOut = engine.LayoutVersion;
    }

    void LayOut(LayoutPart part, int axis)
    {
        try { part.Apply(axis, anew: false); }
        catch (Exception e) { engine.Failures.Report(e, $"{part}.{nameof(LayOut)}"); }
    }

    internal void Draw()
    {
        LayOut();
        // One bad number must not end the game. A computer that can't draw it at all does.
        try { Paint(); }
        catch (Exception e) when (e is not GraphicsException) { engine.Failures.Report(e, "drawing"); }
    }

    /// <summary>
    /// Whether the last picture may stay: only decoration has moved since, and it isn't due. The next picture shows it where it is by
    /// then, so nobody sees a change of pace.
    /// </summary>
    bool CanWait()
    {
        var now = engine.Clock.UnscaledTime;
        var pace = engine.Renderer?.Pace ?? Pace.Slow;
        if (painted < engine.LastChange(Pace.Calm) && pace > Pace.Calm) pace = Pace.Calm;
        if (painted < engine.LastChange(Pace.Full)) pace = Pace.Full;
        if (!pace.IsDue(now - paintedAt) && engine.Window is { NeedsPicture: false }) return true;
        paintedAt = now;
        return false;
    }

    void Paint()
    {
        Dissolve.Go();
        var over = engine.Console.Picture;
        var isPlain = over.Commands.Length == 0;
        if (painted != engine.VisualVersion)
        {
            if (isPlain && wasPlain && CanWait()) return;
            painted = engine.VisualVersion;
            painter.Paint();
            engine.GlyphCache.DrawNew();
        }
        // A screen that rests costs nothing.
        if (isPlain && wasPlain && engine.Window is { NeedsPicture: false }
            && engine.Renderer?.Shows(List, engine.Screen) == true) return;
        wasPlain = isPlain;
        engine.Renderer?.Draw(List, engine.Screen);
        engine.Renderer?.DrawOver(over, engine.Screen);
        engine.Window?.Present();
        Dissolve.Change();
    }
}
