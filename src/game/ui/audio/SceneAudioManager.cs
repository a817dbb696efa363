namespace GameFrame;

/// <summary>Plays sounds that come from a place in the scene, as many at once as are asked for.</summary>
public sealed class SceneAudioManager
{
    AudioCompositeBase? parallel;
    bool isInit;

    public static SceneAudioManager Instance => RunningGame.Get<SceneAudioManager>();

    /// <summary>Only <see cref="AudioCompositeType.Parallel"/> plays in the scene.</summary>
    public void Play(AudioCompositeType type, Node parent, int[] ids)
    {
        if (!isInit) AudioManager.Instance.MoveAudioListen(AudioMode.A3D);
        isInit = true;
        if (type != AudioCompositeType.Parallel) return;
        if (parallel is not { IsFinished: false }) parallel = AudioManager.Instance.CreateNode(AudioCompositeType.Parallel, null);
        parallel?.Play(parent, ids);
    }

    public void PauseAll(bool pause) => parallel?.Pause(pause);
    public void PauseParallerNode(bool pause) => PauseAll(pause);

    public void StopAll() => Destroy();

    public void Destroy()
    {
        if (parallel != null) AudioManager.Instance.DestroyNode(parallel.GetNodeId());
        parallel = null;
    }
}
