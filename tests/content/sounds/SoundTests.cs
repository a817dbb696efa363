namespace Varnlake.Content.Tests;

public class SoundTests
{
    // Made once for all tests here, side by side: the music takes a while.
    static readonly Dictionary<string, (Tape Tape, byte[] File, Recording Clip)> Made = Sounds.All.AsParallel().Select(sound =>
    {
        var tape = sound.Render();
        var file = OggOpusWriter.Write(tape, Sound.BitsPerSecond);
        return (sound.Name, Made: (tape, file, Recording.Decode(sound.Name, file)));
    }).ToDictionary(sound => sound.Name, sound => sound.Made);

    static double Peak(Recording clip) => LoudnessMeter.Decibels(clip.Samples.Max(sample => Math.Abs((int)sample)) / 32768.0);

    /// <summary>Name, seconds, and where the middle of its sound lies.</summary>
    public static TheoryData<string, double, double, double> Effects => new()
    {
        { "ButtonClick", 0.08, 500, 1200 },
        { "SelectItem", 0.12, 150, 450 },
        { "IronBall", 0.3, 400, 1200 },
        { "Win", 1.8, 350, 1500 },
        { "Timeout", 0.7, 120, 400 },
        { "Reward", 0.5, 1500, 4000 },
        { "AUDIO_STAR_1", 0.35, 570, 600 },
        { "AUDIO_STAR_2", 0.35, 640, 680 },
        { "AUDIO_STAR_3", 0.35, 770, 800 },
        { "AUDIO_STAR_4", 0.35, 865, 895 },
        { "AUDIO_STAR_5", 0.35, 1030, 1065 },
        { "AUDIO_STAR_6", 0.35, 1160, 1190 },
        { "AUDIO_STAR_7", 0.35, 1305, 1335 },
        { "AUDIO_STAR_8", 0.35, 1555, 1585 },
        { "OpenChest", 0.9, 250, 900 },
        { "CloseDoor", 0.3, 80, 350 },
        { "TimeSlotFail", 0.9, 120, 450 },
        { "TimeSlotSuccess", 0.8, 500, 2500 },
        { "Freeze", 1.2, 1500, 6000 },
        { "Refresh", 0.6, 700, 2500 },
        { "Stick", 0.7, 150, 900 },
        { "CompleteStar", 0.06, 1500, 4000 },
        { "Magnet", 1.0, 120, 500 },
        { "CaiDai", 0.9, 500, 4000 },
        { "Jump", 0.3, 400, 1200 },
        { "RankStar", 0.8, 300, 1200 },
        { "StarBox", 1.0, 700, 2500 },
        { "Case", 0.9, 250, 900 },
        { "Battle", 0.6, 80, 900 },
    };

    [Theory]
    [MemberData(nameof(Effects))]
    public void An_effect_is_as_ordered_and_begins_and_ends_cleanly(
        string name, double seconds, double lowest, double highest)
    {
        var sound = Sounds.All.Single(sound => sound.Name == name);
        Assert.Equal($"Audio/Fx/{name}.ogg", sound.File);

        var (tape, _, clip) = Made[name];
        Assert.Equal((1, Tape.Frames(seconds)), (clip.Channels, clip.Frames));
        Assert.InRange(Peak(clip), -16, -2.5);
        Assert.InRange(LoudnessMeter.Center(tape), lowest, highest);

        var samples = clip.Samples.ToArray().Select(sample => sample / 32768.0).ToArray();
        Assert.InRange(samples[0], -0.03, 0.03);
        Assert.All(samples[^24..], sample => Assert.InRange(sample, -0.002, 0.002));
        Assert.Contains(samples[..480], sample => Math.Abs(sample) > 0.02); // heard within 10 ms
        Assert.InRange(samples.Average(), -0.001, 0.001);
    }

    [Fact]
    public void What_is_heard_all_the_time_is_the_softest_and_a_win_the_loudest()
    {
        string[] touches = ["ButtonClick", "SelectItem", "CompleteStar", "Tick", "Tock"];
        var others = Sounds.All.Where(s => s.Kind == SoundKind.Effect && s.Name != "Win").Select(s => s.Name).Except(touches);
        double Impact(string name) => LoudnessMeter.Impact(Made[name].Tape);

        Assert.All(touches, name => Assert.InRange(Impact(name), -26, -20.5));
        Assert.All(others, name => Assert.InRange(Impact(name), -19.5, -13.5));
        Assert.InRange(Impact("Win"), -13.5, -12);
    }

