namespace Varnlake.Tests.UI;

public sealed class AudioActionTests : AudioTest
{
    readonly List<string> told = [];
    readonly Node root;

    // The one that all sounds hang on.
    public AudioActionTests() => root = Engine.Scenes.Find("AudioRoot")!;

    protected override IEnumerable<AudioData> Rows()
    {
        var late = Row(1, "clip3", AudioActionType.Fade);
        late.StartTime = 2;
        var early = Row(2, "clip3", AudioActionType.Fade);
        early.EndTime = 3;
        var cut = Row(3, "clip3", AudioActionType.Once);
        (cut.StartTime, cut.EndTime, cut.Vol) = (1, 2, 0.5f);
        var beyond = Row(4, "clip3", AudioActionType.Once);
        beyond.EndTime = 60;
        var round = Row(5, "clip3", AudioActionType.LoopFade);
        round.EndTime = 4;
        return [.. base.Rows(), late, early, cut, beyond, round];
    }

    T Start<T>(Func<Node, int, Action<int>, Action<int>, T> make, int id) where T : AudioActionBase
    {
        var action = make(root, id, _ => told.Add("start"), _ => told.Add("end"));
        action.Play();
        // Until the clip is there.
        for (var i = 0; i < 20 && told.Count == 0; i++) Engine.Step(0.001);
        return action;
    }

    /// <summary>How loud it is after each of these seconds since its start.</summary>
    void Hear(params (double At, float Level)[] curve)
    {
        var now = 0.0;
        foreach (var (at, level) in curve)
        {
            Pass(at - now);
            now = at;
            Assert.True(MathF.Abs(level - Heard) <= 0.05f, $"after {at} s: {Heard} instead of {level}");
        }
    }

    public static TheoryData<int, double, (double, float)[]> Fades => new()
    {
        { 33, 5, [(0.5, 0.2f), (1.1, 0.4f), (3.9, 0.4f), (4.5, 0.2f)] },
        { 1, 3, [(0.5, 0.2f), (1.1, 0.4f), (1.9, 0.4f), (2.5, 0.2f)] },
        { 2, 3, [(0.5, 0.2f), (1.1, 0.4f), (1.9, 0.4f), (2.5, 0.2f)] },
    };

    [Theory]
    [MemberData(nameof(Fades))]
    public void A_fading_sound_swells_dies_away_and_ends_once(int id, double length, (double, float)[] curve)
    {
        Start((r, i, s, e) => new AudioFadeAction(r, i, s, e), id);
        Hear(curve);
        Assert.Equal(["start"], told);
        Pass(length - 2.4);
        Assert.Equal(["start", "end"], told);
        Assert.Equal((0, 0), (Heard, Sources));
    }

    [Fact]
    public void A_fading_loop_dips_where_it_goes_round()
    {
        Start((r, i, s, e) => new AudioLoopFadeAction(r, i, s, e), 43);
        Hear((1.1, 0.4f), (3.9, 0.4f), (4.5, 0.2f), (5.5, 0.2f), (6.2, 0.4f), (8.8, 0.4f), (9.5, 0.2f), (11.2, 0.4f));
        Assert.Equal(["start"], told);
    }

    [Fact]
    public void A_fading_loop_may_go_round_before_its_clip_ends()
    {
        var action = Start((r, i, s, e) => new AudioLoopFadeAction(r, i, s, e), 5);
        Hear((2.9, 0.4f), (3.5, 0.2f), (4.5, 0.2f), (6.8, 0.4f), (7.5, 0.2f));
        Assert.InRange(action.GetAudioSource()!.Position, 3.3f, 3.7f);
    }

    [Fact]
    public void Stopped_it_fades_from_where_it_is_and_a_second_stop_does_not_wait()
    {
        AudioManager.Instance.SetGameVolume(0.5f);
        var action = Start((r, i, s, e) => new AudioFadeAction(r, i, s, e), 33);
        Hear((0.5, 0.1f));
        action.Stop();
        Hear((0.1, 0.09f), (0.5, 0.05f));
        action.Stop();
        Pass(0.1);
        Assert.Equal((0, 0), (Heard, Sources));
        Assert.Equal(["start"], told);
    }

    [Fact]
    public void A_one_shot_keeps_its_part_and_its_loudness()
    {
        Start((r, i, s, e) => new AudioOnceAction(r, i, s, e), 3);
        Hear((0.2, 0.2f), (0.9, 0.2f));
        Pass(0.2);
        Assert.Equal((0, "end"), (Heard, told[^1]));
    }

    [Fact]
    public void A_pause_is_no_end_and_an_end_beyond_the_clip_is_one()
    {
        var action = Start((r, i, s, e) => new AudioOnceAction(r, i, s, e), 4);
        Pass(1);
        action.Pause(true);
        Pass(20);
        Assert.Equal(["start"], told);
        action.Pause(false);
        Pass(3.9);
        Assert.Equal((0.4f, 1), (Heard, told.Count));
        Pass(0.3);
        Assert.Equal(["start", "end"], told);
        action.Pause(false);
        Pass(0.2);
        Assert.Equal(0, Heard);
    }

    [Fact]
    public void In_a_pause_an_effect_that_is_nearly_over_rings_out_and_is_not_heard_again()
    {
        var action = Start((r, i, s, e) => new AudioOnceAction(r, i, s, e), 13);
        Pass(Length - 1);
        action.Pause(true);
        Hear((0.5, 0.4f), (1.2, 0));
        action.Pause(false);
        Hear((0.2, 0));
        Assert.Equal(["start", "end"], told);
    }

    [Fact]
    public void The_setting_of_its_own_type_counts_at_once()
    {
        var action = Start((r, i, s, e) => new AudioLoopAction(r, i, s, e), 23);
        Hear((0.1, 0.4f));
        AudioManager.Instance.SetMusicGameVolume(VoiceType.Sound, 0);
        Hear((0.1, 0.4f));
        MsgDispatcher.SendMessage("GlobalVolumeChange", VoiceType.Music);
        AudioManager.Instance.SetMusicGameVolume(VoiceType.Music, 0.25f);
        Hear((0.1, 0.1f));
        action.Mute(true);
        Hear((0.1, 0));
    }

    [Fact]
    public void Whatever_cannot_play_any_more_lets_everything_go()
    {
        // Each of these would otherwise be called every frame for the rest of the run.
        Start((r, i, s, e) => new AudioOnceAction(r, i, s, e), 19);
        Start((r, i, s, e) => new AudioFadeAction(r, i, s, e), 77);
        Pass(0.2);
        Assert.False(MsgDispatcher.HasEventListener("GlobalVolumeChange"));
        Assert.Empty(told);

        Start((r, i, s, e) => new AudioLoopAction(r, i, s, e), 21);
        Pass(0.2);
        root.Destroy();
        Pass(0.3);
        Assert.False(MsgDispatcher.HasEventListener("GlobalVolumeChange"));
        Assert.Equal(["start", "end"], told);
        Assert.Equal(0, Heard);
    }
}
