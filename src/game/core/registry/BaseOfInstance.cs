namespace GameFrame;

/// <summary>Base of singletons: plain managers of which there is one. Made by its first reader, on whatever thread.</summary>
public abstract class BaseOfInstance<T> where T : class, new()
{
    public static T Instance => RunningGame.Get<T>();
}
