using System.Collections;

namespace AssetBundles;

/// <summary>
/// Something on its way out of a bundle. It ends in any case: with what was asked for, or without and with an
/// <see cref="Error"/>; then it holds the bundle no longer. Coroutines and tasks can wait for it.
/// </summary>
public abstract class AssetBundleLoadOperation(string assetBundleName) : IEnumerator
{
    readonly TaskCompletionSource ended = new();

    private protected string m_AssetBundleName = assetBundleName;
    private protected bool hasBegun;
    LoadedAssetBundle? bundle;

    /// <summary>Does not fail when the operation does. Canceled when the game ends before it.</summary>
    public Task Ended => ended.Task;
    public bool IsDone => ended.Task.IsCompleted;
    public string? Error { get; private set; }

    /// <summary>0 to 1.</summary>
    public abstract float Progress { get; }

    object? IEnumerator.Current => null;
    bool IEnumerator.MoveNext() => !IsDone;
    void IEnumerator.Reset() => throw new NotSupportedException();

    /// <summary>Called every frame until it answers false: nothing more will come.</summary>
    public bool Update()
    {
        Begin();
        if (hasBegun) bundle ??= FindBundle();
        else if (AssetBundleManager.IsManifestMissing)
            Fail("Please initialize AssetBundleManifest by calling AssetBundleManager.Initialize()");
        return Error == null && (bundle == null || !Take(bundle));
    }

    /// <summary>Asks for the bundle as soon as it is known what else that needs.</summary>
    internal void Begin()
    {
        if (hasBegun || !AssetBundleManager.HasManifest) return;
        hasBegun = true;
        m_AssetBundleName = AssetBundleManager.RemapVariantName(m_AssetBundleName);
        AssetBundleManager.LoadAssetBundle(m_AssetBundleName, isManifest: false);
    }

    LoadedAssetBundle? FindBundle()
    {
        var found = AssetBundleManager.GetLoadedAssetBundle(m_AssetBundleName, out var error);
        if (error != null) Fail(error);
        return found;
    }

    internal void Fail(string error)
    {
        Log.Error(error);
        EndWithout(error);
    }

    /// <summary>For an error that whoever asked reports himself.</summary>
    internal void EndWithout(string error)
    {
        Error = error;
        if (hasBegun) AssetBundleManager.GiveBack(m_AssetBundleName);
    }

    internal void End() => ended.TrySetResult();
    internal void Cancel() => ended.TrySetCanceled();

    /// <summary>Takes out of the bundle what was asked for, over as many frames as it needs.</summary>
    /// <returns>Whether it is done.</returns>
    private protected abstract bool Take(LoadedAssetBundle bundle);
}

public abstract class AssetBundleLoadAssetOperation(string assetBundleName) : AssetBundleLoadOperation(assetBundleName)
{
    /// <summary>None until it is there, and when it is no such thing.</summary>
    public abstract T? GetAsset<T>() where T : Asset;
}

public abstract class AssetBundleLoadBundleOperation(string assetBundleName) : AssetBundleLoadOperation(assetBundleName)
{
    public abstract LoadedAssetBundle? GetAssetBundle();
}
