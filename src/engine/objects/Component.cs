using System.Collections;

namespace Awning;

/// <summary>Moves something in its calls. What only decorates needs fewer pictures.</summary>
public interface IPaced { Pace Pace => Pace.Full; }

/// <summary>Called once a frame while the component is live.</summary>
public interface IEachFrame : IPaced { void EachFrame(); }

/// <summary>Called once a frame after tweens and coroutines, before layout and drawing.</summary>
public interface ILateFrame : IPaced { void LateFrame(); }

/// <summary>A component that only makes sense on a rectangle. Put on another node, it throws at once.</summary>
public interface INeedsRect;

/// <summary>Called every 0.02 s of game time, several times after a long frame.</summary>
public interface IEachStep { void EachStep(); }

/// <summary>What happens to the whole program. Minimized gives focus false, then pause true.</summary>
public interface IAppEvents
{
    void OnFocus(bool focused) { }
    void OnPause(bool paused) { }
    void OnQuit() { }
}

/// <summary>
/// A piece of behavior on a node. Its hooks run in this order: created (once, when the node is first active),
/// enabled, started (once, before the first call of a frame), then frame calls, disabled, destroyed.
/// Frame calls come to those who implement <see cref="IEachFrame"/>, <see cref="ILateFrame"/> or <see cref="IEachStep"/>.
/// </summary>
/// <remarks>Public fields, and private ones marked <see cref="SavedAttribute"/>, are kept in templates and copies.</remarks>
public abstract class Component : IEngineObject
{
    Node? node;
    bool enabled = true, isEnding;
    internal bool Created, Started, Registered, HasCoroutines;

    /// <summary>Where it sits. Throws once destroyed, like any use of a destroyed object.</summary>
    public Node Node => Alive().node ?? throw new InvalidOperationException($"{GetType().Name} sits on no node yet.");

    /// <summary>The same node as a rectangle, for parts of the interface.</summary>
    public RectNode Rect => (RectNode)Node;
    public bool IsAttached => node != null && !IsDestroyed;
    public bool IsDestroyed { get; private set; }

    /// <summary>Enabled on an active node: gets its frame calls.</summary>
    public bool IsLive { get; private set; }

    public bool Enabled
    {
        get => enabled;
        set
        {
            Alive();
            if (enabled == value) return;
            enabled = value;
            if (node == null) return;
            node.Engine.VisualVersion++;
            if (value && node.IsActive) Wake();
            else Sleep();
        }
    }

    /// <summary>The engine it runs in. Only for attached components.</summary>
    protected Engine Engine => Node.Engine;

    protected virtual void OnCreated() { }
    protected virtual void OnEnabled() { }
    protected virtual void OnStarted() { }
    protected virtual void OnDisabled() { }
    protected virtual void OnDestroyed() { }

    public T? Get<T>() where T : class => Node.Get<T>();

    /// <summary>Runs an iterator that ends with this component, whether the node is active or not.</summary>
    public Coroutine StartCoroutine(IEnumerator steps) => Engine.Coroutines.Start(steps, this);
    public void StopCoroutines() => Engine.Coroutines.StopAll(this);

    /// <summary>Takes the component off its node, now.</summary>
    public void Remove()
    {
        if (!isEnding) Node.Remove(this);
    }

    /// <summary>Throws when destroyed; setters begin with it.</summary>
    protected Component Alive() => IsDestroyed ? throw new MissingObjectException(GetType().Name) : this;

    /// <summary>Has to be called by every setter that changes what is drawn in which order.</summary>
    private protected void Resorted()
    {
        Alive();
        if (IsAttached) Engine.OrderChanged();
    }

    internal void Attach(Node to)
    {
        if (node != null) throw new InvalidOperationException($"{GetType().Name} already sits on '{node.Name}'.");
        if (this is INeedsRect && to is not RectNode)
            throw new InvalidOperationException($"{GetType().Name} needs a rectangle; '{to.Name}' is none.");
        node = to;
    }

    internal void Wake()
    {
        if (isEnding || IsLive) return;
        if (!Created)
        {
            Created = true;
            node!.Engine.Calls.Register(this);
            if (!node.Engine.Calls.Run(this, static c => c.OnCreated(), nameof(OnCreated)))
            {
                enabled = false;
                Sleep();
                return;
            }
        }
        if (IsLive || isEnding || !enabled || !node!.IsActive) return;
        IsLive = true;
        node.Engine.OrderChanged();
        node.Engine.Calls.Run(this, static c => c.OnEnabled(), nameof(OnEnabled));
        if (!Started) node.Engine.Calls.ToStart(this);
    }

    internal void Sleep()
    {
        if (!IsLive) return;
        IsLive = false;
        node!.Engine.OrderChanged();
        node!.Engine.Calls.Run(this, static c => c.OnDisabled(), nameof(OnDisabled));
    }

    internal void Start()
    {
        Started = true;
        node!.Engine.Calls.Run(this, static c => c.OnStarted(), nameof(OnStarted));
    }

    internal void End()
    {
        // Its own hooks may ask for its end too.
        if (isEnding) return;
        isEnding = true;
        Sleep();
        EndCoroutines();
        if (Created) node!.Engine.Calls.Run(this, static c => c.OnDestroyed(), nameof(OnDestroyed));
        EndCoroutines();
        IsDestroyed = true;
    }

    void EndCoroutines()
    {
        if (HasCoroutines) node!.Engine.Coroutines.StopAll(this);
        HasCoroutines = false;
    }

    public override string ToString() => node == null ? GetType().Name : $"{GetType().Name} on '{node.DebugName}'";
}
