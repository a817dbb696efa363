namespace GameFrame;

/// <summary>Goes round until it is stopped, and fades out and in where its end meets its start.</summary>
public sealed class AudioLoopFadeAction(Node? root, int id, Action<int>? startCall, Action<int>? endCall)
    : AudioFadeAction(root, id, startCall, endCall)
{
    bool endsEarly;

    protected override string Prefix => "loopFade_";
    protected override bool Loops => true;

    protected override void OnPlay(AudioData row, AudioSource source)
    {
        endsEarly = row.EndTime > 0;
        base.OnPlay(row, source);
    }

    protected override void OnNearEnd()
    {
        s_IsFadingOut = true;
        Fade(0, OnLoopFadeOutEnd);
    }

    void OnLoopFadeOutEnd()
    {
        s_IsFadingOut = false;
        // The source itself only goes round at the end of its clip.
        if (endsEarly && Source is { } source) source.Position = 0;
        Fade(1);
    }
}
