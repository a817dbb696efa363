namespace Awning;

/// <summary>Shows a texture as it is: a background, a photo, something drawn at run time.</summary>
public sealed class Picture : Graphic
{
    [Saved] Texture? source;
    [Saved] Box part = Box.At(0, 0, 1, 1);

    /// <summary>None is a plain rectangle.</summary>
    public Texture? Source { get => source; set { source = value; Changed(); } }
    public override Texture? Texture => source;

    /// <summary>The part to be shown, 0 to 1 of the texture; more repeats one that tiles.</summary>
    public Box Part { get => part; set { part = value; Changed(); } }

    protected internal override bool HasPicture => source == null || source.Exists();

    protected override void Build(UiMesh into) => into.AddQuad(Rect.Box, part, Color.Packed);
}
