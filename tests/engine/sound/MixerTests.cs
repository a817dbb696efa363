namespace Awning.Tests;

public class MixerTests
{
    const int Second = Mixer.Rate;
    readonly Mixer mixer = new();

    static AudioClip Tone(double seconds, double hz = 200, double level = 0.5)
    {
        var samples = new short[(int)(seconds * Second)];
        for (var i = 0; i < samples.Length; i++) samples[i] = (short)(level * 32767 * Math.Sin(2 * Math.PI * hz * i / Second));
        return new AudioClip("tone", 1, samples);
    }

    Voice Play(AudioClip clip, bool loop = false)
    {
        var voice = new Voice(mixer) { Clip = clip, Loop = loop };
        voice.Play();
        return voice;
    }

    /// <summary>The left channel of what comes out next.</summary>
    float[] Read(double seconds)
    {
        var stereo = new float[(int)(seconds * Second) * 2];
        mixer.Read(stereo);
        return [.. stereo.Where((_, i) => i % 2 == 0)];
    }

    static float LargestStep(float[] sound)
    {
        var largest = 0f;
        for (var i = 1; i < sound.Length; i++) largest = Math.Max(largest, Math.Abs(sound[i] - sound[i - 1]));
        return largest;
    }

    [Fact]
    public void All_gets_quieter_together_without_a_crackle()
    {
        Play(Tone(1), loop: true);
        var full = Read(.5);
        var usual = LargestStep(full);
        mixer.Volume = .25f;
        var turned = Read(.5);
        Assert.True(LargestStep(turned) <= usual * 1.05f);
        Assert.Equal(full.Max() / 4, turned[(Second / 10)..].Max(), .01f);
        mixer.Volume = 0;
        Assert.All(Read(.5)[(2 * Limiter.Block)..], sample => Assert.Equal(0, sample));
    }

    [Theory]
    [InlineData(2, 400)]
    [InlineData(.5f, 100)]
    [InlineData(1.03f, 206)]
    public void Pitch_changes_height_and_length_together(float pitch, double hz)
    {
        var voice = Play(Tone(0.2));
        voice.Pitch = pitch;
        var sound = Read(1);
        var expected = Tone(0.2 / pitch, hz).Samples.ToArray();
        for (var i = 100; i < expected.Length - 100; i++) Assert.Equal(expected[i] / 32768f, sound[i + Limiter.Block], .02f);
        Assert.All(sound[(expected.Length + 2 * Limiter.Block)..], rest => Assert.Equal(0, rest));
        Assert.False(voice.IsPlaying);
    }

    /// <summary>As a row of the sound table may have it.</summary>
    [Theory, InlineData(1), InlineData(1.2f)]
    public void A_sound_that_begins_at_its_end_is_over_and_a_loop_goes_on(float pitch)
    {
        var voices = new[] { false, true }.Select(loop =>
        {
            var voice = new Voice(mixer) { Clip = Tone(.1), Loop = loop, Pitch = pitch };
            voice.Position = voice.Clip.Frames;
            voice.Play();
            return voice;
        }).ToList();
        Assert.True(Read(.05).Max() > .1f);
        Assert.Equal([false, true], voices.Select(voice => voice.IsPlaying));
    }

    [Fact]
    public void A_clip_comes_out_as_it_is_and_a_loop_joins_to_the_sample()
    {
        var clip = Tone(0.1);
        var voice = Play(clip, loop: true);
        var heard = Read(1);
        for (var i = Voice.CutFrames; i < heard.Length - Limiter.Block; i++)
            Assert.Equal(clip.Samples[i % clip.Frames] / 32768f, heard[i + Limiter.Block], 1e-4f);
        Assert.True(voice.IsPlaying);
    }

    [Fact]
    public void Whatever_is_cut_or_turned_down_does_not_click()
    {
        var smooth = 2 * Math.PI * 200 / Second * 0.5 + 0.004; // steepest step of the tone and of a fade of 5 ms
        var clip = Tone(5);
        var voice = Play(clip, loop: true);
        var changes = new (string Name, Action Do)[]
        {
            ("volume", () => voice.SetVolume(0.1f, 0.1f)), ("louder", () => voice.SetVolume(1, 1)),
            ("jump", () => voice.Position = 77777),
            ("pause", voice.Pause), ("resume", voice.Play), ("again", voice.Play), ("all paused", () => mixer.Paused = true),
            ("all resumed", () => mixer.Paused = false), ("new clip", () => voice.Clip = Tone(1)), ("new start", voice.Play),
            ("stop", voice.Stop), ("last start", voice.Play), ("end", mixer.FallSilent),
        };
        foreach (var (name, change) in changes)
        {
            var before = Read(0.3013); // ends somewhere within a wave
            change();
            Assert.True(LargestStep([.. before, .. Read(0.05)]) < smooth, name);
        }
        Read(0.25);
        Assert.Equal(0, Read(0.1).Max());
    }

    [Fact]
    public void Many_loud_sounds_at_once_stay_below_the_limit_and_one_alone_is_untouched()
    {
        Play(Tone(0.2, level: 0.8));
        Assert.Equal(0.8f, Read(0.25).Max(), 0.001f);
        for (var i = 0; i < 20; i++) Play(Tone(0.5, 200 + i * 37, 0.7));
        var heard = Read(0.5);
        Assert.InRange(heard.Max(), 0.5f, 0.8701f);
        Assert.InRange(heard.Min(), -0.8701f, -0.5f);
    }

    [Fact]
    public void Mixing_allocates_nothing()
    {
        for (var i = 0; i < 30; i++) Play(Tone(0.2 + i * 0.1, 100 + i));
        var buffer = new float[1024];
        Assert.Equal(0, Garbage.OfFrames(() => mixer.Read(buffer)));
    }

    [Fact]
    public async Task The_game_may_change_everything_while_the_device_reads()
    {
        var clips = Enumerable.Range(1, 5).Select(i => Tone(i * 0.01)).ToArray();
        var voices = clips.Select(clip => new Voice(mixer) { Clip = clip }).ToArray();
        using var end = new CancellationTokenSource();
        var device = Task.Run(() =>
        {
            var buffer = new float[960];
            while (!end.IsCancellationRequested) mixer.Read(buffer);
            return buffer.All(float.IsFinite);
        });
        var chance = new Random(1);
        for (var i = 0; i < 100_000; i++)
        {
            var voice = voices[chance.Next(voices.Length)];
            switch (chance.Next(7))
            {
                case 0: voice.Clip = clips[chance.Next(clips.Length)]; break;
                case 1: voice.Position = chance.Next(3000); break;
                case 2: voice.Loop = !voice.Loop; break;
                case 3: voice.Stop(); break;
                case 4: voice.SetVolume(chance.NextSingle(), 1); break;
                default: voice.Play(); break;
            }
        }
        end.Cancel();
        Assert.True(await device);
        foreach (var voice in voices) voice.Loop = false;
        Read(0.1);
        Assert.All(voices, voice => Assert.False(voice.IsPlaying));
    }
}
