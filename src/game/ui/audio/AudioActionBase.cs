namespace GameFrame;

/// <summary>
/// One sound of the table from the loading of its clip to its end. It plays on an object of its own and tells when it has really
/// begun and when it is over. One that cannot begin says neither.
/// </summary>
public abstract class AudioActionBase
{
    sealed class State
    {
        public int lastGuid;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>Seconds that an effect may still last when everything falls silent.</summary>
    const float RingsOut = 2;

    readonly int s_AudioId, s_AudioGuid = ++My.lastGuid;
    readonly Node? s_AudioRoot;
    readonly Action<int>? s_StartCall, s_EndCall;
    int s_UpdateId;
    bool isAsked;
    AudioSource? s_audioSource;

    protected AudioActionBase(Node? root, int id, Action<int>? startCall, Action<int>? endCall)
    {
        (s_AudioRoot, s_AudioId, s_StartCall, s_EndCall) = (root, id, startCall, endCall);
        s_UpdateId = UpdateManager.AddHandle(Watch);
        MsgDispatcher.AddEventListener(GlobalEventType.GlobalVolumeChange, OnGlobalVolumeChange);
    }

    /// <summary>Its loudness among the others.</summary>
    protected float s_Vol { get; private set; } = 1;

    /// <summary>How much of it is left to one that joins others like it.</summary>
    internal float Share { get; set; } = 1;
    internal int AudioId => s_AudioId;
    internal double AskedAt { get; } = Engine.Current.Clock.UnscaledTime;
    public VoiceType S_VoiceType { get; private set; }

    /// <summary>None until it has begun and after its end.</summary>
    protected AudioSource? Source => s_audioSource.Exists() ? s_audioSource : null;
    protected bool IsPaused { get; private set; }
    internal bool HasStarted { get; private set; }
    internal bool IsReleased => s_UpdateId == 0;

    /// <summary>Told to stop; it may still die away.</summary>
    internal bool IsStopping { get; private set; }

    /// <summary>Told once, when everything it held has been let go, for whatever reason.</summary>
    internal Action? Released { get; set; }

    public int GetAudioGuid() => s_AudioGuid;
    public AudioSource? GetAudioSource() => Source;
    public bool IsPlaying() => Source?.IsPlaying == true;

    // ---- what composites tell it

    /// <summary>Once: whoever hears of the end of a sound may have begun the next one already.</summary>
    public void Play()
    {
        if (isAsked) return;
        isAsked = true;
        Start().Forget("sound " + s_AudioId);
    }

    /// <summary>One that is still loading remembers it, and an effect that is nearly over rings out.</summary>
    public void Pause(bool pause)
    {
        // One that has just run out must not begin again when the pause is over.
        if (pause == IsPaused || pause && Source is { IsPlaying: false }) return;
        // The last burst of a level would be cut off, and its rest heard when the next one begins.
        if (pause && Source is { Loop: false } source && source.Clip!.Length - source.Position < RingsOut) return;
        IsPaused = pause;
        if (pause) Source?.Pause();
        else Source?.Play();
    }

    public void Mute(bool mute)
    {
        if (Source is { } source) source.Mute = mute;
    }

    public void Stop()
    {
        if (IsReleased) return;
        IsStopping = true;
        OnStop();
    }

    /// <summary>Lets everything go at once, without a word to the one who waits for the end.</summary>
    public void Dispose()
    {
        if (IsReleased) return;
        UpdateManager.RemoveHandleById(s_UpdateId);
        s_UpdateId = 0;
        MsgDispatcher.RemoveEventListener(GlobalEventType.GlobalVolumeChange, OnGlobalVolumeChange);
        OnDispose();
        Source?.Stop();
        AudioSourceUtil.DestroyAudioSource(s_audioSource);
        s_audioSource = null;
        Released?.Invoke();
    }

    // ---- what the kinds decide

    /// <summary>Names the object that sounds.</summary>
    protected abstract string Prefix { get; }
    protected virtual bool Loops => false;

    /// <summary>The clip has been asked for; whether there is one shows soon.</summary>
    protected virtual void OnLoaded(AudioData row) { }

    /// <summary>The source is ready but for its volume, and silent still.</summary>
    protected abstract void OnPlay(AudioData row, AudioSource source);

    /// <summary>Each frame while there is a source.</summary>
    protected virtual void OnUpdate(AudioSource source) { }
    protected virtual void OnStop() => End();
    protected virtual void OnDispose() { }

    /// <summary>One of the two settings has changed.</summary>
    public virtual void RefreshAudioVolume(VoiceType type, float volume)
    {
        if (type == S_VoiceType && Source is { } source) source.Volume = s_Vol * volume;
    }

    protected float GetSettingVolume() => S_VoiceType switch
    {
        VoiceType.Sound => GlobalData.SoundGameVolume,
        VoiceType.Music => GlobalData.MusicGameVolume,
        _ => 1,
    };

    protected void End()
    {
        Source?.Stop();
        s_EndCall?.Invoke(s_AudioGuid);
        Dispose();
    }

    // ---- the way to a sound

    async Task Start()
    {
        try
        {
            if (AudioManager.Instance.GetAudioData(s_AudioId) is { } row && s_AudioRoot.Exists()) await Load(row);
        }
        finally
        {
            if (Source == null) Dispose();
        }
        if (IsReleased) return;
        HasStarted = true;
        s_StartCall?.Invoke(s_AudioGuid);
    }

    async Task Load(AudioData row)
    {
        (s_Vol, S_VoiceType) = (row.OwnVolume * Share, row.VoiceType);
        var clip = await AudioSourceUtil.LoadAudioClip(row.ResPath);
        // Stopped on the way it stays silent: nobody could reach it any more.
        if (IsReleased) return;
        OnLoaded(row);
        if (clip == null || AudioSourceUtil.CreateAudioSource(s_AudioRoot, Prefix + s_AudioGuid) is not { } source) return;
        (source.Clip, source.Loop, source.SpatialBlend) = (clip, Loops, row.Atype == AudioMode.A2D ? 0 : 1);
        if (row.Varies) Vary(source);
        source.Position = row.StartTime;
        s_audioSource = source;
        OnPlay(row, source);
        if (!IsPaused) source.Play();
    }

    /// <summary>By up to 3 % in pitch and 1.5 dB in level: what is heard again and again must not sound like a machine.</summary>
    void Vary(AudioSource source)
    {
        // Not the dice of the game: those decide what is dealt.
        source.Pitch = 1 + .03f * (2 * Random.Shared.NextSingle() - 1);
        s_Vol *= MathF.Pow(10, -1.5f * Random.Shared.NextSingle() / 20);
    }

    void Watch()
    {
        if (IsReleased || s_audioSource == null) return;
        if (Source is { } source) OnUpdate(source);
        // Its object went with the scene or the thing it hung on.
        else End();
    }

    void OnGlobalVolumeChange(object[]? args)
    {
        if (args is [VoiceType type, float volume, ..]) RefreshAudioVolume(type, volume);
    }
}
