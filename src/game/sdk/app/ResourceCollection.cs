namespace GameFrame;

/// <summary>The servers that a build's templates belong to; none means that their windows are not used.</summary>
public enum DomainGroup { None, A, B, C, D, E }

/// <summary>Built-in settings that name a few window templates.</summary>
public sealed class ResourceCollection() : SettingsAsset("ResourceCollection")
{
    public DomainGroup domainGroup = DomainGroup.A;

    /// <summary>The rate-the-game window.</summary>
    public Template? Evaluate;

    /// <summary>The log-out window, upright and lying.</summary>
    public Template? LoginoutUIV;
    public Template? LoginoutUIH;
}
