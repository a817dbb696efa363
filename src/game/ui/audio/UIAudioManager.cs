namespace GameFrame;

/// <summary>
/// The way to a sound: <c>UIAudioManager.PlaySound(AudioParams.ButtonClick)</c>; windows say <c>PlaySound</c>.
/// Effects play at once, music as a single sound.
/// </summary>
public sealed class UIAudioManager
{
    AudioCompositeBase? m_ParallelNode, m_SequenceNode, m_SingleNode;

    public static UIAudioManager Instance => RunningGame.Get<UIAudioManager>();

    /// <summary>Beside whatever else is heard.</summary>
    public static void PlaySound(int sound) => Instance.Play(AudioCompositeType.Parallel, [sound]);

    /// <returns>For sounds at once, the identity of each.</returns>
    public int[]? Play(AudioCompositeType kind, int[]? ids) => kind switch
    {
        AudioCompositeType.Parallel => Need(ref m_ParallelNode, kind)?.Play(ids),
        AudioCompositeType.Sequence => Need(ref m_SequenceNode, kind)?.Play(ids),
        AudioCompositeType.Single => Need(ref m_SingleNode, kind)?.Play(ids),
        _ => null,
    };

    /// <summary>After a lost level, for example, there is no music until the next one.</summary>
    public bool IsPaused { get; private set; }

    public void PauseAll(bool pause)
    {
        IsPaused = pause;
        m_ParallelNode?.Pause(pause);
        m_SequenceNode?.Pause(pause);
        m_SingleNode?.Pause(pause);
    }

    public void PauseParallerNode(bool pause) => m_ParallelNode?.Pause(pause);

    /// <param name="filter">0 for all.</param>
    public void StopParallelNode(VoiceType filter)
    {
        CLog.AudioLog($"StopParallelNode==StopParallelNode[{filter}]");
        m_ParallelNode?.Stop(filter);
    }

    public void StopParallelAudioByGUID(int guid) => m_ParallelNode?.StopByGUID(guid);

    public void StopSingleNode(bool stop)
    {
        if (stop) m_SingleNode?.Stop(0);
    }

    public void StopAll()
    {
        AudioCompositeBase?[] nodes = [m_ParallelNode, m_SequenceNode, m_SingleNode];
        // What somebody plays in answer lies on new ones.
        m_ParallelNode = m_SequenceNode = m_SingleNode = null;
        foreach (var node in nodes) node?.Stop(0);
    }

    /// <summary>The next reader gets a new one.</summary>
    public void Destroy() => RunningGame.Slot<UIAudioManager>() = null;

    /// <summary>One that was stopped for good is replaced.</summary>
    static AudioCompositeBase? Need(ref AudioCompositeBase? node, AudioCompositeType kind) =>
        node is { IsFinished: false } ? node : node = AudioManager.Instance.CreateNode(kind, null);
}