    [Theory]
    [InlineData("bgm_1", 153.6)]
    [InlineData("bgm_2", 122.88)]
    public void Music_is_in_C_major_changes_and_loops_without_a_seam(string name, double seconds)
    {
        var sound = Sounds.All.Single(sound => sound.Name == name);
        Assert.Equal($"Audio/Music/{name}.ogg", sound.File);

        var (tape, _, clip) = Made[name];
        Assert.Equal((2, Tape.Frames(seconds)), (clip.Channels, clip.Frames));
        Assert.Equal(-8, Peak(clip), 0.7);
        Assert.Equal(-23, LoudnessMeter.Loudness(tape), 0.5);

        var pitches = LoudnessMeter.Pitches(tape);
        Assert.InRange(new[] { 1, 3, 6, 8, 10 }.Sum(black => pitches[black]), 0, 0.03);

        // Across the seam the file follows the tape as closely as anywhere, and the tape itself does not jump.
        double Step(int at) => Math.Abs(tape.Left[(at + 1) % tape.Length] - tape.Left[at % tape.Length]);
        var seam = clip.Frames - 1;
        Assert.InRange(Step(seam), 0, Enumerable.Range(seam - 1000, 2000).Where(at => at != seam).Max(Step));
        for (var at = seam - 500; at < seam + 500; at++)
            Assert.Equal(tape.Left[at % tape.Length], clip.Samples[at % clip.Frames * 2] / 32768f, 0.03f);

        // No eight bars are like any other eight.
        var part = tape.Length / 4;
        for (var a = 0; a < 4; a++)
            for (var b = 0; b < a; b++)
                Assert.InRange(Likeness(tape.Left.AsSpan(a * part, part), tape.Left.AsSpan(b * part, part)), -1, 0.8);
    }

    static double Likeness(ReadOnlySpan<float> a, ReadOnlySpan<float> b)
    {
        double both = 0, first = 0, second = 0;
        for (var i = 0; i < a.Length; i++)
            (both, first, second) = (both + a[i] * b[i], first + a[i] * a[i], second + b[i] * b[i]);
        return both / Math.Sqrt(first * second);
    }

    [Fact]
    public void The_catalogue_is_small_and_the_same_in_every_build()
    {
        Assert.Distinct(Sounds.All.Select(sound => sound.File.ToLowerInvariant()));
        Assert.InRange(Made.Values.Sum(sound => sound.File.Length), 0, 5_500_000);
        foreach (var name in new[] { "Win", "Freeze", "bgm_2" })
            Assert.Equal(Made[name].File, Sounds.All.Single(sound => sound.Name == name).Encode());
    }

    [Fact]
    public void Twelve_sets_cleared_at_once_stay_clear()
    {
        var pop = Made["IronBall"].Tape;
        var many = new Tape(1.5);
        for (var i = 0; i < 12; i++) many.Add(pop.Left, i * 0.09);
        Assert.InRange(LoudnessMeter.Decibels(many.Peak()), -3, 3);
    }

    [Fact]
    public void Music_is_decoded_while_it_plays_and_sounds_the_same_in_every_round()
    {
        var (_, file, whole) = Made["bgm_2"];
        var music = (Music)Awning.Sound.Read("bgm_2", file);
        Assert.Equal(whole.Frames, music.Frames);
        // Two voices that are not at the same place.
        Awning.Sound[] voices = [music.ForVoice(), music.ForVoice()];
        for (var (at, round) = (0, 0); round < 2;)
        {
            foreach (var (voice, place) in voices.Zip([at, (at + whole.Frames / 2) % whole.Frames]))
            {
                voice.From(place);
                Assert.True(SpinWait.SpinUntil(() => ((Music)voice).IsReady, TimeSpan.FromMinutes(1)));
                var heard = voice.From(place);
                Assert.True(heard.SequenceEqual(whole.Samples.AsSpan(place * whole.Channels, heard.Length)), $"Another sound at {place}.");
            }
            at += voices[0].From(at).Length / whole.Channels;
            if (at == whole.Frames) (at, round) = (0, round + 1);
        }
        Assert.InRange(music.Size, 1, whole.Samples.Length * sizeof(short) / 4);
    }

    [Fact]
    public void A_damaged_file_is_refused_and_never_breaks_the_reader()
    {
        var good = Made["Reward"].File;
        var chance = new Random(1);
        for (var i = 0; i < 300; i++)
        {
            var bad = good[..(i % 3 == 0 ? chance.Next(4, good.Length) : good.Length)];
            if (bad.Length == good.Length) bad[chance.Next(4, bad.Length)] ^= (byte)(1 << chance.Next(8));
            Assert.Throws<InvalidDataException>(() => Recording.Decode("bad", bad));
        }
    }
}
