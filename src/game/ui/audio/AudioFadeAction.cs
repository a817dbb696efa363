namespace GameFrame;

/// <summary>Plays once, fades in at its start and out at its end, also when it is stopped.</summary>
public class AudioFadeAction(Node? root, int id, Action<int>? startCall, Action<int>? endCall)
    : AudioActionBase(root, id, startCall, endCall)
{
    const int s_FadeMs = 1000;

    float s_TargetVol, s_EndTime, level;
    int s_FadeTimerId;
    bool wasNearEnd;

    protected override string Prefix => "fade_";

    /// <summary>Dying away, for good or not.</summary>
    protected bool s_IsFadingOut { get; set; }

    /// <summary>The fade out has to begin now to be over in time.</summary>
    protected virtual void OnNearEnd() => Stop();

    protected override void OnPlay(AudioData row, AudioSource source)
    {
        s_EndTime = row.EndTime > 0 ? Math.Min(row.EndTime, source.Clip!.Length) : source.Clip!.Length;
        s_TargetVol = s_Vol * GetSettingVolume();
        SetLevel(0);
        Fade(1);
    }

    protected override void OnUpdate(AudioSource source)
    {
        if (IsPaused) return;
        var isNearEnd = !source.IsPlaying || source.Position >= s_EndTime - s_FadeMs / 1000f;
        if (isNearEnd && !wasNearEnd && !s_IsFadingOut) OnNearEnd();
        wasNearEnd = isNearEnd;
    }

    /// <summary>A second stop does not wait for the fade, nor does one before there is anything to hear.</summary>
    protected override void OnStop()
    {
        if (s_IsFadingOut || Source == null)
        {
            Dispose();
            return;
        }
        s_IsFadingOut = true;
        Fade(0, End);
    }

    protected override void OnDispose() => GameFrameEntry.HaveModule<TimeModule>()?.RemoveTime(s_FadeTimerId);

    public override void RefreshAudioVolume(VoiceType type, float volume)
    {
        if (type != S_VoiceType) return;
        s_TargetVol = s_Vol * volume;
        SetLevel(level);
    }

    /// <summary>Goes evenly from the present level to another; a fade that is under way ends.</summary>
    protected void Fade(float to, Action? then = null)
    {
        var timers = GameFrameEntry.GetModule<TimeModule>();
        timers.RemoveTime(s_FadeTimerId);
        var from = level;
        s_FadeTimerId = timers.SetCountDownByMillisecond(
            s_FadeMs,
            _ =>
            {
                SetLevel(to);
                then?.Invoke();
            },
            (_, left) => SetLevel(to + (from - to) * left / s_FadeMs));
    }

    /// <param name="part">Of the volume it has between the fades.</param>
    void SetLevel(float part)
    {
        level = part;
        if (Source is { } source) source.Volume = s_TargetVol * part;
    }
}
