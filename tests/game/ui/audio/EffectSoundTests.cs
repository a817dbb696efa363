namespace Varnlake.Tests.UI;

/// <summary>Sounds at once, of the interface and of the scene.</summary>
public sealed class EffectSoundTests : AudioTest
{
    readonly List<(string What, int Sound)> told = [];

    public EffectSoundTests()
    {
        MsgDispatcher.AddEventListener("AudioPlayStart", args => told.Add(("start", (int)args![0])));
        MsgDispatcher.AddEventListener("AudioPlayEnd", args => told.Add(("end", (int)args![0])));
    }

    static int[] Play(params int[] ids) => UIAudioManager.Instance.Play(AudioCompositeType.Parallel, ids)!;

    [Fact]
    public void Each_has_an_identity_to_stop_it_by()
    {
        var sounds = Play(11, 22, 12);
        Assert.Equal(3, sounds.Distinct().Count());
        Pass(0.2);
        Assert.Equal(0.5f, Heard);
        Assert.Equal(sounds, told.Select(one => one.Sound));

        UIAudioManager.Instance.StopParallelAudioByGUID(sounds[0]);
        Pass(0.1);
        Assert.Equal(0.4f, Heard);
        UIAudioManager.Instance.StopParallelNode(VoiceType.Music);
        Pass(0.3);
        Assert.Equal(0.2f, Heard);
        UIAudioManager.Instance.StopParallelNode(0);
        Assert.Equal([sounds[0], sounds[1], sounds[2]], told.Where(one => one.What == "end").Select(one => one.Sound));
        Pass(0.1);
        Assert.Equal((0, 0), (Heard, Sources));
    }

    [Fact]
    public void What_is_still_loading_hears_a_stop_and_a_pause()
    {
        Play(21, 42);
        UIAudioManager.Instance.StopParallelNode(VoiceType.Music);
        Play(23);
        UIAudioManager.Instance.PauseAll(true);
        Pass(1.5);
        Assert.Equal((0, 1), (Heard, Sources));
        UIAudioManager.Instance.PauseParallerNode(false);
        Pass(0.1);
        Assert.Equal(0.4f, Heard);
    }

    [Fact]
    public void A_stop_lets_what_fades_go_on_fading()
    {
        Play(33);
        Pass(2);
        UIAudioManager.Instance.StopParallelNode(0);
        Pass(0.5);
        UIAudioManager.Instance.StopParallelNode(0);
        Pass(0.1);
        Assert.InRange(Heard, 0.1f, 0.2f);
        Pass(0.5);
        Assert.Equal("end", told[^1].What);
    }

    [Fact]
    public void Nothing_comes_of_no_sound_and_no_kind()
    {
        Assert.Null(UIAudioManager.Instance.Play(0, [11]));
        UIAudioManager.Instance.PauseAll(true);
        Assert.Null(UIAudioManager.Instance.Play(AudioCompositeType.Parallel, []));
        Assert.Null(AudioManager.Instance.CreateNode((AudioCompositeType)9, null));
        Assert.Equal(1, Engine.Scenes.Find("AudioRoot")!.ChildCount);
    }

    [Fact]
    public void Sounds_of_the_scene_hang_on_what_makes_them()
    {
        var rack = new Node("rack");
        SceneAudioManager.Instance.Play(AudioCompositeType.Single, rack, [21]);
        SceneAudioManager.Instance.Play(AudioCompositeType.Parallel, rack, [21]);
        Pass(0.2);
        Assert.Equal((0.1f, 1), (Heard, rack.ChildCount));
        SceneAudioManager.Instance.PauseParallerNode(true);
        Pass(0.3);
        Assert.Equal(0, Heard);

        // The rack is not ours to destroy.
        SceneAudioManager.Instance.Destroy();
        Pass(0.1);
        Assert.Equal((true, 0), (rack.Exists(), rack.ChildCount));
        SceneAudioManager.Instance.Play(AudioCompositeType.Parallel, rack, [22]);
        Pass(0.2);
        Assert.Equal(0.2f, Heard);
        SceneAudioManager.Instance.StopAll();
    }

    [Fact]
    public void The_same_sound_several_times_is_hardly_louder_than_once()
    {
        Play(12, 12);
        Pass(.2);
        Assert.Equal(.2f, Heard);
        Play(12);
        Pass(.2);
        Assert.Equal(.34f, Heard);
        Play(11);
        Pass(.2);
        Assert.Equal(.44f, Heard);
    }
}
