using System.Collections;

namespace GameFrame;

// From the opening to the end. The steps run on a host that no change of scene or window takes away.
public abstract partial class BaseUI
{
    const int FirstOrder = 7, OrderStep = 3, WideOrderStep = 200;

    /// <summary>No longer in the module's table. It may still be on its way out.</summary>
    internal bool IsLeaving { get; private set; }

    internal bool IsGone => m_isDispose;

    internal bool Shows(Node view) => viewObject == view;

    /// <summary>Returns before there is a view.</summary>
    internal void Open(object[]? args)
    {
        _args = args;
        showLoading();
        Module.LoadUI(UIPath, UINode.ToString(), (view, record) =>
        {
            if (view != null && HasToWait) UpdateManager.Instance.StartCoroutine(ComeNext(view, record));
            else OnViewLoaded(view, record);
        });
    }

    IEnumerator ComeNext(Node view, ResourcesInfo? record)
    {
        yield return Wait.Until(() => !HasToWait);
        OnViewLoaded(view.Exists() ? view : null, record);
    }

    /// <summary>From now on nothing of it answers: a second click must not do again what the first one did.</summary>
    internal void Leave()
    {
        IsLeaving = true;
        Silence();
        if (EnableLoading && !IsViewReady) closeLoading();
    }

    internal void CloseAsync() => UpdateManager.Instance.StartCoroutine(CloseSteps());

    /// <summary>Without motion or message, for the end of a scene.</summary>
    internal void DestroySelf()
    {
        Guard(CloseBefore);
        m_isDispose = true;
        if (viewObject.Exists()) viewObject.Destroy();
        Guard(Dispose);
    }

    /// <summary>For the end of the whole interface, which takes the view with it.</summary>
    internal void End() => Guard(Dispose);

    /// <summary>It could not open. Nothing of it stays, and whatever was to come after it comes now.</summary>
    internal void Fail(Exception error)
    {
        Engine.Current.Failures.Report(error, $"opening {GetType().Name}");
        Guard(closeLoading);
        Guard(Dispose);
        GoOn();
        if (Otherwise != null) Guard(Otherwise);
    }

    /// <summary>The same opening once more, with a new window.</summary>
    internal Action Again()
    {
        var (type, args) = (GetType(), _args);
        return () => Module.Open(type.Namespace!, type.Name, args);
    }

    internal void TellLanguage()
    {
        if (viewObject.Exists()) Guard(ShowTexts);
    }

    /// <summary>One that stands alone has the key from the moment on in which it was asked for.</summary>
    internal bool TakeBack() => viewObject.Exists() ? IsVisible && OnBack() : StandsAlone;

    void OnViewLoaded(Node? view, ResourcesInfo? record)
    {
        if (IsLeaving || m_isDispose)
        {
            view?.DestroyNow();
            if (view != null) UnloadView();
            return;
        }
        try
        {
            if (view == null) throw new ContentException($"There is no view 'UI/{UIPath}'.");
            viewResource = record;
            // Before it sends something into the air itself.
            if (ClearsAir) MsgDispatcher.SendMessage(GlobalEventType.MakeRoom);
            initView(view);
            if (UINode == EUINode.UIWindow) SetupWindowCanvas(view);
            closeLoading();
            Refresh();
            ShowTexts();
            // One that a hook of its own has closed is never seen.
            if (IsLeaving) view.SetVisible(false);
            else UpdateManager.Instance.StartCoroutine(OpenSteps());
        }
        catch (Exception error)
        {
            view?.Destroy();
            Module.Drop(this, error);
        }
    }

    IEnumerator OpenSteps()
    {
        yield return OpenMotion();
        if (IsLeaving || m_isDispose) yield break;
        Guard(OpenLater);
        MsgDispatcher.SendMessage(GlobalEventType.OpenUI, this);
    }

    IEnumerator CloseSteps()
    {
        Guard(CloseBefore);
        IEnumerator? clearing = null;
        if (viewObject.Exists()) Guard(() => clearing = ClearAway());
        if (clearing != null) yield return clearing;
        yield return CloseMotion();
        m_isDispose = true;
        yield return Wait.EndOfFrame;
        Guard(() => SetVisible(false));
        if (viewObject.Exists()) viewObject.Destroy();
        Guard(Dispose);
        yield return Wait.EndOfFrame;
        if (viewResource != null) UnloadView();
        MsgDispatcher.SendMessage(GlobalEventType.CloseUI, this);
    }

    /// <summary>For windows that go without a motion of their own. In real time: the game may stand.</summary>
    protected IEnumerator FadeAway()
    {
        const double Dawn = .16;
        var all = viewObject!.Need<CanvasGroup>();
        // It may still be on its way in.
        all.StopTweens();
        all.FadeTo(0, Dawn).RealTime();
        yield return Wait.RealSeconds(Dawn);
    }

    private protected virtual IEnumerator? OpenMotion() => Motion(OpenAnim, OpenAnimCustomize);
    private protected virtual IEnumerator? CloseMotion() => Motion(CloseAnim, CloseAnimCustomize);

    /// <summary>One that fails is left out: the window still has to open, or to go.</summary>
    IEnumerator? Motion(EUIAnim anim, Func<IEnumerator> own)
    {
        IEnumerator? motion = null;
        Guard(() => motion = anim == EUIAnim.Customize ? own() : Module.UIAnim(Moving, anim));
        return motion;
    }

    void SetupWindowCanvas(Node view)
    {
        windowOrder = Module.GetWindowNum() + 1;
        var canvas = view.Need<Canvas>();
        canvas.OwnOrder = true;
        canvas.Order = Module.UIWindowCanvasSortingOrderBy300 ? WideOrderStep * windowOrder - 100
            : OrderStep * windowOrder + FirstOrder;
        canvas.SortingLayer = SortingLayer.UIWindow;
        view.Need<HitTester>();
    }

    /// <summary>It still covers what lies behind, where the second click would land otherwise.</summary>
    void Silence()
    {
        if (IsLeaving && viewObject.Exists()) viewObject.Need<CanvasGroup>().Interactable = false;
    }

    /// <summary>Opened again meanwhile it still needs the bundle.</summary>
    void UnloadView()
    {
        if (Module.GetUI(GetType().Name) == null)
            GameFrameEntry.GetModule<ResourcesModule>().UnloadUnusedBundle($"UI/{UIPath}.prefab");
    }
}
