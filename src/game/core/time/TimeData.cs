using System.Collections;

namespace Varnlake;

/// <summary>Things to do a little later. They are done even when whoever asked for them is gone by then.</summary>
public static class TimeData
{
    const float Pause = 0.5f;

    /// <summary>After half a second in which the game stands and nobody can touch anything: an advert may open in it.</summary>
    public static void InAction(Action? action) => UpdateManager.Instance.StartRoutine(Frozen(action));

    /// <summary>After so many real seconds; the game runs from then on.</summary>
    public static void InAction(Action? action, float seconds) => UpdateManager.Instance.StartRoutine(Released(action, seconds));

    public static void DelayAction(Action? action) => InAction(action);
    public static void DelayAction(Action? action, float seconds) => InAction(action, seconds);

    static IEnumerator Frozen(Action? action)
    {
        using (Engine.Current.Pointer.Lock())
        {
            Engine.Current.Clock.Scale = 0;
            yield return Wait.RealSeconds(Pause);
            Engine.Current.Clock.Scale = 1;
        }
        action?.Invoke();
    }

    static IEnumerator Released(Action? action, float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        Engine.Current.Clock.Scale = 1;
        action?.Invoke();
    }
}
