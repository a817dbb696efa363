namespace Awning;

/// <summary>What the player does, fixed for the length of a frame.</summary>
public sealed class Input
{
    readonly Engine engine;
    readonly List<InputEvent> events = [];

    internal Input(Engine engine) => this.engine = engine;

    /// <summary>Events of this frame. Tests add to the next frame's with <see cref="Push"/>.</summary>
    public void Push(InputEvent e) => events.Add(e);

    internal void Begin() => engine.Window?.Poll(events);
    internal void End() => events.Clear();
}
