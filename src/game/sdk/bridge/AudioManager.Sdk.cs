/*
 * Hands short sounds to the system's own player. PreloadSdkEffects must run first: it picks the
 * rows whose path contains the SDK folder and fills m_SdkPathDict, where AudioOnceAction later
 * looks up its sound. A row without an entry gets an empty path, keeps the id 0 and goes the
 * ordinary way.
 */
namespace GameFrame;

// Short sounds that the system plays by itself, if it has a player for them.
public sealed partial class AudioOnceAction
{
    /// <summary>
    /// The id that PlayEffect returned, needed to stop the sound; 0 also means that the system is
    /// not playing it.
    /// </summary>
    int s_SdkSoundId;

    private partial bool IsPlayedBySystem => s_SdkSoundId != 0;

    protected override void OnLoaded(AudioData row)
    {
        var path = AudioManager.Instance.GetAndroidAudioID(row.id);
        // The gain is the sound's own volume times the player's setting: 0.5 and 0.8 give 0.4.
        if (path != "") s_SdkSoundId = SDKToolManager.Instance.PlayEffect(path, false, 1, 0, s_Vol * GetSettingVolume());
    }

    protected override void OnDispose()
    {
        if (Source != null && IsPlayedBySystem) SDKToolManager.Instance.StopEffect(s_SdkSoundId);
    }

    public override void RefreshAudioVolume(VoiceType type, float volume)
    {
        if (IsPlayedBySystem) SDKToolManager.Instance.SetEffectsVolume(s_Vol * volume);
        else base.RefreshAudioVolume(type, volume);
    }
}

public sealed partial class AudioManager
{
    const string SdkFolder = "audio/once";

    readonly Dictionary<int, string> m_SdkPathDict = [];
    string m_PreloadPaths = "";

    /// <summary>Where the system finds the sound; empty for one that it does not play.</summary>
    public string GetAndroidAudioID(int id) => m_SdkPathDict.GetValueOrDefault(id, "");

    private partial void PreloadSdkEffects()
    {
        Log.Info("开始预加载音频");
        // Emptied first, or a second preload would send the earlier paths again.
        m_PreloadPaths = "";
        foreach (var row in m_AudioDataDict.Values)
            if (row.ResPath.Contains(SdkFolder, StringComparison.OrdinalIgnoreCase)) Preload(row);
        SDKToolManager.Instance.PreloadEffect(m_PreloadPaths);
        Prepare();
    }

    private static partial void EndSdkEffects() => SDKToolManager.Instance.End();

    void Preload(AudioData row)
    {
        var path = SdkPath(row.ResPath);
        CLog.AudioLog("SDK加载音频路径：" + path);
        // Each path is followed by a comma, the last one too: two sounds give "a,b,".
        m_PreloadPaths += path + ",";
        m_SdkPathDict[row.id] = path;
    }

    /// <summary>Inside the package by its path there, otherwise as a file of its own.</summary>
    static string SdkPath(string resPath)
    {
        // Only the folders are put in small letters: "Audio/Once/Hit.ogg" gives 11 here and
        // becomes "audio/once/Hit.ogg". Without a slash this is 0 and the name stays as it is.
        var file = resPath.LastIndexOf('/') + 1;
        var asset = resPath[..file].ToLowerInvariant() + resPath[file..];
        var services = GameFrameEntry.GetModule<ResourcesModule>().bundleServices;
        // Only a file known to lie outside the package has a path of its own; with no bundle
        // service or no info the path inside the package is used.
        if (services?.GetRawAssetInfo(asset) is { IsInAPP: false } info) return info.LocalPath;
        return $"{AppSetting.PlatformName}/{KeywordEncryption.GetValue(AppSetting.VireRaziName)}/{asset}";
    }
}
