namespace Awning;

/// <summary>The door to the loudspeakers.</summary>
public interface IAudioDevice : IDisposable
{
    /// <summary>From now on it takes its sound from this mixer.</summary>
    void Open(Mixer mixer);

    /// <summary>Once a frame, with the real seconds since the last one.</summary>
    void Step(double seconds);

    /// <summary>Somebody could hear it.</summary>
    bool IsAudible => false;
}

/// <summary>Makes no sound, but time passes for all that play: they move on and end as they would on a real device.</summary>
public sealed class NullAudioDevice : IAudioDevice
{
    Mixer? mixer;
    double due;

    public void Open(Mixer mixer) => this.mixer = mixer;

    public void Step(double seconds)
    {
        due += seconds * Mixer.Rate;
        var frames = (int)Math.Round(due);
        due -= frames;
        mixer?.Skip(frames);
    }

    public void Dispose() => mixer = null;
}
