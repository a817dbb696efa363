namespace GameFrame;

/// <summary>Sound sources and clips for the audio manager.</summary>
public static class AudioSourceUtil
{
    /// <summary>From <paramref name="min"/> to below <paramref name="max"/>, none of the excluded.</summary>
    public static int RandomId(int min, int max, List<int>? excluded) => Utils.RandomId(min, max, excluded);

    /// <summary>On an object of its own; none without a parent.</summary>
    public static AudioSource? CreateAudioSource(Node? parent, string name) =>
        parent.Exists() ? Utils.NewSceneObject(parent, name).Add<AudioSource>() : null;

    public static void DestroyAudioSource(AudioSource? source)
    {
        if (source.Exists()) source.Node.Destroy();
    }

    public static Task<AudioClip?> LoadAudioClip(string path) => LoadHelper.LoadSound(path);
}
