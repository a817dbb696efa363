namespace AssetBundles;

// Bundles that come in several forms, "name.form"; the game asks for the name.
public sealed partial class AssetBundleManager
{
    const int Unwanted = int.MaxValue - 1;

    /// <summary>Forms in the order in which they are preferred.</summary>
    public static ref string[] ActiveVariants => ref My.ActiveVariants;

    internal static string RemapVariantName(string assetBundleName) =>
        HasManifest ? ChooseVariant(assetBundleName, AssetBundleManifestObject!.Variants) : assetBundleName;

    /// <summary>The first of the best-liked; a bundle of one form only is taken as it is.</summary>
    internal static string ChooseVariant(string assetBundleName, IReadOnlyList<string> variants)
    {
        if (variants.Count == 0) return assetBundleName;
        var (chosen, best) = (assetBundleName, int.MaxValue);
        var plain = assetBundleName.Split('.')[0];
        foreach (var variant in variants)
        {
            if (variant.Split('.') is not [var name, var form, ..] || name != plain) continue;
            var rank = Array.IndexOf(ActiveVariants, form);
            if (rank < 0) rank = Unwanted;
            if (rank < best) (chosen, best) = (variant, rank);
        }
        if (best == Unwanted)
            Log.Warning("Ambigious asset bundle variant chosen because there was no matching active variant: " + chosen);
        return chosen;
    }
}
