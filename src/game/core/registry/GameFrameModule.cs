namespace GameFrame;

/// <summary>A service of the framework, one of each kind, reached through <see cref="GameFrameEntry.GetModule{T}"/>.</summary>
public abstract partial class GameFrameModule
{
    /// <summary>Set by the module itself once it is ready.</summary>
    public bool IsInit { get; protected set; }

    /// <summary>Called by the module when it is ready: at once, or when what it loads has arrived.</summary>
    public Action? InitCallback { get; internal set; }

    /// <summary>A higher value runs earlier in the frame and is shut down later.</summary>
    public virtual int Priority => 0;

    public abstract void Init();
    public abstract void Start();

    /// <param name="elapse">Scaled seconds of the frame.</param>
    /// <param name="realElapse">The same without the time scale.</param>
    public abstract void Update(float elapse, float realElapse);

    public virtual void LateUpdate() { }
    public abstract void Shutdown();

    /// <summary>The end of every set-up: marks the module ready and tells whoever waits for it.</summary>
    protected void Ready()
    {
        IsInit = true;
        InitCallback?.Invoke();
    }

    /// <summary>The other end: without this module there is no game, and the player may try again.</summary>
    protected partial void Failed();
}
