namespace GameFrame;

/// <summary>
/// The short way to single assets. The forms with a callback number their loads, so that a caller who has several of them under
/// way can tell the answers apart.
/// </summary>
public static class LoadHelper
{
    sealed class State
    {
        public int lastId;
    }

    static State My => RunningGame.Get<State>();

    static AssetbundleModule Module => GameFrameEntry.GetModule<AssetbundleModule>();

    // ---- to be awaited

    public static Task<Node> LoadPrefab(string PrefabsName) => Module.LoadPrefab("Prefabs/" + PrefabsName);
    public static Task<Node> LoadModelPrefab(string PrefabsName) => Module.LoadPrefab("Model/" + PrefabsName);

    public static Task<Texture?> LoadTexture(string assetBundleName) =>
        Module.LoadAsset<Texture>(TexturePath(assetBundleName), BundleNames.LastPart(assetBundleName));

    public static Task<AudioClip?> LoadSound(string assetBundleName) => LoadAsset<AudioClip>(assetBundleName);

    /// <param name="assetBundleName">Path of the bundle; capitals do not matter.</param>
    /// <param name="assetName">None for the last part of the path, up to its first ".".</param>
    public static Task<T?> LoadAsset<T>(string assetBundleName, string? assetName = null) where T : Asset =>
        Module.LoadAsset<T>(assetBundleName, NameOr(assetName, assetBundleName));

    public static Task LoadScene(string sceneName, bool isAdditive, Action<float>? cbProgress = null) =>
        Module.LoadScene(sceneName, isAdditive, cbProgress);

    /// <summary>A whole texture as a sprite. Kept by its short name: the first of a name is given for all others.</summary>
    public static Task<Sprite> LoadSprite(string assetBundleName)
    {
        var name = BundleNames.LastPart(assetBundleName);
        return LoadSprite(name, TexturePath(assetBundleName), name);
    }

    /// <summary>The same for a full path with its ending, by which it is kept.</summary>
    public static Task<Sprite> LoadSpriteForAll(string assetBundleName)
    {
        var name = BundleNames.LastPart(assetBundleName);
        var ending = name.LastIndexOf('.');
        return ending >= 0
            ? LoadSprite(assetBundleName, assetBundleName, name[..ending])
            : Task.FromException<Sprite>(new ArgumentException($"{assetBundleName} has no ending.", nameof(assetBundleName)));
    }

    /// <summary>A copy of a packed sprite as a texture of its own, kept by the sprite's name. None without the atlas.</summary>
    public static async Task<Texture?> LoadTexture2DForAtlas(string uiAtlas, string spriteName)
    {
        if (Module.GetTexture2D(spriteName) is { } known) return known;
        if (await Module.LoadSpriteAtlas(uiAtlas) is not { } atlas) return null;
        var sprite = atlas[spriteName] ?? throw new GameFrameException($"{uiAtlas} has no sprite {spriteName}.");
        var texture = sprite.Cut();
        Module.AddGetTexture2D(spriteName, texture);
        return texture;
    }

    static async Task<Sprite> LoadSprite(string key, string path, string assetName)
    {
        if (Module.GetSprite(key) is { } known) return known;
        var texture = await Module.LoadAsset<Texture>(path, assetName)
            ?? throw new GameFrameException($"{path} has no texture {assetName}.");
        var sprite = new Sprite(texture.Name, texture, Vector2.Zero);
        Module.AddSprite(key, sprite);
        return sprite;
    }

    // ---- with a callback; LoadTakId gets the number before the load begins

    public static void LoadPrefab(string PrefabsName, Action<int, Node>? CallBack, Action<int>? LoadTakId = null) =>
        Module.SynLoadPrefab("Prefabs/" + PrefabsName, Numbered(CallBack, LoadTakId));

    public static void LoadModelPrefab(string PrefabsName, Action<int, Node>? CallBack, Action<int>? LoadTakId = null) =>
        Module.SynLoadPrefab("Model/" + PrefabsName, Numbered(CallBack, LoadTakId));

    public static void LoadTexture(string assetBundleName, Action<int, Texture?>? CallBack, Action<int>? LoadTakId = null) =>
        Module.SynLoadAsset(TexturePath(assetBundleName), BundleNames.LastPart(assetBundleName), Numbered(CallBack, LoadTakId));

    public static void LoadAsset<T>(
        string assetBundleName, Action<int, T?>? CallBack, Action<int>? LoadTakId = null, string? assetName = null)
        where T : Asset =>
        Module.SynLoadAsset(assetBundleName, NameOr(assetName, assetBundleName), Numbered(CallBack, LoadTakId));

    /// <summary>Without the scene nobody is called.</summary>
    public static void LoadScene(
        string sceneName,
        Action<int>? CallBack,
        Action<int>? LoadTakId = null,
        bool isAdditive = false,
        Action<float>? cbProgress = null)
    {
        var id = NextLoadId();
        LoadTakId?.Invoke(id);
        Wait().Forget(sceneName);

        async Task Wait()
        {
            await LoadScene(sceneName, isAdditive, cbProgress);
            CallBack?.Invoke(id);
        }
    }

    static Action<T> Numbered<T>(Action<int, T>? callBack, Action<int>? loadTakId)
    {
        var id = NextLoadId();
        loadTakId?.Invoke(id);
        return loaded => callBack?.Invoke(id, loaded);
    }

    /// <summary>1, 2 and so on; after the largest but one comes 0.</summary>
    static int NextLoadId() => My.lastId = My.lastId == int.MaxValue - 1 ? 0 : My.lastId + 1;

    static string TexturePath(string name) => "Textures/" + name + ".png";

    /// <summary>Without a name the last part of the path, up to its first ".".</summary>
    static string NameOr(string? assetName, string path) =>
        string.IsNullOrEmpty(assetName) ? BundleNames.LastPart(path).Split('.')[0] : assetName;
}
