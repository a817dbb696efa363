namespace GameFrame;

/// <summary>One after the other. The first of the queue is the one that plays.</summary>
public sealed class AudioSequence(Node parent, int nodeId, string name) : AudioCompositeBase(parent, nodeId, name)
{
    readonly Queue<AudioActionBase> s_ActionQueue = [];

    public override int[]? Play(int[]? ids)
    {
        foreach (var id in ids ?? [])
        {
            var action = NewAudio(OneRound(getAudioType(id)), id);
            s_ActionQueue.Enqueue(action);
            if (s_ActionQueue.Count == 1) action.Play();
        }
        return null;
    }

    public override void Stop(VoiceType filter) => Destroy();

    public override void Pause(bool pause)
    {
        foreach (var action in s_ActionQueue) action.Pause(pause);
    }

    protected override void EndSounds()
    {
        var all = s_ActionQueue.ToArray();
        // Nobody waits any more, or the end of one would begin the next.
        s_ActionQueue.Clear();
        foreach (var waiting in all.Skip(1)) waiting.Dispose();
        if (all is [var playing, ..])
        {
            s_ActionQueue.Enqueue(playing);
            playing.Dispose();
        }
    }

    protected override bool Forget(int guid) =>
        s_ActionQueue.TryPeek(out var playing) && playing.GetAudioGuid() == guid && s_ActionQueue.TryDequeue(out _);

    protected override void GoOn()
    {
        if (s_ActionQueue.TryPeek(out var next)) next.Play();
    }

    /// <summary>Behind a loop nothing would ever play.</summary>
    static AudioActionType OneRound(AudioActionType kind) => kind switch
    {
        AudioActionType.Loop => AudioActionType.Once,
        AudioActionType.LoopFade => AudioActionType.Fade,
        _ => kind,
    };
}
