namespace GameFrame;

/// <summary>
/// Plays sounds of the table under one policy, on an object of its own. Others hear of each sound by the messages
/// "AudioPlayStart" and "AudioPlayEnd" with its identity.
/// </summary>
public abstract class AudioCompositeBase
{
    readonly int s_NodeId;
    readonly Node own;
    bool isDestroyed;

    protected AudioCompositeBase(Node parent, int nodeId, string name)
    {
        s_NodeId = nodeId;
        s_AudioRoot = own = Utils.NewSceneObject(parent, name);
    }

    /// <summary>Where its sounds hang.</summary>
    protected Node s_AudioRoot { get; set; }

    /// <summary>Its object has gone, and it plays nothing any more.</summary>
    internal bool IsFinished => isDestroyed || !own.Exists();

    public int GetNodeId() => s_NodeId;

    public static AudioActionType getAudioType(int id) => AudioManager.Instance.GetAudioData(id)?.Ptype ?? AudioActionType.Once;

    /// <returns>The identities of the sounds, where the policy tells them apart.</returns>
    public abstract int[]? Play(int[]? ids);

    /// <summary>Plays where another object is. Only for sounds at once.</summary>
    public virtual int[]? Play(Node? root, int[]? ids) => null;

    public virtual void StopByGUID(int guid) { }

    /// <param name="filter">Only sounds of this type, where the policy tells them apart; 0 for all.</param>
    public abstract void Stop(VoiceType filter);
    public abstract void Pause(bool pause);

    /// <summary>Ends everything at once. An object it was lent stays with its owner.</summary>
    public void Destroy()
    {
        // Whoever hears of an end may play the next sound, which must not go down with this one.
        isDestroyed = true;
        EndSounds();
        if (own.Exists()) own.Destroy();
    }

    protected abstract void EndSounds();

    /// <summary>Takes a sound that is over out of the books. False when it isn't in them.</summary>
    protected abstract bool Forget(int guid);

    /// <summary>Lets the one begin that waited for it.</summary>
    protected virtual void GoOn() { }

    /// <summary>A row whose kind does not exist plays once.</summary>
    protected AudioActionBase NewAudio(AudioActionType kind, int id)
    {
        AudioActionBase action = kind switch
        {
            AudioActionType.Loop => new AudioLoopAction(s_AudioRoot, id, OnActionStart, OnActionEnd),
            AudioActionType.Fade => new AudioFadeAction(s_AudioRoot, id, OnActionStart, OnActionEnd),
            AudioActionType.LoopFade => new AudioLoopFadeAction(s_AudioRoot, id, OnActionStart, OnActionEnd),
            _ => new AudioOnceAction(s_AudioRoot, id, OnActionStart, OnActionEnd),
        };
        // Whoever waits for a sound must also go on when it could not begin or was cut off.
        action.Released = () => Leave(action.GetAudioGuid(), action.HasStarted);
        return action;
    }

    void OnActionStart(int guid) => MsgDispatcher.SendMessage(GlobalEventType.AudioPlayStart, guid);
    void OnActionEnd(int guid) => Leave(guid, isHeardOf: true);

    void Leave(int guid, bool isHeardOf)
    {
        if (!Forget(guid)) return;
        if (isHeardOf) MsgDispatcher.SendMessage(GlobalEventType.AudioPlayEnd, guid);
        GoOn();
    }
}
