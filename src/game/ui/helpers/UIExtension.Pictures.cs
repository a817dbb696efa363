/*
 * Puts sprites and textures on images once their bundle or atlas has been loaded. The public
 * setters hand their work to one of two Fill methods, one for a sprite picked out of an atlas and
 * one for a sprite loaded by itself, while textures go through SetTexturesAwait. Each path checks
 * that the target exists before it loads and again after the wait, since a window may be closed
 * meanwhile.
 */
namespace GameFrame;

// Pictures that have to be loaded first. Nobody is told when they are there; of two for one image the later arrival stays.
public static partial class UIExtension
{
    const string Icons = UIAtlas.PublickIcon, Backgrounds = UIAtlas.PublickBg, NoPicture = "Default";

    public static void SetSprite(this Image? img, string spriteName, string uiAtlas = Icons, bool autoSetSize = false) =>
        Fill(img, uiAtlas, atlas =>
        {
            img!.Sprite = Find(atlas, spriteName, hasDefault: uiAtlas == Icons);
            if (autoSetSize) img.SetNativeSize();
        });

    public static void SetSpriteImage(
        this SpriteView? img, string spriteName, string uiAtlas = Backgrounds, bool autoSetSize = false) =>
        Fill(img, uiAtlas, atlas => img!.Sprite = Find(atlas, spriteName, hasDefault: uiAtlas == Backgrounds));

    public static void SetTexturesSprite(this Image? img, string assetBundleName, bool autoSetSize = false) =>
        Fill(img, assetBundleName, LoadHelper.LoadSprite, autoSetSize);

    /// <summary>The same for the whole path of a bundle, with its ending.</summary>
    public static void SetTexturesSpriteForAll(this Image? img, string assetBundleName, bool autoSetSize = false) =>
        Fill(img, assetBundleName, LoadHelper.LoadSpriteForAll, autoSetSize);

    /// <summary>
    /// Starts the load and returns; callers that must know when the texture is set await
    /// SetTexturesAwait instead.
    /// </summary>
    public static void SetTextures(this Picture? img, string imgName) => SetTexturesAwait(img, imgName).Forget(imgName);

    /// <summary>A texture that is missing leaves the picture plain.</summary>
    public static async Task SetTexturesAwait(this Picture? img, string imgName)
    {
        if (!img.Exists()) return;
        var texture = await LoadHelper.LoadTexture(imgName);
        if (img.Exists()) img.Source = texture;
    }

    static Sprite? Find(SpriteAtlas atlas, string spriteName, bool hasDefault)
    {
        if (atlas[spriteName] is { } sprite) return sprite;
        CLog.Error($"The atlas '{atlas.Name}' has no sprite '{spriteName}'.");
        return hasDefault ? atlas[NoPicture] : null;
    }

    static void Fill(Component? img, string uiAtlas, Action<SpriteAtlas> show)
    {
        // Load runs at once up to its first unfinished wait, so with an atlas task that is already
        // complete the picture is set before this returns.
        if (img.Exists()) Load().Forget(uiAtlas);

        async Task Load()
        {
            var atlas = await GameFrameEntry.GetModule<AssetbundleModule>().LoadSpriteAtlas(uiAtlas);
            // Without an atlas the image keeps what it showed before, and nothing is logged here.
            if (atlas != null && img.Exists()) show(atlas);
        }
    }

    static void Fill(Image? img, string assetBundleName, Func<string, Task<Sprite>> load, bool autoSetSize)
    {
        if (img.Exists()) Load().Forget(assetBundleName);

        async Task Load()
        {
            if (await load(assetBundleName) is not { } sprite)
            {
                // Comes before the check on the image, so a failed load is logged even if the
                // image has gone. The old picture stays.
                CLog.Error("图片加载失败[" + assetBundleName + "]");
                return;
            }
            if (!img.Exists()) return;
            img.Sprite = sprite;
            if (autoSetSize) img.SetNativeSize();
        }
    }
}
