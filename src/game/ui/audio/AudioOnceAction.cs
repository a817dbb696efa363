namespace GameFrame;

/// <summary>Plays once. The system's own player may do the sounding; the source then only keeps the time.</summary>
public sealed partial class AudioOnceAction(Node? root, int id, Action<int>? startCall, Action<int>? endCall)
    : AudioActionBase(root, id, startCall, endCall)
{
    float s_EndTime;

    protected override string Prefix => "once_";

    private partial bool IsPlayedBySystem { get; }

    protected override void OnPlay(AudioData row, AudioSource source)
    {
        s_EndTime = row.EndTime;
        source.Volume = IsPlayedBySystem ? 0 : s_Vol * GetSettingVolume();
    }

    protected override void OnUpdate(AudioSource source)
    {
        if (s_EndTime > 0 && source.Position >= s_EndTime || !source.IsPlaying && !IsPaused) Stop();
    }
}
