namespace GameFrame;

public static class Helper
{
    /// <summary>A component on an object of its own, which is called like it.</summary>
    public static T CreateHelper<T>() where T : Component, new() => new Node(typeof(T).Name).Add<T>();
}
