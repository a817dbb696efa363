using System.Diagnostics;

namespace Awning.Tests;

public class AudioSourceTests : Headless
{
    static AudioClip Clip(double seconds) => new("clip", 1, new short[(int)(seconds * Mixer.Rate)]);

    AudioSource Source(double seconds) => new Node("sound").Add(new AudioSource { Clip = Clip(seconds) });

    [Fact]
    public void A_one_shot_stands_while_paused_and_ends_at_its_start()
    {
        Engine.Clock.Scale = 0; // sound runs in real time
        var source = Source(2);
        source.Play();
        Engine.StepFor(1);
        source.Pause();
        Engine.StepFor(5);
        Assert.Equal((false, 1f), (source.IsPlaying, source.Position));
        source.Resume();
        Engine.StepFor(0.9);
        Assert.Equal((true, 1.9f), (source.IsPlaying, source.Position));
        Engine.StepFor(0.1);
        Assert.Equal((false, 0f), (source.IsPlaying, source.Position));
        source.Resume(); // not paused: nothing to go on with
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_loop_that_began_late_goes_round_to_its_start()
    {
        var source = Source(3);
        source.Loop = true;
        source.Position = 1;
        source.Play();
        Engine.StepFor(2.5);
        Assert.Equal((true, 0.5f), (source.IsPlaying, source.Position));
        source.Stop();
        Assert.Equal((false, 0f), (source.IsPlaying, source.Position));
    }

    [Fact]
    public void Only_live_sources_with_a_clip_play()
    {
        var source = Source(1);
        source.Clip!.Unload();
        source.Play();
        Assert.False(source.IsPlaying);

        source.Clip = Clip(1);
        source.Play();
        source.Node.Active = false;
        Assert.False(source.IsPlaying);
        source.Play();
        source.Node.Active = true;
        Assert.False(source.IsPlaying);

        source.Position = 5; // beyond the end: over at once
        source.Play();
        Engine.Step();
        Assert.Equal((false, 0f), (source.IsPlaying, source.Position));

        source.Node.DestroyNow();
        Assert.Throws<MissingObjectException>(() => source.Volume = 1);
        Assert.Throws<MissingObjectException>(source.Pause);
    }

    [Fact]
    public void A_clip_is_in_memory_once_and_can_be_made_again_after_it_was_unloaded()
    {
        const string Name = "made again";
        var kind = AssetKinds.Find("sound")!;
        var data = kind.Decode(new BundleEntry { name = Name }, WavTests.Wav(1, 1, Mixer.Rate, 16, new byte[9600]));
        var first = (AudioClip)kind.Make(new AssetContext(Name, null!), data);
        Assert.Single(Engine.Facts.Objects<AudioClip>(), clip => clip.Name == Name);
        first.Unload();
        var second = (AudioClip)kind.Make(new AssetContext(Name, null!), data);
        Assert.Equal((0.1f, Name, true), (second.Length, second.Name, second.Exists()));
        Assert.Equal(4800, second.Samples.Length);
    }

    [Fact]
    public void A_copy_plays_what_its_template_says()
    {
        var template = Source(1);
        (template.Loop, template.Volume, template.Mute) = (true, 0.25f, true);
        var copy = template.Node.Copy().Get<AudioSource>()!;
        copy.Play();
        Engine.StepFor(1.5);
        Assert.Equal((true, 0.5f, 0.25f, true), (copy.IsPlaying, copy.Position, copy.Volume, copy.Mute));
        Assert.False(template.IsPlaying);
    }

    [Fact]
    public void A_sound_in_space_is_heard_from_its_side_and_softer_from_afar()
    {
        var ear = new Node("ear").Add(new AudioListener());
        var samples = new short[Mixer.Rate];
        Array.Fill(samples, (short)16384);
        var source = new Node("bird").Add(new AudioSource { Clip = new AudioClip("hum", 1, samples), Loop = true });
        source.Play();
        source.SpatialBlend = 1;

        (float Left, float Right) HeardAt(float x)
        {
            source.Node.Position = new Vector3(x, 0, 0);
            Engine.Step(0);
            var sound = new float[9600];
            Engine.Audio.Mixer.Read(sound);
            return (sound[^2], sound[^1]);
        }

        Assert.Equal((0.5f, 0.5f), HeardAt(0));
        Assert.Equal((0f, 0.125f), HeardAt(4));
        Assert.Equal((0.25f, 0f), HeardAt(-2));
        ear.Node.Position = new Vector3(-2, 0, 0);
        Assert.Equal((0.5f, 0.5f), HeardAt(-2));
        ear.Node.DestroyNow();
        Assert.Equal((0.5f, 0.5f), HeardAt(-9));
    }

    [Fact]
    public void The_device_moves_what_plays_and_a_missing_one_too()
    {
        foreach (var service in new[] { "dummy", "no such service" })
        {
            var mixer = new Mixer();
            using var device = new SdlAudioDevice(service);
            device.Open(mixer);
            var voice = new Voice(mixer) { Clip = Clip(60) };
            voice.Play();
            // It opens in the second frame.
            device.Step(0);
            for (var time = Stopwatch.StartNew(); voice.Position == 0 && time.Elapsed.TotalSeconds < 5;) device.Step(0.001);
            Assert.True(voice.Position > 0, service);
        }
        Assert.Single(Logged, entry => entry.Kind == LogKind.Warning);
    }
}
