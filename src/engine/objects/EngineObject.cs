namespace Awning;

/// <summary>Anything that can be destroyed: nodes, components and assets.</summary>
public interface IEngineObject
{
    bool IsDestroyed { get; }
}

/// <summary>Raised when a destroyed object is used. Repeating handlers of the game end themselves by it.</summary>
public sealed class MissingObjectException(string what) : InvalidOperationException($"'{what}' has been destroyed.");

public static class Existence
{
    /// <summary>The one test for "there and not destroyed", for classes and interfaces alike.</summary>
    public static bool Exists([NotNullWhen(true)] this object? thing) =>
        thing is IEngineObject known ? !known.IsDestroyed : thing != null;
}
