namespace Awning;

/// <summary>Plays a clip on its node, in real time. Switched off, it falls silent and starts anew when told to.</summary>
public sealed class AudioSource : Component, ILateFrame
{
    const float FullyHeard = 1; // within this distance a 3D sound is not softened

    [Saved] AudioClip? clip;
    [Saved] float volume = 1, spatialBlend;
    [Saved] bool loop, mute;
    Voice? voice;
    bool paused;

    /// <summary>What it plays; without one it plays nothing. A new clip ends the old one.</summary>
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            Alive();
            if (clip != value) paused = false;
            clip = value;
            if (voice != null) voice.Clip = value;
        }
    }

    /// <summary>0 to 1. Changes are smoothed.</summary>
    public float Volume { get => volume; set { Alive(); volume = Math.Clamp(value, 0, 1); SetVolume(); } }

    public bool Mute { get => mute; set { Alive(); mute = value; SetVolume(); } }

    /// <summary>1 is the clip as it is; 1.06 is half a tone higher, and that much faster.</summary>
    public float Pitch { get => Voice.Pitch; set => Voice.Pitch = Math.Clamp(value, .25f, 4); }

    /// <summary>0: the same everywhere. 1: softer with distance, from the side where the node is.</summary>
    public float SpatialBlend { get => spatialBlend; set { Alive(); spatialBlend = Math.Clamp(value, 0, 1); SetVolume(); } }

    public bool Loop
    {
        get => loop;
        set
        {
            Alive();
            loop = value;
            if (voice != null) voice.Loop = value;
        }
    }

    /// <summary>False when paused, stopped or at its end.</summary>
    public bool IsPlaying
    {
        get
        {
            Alive();
            return voice is { IsPlaying: true };
        }
    }

    /// <summary>
    /// Seconds from the start of the clip. Set before <see cref="Play"/>, it says where to begin.
    /// A sound that has ended stands at 0 again, a loop goes round to 0.
    /// </summary>
    public float Position
    {
        get => voice == null ? 0 : (float)voice.Position / Mixer.Rate;
        set => Voice.Position = (int)Math.Clamp(Math.Round((double)value * Mixer.Rate), 0, int.MaxValue);
    }

    /// <summary>Starts at its position; a sound that plays already starts from the beginning.</summary>
    public void Play()
    {
        Alive();
        paused = false;
        if (!IsLive || !clip.Exists()) return;
        SetVolume();
        Voice.Play();
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        paused = true;
        Voice.Pause();
    }

    /// <summary>Goes on after <see cref="Pause"/>; otherwise nothing happens.</summary>
    public void Resume()
    {
        Alive();
        if (paused) Play();
    }

    public void Stop()
    {
        Alive();
        paused = false;
        voice?.Stop();
    }

    public void LateFrame()
    {
        if (spatialBlend > 0 && IsPlaying) SetVolume();
    }

    protected override void OnDisabled() => Stop();

    Voice Voice
    {
        get
        {
            Alive();
            if (voice != null) return voice;
            voice = new Voice(Engine.Audio.Mixer) { Clip = clip, Loop = loop };
            SetVolume();
            return voice;
        }
    }

    void SetVolume()
    {
        if (voice == null) return;
        var (left, right) = mute ? (0, 0) : (volume, volume);
        if (spatialBlend > 0 && Engine.Audio.Listener is { } ear)
        {
            var way = Node.Position - ear.Node.Position;
            var distance = way.Length();
            var near = FullyHeard / Math.Max(FullyHeard, distance);
            var side = distance < 0.001f ? 0 : Vector3.Dot(way, ear.Node.Right) / distance;
            left *= float.Lerp(1, near * Math.Min(1, 1 - side), spatialBlend);
            right *= float.Lerp(1, near * Math.Min(1, 1 + side), spatialBlend);
        }
        voice.SetVolume(left, right);
    }
}
