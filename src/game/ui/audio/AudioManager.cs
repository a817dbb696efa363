namespace GameFrame;

/// <summary>
/// The sound of the game: the table of all sounds, the object they hang on with the one ear, the nodes that play them, and the
/// two volume settings. Game code plays through <see cref="UIAudioManager"/>.
/// </summary>
public sealed partial class AudioManager
{
    const int MinNodeId = 1, MaxNodeId = 10000;
    const string Table = "AudioConfig";

    readonly Dictionary<int, AudioCompositeBase> m_NodeDict = [];
    readonly Dictionary<int, AudioData> m_AudioDataDict = [];
    bool m_IsInit;
    Node? m_AudioRoot;
    AudioListener? m_AudioListener;

    public static AudioManager Instance => RunningGame.Get<AudioManager>();

    // ---- the table

    /// <summary>Reads the table once the configuration is there.</summary>
    public void InitAudioManager()
    {
        if (m_IsInit) return;
        if (ConfigRead.configRes == null)
        {
            CLog.Error("Audio:配置文件AB资源为null");
            return;
        }
        CLog.AudioLog("Audio:设置音频数据");
        InitAudioManager(ConfigRead.ReadTableByName<AudioData>(Table) ?? []);
    }

    public void InitAudioManager(List<AudioData> rows)
    {
        if (m_IsInit) return;
        m_IsInit = true;
        foreach (var row in rows)
            if (!m_AudioDataDict.TryAdd(row.id, row)) CLog.Error($"表[音效表]中有相同键({row.id})");
        PreloadSdkEffects();
    }

    /// <summary>The system may have a player of its own for short sounds.</summary>
    private partial void PreloadSdkEffects();
    private static partial void EndSdkEffects();

    public AudioData? GetAudioData(int id) => m_AudioDataDict.GetValueOrDefault(id);

    // ---- nodes

    /// <param name="kind">One that does not exist gives none.</param>
    /// <param name="parent">None is the root of all sounds.</param>
    public AudioCompositeBase? CreateNode(AudioCompositeType kind, Node? parent)
    {
        if (!m_AudioRoot.Exists())
        {
            Log.Info("m_AudioRoot是空 播放音频");
            Prepare();
        }
        var id = AudioSourceUtil.RandomId(MinNodeId, MaxNodeId, [.. m_NodeDict.Keys]);
        parent ??= m_AudioRoot!;
        AudioCompositeBase? node = kind switch
        {
            AudioCompositeType.Single => new AudioSingle(parent, id, "single_" + id),
            AudioCompositeType.Sequence => new AudioSequence(parent, id, "sequence_" + id),
            AudioCompositeType.Parallel => new AudioParallel(parent, id, "parallel_" + id),
            _ => null,
        };
        if (node != null) m_NodeDict.Add(id, node);
        return node;
    }

    public void DestroyNode(int id)
    {
        if (m_NodeDict.Remove(id, out var node)) node.Stop(0);
    }

    /// <summary>Also forgets the table, so that it can be read anew.</summary>
    public void ClearNode()
    {
        // Whoever hears of the end of a sound may want to play the next.
        var nodes = m_NodeDict.Values.ToArray();
        m_NodeDict.Clear();
        foreach (var node in nodes) node.Stop(0);
        m_AudioDataDict.Clear();
        m_IsInit = false;
    }

    /// <summary>Makes sure that there is an ear. For flat sound it sits where the player looks from.</summary>
    public void MoveAudioListen(AudioMode mode)
    {
        if (!m_AudioListener.Exists()) m_AudioListener = new Node("AudioListener").Add<AudioListener>();
        if (mode == AudioMode.A2D && GameFrameEntry.HaveModule<UIModule>()?.UICamera is { } camera)
            m_AudioListener.Node.SetParent(camera.Node);
    }

    // ---- the volume settings, 0 to 1, kept in the preferences

    public void SetGameVolume(float volume)
    {
        SetMusicGameVolume(VoiceType.Music, volume);
        SetMusicGameVolume(VoiceType.Sound, volume);
    }

    /// <summary>What plays follows at once.</summary>
    public void SetMusicGameVolume(VoiceType type, float volume)
    {
        if (type == VoiceType.Sound) GlobalData.SoundGameVolume = volume;
        if (type == VoiceType.Music) GlobalData.MusicGameVolume = volume;
        MsgDispatcher.SendMessage(GlobalEventType.GlobalVolumeChange, type, volume);
    }

    public void Destroy()
    {
        EndSdkEffects();
        ClearNode();
        if (m_AudioRoot.Exists()) m_AudioRoot.Destroy();
        if (m_AudioListener.Exists()) m_AudioListener.Node.Destroy();
        (m_AudioRoot, m_AudioListener) = (null, null);
        UIAudioManager.Instance.Destroy();
    }

    void Prepare()
    {
        if (!m_AudioRoot.Exists())
        {
            m_AudioRoot = new Node("AudioRoot");
            Engine.Current.Scenes.Keep(m_AudioRoot);
        }
        MoveAudioListen(AudioMode.A2D);
    }
}
