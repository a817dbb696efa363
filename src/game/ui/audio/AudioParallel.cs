namespace GameFrame;

/// <summary>All at once: the sounds of buttons and of the field.</summary>
public sealed class AudioParallel(Node parent, int nodeId, string name) : AudioCompositeBase(parent, nodeId, name)
{
    // From the request on: a sound that is still loading can be stopped and paused like the others.
    readonly Dictionary<int, AudioActionBase> s_ActionDict = [];

    public override int[]? Play(int[]? ids) => ids is { Length: > 0 } ? Array.ConvertAll(ids, PlayOneAudio) : null;

    public override int[]? Play(Node? root, int[]? ids)
    {
        if (!root.Exists()) return null;
        s_AudioRoot = root;
        return Play(ids);
    }

    public override void StopByGUID(int guid) => s_ActionDict.GetValueOrDefault(guid)?.Stop();

    public override void Stop(VoiceType filter)
    {
        foreach (var action in s_ActionDict.Values.ToArray())
            // A second stop would cut off what is fading.
            if (!action.IsStopping && (filter == 0 || filter == action.S_VoiceType)) action.Stop();
    }

    public override void Pause(bool pause)
    {
        foreach (var action in s_ActionDict.Values) action.Pause(pause);
    }

    protected override void EndSounds()
    {
        foreach (var action in s_ActionDict.Values.ToArray()) action.Dispose();
    }

    protected override bool Forget(int guid) => s_ActionDict.Remove(guid);

    int PlayOneAudio(int id)
    {
        var kind = getAudioType(id);
        var action = NewAudio(kind, id);
        if (kind == AudioActionType.Once) action.Share = ShareOf(action);
        s_ActionDict.Add(action.GetAudioGuid(), action);
        action.Play();
        return action.GetAudioGuid();
    }

    /// <summary>
    /// The same sound several times over, such as three gifts, must not drown out everything else. Begun in one moment it would be
    /// one sound, only much louder.
    /// </summary>
    float ShareOf(AudioActionBase action)
    {
        const double Moment = .03;
        var alike = s_ActionDict.Values.Where(other => other.AudioId == action.AudioId && other.Share > 0).ToList();
        return alike.Exists(other => action.AskedAt - other.AskedAt < Moment) ? 0 : 1 / MathF.Sqrt(1 + alike.Count);
    }
}
