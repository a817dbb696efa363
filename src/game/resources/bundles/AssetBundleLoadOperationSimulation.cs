namespace AssetBundles;

/// <summary>Stands for a load where the asset is there already, without a bundle.</summary>
public sealed class AssetBundleLoadAssetOperationSimulation : AssetBundleLoadAssetOperation
{
    readonly Asset m_SimulatedObject;

    public AssetBundleLoadAssetOperationSimulation(Asset simulatedObject) : base("")
    {
        m_SimulatedObject = simulatedObject;
        End();
    }

    public override float Progress => 1;
    public override T? GetAsset<T>() where T : class => m_SimulatedObject as T;
    private protected override bool Take(LoadedAssetBundle bundle) => true;
}

/// <summary>The same for a whole bundle: there is none.</summary>
public sealed class AssetBundleLoadOperationSimulation : AssetBundleLoadBundleOperation
{
    public AssetBundleLoadOperationSimulation() : base("") => End();

    public override float Progress => 1;
    public override LoadedAssetBundle? GetAssetBundle() => null;
    private protected override bool Take(LoadedAssetBundle bundle) => true;
}
