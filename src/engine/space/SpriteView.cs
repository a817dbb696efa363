namespace Awning;

/// <summary>A sprite that stands in the scene, 100 pixels a world unit, hung by its pivot.</summary>
public sealed class SpriteView : Visual, IColored
{
    [Saved] Sprite? sprite;
    [Saved] Color color = Color.White;
    [Saved] Material? material;
    readonly UiMesh mesh = new();
    bool isBuilt;

    public Sprite? Sprite { get => sprite; set { sprite = value; Rebuild(); } }
    public Color Color { get => color; set { color = value; Rebuild(); } }
    public Material? Material { get => material; set { material = value; Changed(); } }

    void Rebuild()
    {
        isBuilt = false;
        Changed();
    }

    protected internal override void Draw(Painter painter)
    {
        if (!sprite.Exists() || !sprite.Texture.Exists() || color.A <= 0) return;
        if (!isBuilt) Build(sprite);
        painter.Flat(mesh, sprite.Texture, material, Node.WorldNow);
    }

    void Build(Sprite from)
    {
        isBuilt = true;
        mesh.Clear();
        var low = -from.Pivot * from.Size;
        new ImageShape(mesh, new Box(low / Canvas.Density, (low + from.Size) / Canvas.Density), from, color.Packed).Stretch();
        mesh.Measure();
    }
}
