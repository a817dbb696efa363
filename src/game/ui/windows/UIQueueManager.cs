using System.Collections;

namespace GameFrame;

/// <summary>
/// Pop-ups that want to be seen one after the other. A window asked for here waits until the one before is gone, however that
/// was closed; windows that are opened through <see cref="UIModule"/> don't take part.
/// </summary>
public sealed class UIQueueManager : BaseOfInstance<UIQueueManager>
{
    /// <summary>Whoever covers the screen for the time of the queue opens this window. It goes with the last pop-up.</summary>
    const string Cover = "QueueMaskUI";

    /// <param name="IsHeldUp">Its turn has come, and it waits all the same.</param>
    sealed record Request(Type Window, Func<BaseUI?> Open, Func<bool>? IsHeldUp = null);

    readonly LinkedList<Request> pending = [];
    Type? current;

    /// <summary>The present one is held up.</summary>
    Request? held;

    static UIModule Module => GameFrameEntry.GetModule<UIModule>();

    /// <summary>Nobody has a turn.</summary>
    public bool IsFree => current == null;

    /// <summary>How many wait, without the one on the screen.</summary>
    public int GetCount() => pending.Count;

    /// <summary>At the end. A window that waits already, or is on the screen, is not taken twice.</summary>
    public void Show<T>(params object[]? args) where T : BaseUI, new()
    {
        if (Take<T>(args) is { } request) pending.AddLast(request);
    }

    /// <summary>The same for what nobody has asked for: it lets something else be seen first.</summary>
    /// <param name="isHeldUp">Asked in each frame from its turn on.</param>
    /// <param name="args">Of the window.</param>
    public void Offer<T>(Func<bool> isHeldUp, params object[]? args) where T : BaseUI, new()
    {
        if (Take(typeof(T), () => Module.Show<T>(args), isHeldUp) is { } request) pending.AddLast(request);
    }

    /// <summary>The same by the names of the class; nothing happens when there is no such window.</summary>
    public void Open(string space, string name, params object[]? args)
    {
        if (Module.Find(space, name) is not { } type) return;
        if (Take(type, () => Module.Open(space, name, args)) is { } request) pending.AddLast(request);
    }

    /// <summary>The next one after the present.</summary>
    public void ShowDirect<T>(params object[]? args) where T : BaseUI, new()
    {
        if (Take<T>(args) is { } request) pending.AddFirst(request);
    }

    /// <summary>Closes the window and lets the next one in.</summary>
    public void Close<T>() where T : BaseUI => Close(typeof(T));

    public void Close(string space, string name)
    {
        if (Module.Find(space, name) is { } type) Close(type);
    }

    void Close(Type window)
    {
        if (held?.Window == window)
        {
            Next();
            return;
        }
        if (Module.GetUI(window.Name) == null) return;
        if (current != window) Forget(window);
        Module.CloseForName(window.Name);
    }

    /// <summary>Closes the present one and forgets the others.</summary>
    public void CloseAll()
    {
        pending.Clear();
        var last = current;
        (current, held) = (null, null);
        if (last != null) Module.CloseForName(last.Name);
        Module.CloseForName(Cover);
    }

    /// <summary>For whoever looks for the pop-up that holds all others.</summary>
    public void PrintNameList()
    {
        if (current != null) CLog.Error(current.FullName!);
        foreach (var request in pending) CLog.Error(request.Window.FullName!);
    }

    /// <summary>It will never come.</summary>
    internal void Skip(Type window)
    {
        if (current == window) Next();
        else Forget(window);
    }

    internal void Gone(BaseUI window)
    {
        if (current == window.GetType()) Next();
    }

    void Next()
    {
        (current, held) = (null, null);
        if (pending.First is not { } next)
        {
            Module.CloseForName(Cover);
            return;
        }
        pending.RemoveFirst();
        Open(next.Value);
    }

    /// <summary>Open by another way it needs no turn any more.</summary>
    void Forget(Type window)
    {
        if (pending.FirstOrDefault(request => request.Window == window) is { } waiting) pending.Remove(waiting);
    }

    Request? Take<T>(object[]? args) where T : BaseUI, new() => Take(typeof(T), () => Module.Show<T>(args));

    /// <summary>Opens the window when nobody is before it; else it has to wait.</summary>
    Request? Take(Type window, Func<BaseUI?> open, Func<bool>? isHeldUp = null)
    {
        if (held is { } offer && isHeldUp == null)
        {
            // Nobody waits for it who has asked for something.
            (current, held) = (null, null);
            if (offer.Window != window) pending.AddFirst(offer);
            // It may wait further back as another offer.
            Forget(window);
        }
        if (current == window || pending.Any(request => request.Window == window)) return null;
        var request = new Request(window, open, isHeldUp);
        if (current != null) return request;
        Open(request);
        return null;
    }

    void Open(Request request)
    {
        current = request.Window;
        if (request.IsHeldUp?.Invoke() == true) UpdateManager.Instance.StartCoroutine(OpenWhenFree(held = request));
        else Come(request);
    }

    IEnumerator OpenWhenFree(Request request)
    {
        yield return Wait.Until(() => held != request || !request.IsHeldUp!());
        if (held != request) yield break;
        held = null;
        Come(request);
    }

    void Come(Request request)
    {
        if (request.Open() == null) Skip(request.Window);
    }
}
