using System.Reflection;

namespace GameFrame;

// The table of open windows: one of a class, by the name of the class, in the order in which they were opened.
public sealed partial class UIModule
{
    public OrderedDictionary<string, BaseUI> UIList { get; } = [];

    /// <summary>On their way out.</summary>
    readonly List<BaseUI> leaving = [];

    /// <summary>Wider steps between the orders of windows, for views that bring much of their own.</summary>
    public bool UIWindowCanvasSortingOrderBy300 { get; set; }

    /// <summary>Where <see cref="Open"/> looks for window classes.</summary>
    public Assembly Code { get; set; } = typeof(UIModule).Assembly;

    /// <summary>
    /// The window, at once; its view comes later. One that is open already stays as it is and ignores the arguments.
    /// </summary>
    public T? Show<T>(params object[]? args) where T : BaseUI, new() => (T?)Show(typeof(T).Name, static () => new T(), args);

    /// <summary>The same by the names of the class; none when there is no such window.</summary>
    public BaseUI? Open(string space, string name, params object[]? args)
    {
        if (Find(space, name) is { } type) return Show(name, () => (BaseUI)Activator.CreateInstance(type)!, args);
        Log.Warning($"There is no window {name}.");
        return null;
    }

    internal Type? Find(string space, string name) => Code.GetType($"{space}.{name}");

    public T? GetUI<T>() where T : BaseUI => (T?)GetUI(typeof(T).Name);
    public BaseUI? GetUI(string name) => UIList.GetValueOrDefault(name);

    public void Close<T>() where T : BaseUI => CloseForName(typeof(T).Name);

    public void CloseForName(string name)
    {
        if (!UIList.Remove(name, out var window)) return;
        Leave(window);
        window.CloseAsync();
        UIQueueManager.Instance.Gone(window);
    }

    /// <summary>All at once, the last one first.</summary>
    public void CloseAll() => EmptyTable(static window => window.CloseAsync());

    /// <summary>The same without motion.</summary>
    public void CloseAllNow() => EmptyTable(static window => window.DestroySelf());

    public void CloseAllExclude<T>() where T : BaseUI
    {
        foreach (var name in UIList.Keys.Reverse().Where(name => name != typeof(T).Name).ToArray()) CloseForName(name);
    }

    /// <summary>One whose view is still coming refreshes itself with it.</summary>
    public void Refresh<T>() where T : BaseUI
    {
        if (GetUI<T>() is { IsViewReady: true } window) window.Refresh();
    }

    public void SetActive<T>(bool visible) where T : BaseUI => GetUI<T>()?.SetVisible(visible);

    /// <summary>The highest order among the windows of the layer for them.</summary>
    public int GetWindowNum()
    {
        var highest = 0;
        foreach (var window in UIList.Values)
            if (window.UINode == EUINode.UIWindow) highest = Math.Max(highest, window.windowOrder);
        return highest;
    }

    /// <summary>Also while it is still coming, but no longer once it leaves.</summary>
    public bool HasWindowOn(EUINode layer)
    {
        foreach (var window in UIList.Values)
            if (window.UINode == layer && !window.IsAsleep) return true;
        if (!UIRoot.Exists()) return false;
        if (GetUINode(Enum.GetName(layer)!) is not { } node || node == canvas) return false;
        foreach (var view in node.Children)
            if (view.Active && !IsLeaving(view)) return true;
        return false;
    }

    /// <summary>Something stands before the game, or will in a moment.</summary>
    public bool IsGameCovered
    {
        get
        {
            foreach (var window in UIList.Values)
                if (window is { StandsAlone: true, UINode: > EUINode.UIPopup, IsAsleep: false }) return true;
            return HasWindowOn(EUINode.UIPopup);
        }
    }

    /// <summary>Somebody who wants to stand alone still waits for that.</summary>
    public bool IsSomebodyComing
    {
        get
        {
            foreach (var window in UIList.Values)
                if (window is { StandsAlone: true, IsViewReady: false }) return true;
            return false;
        }
    }

    /// <summary>Whoever wants to stand alone has to wait for somebody.</summary>
    internal bool IsMakingRoom
    {
        get
        {
            foreach (var window in leaving)
                if (window is { IsGone: false, HoldsNext: true }) return true;
            foreach (var window in UIList.Values)
                if (window.IsSteppingBack) return true;
            return false;
        }
    }

    /// <summary>One of the kind is still on its way out.</summary>
    /// <param name="which">None: any.</param>
    internal bool IsLeaving<T>(Predicate<T>? which = null) where T : BaseUI
    {
        foreach (var window in leaving)
            if (window is T { IsGone: false } one && which?.Invoke(one) != false) return true;
        return false;
    }

    bool IsLeaving(Node view)
    {
        foreach (var window in leaving)
            if (window.Shows(view)) return true;
        return false;
    }

    /// <summary>The back key: the topmost window that knows something to do with it does it.</summary>
    public bool GoBack()
    {
        // Hands off means the keys, too.
        if (Engine.Current.Pointer.IsLocked) return true;
        if (FrontView.Top is { } front)
        {
            front.GoBack();
            return true;
        }
        // Whatever opens behind a question, the player answers that first.
        if (ConfirmTips.IsOpen)
        {
            if (ConfirmTips.CanBeLeft) ConfirmTips.CloseConfirm();
            return true;
        }
        // A second press in a hurry was not meant for what comes to light.
        if (IsMakingRoom) return true;
        foreach (var window in UIList.Values.Reverse().OrderByDescending(window => window.UINode).ToArray())
            if (window.TakeBack()) return true;
        return false;
    }

    /// <summary>Takes out a window that could not open; the next request for it tries anew.</summary>
    internal void Drop(BaseUI window, Exception error)
    {
        if (GetUI(window.GetType().Name) == window) UIList.Remove(window.GetType().Name);
        var again = window.Again();
        window.Fail(error);
        UIQueueManager.Instance.Skip(window.GetType());
        // Without anything to press the player would look at a dead screen.
        if (error is ContentException && UIList.Values.All(open => open.UINode == EUINode.UIMessage))
            StartFailure.Show(again);
    }

    BaseUI? Show(string name, Func<BaseUI> make, object[]? args)
    {
        if (GetUI(name) is { } open) return open;
        BaseUI? window = null;
        try
        {
            UIList[name] = window = make();
            window.Open(args);
        }
        catch (Exception error)
        {
            error = error is TargetInvocationException { InnerException: { } inner } ? inner : error;
            if (window == null) Engine.Current.Failures.Report(error, $"making {name}");
            else Drop(window, error);
        }
        return window;
    }

    void Leave(BaseUI window)
    {
        window.Leave();
        leaving.RemoveAll(static window => window.IsGone);
        leaving.Add(window);
    }

    void EmptyTable(Action<BaseUI> close)
    {
        var windows = UIList.Values.Reverse().ToArray();
        UIList.Clear();
        foreach (var window in windows) Leave(window);
        foreach (var window in windows) close(window);
        foreach (var window in windows) UIQueueManager.Instance.Gone(window);
    }
}
