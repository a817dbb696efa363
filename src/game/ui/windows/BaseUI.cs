using System.Collections;

namespace GameFrame;

/// <summary>Layers of the interface, from back to front.</summary>
public enum EUINode { UIMain = 0, UIWindow = 1, UIPopup = 2, UITip = 3, UIAlert = 4, UIStory = 5, UIMessage = 6 }

/// <summary>How a window comes or goes.</summary>
public enum EUIAnim { None = 0, FadeIn = 1, FadeOut = 2, ScaleIn = 3, ScaleOut = 4, Customize = 5 }

/// <summary>
/// A window. Its constructor says where and how it opens, <see cref="UIObject.OnCreate"/> shows and binds everything. One that
/// was closed is over: the next opening makes a new one.
/// </summary>
public abstract partial class BaseUI : UIObject
{
    public EUINode UINode = EUINode.UIWindow;
    public EUIAnim OpenAnim = EUIAnim.None, CloseAnim = EUIAnim.None;

    /// <summary>Shows that something is on its way until the view is there.</summary>
    public bool EnableLoading;

    /// <summary>
    /// Stands before everything, alone: it is dark behind it, and it comes when the one before is out of the way. The dark stays in
    /// between.
    /// </summary>
    public bool StandsAlone;

    /// <summary>What still hangs in the air makes room when it comes: flying prizes, praise, toasts.</summary>
    private protected virtual bool ClearsAir => StandsAlone;

    /// <summary>Where a toast hides nothing that the player reads there, from the middle of the screen. None: above a sheet.</summary>
    internal virtual float? RoomForToast => null;

    /// <summary>What comes after this window. Whoever opens it may set it.</summary>
    public Action? CloseAction;

    /// <summary>What comes in its place if it can't open.</summary>
    public Action? Otherwise;

    protected object[]? _args;
    protected ResourcesInfo? viewResource;

    /// <summary>The place of a <see cref="EUINode.UIWindow"/> among its kind; 0 before its view is there.</summary>
    public int windowOrder { get; private set; }

    /// <summary>Also true for one that was closed before it had a view: nobody has to wait any longer.</summary>
    public bool IsViewReady => viewObject != null || m_isDispose;

    /// <summary>Its view sleeps as long as this is so. A question is answered before anything else comes.</summary>
    private protected virtual bool HasToWait => StandsAlone && (Module.IsMakingRoom || ConfirmTips.IsOpen);

    /// <summary>One that stands alone waits until this one has left.</summary>
    internal virtual bool HoldsNext => StandsAlone;

    /// <summary>Its view is there, but switched off as a whole.</summary>
    internal bool IsAsleep => viewObject is { Active: false };

    /// <summary>The last part of its view, which lies over all others.</summary>
    private protected Node? Front => viewObject is { Children: [.., var front] } ? front : null;

    /// <summary>What <see cref="OpenAnim"/> and <see cref="CloseAnim"/> move.</summary>
    private protected virtual Node? Moving => viewObject;

    // ---- hooks

    /// <summary>Called once the view stands, and whenever somebody asks the module for it.</summary>
    public virtual void Refresh() { }

    /// <summary>The opening motion is over.</summary>
    protected virtual void OpenLater() { }
    protected virtual void CloseBefore() { }

    /// <summary>What lies on the window may leave before it does. By now it is out of the table, and covers what lies behind.</summary>
    protected virtual IEnumerator? ClearAway() => null;

    protected virtual IEnumerator OpenAnimCustomize() { yield break; }
    protected virtual IEnumerator CloseAnimCustomize() { yield break; }

    /// <summary>Texts that code puts together; called after <see cref="Refresh"/> and again when the language changes.</summary>
    protected virtual void ShowTexts() { }

    /// <summary>What the back key presses in a window that has no cross, or is not left by it.</summary>
    protected virtual Button? BackButton => null;

    /// <summary>
    /// The back key went down and this window is the topmost: it presses the <see cref="BackButton"/> or the cross, if there is one
    /// to be seen. False leaves it to the one below.
    /// </summary>
    protected virtual bool OnBack()
    {
        if ((BackButton?.Node ?? FindCross()) is not { } button) return false;
        if (button.IsActive) Engine.Current.Pointer.Submit(button);
        return true;
    }

    /// <summary>Whatever its name is exactly: BtnClose, btn_Close, CloseBtn.</summary>
    private protected Node? FindCross()
    {
        foreach (var (name, part) in objectList)
            if (name.Contains("close", StringComparison.OrdinalIgnoreCase) && part.Exists() && part.Get<Button>() != null
                && part.IsSeen()) return part;
        return null;
    }

    protected virtual void showLoading()
    {
        if (EnableLoading) Module.Loading?.SetVisible(true);
    }

    protected virtual void closeLoading()
    {
        if (EnableLoading) Module.Loading?.SetVisible(false);
    }

    public override void Dispose()
    {
        base.Dispose();
        _args = null;
    }

    // ---- for the window and for those who opened it

    /// <summary>The argument at this place; the default of the kind when there is none.</summary>
    public T? GetArg<T>(int index) =>
        _args != null && index >= 0 && index < _args.Length && _args[index] is { } arg ? (T)arg : default;

    /// <summary>The first argument of the kind.</summary>
    public T? GetArg<T>() => _args == null ? default : _args.OfType<T>().FirstOrDefault();

    /// <summary>First what comes after it, then the end.</summary>
    public virtual void CloseSelf()
    {
        GoOn();
        Go();
    }

    /// <summary>What its cross does: the window goes, a pop-up that waits comes, then whatever was to come after it.</summary>
    protected virtual void Close()
    {
        Go();
        GoOn();
    }

    /// <summary>Once, whatever happens: it may pay something.</summary>
    private protected void GoOn()
    {
        var next = CloseAction;
        CloseAction = null;
        if (next != null) Guard(next);
    }

    /// <summary>By now there may be a new one of the same name.</summary>
    void Go()
    {
        if (Module.GetUI(GetType().Name) == this) Module.CloseForName(GetType().Name);
    }

    /// <summary>It is out of sight as long as a shop stands over it.</summary>
    protected void HideForShop() => Listen(Varnlake.GameEvent.ShopCloseOther, args => SetVisible(args is not [true, ..]));

    /// <summary>Done when the view is there, or when it will never come.</summary>
    public virtual async Task Await()
    {
        while (!IsViewReady) await Task.Yield();
    }

    public virtual IEnumerator AwaitIEnumerator()
    {
        yield return Wait.Until(() => IsViewReady);
    }

    protected static UIModule Module => GameFrameEntry.GetModule<UIModule>();
}
