namespace GameFrame;

/// <summary>For events that only ever have one listener.</summary>
public static class ButtonExtension
{
    /// <summary>Takes the place of all others.</summary>
    public static void AddRemoveListener(this Signal<Button> clicked, Action action) => clicked.AddRemoveListener(_ => action());

    public static void AddRemoveListener<T>(this Signal<T> happened, Action<T> action)
    {
        happened.Clear();
        happened.Add(action);
    }
}
