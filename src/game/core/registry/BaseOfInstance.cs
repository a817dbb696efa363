namespace GameFrame;

/// <summary>Base of plain managers of which there is one. Made by its first reader, on whatever thread.</summary>
public abstract class BaseOfInstance<T> where T : class, new()
{
    static readonly Lock Gate = new();
    static volatile T? instance;

    public static T Instance
    {
        get
        {
            if (instance is { } present) return present;
            lock (Gate) return instance ??= new T();
        }
    }
}
