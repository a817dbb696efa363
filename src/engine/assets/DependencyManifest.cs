namespace Awning;

/// <summary>Which bundles every bundle needs, the whole closure.</summary>
public sealed class DependencyManifest(string name, IReadOnlyDictionary<string, string[]> bundles) : Asset(name)
{
    public string[] DependenciesOf(string bundle) => bundles.GetValueOrDefault(bundle) ?? [];

    /// <summary>Names of the form "base.variant" of which one is chosen at run time; this content has none.</summary>
    public IReadOnlyList<string> Variants => [];
    public IEnumerable<string> Names => bundles.Keys;
}
