namespace GameFrame;

/// <summary>
/// Holds whatever the running game keeps outside its scene: every singleton and all that static members remember. A new game, or
/// a test, begins with a new object, and nothing is left of the one before.
/// </summary>
public sealed class RunningGame
{
    static volatile RunningGame current = new();

    readonly Lock gate = new();
    volatile object?[] slots = [];

    public static void Begin() => current = new RunningGame();

    /// <summary>The only one of its class. Its first reader makes it, on whatever thread.</summary>
    public static T Get<T>() where T : class => Slot<T>() ?? current.Make<T>();

    /// <summary>The place for the only one of a class that is made elsewhere.</summary>
    public static ref T? Slot<T>() where T : class
    {
        var game = current;
        var slots = game.slots;
        var index = Kind<T>.Index;
        var slot = index < slots.Length ? slots[index] : null;
        return ref (slot == null ? game.Add<T>() : (Place<T>)slot).Content;
    }

    T Make<T>() where T : class
    {
        lock (gate) return Add<T>().Content ??= (T)Activator.CreateInstance(typeof(T), nonPublic: true)!;
    }

    Place<T> Add<T>() where T : class
    {
        lock (gate)
        {
            var index = Kind<T>.Index;
            if (index < slots.Length && slots[index] is Place<T> present) return present;
            var place = new Place<T>();
            // Others may be reading: they go on with the array they have.
            var longer = new object?[Math.Max(slots.Length, index + 1)];
            slots.CopyTo(longer, 0);
            longer[index] = place;
            slots = longer;
            return place;
        }
    }

    sealed class Place<T>
    {
        public T? Content;
    }

    /// <summary>Numbers the classes, so that a look is a step into an array.</summary>
    static class Kind<T>
    {
        public static readonly int Index = Interlocked.Increment(ref Kinds.Count) - 1;
    }

    static class Kinds
    {
        public static int Count;
    }
}
