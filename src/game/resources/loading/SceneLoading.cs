using System.Collections;
using AssetBundles;

namespace GameFrame;

/// <summary>Enters scenes that come in bundles.</summary>
static class SceneLoading
{
    /// <summary>Done when the scene stands; fails when it cannot be had, and the old one is still there.</summary>
    /// <param name="assetBundleName">The bundle as the bundle list names it.</param>
    /// <param name="levelName">The scene in it.</param>
    /// <param name="isAdditive">Beside the open scenes, not instead of them.</param>
    /// <param name="progress">Told every frame how far it is, and 1 at the end.</param>
    public static async Task Enter(string assetBundleName, string levelName, bool isAdditive, Action<float>? progress)
    {
        var engine = Engine.Current;
        var start = engine.Clock.RealTime;
        var operation = AssetBundleManager.LoadLevelAsync(assetBundleName, levelName, isAdditive);
        if (progress != null) engine.Coroutines.Start(Report(operation, progress));
        await operation.Ended;
        if (operation.Error != null) throw new GameFrameException(operation.Error);
        if (progress != null) Tell(progress, 1);
        Log.Info($"Finished loading scene {levelName} in {(float)(engine.Clock.RealTime - start)} seconds");
        Log.Info("当前场景 " + engine.Scenes.Active.Name);
    }

    static IEnumerator Report(AssetBundleLoadOperation operation, Action<float> progress)
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (operation.IsDone) yield break;
            Tell(progress, operation.Progress);
        }
    }

    /// <summary>A progress bar that is gone must not keep the scene from coming.</summary>
    static void Tell(Action<float> progress, float value)
    {
        try { progress(value); }
        catch (Exception error) { Engine.Current.Failures.Report(error, "progress of a scene"); }
    }
}
