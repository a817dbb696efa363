namespace Awning;

/// <summary>Step 5 of a frame: finds what lies under the pointer and tells it.</summary>
public sealed class Pointer
{
    readonly Engine engine;

    internal Pointer(Engine engine) => this.engine = engine;

    internal void Run() => _ = engine;
}
