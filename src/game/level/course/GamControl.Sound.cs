namespace Varnlake;

// Music, and silence where it belongs.
public sealed partial class GamControl
{
    int music;
    bool videoPause;

    /// <summary>The music of the level that is played. For those who want none all stays as it is.</summary>
    public void SetBgm(bool on)
    {
        if (!on) UIAudioManager.Instance.PauseAll(true);
        if (!on || !Player.Music) return;
        PlayMusic(Player.IsLevelNormal ? AudioParams.bgm_1 : AudioParams.bgm_2);
        UIAudioManager.Instance.PauseAll(false);
    }

    /// <summary>Everything that sounds stands or goes on. The first time there is music from then on.</summary>
    public void ChangeBgm(bool on)
    {
        if (on && music == 0 && Player.Music) PlayMusic(AudioParams.bgm_1);
        UIAudioManager.Instance.PauseAll(!on);
    }

    /// <summary>The player's switches for sound and music decide what is heard.</summary>
    public void FollowSwitches()
    {
        AudioManager.Instance.SetGameVolume(Player.Voice ? 1 : 0);
        if (!Player.Voice) return;
        // Ears hear the square of it. With the first at its end there is music alone.
        AudioManager.Instance.SetMusicGameVolume(VoiceType.Sound, GlobalData.Volume * GlobalData.Volume);
        AudioManager.Instance.SetMusicGameVolume(VoiceType.Music, Player.Music ? GlobalData.MusicVolume * GlobalData.MusicVolume : 0);
    }

    void PlayMusic(int piece)
    {
        if (music == piece) return;
        music = piece;
        UIAudioManager.Instance.Play(AudioCompositeType.Single, [piece]);
    }

    void MuteForVideo(bool mute)
    {
        if (mute) AudioManager.Instance.SetGameVolume(0);
        else if (videoPause) FollowSwitches();
        videoPause = mute;
    }
}
