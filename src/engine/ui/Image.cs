namespace Awning;

public enum ImageKind
{
    /// <summary>Stretched to the rectangle.</summary>
    Simple,

    /// <summary>The sprite's borders keep their size, the rest is stretched between them.</summary>
    Sliced,

    /// <summary>Repeated at its own size from the lower left.</summary>
    Tiled,
}

/// <summary>Which way a picture fills up.</summary>
public enum FillWay { Right, Left, Up, Down, Clockwise, CounterClockwise }

/// <summary>Shows a sprite, whole or filled to an amount. Without a sprite it is a plain rectangle of its color.</summary>
public class Image : Graphic
{
    [Saved] Sprite? sprite;
    [Saved] string atlas = "", spriteName = "";
    [Saved] ImageKind kind;
    [Saved] FillWay fillWay;
    [Saved] float fill = 1;
    [Saved] float minimumAlpha;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            (sprite, atlas) = (value, "");
            Changed();
        }
    }

    public ImageKind Kind { get => kind; set { kind = value; Changed(); } }

    /// <summary>Clockwise ways start at the top and fill the rectangle as a simple picture.</summary>
    public FillWay FillWay { get => fillWay; set { fillWay = value; Changed(); } }

    /// <summary>How much of it is shown, 0 to 1.</summary>
    public float Fill
    {
        get => fill;
        set
        {
            Alive();
            value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (value == fill) return;
            fill = value;
            Changed();
        }
    }

    /// <summary>The pointer passes through where the sprite is clearer than this.</summary>
    public float MinimumAlpha { get => minimumAlpha; set { Alive(); minimumAlpha = value; } }

    public override Texture? Texture => sprite?.Texture;

    protected internal override bool HasPicture => sprite == null ? atlas == "" : sprite.Exists() && sprite.Texture.Exists();

    /// <summary>Makes the rectangle as large as the sprite.</summary>
    public void SetNativeSize()
    {
        if (sprite.Exists()) Rect.Size = sprite.Size;
    }

    /// <summary>
    /// Takes a sprite out of an atlas that may not be loaded yet. Nothing is drawn until somebody who listens to
    /// <see cref="AtlasRequests.Asked"/> has brought it.
    /// </summary>
    public void SetLate(string atlasTag, string name)
    {
        (sprite, atlas, spriteName) = (null, atlasTag, name);
        Changed();
        if (IsLive) Ask();
    }

    /// <summary>The atlas and the sprite that it still waits for, or none.</summary>
    public (string Atlas, string Sprite)? Awaited => atlas == "" ? null : (atlas, spriteName);

    protected override void OnEnabled()
    {
        if (!HasPicture) Ask();
    }

    void Ask()
    {
        if (atlas != "") Engine.View.Atlases.Ask(atlas, this);
    }

    internal void Answer(string atlasTag, SpriteAtlas? found)
    {
        if (atlas != atlasTag || found?[spriteName] is not { } arrived) return;
        sprite = arrived;
        Changed();
    }

    protected override void Build(UiMesh into)
    {
        var picture = new ImageShape(into, Rect.Box, sprite, Color.Packed);
        if (fill <= 0) return;
        if (fill < 1 && fillWay is FillWay.Clockwise or FillWay.CounterClockwise)
            picture.Sweep(fill, fillWay == FillWay.Clockwise);
        else if (kind == ImageKind.Tiled) picture.Tile(Shown());
        else picture.Stretch(Shown(), kind == ImageKind.Sliced);
    }

    Box Shown()
    {
        var (min, max) = (Rect.Box.Min, Rect.Box.Max);
        var size = max - min;
        return fillWay switch
        {
            FillWay.Right => new Box(min, max with { X = min.X + size.X * fill }),
            FillWay.Left => new Box(min with { X = max.X - size.X * fill }, max),
            FillWay.Up => new Box(min, max with { Y = min.Y + size.Y * fill }),
            FillWay.Down => new Box(min with { Y = max.Y - size.Y * fill }, max),
            _ => new Box(min, max),
        };
    }

    public override bool IsHit(Vector2 local)
    {
        if (minimumAlpha <= 0 || !sprite.Exists()) return true;
        var pixel = new ImageShape(Mesh, Rect.Box, sprite, 0).PixelAt(local, kind);
        return sprite.Texture.AlphaAt((int)pixel.X, (int)pixel.Y) >= minimumAlpha;
    }
}

public static class ImageMotions
{
    public static ValueTween<Image, float> FillTo(this Image i, float amount, double seconds) =>
        new(i, static i => i.Fill, static (i, v) => i.Fill = v, Mix.Float, amount, seconds);
}
