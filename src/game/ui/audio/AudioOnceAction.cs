namespace GameFrame;

/// <summary>Plays once. The system's own player may do the sounding; the source then only keeps the time.</summary>
public sealed class AudioOnceAction(Node? root, int id, Action<int>? startCall, Action<int>? endCall)
    : AudioActionBase(root, id, startCall, endCall)
{
    float s_EndTime;
    int s_SdkSoundId;

    protected override string Prefix => "once_";

    protected override void OnLoaded(AudioData row)
    {
        var path = AudioManager.Instance.GetAndroidAudioID(row.id);
        if (path != "") s_SdkSoundId = SDKToolManager.Instance.PlayEffect(path, false, 1, 0, s_Vol * GetSettingVolume());
    }

    protected override void OnPlay(AudioData row, AudioSource source)
    {
        s_EndTime = row.EndTime;
        source.Volume = s_SdkSoundId != 0 ? 0 : s_Vol * GetSettingVolume();
    }

    protected override void OnUpdate(AudioSource source)
    {
        if (s_EndTime > 0 && source.Position >= s_EndTime || !source.IsPlaying && !IsPaused) Stop();
    }

    protected override void OnDispose()
    {
        if (Source != null && s_SdkSoundId != 0) SDKToolManager.Instance.StopEffect(s_SdkSoundId);
    }

    public override void RefreshAudioVolume(VoiceType type, float volume)
    {
        if (s_SdkSoundId != 0) SDKToolManager.Instance.SetEffectsVolume(s_Vol * volume);
        else base.RefreshAudioVolume(type, volume);
    }
}
