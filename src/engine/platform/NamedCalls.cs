using System.Reflection;

namespace Awning;

/// <summary>
/// Calls that name their receiver by text, as answers of the platform do: every component of the named object
/// that has the method gets it, on the main thread, in a later frame.
/// </summary>
public sealed class NamedCalls
{
    readonly Engine engine;
    readonly Lock gate = new();
    List<(string Node, string Method, string Text)> waiting = [], running = [];

    internal NamedCalls(Engine engine) => this.engine = engine;

    /// <summary>From any thread. The method takes one text, or nothing.</summary>
    public void Send(string node, string method, string text)
    {
        lock (gate) waiting.Add((node, method, text));
    }

    internal void Deliver()
    {
        lock (gate)
        {
            if (waiting.Count == 0) return;
            (waiting, running) = (running, waiting);
        }
        foreach (var (node, method, text) in running) Deliver(node, method, text);
        running.Clear();
    }

    void Deliver(string name, string method, string text)
    {
        var found = false;
        if (engine.Scenes.Find(name) is { } node)
        {
            foreach (var part in node.Components.ToArray())
            {
                if (Find(part.GetType(), method) is not { } call) continue;
                found = true;
                var arguments = call.GetParameters().Length == 0 ? null : new object[] { text };
                engine.Calls.Run(part, c => call.Invoke(c, BindingFlags.DoNotWrapExceptions, null, arguments, null), method);
            }
        }
        if (!found) Log.Warning($"Nobody takes the call '{method}' to '{name}'.");
    }

    static MethodInfo? Find(Type type, string method)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        return type.GetMethod(method, Any, [typeof(string)]) ?? type.GetMethod(method, Any, []);
    }
}
