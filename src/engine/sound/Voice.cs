namespace Awning;

/// <summary>One sound that can play: a place in a clip and its loudness left and right.</summary>
/// <remarks>
/// The game sets it, the device's thread moves it. Every change goes through the mixer's lock;
/// only the two facts that are asked each frame, playing and position, are read without it.
/// </remarks>
sealed class Voice(Mixer mixer)
{
    // Jumps in loudness click. A sound that is cut or entered in its middle fades within 5 ms, one that starts
    // in half a millisecond, to keep its attack. A change of volume takes 20 ms: a fade in steps of a frame
    // is then heard as one line.
    internal const int CutFrames = 240;

    /// <summary>Music leaves within a quarter of a second: cut off, it startles.</summary>
    internal const int LeaveFrames = 12000;
    const int StartFrames = 24, VolumeFrames = 960;

    AudioClip? clip;
    Sound sound = Sound.None;
    int channels = 1, frames;
    volatile int cursor;
    volatile bool playing;
    bool loop;
    float pitch = 1, between; // the place between two samples
    Ramp left = new(), right = new();

    public bool IsPlaying => playing;

    public bool Loop
    {
        get => loop;
        set { lock (mixer.Gate) loop = value; }
    }

    /// <summary>How fast the clip runs, and with it how high it sounds.</summary>
    public float Pitch
    {
        get => pitch;
        set { lock (mixer.Gate) (pitch, between) = (value, 0); }
    }

    /// <summary>What it plays. A new clip ends the old one.</summary>
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value) return;
            lock (mixer.Gate)
            {
                Halt(0, EndFrames);
                clip = value;
                sound = value?.Sound.ForVoice() ?? Sound.None;
                (channels, frames) = (sound.Channels, sound.Frames);
            }
        }
    }

    /// <summary>Place in the clip, in samples. Kept while it does not play: the next start begins there.</summary>
    public int Position
    {
        get => cursor;
        set
        {
            lock (mixer.Gate)
            {
                if (playing) mixer.FadeOut(this, CutFrames);
                cursor = Math.Clamp(value, 0, frames);
                FadeIn();
            }
        }
    }

    /// <summary>Plays from its position; one that plays already starts anew.</summary>
    public void Play()
    {
        lock (mixer.Gate)
        {
            if (playing) Halt(0, CutFrames);
            if (frames == 0) return;
            FadeIn();
            playing = true;
            mixer.Add(this);
        }
    }

    /// <summary>Ends the sound and leaves the position where it is.</summary>
    public void Pause()
    {
        lock (mixer.Gate) Halt(cursor, EndFrames);
    }

    /// <summary>Ends the sound and goes back to its start.</summary>
    public void Stop()
    {
        lock (mixer.Gate) Halt(0, EndFrames);
    }

    public void SetVolume(float toLeft, float toRight)
    {
        if (left.Goal == toLeft && right.Goal == toRight) return;
        lock (mixer.Gate)
        {
            left.GoTo(toLeft, playing ? VolumeFrames : 0);
            right.GoTo(toRight, playing ? VolumeFrames : 0);
        }
    }

    void Halt(int position, int fade)
    {
        if (playing)
        {
            mixer.FadeOut(this, fade);
            mixer.Remove(this);
            playing = false;
        }
        cursor = position;
    }

    /// <summary>The start of a loop is a middle too: its end rings on in it.</summary>
    internal void FadeIn()
    {
        var length = cursor == 0 && !loop ? StartFrames : CutFrames;
        left.Restart(length);
        right.Restart(length);
    }

    /// <summary>In how many samples it dies away when it is ended.</summary>
    internal int EndFrames => loop ? LeaveFrames : CutFrames;

    /// <summary>Writes the next moments of the sound as it dies away, without moving on.</summary>
    internal void WriteTail(Span<float> stereo)
    {
        var (place, oldBetween, oldLeft, oldRight) = (cursor, between, left, right);
        var length = stereo.Length / 2;
        left.GoTo(0, length);
        right.GoTo(0, length);
        Run(ref place, stereo, length);
        (between, left, right) = (oldBetween, oldLeft, oldRight);
    }

    /// <summary>Moves on and adds its sound; without a buffer it only moves.</summary>
    internal void Advance(Span<float> stereo, int count)
    {
        var place = cursor;
        playing = Run(ref place, stereo, count);
        cursor = place;
    }

    /// <returns>False when a sound that does not loop has come to its end.</returns>
    bool Run(ref int place, Span<float> stereo, int count)
    {
        // It may begin at its very end.
        if (place >= frames)
        {
            place = 0;
            if (!loop) return false;
        }
        if (pitch != 1) return RunResampled(ref place, stereo, count);
        while (count > 0)
        {
            var run = Math.Min(count, frames - place);
            if (!stereo.IsEmpty)
            {
                Mix(place, stereo[..(run * 2)]);
                stereo = stereo[(run * 2)..];
            }
            place += run;
            count -= run;
            if (place < frames) continue;
            place = 0;
            if (!loop) return false;
        }
        return true;
    }

    bool RunResampled(ref int place, Span<float> stereo, int count)
    {
        for (var i = 0; i < count; i++)
        {
            if (!stereo.IsEmpty)
            {
                stereo[2 * i] += Sample(place, 0) * left.Next();
                stereo[2 * i + 1] += Sample(place, channels - 1) * right.Next();
            }
            between += pitch;
            place += (int)between;
            between -= (int)between;
            if (place < frames) continue;
            place -= frames;
            if (loop) continue;
            place = 0;
            return false;
        }
        return true;
    }

    /// <summary>On the straight line from one sample to the next.</summary>
    float Sample(int place, int channel)
    {
        var next = place + 1 < frames ? place + 1 : loop ? 0 : place;
        return sound.From(place)[channel] * (1 - between) + sound.From(next)[channel] * between;
    }

    void Mix(int place, Span<float> stereo)
    {
        var other = channels - 1;
        for (var i = 0; i < stereo.Length;)
        {
            var source = sound.From(place + i / 2);
            for (var s = 0; s < source.Length && i < stereo.Length; i += 2, s += channels)
            {
                stereo[i] += source[s] * left.Next();
                stereo[i + 1] += source[s + other] * right.Next();
            }
        }
    }

    /// <summary>A volume on its way to where it should be; scaled so that full 16-bit samples come out as 1.</summary>
    struct Ramp()
    {
        const float Unit = 1 / 32768f;

        float now = Unit, step;
        int left;

        public float Goal { get; private set; } = 1;

        public void GoTo(float goal, int frames)
        {
            Goal = goal;
            left = frames;
            if (frames == 0) now = goal * Unit;
            else step = (goal * Unit - now) / frames;
        }

        public void Restart(int frames)
        {
            now = 0;
            GoTo(Goal, frames);
        }

        public float Next()
        {
            if (left == 0) return now;
            now = --left == 0 ? Goal * Unit : now + step;
            return now;
        }
    }
}
