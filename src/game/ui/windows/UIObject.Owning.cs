using System.Collections;
using Varnlake.UI.MainMenu;

namespace GameFrame;

// What a window or an item starts, and what therefore ends with it. Tweens need none of this: they end with what they move.
public abstract partial class UIObject
{
    readonly List<Action> ends = [];
    readonly List<Coroutine> coroutines = [];

    /// <summary>Something to do when it is gone; the last one first. For one that has gone already, at once.</summary>
    protected void AtEnd(Action call)
    {
        if (m_isDispose) Guard(call);
        else ends.Add(call);
    }

    /// <summary>A toast about what is seen here: it goes with that.</summary>
    /// <param name="words">Or their key.</param>
    protected void TellHere(string words)
    {
        ToastManager.Instance.Show(words);
        AtEnd(() => GameFrameEntry.HaveModule<UIModule>()?.GetUI<ToastUI>()?.Dismiss(Lang(words)));
    }

    /// <summary>Hears a message as long as it lives.</summary>
    protected void Listen(string message, Action handler) => Listen(message, _ => handler());

    /// <param name="message">Its name.</param>
    /// <param name="handler">Receives the arguments, none when it was sent without.</param>
    protected void Listen(string message, Action<object[]?> handler)
    {
        var listener = new MsgDispatcher.EventHandler(handler);
        MsgDispatcher.AddEventListener(message, listener);
        AtEnd(() => MsgDispatcher.RemoveEventListener(message, listener));
    }

    /// <summary>Once, after so many seconds.</summary>
    /// <param name="seconds">From now on.</param>
    /// <param name="call">Not made when it has gone by then.</param>
    /// <param name="gameTime">Stands still while the game does.</param>
    /// <returns>The id by which the timer module knows it.</returns>
    protected int After(float seconds, Action call, bool gameTime = true)
    {
        Action? end = null;
        return Timed(GameFrameEntry.GetModule<TimeModule>().AddEngineTimer(seconds, gameTime, () =>
        {
            ends.Remove(end!);
            Guard(call);
        }), out end);
    }

    protected int EverySecond(Action call, bool gameTime = true) =>
        Timed(GameFrameEntry.GetModule<TimeModule>().AddEngineEverySecondTimer(gameTime, () => Guard(call)), out _);

    /// <summary>For what has to be right from the first moment on, such as the time that is left.</summary>
    protected void NowAndEverySecond(Action call, bool gameTime = true)
    {
        call();
        EverySecond(call, gameTime);
    }

    /// <summary>Tweens and calls on one time line.</summary>
    protected Sequence StartSequence() => new(Root);

    /// <summary>Runs an iterator that stops where it is when the view goes.</summary>
    protected Coroutine Run(IEnumerator steps)
    {
        // Windows that stay open for the whole game start many.
        coroutines.RemoveAll(static old => !old.IsRunning);
        var coroutine = Engine.Current.Coroutines.Start(steps);
        if (m_isDispose) coroutine.Stop();
        else coroutines.Add(coroutine);
        return coroutine;
    }

    /// <summary>
    /// A further item that looks like the template. The template itself is only a sample and goes out of sight; its copies take
    /// its place one after the other.
    /// </summary>
    /// <param name="parent">None is where the template lies.</param>
    protected T Add<T>(Node template, Node? parent = null) where T : BaseItem, new()
    {
        template.Active = false;
        var (item, view) = (new T(), template.Copy(parent ?? template.Parent));
        if (view.Parent == template.Parent) view.SiblingIndex = template.SiblingIndex;
        AtEnd(item.Dispose);
        item.InstantiateNoNewItem(view);
        return item;
    }

    int Timed(int timer, out Action end)
    {
        AtEnd(end = () => GameFrameEntry.HaveModule<TimeModule>()?.RemoveEngineTimer(timer));
        return timer;
    }

    void EndAll()
    {
        for (var i = 0; i < coroutines.Count; i++) coroutines[i].Stop();
        coroutines.Clear();
        while (ends.Count > 0)
        {
            var call = ends[^1];
            ends.RemoveAt(ends.Count - 1);
            Guard(call);
        }
    }

    /// <summary>A call that fails is told and takes nothing else with it.</summary>
    private protected void Guard(Action call)
    {
        try { call(); }
        catch (Exception error) { Engine.Current.Failures.Report(error, $"{call.Method.Name} of {GetType().Name}"); }
    }
}
