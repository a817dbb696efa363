namespace GameFrame;

/// <summary>
/// The event bus: named messages between parts of the game that do not know each other. A message reaches its listeners at
/// once, in the order in which they were added. Listeners that come or go while it is on its way count from the next one.
/// </summary>
public static class MsgDispatcher
{
    /// <summary>Receives the arguments of the message; none when it was sent without.</summary>
    public delegate void EventHandler(object[]? args);

    sealed class State
    {
        // A combined delegate never changes, so a message that is on its way keeps the listeners it started with.
        public readonly Dictionary<string, EventHandler> Listeners = [];
    }

    static State My => RunningGame.Get<State>();

    public static void AddEventListener(string name, EventHandler handler) =>
        My.Listeners[name] = My.Listeners.TryGetValue(name, out var present) ? present + handler : handler;

    /// <summary>Takes out the listener added last that has the same target and method.</summary>
    public static void RemoveEventListener(string name, EventHandler handler)
    {
        if (!My.Listeners.TryGetValue(name, out var present)) return;
        if (present - handler is { } rest) My.Listeners[name] = rest;
        else My.Listeners.Remove(name);
    }

    public static void SendMessage(string name)
    {
        if (My.Listeners.TryGetValue(name, out var present)) present(null);
    }

    public static void SendMessage(string name, params object[]? arguments)
    {
        if (My.Listeners.TryGetValue(name, out var present)) present(arguments);
    }

    /// <summary>Sends the arguments followed by the name of the message.</summary>
    public static void SendMessageGetKey(string name, params object[] arguments)
    {
        if (My.Listeners.TryGetValue(name, out var present)) present([.. arguments, name]);
    }

    public static bool HasEventListener(string name) => My.Listeners.ContainsKey(name);

    public static void ClearEvent() => My.Listeners.Clear();
}
