namespace Awning;

/// <summary>One class of the platform that the game calls by name.</summary>
public interface IPlatformClass
{
    /// <summary>
    /// Arguments are numbers, truth values, texts (also none) and lists of them.
    /// Answers that come later go through <see cref="NamedCalls"/>.
    /// </summary>
    object? Call(string method, object?[] arguments);
}

/// <summary>
/// The door to the platform's own services. What stands behind it is registered by the program that runs the game.
/// </summary>
public sealed class PlatformBridge
{
    readonly Dictionary<string, IPlatformClass> classes = [];

    public void Register(string name, IPlatformClass behind) => classes[name] = behind;

    public void Call(string name, string method, params object?[] arguments) => Ask(name, method, arguments);

    /// <summary>The answer, which has to be of exactly this type; its empty value when nobody answers.</summary>
    public T? Call<T>(string name, string method, params object?[] arguments) =>
        Ask(name, method, arguments) is { } answer ? (T)answer : default;

    object? Ask(string name, string method, object?[] arguments)
    {
        if (classes.TryGetValue(name, out var behind)) return behind.Call(method, arguments);
        Log.Warning($"The platform has no '{name}', asked for '{method}'.");
        return null;
    }
}
