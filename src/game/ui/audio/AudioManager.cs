namespace GameFrame;

public enum AudioMode { A2D = 1, A3D = 2 }
public enum AudioCompositeType { Parallel = 1, Sequence = 2, Single = 3 }

/// <summary>Plays sounds of the audio table under one policy, such as all at once.</summary>
public abstract class AudioCompositeBase(int nodeId)
{
    public int NodeId => nodeId;

    /// <summary>Plays the sounds of these ids where the object is.</summary>
    public abstract void Play(Node parent, int[] ids);
    public abstract void Pause(bool pause);
    public abstract void Stop(bool fade);
}

/// <summary>The sound of the game: the ear in the scene, and the nodes that play.</summary>
public sealed class AudioManager
{
    const int MinNodeId = 1, MaxNodeId = 10000;

    readonly Dictionary<int, AudioCompositeBase> m_NodeDict = [];
    Node? m_AudioRoot;
    AudioListener? m_AudioListener;

    public static AudioManager Instance { get; } = new();

    /// <summary>How a node of each kind is made, of its parent, id and name. A kind that is missing here plays nothing.</summary>
    public Dictionary<AudioCompositeType, Func<Node, int, string, AudioCompositeBase>> Kinds { get; } = [];

    public void InitAudioManager()
    {
        CreateAudioRoot();
        MoveAudioListen(AudioMode.A2D);
    }

    public AudioCompositeBase? CreateNode(AudioCompositeType type, Node? parent)
    {
        if (!Kinds.TryGetValue(type, out var make)) return null;
        var id = AudioSourceUtil.RandomId(MinNodeId, MaxNodeId, [.. m_NodeDict.Keys]);
        return m_NodeDict[id] = make(parent ?? CreateAudioRoot(), id, type.ToString().ToLowerInvariant() + "_" + id);
    }

    public void DestroyNode(int id)
    {
        if (m_NodeDict.Remove(id, out var node)) node.Stop(false);
    }

    /// <summary>Makes sure that there is an ear. For flat sound it sits where the player looks from.</summary>
    public void MoveAudioListen(AudioMode mode)
    {
        if (!m_AudioListener.Exists()) m_AudioListener = new Node("AudioListener").Add<AudioListener>();
        if (mode == AudioMode.A2D && GameFrameEntry.HaveModule<UIModule>()?.UICamera is { } camera)
            m_AudioListener.Node.SetParent(camera.Node);
    }

    public void Destroy()
    {
        foreach (var node in m_NodeDict.Values) node.Stop(false);
        m_NodeDict.Clear();
        if (m_AudioRoot.Exists()) m_AudioRoot.Destroy();
        if (m_AudioListener.Exists()) m_AudioListener.Node.Destroy();
        (m_AudioRoot, m_AudioListener) = (null, null);
    }

    Node CreateAudioRoot()
    {
        if (m_AudioRoot.Exists()) return m_AudioRoot;
        m_AudioRoot = new Node("AudioRoot");
        Engine.Current.Scenes.Keep(m_AudioRoot);
        return m_AudioRoot;
    }
}
