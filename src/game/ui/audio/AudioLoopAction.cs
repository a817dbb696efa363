namespace GameFrame;

/// <summary>Goes round until it is stopped.</summary>
public sealed class AudioLoopAction(Node? root, int id, Action<int>? startCall, Action<int>? endCall)
    : AudioActionBase(root, id, startCall, endCall)
{
    protected override string Prefix => "loop_";
    protected override bool Loops => true;

    protected override void OnPlay(AudioData row, AudioSource source) => source.Volume = s_Vol * GetSettingVolume();
}
