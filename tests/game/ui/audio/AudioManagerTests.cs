namespace Varnlake.Tests.UI;

public sealed class AudioManagerTests : AudioTest
{
    protected override IEnumerable<AudioData> Rows() =>
    [
        .. base.Rows(), Row(21, "clip3", AudioActionType.Once),
        new AudioData { id = 7, ResPath = "Audio/Once/ButtonClick.ogg" },
        new AudioData { id = 8, ResPath = "AUDIO/once/SelectItem.ogg" },
    ];

    [Fact]
    public void The_first_row_of_an_id_counts()
    {
        Assert.True(Lines.Have("表[音效表]中有相同键(21)"));
        Assert.Equal("audio/fx/clip1.ogg", AudioManager.Instance.GetAudioData(21)!.ResPath);
        Assert.Null(AudioManager.Instance.GetAudioData(77));
    }

    [Fact]
    public void Short_sounds_are_offered_to_the_system()
    {
        var folder = $"{AppSetting.PlatformName}/Varnlake/audio/once/";
        Assert.Equal(folder + "ButtonClick.ogg", AudioManager.Instance.GetAndroidAudioID(7));
        Assert.Equal("", AudioManager.Instance.GetAndroidAudioID(21));
        Assert.True(Lines.Have($"preloadEffect: path[{folder}ButtonClick.ogg,{folder}SelectItem.ogg,]"));
    }

    [Fact]
    public void Both_settings_are_kept_and_told()
    {
        var told = new List<object>();
        MsgDispatcher.AddEventListener("GlobalVolumeChange", args => told.AddRange(args!));
        AudioManager.Instance.SetGameVolume(0);
        Assert.Equal([VoiceType.Music, 0f, VoiceType.Sound, 0f], told);
        Assert.Equal((0, 0), (GlobalData.MusicGameVolume, GlobalData.SoundGameVolume));
    }

    [Fact]
    public void After_the_end_everything_can_begin_anew()
    {
        UIAudioManager.Instance.Play(AudioCompositeType.Single, [21]);
        UIAudioManager.Instance.Play(AudioCompositeType.Parallel, [12, 43]);
        Pass(1);
        AudioManager.Instance.Destroy();
        Pass(0.4);
        Assert.Equal(0, Heard);
        Assert.False(MsgDispatcher.HasEventListener("GlobalVolumeChange"));
        Assert.Null(Engine.Scenes.Find("AudioRoot") ?? Engine.Scenes.Find("AudioListener"));
        Assert.Null(AudioManager.Instance.GetAudioData(21));

        // The table comes from the configuration, once that is there.
        AudioManager.Instance.InitAudioManager();
        Assert.True(Lines.Have("Audio:配置文件AB资源为null"));
        AudioManager.Instance.InitAudioManager([Row(5, "clip2", AudioActionType.Loop)]);
        UIAudioManager.Instance.Play(AudioCompositeType.Single, [5]);
        Pass(0.2);
        Assert.Equal((0.2f, 1), (Heard, Sources));
        Assert.NotNull(Engine.Audio.Listener);
    }
}
