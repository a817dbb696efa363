using System.Collections;

namespace GameFrame;

/// <summary>One effect: loads its object, puts it in its place and ends after its time, or when it is stopped.</summary>
public class BaseEffect
{
    /// <summary>As order: the object keeps the sorting of its template.</summary>
    public const int AsItIs = -9999;

    const int Automatic = -1;
    static readonly string[] Folders = ["UI/", "Fly/", "Line/", "Scene/"];

    sealed class State
    {
        public int uidCounter;
    }

    static State My => RunningGame.Get<State>();

    readonly Node? m_parent;
    Vector3 m_pos, m_rot;
    Vector3? worldPosition;
    SortingLayer sortLayer;
    int sortOrder = Automatic;
    protected Node? effectObject;
    protected bool m_isActive = true;
    protected bool m_isDispose;
    bool m_IsLoad;

    public BaseEffect(EffectData row, Vector3 position, Vector3 rotation, Node? parent)
    {
        (UID, Config) = (++My.uidCounter, row);
        (m_pos, m_rot, m_parent) = (position, rotation, parent);
        UpdateManager.Instance.StartCoroutine(Start());
    }

    /// <summary>Told when it has ended by itself, also if it was closed before its object came.</summary>
    public Action<BaseEffect>? onComplete;

    public int UID { get; }
    public EffectData Config { get; }

    /// <summary>The object is there. Shows it and, if the row says so, counts down to its end.</summary>
    public virtual void Play()
    {
        effectObject!.Active = m_isActive;
        if (Config.duration > 0) EndAfter(Config.duration);
    }

    /// <summary>Ends when its object is there, or will never come. Never inside of a call that closes it.</summary>
    public virtual async Task Await()
    {
        while (!m_IsLoad && !m_isDispose) await Task.Yield();
    }

    public void Stop() => Dispose();

    public virtual void Dispose()
    {
        m_isDispose = true;
        if (effectObject.Exists()) effectObject.Destroy();
        effectObject = null;
    }

    // ---- all of these also work while it is still loading

    public void SetActive(bool active)
    {
        m_isActive = active;
        if (effectObject.Exists()) effectObject.Active = active;
    }

    /// <param name="position">In its parent.</param>
    public void SetPosition(Vector3 position)
    {
        (m_pos, worldPosition) = (position, null);
        if (effectObject.Exists()) effectObject.LocalPosition = position;
    }

    public void SetWorldPosition(Vector3 position)
    {
        worldPosition = position;
        if (effectObject.Exists()) effectObject.Position = position;
    }

    /// <summary>Canvases inside keep their order among each other.</summary>
    public void SetOrder(SortingLayer layer, int order)
    {
        (sortLayer, sortOrder) = (layer, order);
        if (!effectObject.Exists()) return;
        foreach (var part in effectObject.GetAllBelow<ISorted>(inactiveToo: true))
        {
            (part.OwnOrder, part.SortingLayer) = (true, layer);
            part.Order = part is Canvas ? part.Order + order : order;
        }
    }

    // ---- the way to its end

    protected void EndAfter(double seconds)
    {
        UpdateManager.Instance.StartCoroutine(Wait());

        IEnumerator Wait()
        {
            yield return Awning.Wait.Seconds(seconds);
            if (!m_isDispose) End();
        }
    }

    void End()
    {
        Dispose();
        onComplete?.Invoke(this);
    }

    IEnumerator Start()
    {
        var folder = Config.type >= 0 && Config.type < Folders.Length ? Folders[Config.type] : "";
        var load = GameFrameEntry.GetModule<AssetbundleModule>().LoadPrefab("Effect/" + folder + Config.res);
        // A template that is there already gives its object at once; it must not be seen before it is in its place.
        if (load.IsCompletedSuccessfully) load.Result.Active = false;
        yield return load;
        var made = load.Exception == null ? load.Result : null;
        // Closed on the way, or its place has gone: nobody would ever take the object away.
        if (m_isDispose || made == null || !m_parent.Exists())
        {
            made?.Destroy();
            End();
            yield break;
        }
        Take(made, m_parent);
        m_IsLoad = true;
        Play();
    }

    void Take(Node made, Node parent)
    {
        effectObject = made;
        made.SetParent(parent);
        (made.LocalPosition, made.LocalAngles) = (m_pos, m_rot);
        if (worldPosition is { } world) made.Position = world;
        if (sortOrder == Automatic) PutOnCanvas(made);
        else if (sortOrder != AsItIs) SetOrder(sortLayer, sortOrder);
    }

    /// <summary>Right above the canvas that it lies on. In the open scene depth decides.</summary>
    void PutOnCanvas(Node made)
    {
        if (made.GetAbove<Canvas>() is not { } canvas) return;
        while (!canvas.OwnOrder && canvas.Node.Parent?.GetAbove<Canvas>() is { } above) canvas = above;
        SetOrder(canvas.SortingLayer, canvas.Order + 1);
    }
}
