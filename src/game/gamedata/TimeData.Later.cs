using System.Collections;

namespace Varnlake;

// Things to do a little later. They are done even when whoever asked for them is gone by then.
public static partial class TimeData
{
    /// <summary>After so many real seconds; the game runs from then on.</summary>
    public static void InAction(Action? action, float seconds) => UpdateManager.Instance.StartCoroutine(Released(action, seconds));
    public static void DelayAction(Action? action, float seconds) => InAction(action, seconds);

    /// <summary>After so many real seconds, whether the game runs by then or not.</summary>
    public static void DelayAction(float seconds, Action? action) => UpdateManager.Instance.StartCoroutine(Later(action, seconds));

    /// <summary>After so many seconds of play. Whoever asked may stop it.</summary>
    public static Sequence SequenceCallBack(float seconds, Action callBack) => new Sequence().Insert(seconds, callBack);

    static IEnumerator Released(Action? action, float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        Engine.Current.Clock.Scale = 1;
        action?.Invoke();
    }

    static IEnumerator Later(Action? action, float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        action?.Invoke();
    }
}
