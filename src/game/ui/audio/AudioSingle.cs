namespace GameFrame;

/// <summary>One at a time, the newest: the music. The next one waits until the present one has died away.</summary>
public sealed class AudioSingle(Node parent, int nodeId, string name) : AudioCompositeBase(parent, nodeId, name)
{
    AudioActionBase? s_CurAction, s_NextAction;

    public override int[]? Play(int[]? ids)
    {
        var id = ids is [var first, ..] ? first : 0;
        var replaced = s_NextAction;
        s_NextAction = NewAudio(getAudioType(id), id);
        // With one that waits already the present one is on its way out; a second stop would cut it off.
        if (replaced == null) s_CurAction?.Stop();
        else replaced.Dispose();
        GoOn();
        return null;
    }

    public override void Stop(VoiceType filter) => Destroy();

    public override void Pause(bool pause)
    {
        s_CurAction?.Pause(pause);
        s_NextAction?.Pause(pause);
    }

    protected override void EndSounds()
    {
        var waiting = s_NextAction;
        s_NextAction = null;
        waiting?.Dispose();
        s_CurAction?.Dispose();
    }

    protected override bool Forget(int guid)
    {
        if (s_CurAction?.GetAudioGuid() != guid) return false;
        s_CurAction = null;
        return true;
    }

    protected override void GoOn()
    {
        if (s_CurAction != null) return;
        (s_CurAction, s_NextAction) = (s_NextAction, null);
        s_CurAction?.Play();
    }
}
