namespace Varnlake.Tests.UI;

/// <summary>Music is replaced by newer music, whatever state the old one is in.</summary>
public sealed class MusicTests : AudioTest
{
    static void Play(int id) => UIAudioManager.Instance.Play(AudioCompositeType.Single, [id]);

    /// <summary>Sounds by id, each so many seconds after the one before; then the clip that plays in the end.</summary>
    public static TheoryData<string, (double After, int Id)[], int> Changes => new()
    {
        { "a loop gives way at once", [(0, 21), (1, 22)], 2 },
        { "a fading one dies away first", [(0, 31), (2, 22)], 2 },
        { "of two during one fade the later follows", [(0, 41), (2, 22), (0.5, 23)], 3 },
        { "of three during one fade, too", [(0, 31), (2, 42), (0.3, 23), (0.3, 21)], 1 },
        { "while it fades over its own end", [(0, 41), (4.5, 22)], 2 },
        { "while it is still loading", [(0, 21), (0, 22)], 2 },
        { "while it is still loading, to fade in", [(0, 41), (0, 42)], 2 },
        { "after one without a clip", [(0, 29), (1, 22)], 2 },
        { "after a fading one without a clip", [(0, 49), (1, 42)], 2 },
        { "after one that no table knows", [(0, 77), (0, 22)], 2 },
        { "one without a clip between", [(0, 41), (2, 49), (3, 22)], 2 },
        { "after one that ended by itself", [(0, 31), (8, 22)], 2 },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void The_newest_plays(string name, (double After, int Id)[] steps, int clip)
    {
        foreach (var (after, id) in steps)
        {
            Pass(after);
            Play(id);
        }
        Pass(2.5);
        Assert.True(Levels[clip] == Heard, $"{name}: {Heard}");
        Assert.Equal(1, Sources);
        // And nothing ends it but newer music.
        Pass(Length * 3 + 0.2);
        Assert.Equal(Levels[clip], Heard);
    }

    [Fact]
    public void A_pause_holds_for_what_comes_during_it()
    {
        Play(41);
        Pass(2);
        Play(22);
        UIAudioManager.Instance.PauseAll(true);
        Pass(5);
        Assert.Equal(0, Heard);
        UIAudioManager.Instance.PauseAll(false);
        Pass(0.2);
        Assert.Equal(0.2f, Heard);

        // Asked for and paused before its clip was there.
        Play(23);
        UIAudioManager.Instance.PauseAll(true);
        Pass(3);
        Assert.Equal((0, 1), (Heard, Sources));
        UIAudioManager.Instance.PauseAll(false);
        Pass(0.2);
        Assert.Equal(0.4f, Heard);
    }

    [Fact]
    public void A_long_rest_of_the_window_ends_no_music()
    {
        Play(41);
        Pass(2);
        Play(22);
        Pass(0.3);
        Engine.Audio.Mixer.Paused = true;
        Time.Advance(600);
        Engine.Audio.Mixer.Paused = false;
        Pass(0.3);
        Assert.Equal((0.2f, 1), (Heard, Sources));
    }

    [Fact]
    public void After_a_stop_music_can_begin_again()
    {
        Play(41);
        Pass(2);
        UIAudioManager.Instance.StopSingleNode(false);
        Pass(0.2);
        Assert.Equal(0.1f, Heard);
        UIAudioManager.Instance.StopSingleNode(true);
        Play(22);
        Pass(0.4);
        Assert.Equal((0.2f, 1), (Heard, Sources));
        UIAudioManager.Instance.StopAll();
        Play(23);
        Pass(0.4);
        Assert.Equal((0.4f, 1), (Heard, Sources));
    }

    [Theory]
    [InlineData(AudioCompositeType.Single)]
    [InlineData(AudioCompositeType.Sequence)]
    public void Whoever_hears_of_an_end_can_play_the_next(AudioCompositeType kind)
    {
        var ends = 0;
        MsgDispatcher.AddEventListener("AudioPlayEnd", _ =>
        {
            if (++ends == 1) UIAudioManager.Instance.Play(kind, [12]);
        });
        UIAudioManager.Instance.Play(kind, [21]);
        Pass(1);
        // Either way the sound of the listener is the newer one.
        if (kind == AudioCompositeType.Single) Play(23);
        Pass(Length - 0.5);
        Assert.Equal((0.2f, 1), (Heard, Sources));
        Pass(Length);
        Assert.False(MsgDispatcher.HasEventListener("GlobalVolumeChange"));
    }

    [Fact]
    public void One_after_the_other()
    {
        var order = new List<string>();
        MsgDispatcher.AddEventListener("AudioPlayStart", _ => order.Add("start"));
        MsgDispatcher.AddEventListener("AudioPlayEnd", _ => order.Add("end"));
        // A loop counts as one round, and nobody waits for a clip that is missing.
        UIAudioManager.Instance.Play(AudioCompositeType.Sequence, [21, 19, 77, 12]);
        Pass(1);
        Assert.Equal(0.1f, Heard);
        Pass(Length);
        Assert.Equal(0.2f, Heard);
        Assert.Equal(["start", "end", "start"], order);
        Pass(Length);
        Assert.Equal((0, 0), (Heard, Sources));
        Assert.Equal(4, order.Count);

        // A stop ends the whole row, and another one can begin.
        UIAudioManager.Instance.Play(AudioCompositeType.Sequence, [11, 12, 13, 12]);
        Pass(1);
        UIAudioManager.Instance.StopAll();
        Pass(Length * 2);
        Assert.Equal((0, 0, 6), (Heard, Sources, order.Count));
        UIAudioManager.Instance.Play(AudioCompositeType.Sequence, [13]);
        Pass(1);
        Assert.Equal(0.4f, Heard);
    }

    [Fact]
    public void What_is_played_in_answer_to_the_end_of_all_goes_on()
    {
        UIAudioManager.Instance.Play(AudioCompositeType.Single, [21]);
        Pass(1);
        var isNext = true;
        MsgDispatcher.AddEventListener("AudioPlayEnd", _ =>
        {
            if (isNext) UIAudioManager.Instance.Play(AudioCompositeType.Single, [22]);
            isNext = false;
        });
        UIAudioManager.Instance.StopAll();
        Pass(1);
        Assert.Equal(0.2f, Heard);
        UIAudioManager.Instance.StopAll();
        Pass(1);
        Assert.Equal((0, 0), (Heard, Sources));
    }
}
