namespace GameFrame;

/// <summary>Sits on what carries a red dot.</summary>
public abstract class RedDotItemBase : Component
{
    /// <summary>The kinds that light it.</summary>
    protected List<int> redDotTypes = [];

    protected bool redDotState { get; private set; }

    static RedDotModule Module => GameFrameEntry.GetModule<RedDotModule>();

    /// <summary>The place to fill <see cref="redDotTypes"/>.</summary>
    protected abstract void SaveRedDotTyoes();

    /// <summary>Shows the dot, or takes it away.</summary>
    protected abstract void RefreshRedDot(bool show);

    public List<int> GetRedDotTypes() => redDotTypes;

    /// <summary>Whatever it shows now.</summary>
    public void CheckRedDot() => SetRedDotState(Module.IsShowRedDot(redDotTypes), force: true);

    public void SetRedDotState(bool show, bool force)
    {
        if (!force && show == redDotState) return;
        RefreshRedDot(show);
        redDotState = show;
    }

    protected override void OnCreated()
    {
        SaveRedDotTyoes();
        Module.RegisterItem(redDotTypes, this);
    }

    protected override void OnStarted() => CheckRedDot();
    protected override void OnDestroyed() => GameFrameEntry.HaveModule<RedDotModule>()?.UnregisterItem(this);
}
