namespace Awning;

/// <summary>All sound of an engine: the mixer, the device behind it and the one ear in front of it.</summary>
public sealed class Audio
{
    readonly IAudioDevice device;

    internal Audio(IAudioDevice device)
    {
        this.device = device;
        device.Open(Mixer);
    }

    public Mixer Mixer { get; } = new();

    /// <summary>False on a machine without sound.</summary>
    public bool IsAudible => device.IsAudible;

    /// <summary>Where 3D sounds are heard from; without one they sound as flat as the others.</summary>
    public AudioListener? Listener { get; internal set; }

    internal void Step(double seconds) => device.Step(seconds);

    internal void End() => device.Dispose();
}
