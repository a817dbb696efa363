using System.Collections;
using Varnlake.UI.MainMenu;

namespace Varnlake;

// A moment in which an advert may come up.
public static partial class TimeData
{
    const float Pause = 0.5f;

    /// <summary>After half a second in which the game stands and nobody can touch anything.</summary>
    public static void InAction(Action? action) => UpdateManager.Instance.StartCoroutine(Frozen(action));
    public static void DelayAction(Action? action) => InAction(action);

    static IEnumerator Frozen(Action? action)
    {
        var windows = GameFrameEntry.GetModule<UIModule>();
        windows.Show<ADMaskUI>();
        // Its view comes a little later, and pop-ups lie above it.
        var input = Engine.Current.Pointer.Lock();
        try
        {
            Engine.Current.Clock.Scale = 0;
            yield return Wait.RealSeconds(Pause);
        }
        // Also when the game is left meanwhile: the next one must not begin frozen.
        finally
        {
            Engine.Current.Clock.Scale = 1;
            input.Dispose();
            windows.Close<ADMaskUI>();
        }
        action?.Invoke();
    }
}
