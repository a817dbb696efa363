namespace Awning;

/// <summary>Step 10 of a frame: layout, then the draw list in its order, then the renderer.</summary>
public sealed class View
{
    readonly Engine engine;

    internal View(Engine engine) => this.engine = engine;

    /// <summary>The last picture. It is built anew only when something visible changed.</summary>
    public DrawList List { get; } = new();

    internal void Draw()
    {
        engine.Renderer?.Draw(List, engine.Screen);
        engine.Window?.Present();
    }
}
