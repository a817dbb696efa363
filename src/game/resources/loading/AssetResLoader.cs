using System.Collections;
using AssetBundles;

namespace GameFrame;

/// <summary>Loads a bundle once and answers with the same record until somebody unloads that.</summary>
public sealed class AssetResLoader(ResourcesModule owner, string name) : ResLoader(owner, name)
{
    /// <summary>Seconds of work after which the rest waits for the next frame.</summary>
    const double Enough = .002;

    ResourcesInfo? info;

    public override void Start()
    {
        base.Start();
        switch (State)
        {
            case LoadState.State_None:
                State = LoadState.State_Loading;
                Owner.EnqueueLoader(this);
                break;
            case LoadState.State_Complete:
                // Without a turn of its own, which it would give back.
                FireEvent(info);
                break;
        }
    }

    public override void Complete() => Complete(info);

    private protected override IEnumerator LoadFromPackage()
    {
        var operation = AssetBundleManager.LoadAssetBundleAsync(Name);
        yield return operation.Ended;
        if (operation.GetAssetBundle() is { } loaded)
        {
            if (MakeMain(loaded.m_AssetBundle) > Enough) yield return null;
            State = LoadState.State_Complete;
            info = new ResourcesInfo(Name, loaded.m_AssetBundle, Args) { onUnloaded = Unload };
            Owner.AddLoadedBundle(info);
            Complete();
        }
        else
        {
            Log.Error("加载资源发生错误" + operation.Error);
            // The next request tries again; until then nobody shall find this empty record.
            State = LoadState.State_None;
            Complete(new ResourcesInfo(Name, null, Args));
        }
    }

    /// <summary>A template is read here: whoever waits for it goes on to make something of it, and a frame has no time for both.</summary>
    /// <returns>Seconds that it took.</returns>
    double MakeMain(Bundle bundle)
    {
        var clock = Engine.Current.Clock;
        var began = clock.RealTime;
        try { _ = bundle.Main<Template>(); }
        catch (Exception) { } // whoever asks for it finds out, too, and can say what it was for
        return clock.RealTime - began;
    }

    void Unload(ResourcesInfo unloaded)
    {
        info = null;
        State = LoadState.State_None;
        AssetBundleManager.UnloadAssetBundle(Name);
    }
}
