namespace GameFrame;

/// <summary>
/// One loaded bundle and what it holds, the same for everybody who asked for it. Without a bundle, because that did not load or
/// has been unloaded, everything in it is missing.
/// </summary>
public sealed class ResourcesInfo(string bundleName, Bundle? bundle, object[]? args = null)
{
    Asset? main;
    Sprite? sprite;
    Texture? atlasTexture;

    /// <summary>Called once, when it is unloaded by itself.</summary>
    internal OnUnloadedHandler? onUnloaded;

    public delegate void OnUnloadedHandler(ResourcesInfo resources);

    public Bundle? MyAssetBundle { get; private set; } = bundle;
    public string bundleName { get; } = bundleName;
    internal bool IsReleased { get; private set; }

    /// <summary>Without it there is no main asset yet.</summary>
    public bool isReady { get; set; } = true;

    /// <summary>The first asset of the bundle.</summary>
    public Asset? mainObject => main.Exists() ? main : main = isReady ? MyAssetBundle?.Main<Asset>() : null;

    /// <param name="ignored">Without meaning.</param>
    /// <param name="assetName">With its capitals.</param>
    public T? LoadAsset<T>(object? ignored, string assetName) where T : Asset => MyAssetBundle?.Load<T>(assetName);

    // ---- instances of the main template, called like it; none when the main asset is no template

    public Node? Instantiate() => Instantiate(true);
    public Node? Instantiate(bool active) => Named(active, (mainObject as Template)?.Instantiate());

    public Node? Instantiate(Vector3 position, Quaternion rotation, bool active) =>
        Named(active, (mainObject as Template)?.Root.Copy(position, rotation));

    Node? Named(bool active, Node? made)
    {
        if (made != null) (made.Name, made.Active) = (main!.Name, active);
        return made;
    }

    // ---- pictures, made at the first call and then always the same

    /// <summary>The whole main texture. The pivot is in parts of its size.</summary>
    public Sprite? LoadSprite(float pivotX, float pivotY)
    {
        if (sprite == null && mainObject is Texture texture)
            sprite = new Sprite(texture.Name, texture, new Vector2(pivotX, pivotY));
        return sprite;
    }

    /// <summary>A sprite of the main atlas as a texture of its own.</summary>
    public Texture? LoadTextureForAtlas(string spriteName)
    {
        if (atlasTexture == null && (mainObject as SpriteAtlas)?[spriteName] is { } packed)
            atlasTexture = packed.Cut();
        return atlasTexture;
    }

    // ---- what came with the request

    /// <summary>The first of that type.</summary>
    public T? GetArg<T>() => (args ?? []).OfType<T>().FirstOrDefault();

    /// <summary>The one at that place, which has to be of that type.</summary>
    public T? GetArg<T>(int index) => index >= 0 && index < args?.Length && args[index] is { } arg ? (T)arg : default;

    /// <param name="notify">Tells the loader, which then gives the bundle back.</param>
    public void Unload(bool notify)
    {
        (MyAssetBundle, sprite, args, main) = (null, null, null, null);
        var told = onUnloaded;
        onUnloaded = null;
        if (notify) told?.Invoke(this);
        IsReleased = true;
    }
}
