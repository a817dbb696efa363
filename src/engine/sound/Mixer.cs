namespace Awning;

/// <summary>Adds up all playing voices. The sound device's thread reads from it; nothing is allocated on the way.</summary>
public sealed class Mixer
{
    /// <summary>Samples a second, of every clip and of the output. Opus knows this rate only, most devices run at it.</summary>
    public const int Rate = 48000;

    readonly List<Voice> voices = new(64);
    readonly Limiter limiter = new(0.87f); // 1.2 dB below full: between two samples the wave may go a little higher
    readonly float[] block = new float[Limiter.Block * 2];
    readonly float[] tail = new float[Voice.LeaveFrames * 2];
    readonly float[] tails = new float[Voice.LeaveFrames * 2]; // a ring: the end of every sound that was cut
    int blockAt = Limiter.Block * 2, tailsAt;
    float gain = 1;
    volatile float volume = 1;
    bool paused;

    internal Lock Gate { get; } = new();

    /// <summary>Holds everything where it is, while the window is minimized.</summary>
    public bool Paused
    {
        get => paused;
        set
        {
            lock (Gate)
            {
                if (paused == value) return;
                foreach (var voice in voices)
                {
                    if (value) FadeOut(voice, voice.EndFrames);
                    else voice.FadeIn();
                }
                paused = value;
            }
        }
    }

    /// <summary>Of all that is heard, from 0 to 1.</summary>
    public float Volume { get => volume; set => volume = Math.Clamp(value, 0, 1); }

    /// <summary>For good, and faster than for a pause.</summary>
    internal void FallSilent()
    {
        lock (Gate)
        {
            foreach (var voice in voices) FadeOut(voice, Voice.CutFrames);
            paused = true;
        }
    }

    /// <summary>Fills the buffer with what comes next, left and right in turn, each between -1 and 1.</summary>
    public void Read(Span<float> stereo)
    {
        while (!stereo.IsEmpty)
        {
            if (blockAt == block.Length) MixBlock();
            var count = Math.Min(stereo.Length, block.Length - blockAt);
            block.AsSpan(blockAt, count).CopyTo(stereo);
            stereo = stereo[count..];
            blockAt += count;
        }
    }

    /// <summary>Lets time pass without making sound.</summary>
    public void Skip(int frames)
    {
        lock (Gate)
        {
            tails.AsSpan().Clear();
            AdvanceAll([], frames);
        }
    }

    internal void Add(Voice voice) => voices.Add(voice);

    internal void Remove(Voice voice) => voices.Remove(voice);

    /// <summary>Keeps what a voice would have played next, dying away, so that the voice itself is free at once.</summary>
    internal void FadeOut(Voice voice, int frames)
    {
        if (paused) return; // it has faded already
        var end = tail.AsSpan(0, frames * 2);
        end.Clear();
        voice.WriteTail(end);
        for (var i = 0; i < end.Length; i++) tails[(tailsAt + i) % tails.Length] += end[i];
    }

    void MixBlock()
    {
        block.AsSpan().Clear();
        // The lock is held for a block at a time: the game never waits longer than it takes to mix 3 ms.
        lock (Gate)
        {
            for (var i = 0; i < block.Length; i++)
            {
                block[i] = tails[tailsAt];
                tails[tailsAt] = 0;
                if (++tailsAt == tails.Length) tailsAt = 0;
            }
            AdvanceAll(block, Limiter.Block);
        }
        limiter.Process(block);
        ApplyVolume();
        blockAt = 0;
    }

    /// <summary>Along a straight line to where it is now, so that nothing crackles while somebody turns it.</summary>
    void ApplyVolume()
    {
        var goal = volume;
        if (gain == 1 && goal == 1) return;
        var step = (goal - gain) / Limiter.Block;
        for (var i = 0; i < block.Length; i += 2)
        {
            gain += step;
            block[i] *= gain;
            block[i + 1] *= gain;
        }
        gain = goal;
    }

    void AdvanceAll(Span<float> stereo, int frames)
    {
        if (paused) return;
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            voices[i].Advance(stereo, frames);
            if (!voices[i].IsPlaying) voices.RemoveAt(i);
        }
    }
}
