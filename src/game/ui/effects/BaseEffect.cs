using System.Collections;

namespace GameFrame;

/// <summary>One effect: loads its object, shows it and ends after its time, or when it is stopped.</summary>
public class BaseEffect
{
    static readonly string[] Folders = ["UI/", "Fly/", "Line/", "Scene/"];
    static int uidCounter;

    readonly Vector3 m_pos, m_rot;
    readonly Node? m_parent;
    protected Node? effectObject;
    protected bool m_isActive = true;
    protected bool m_isDispose;

    public BaseEffect(EffectData row, Vector3 position, Vector3 rotation, Node? parent)
    {
        UID = Interlocked.Increment(ref uidCounter);
        (Config, m_pos, m_rot, m_parent) = (row, position, rotation, parent);
        UpdateManager.Instance.StartRoutine(Start());
    }

    /// <summary>Told when it has ended by itself.</summary>
    public Action<BaseEffect>? onComplete;

    public int UID { get; }
    public EffectData Config { get; }

    /// <summary>Shows the object and, if the row says so, counts down to its end.</summary>
    public virtual void Play()
    {
        if (!effectObject.Exists())
        {
            End();
            return;
        }
        effectObject.Active = m_isActive;
        if (Config.duration > 0) UpdateManager.Instance.StartRoutine(EndLater());
    }

    public void Stop() => Dispose();

    public virtual void Dispose()
    {
        m_isDispose = true;
        if (effectObject.Exists()) effectObject.Destroy();
        effectObject = null;
    }

    public void SetActive(bool active)
    {
        m_isActive = active;
        if (effectObject.Exists()) effectObject.Active = active;
    }

    IEnumerator Start()
    {
        var folder = Config.type >= 0 && Config.type < Folders.Length ? Folders[Config.type] : "";
        var load = GameFrameEntry.GetModule<AssetbundleModule>().LoadPrefab("Effect/" + folder + Config.res);
        yield return load;
        var made = load.IsCompletedSuccessfully ? load.Result : null;
        if (m_isDispose) made?.Destroy();
        else Take(made);
        Play();
    }

    void Take(Node? made)
    {
        if (made == null) return;
        effectObject = made;
        made.SetParent(m_parent);
        (made.LocalPosition, made.LocalAngles) = (m_pos, m_rot);
    }

    IEnumerator EndLater()
    {
        yield return Wait.Seconds(Config.duration);
        if (!m_isDispose) End();
    }

    void End()
    {
        Dispose();
        onComplete?.Invoke(this);
    }
}
