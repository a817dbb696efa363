namespace Awning;

/// <summary>
/// Shows a model, in the scene or in the interface. There it is drawn at its place in the tree, and depth counts only
/// within the branch that hangs in a rectangle: pictures before it lie below, those after it above.
/// </summary>
public sealed class ModelView : Visual
{
    [Saved] Mesh? mesh;
    [Saved] Material? material;
    [Saved] Color outline = Color.Clear;
    readonly ModelMemory memory = new();

    public Mesh? Mesh { get => mesh; set { mesh = value; Changed(); } }

    /// <summary>As it is: changes show on everything that has the same one.</summary>
    public Material? SharedMaterial { get => material; set { material = value; Changed(); } }

    /// <summary>For this model alone: the first access makes a copy.</summary>
    public Material? Material
    {
        get
        {
            Alive();
            if (material != null && material.Owner != this) Own();
            return material;
        }
        set => SharedMaterial = value;
    }

    /// <summary>Lights up its edge in this color; clear is none.</summary>
    public Color Outline { get => outline; set { outline = value; Changed(); } }

    protected internal override bool IsSolid => true;

    // A copy of a node must not go on sharing what belongs to the first one.
    protected override void OnCreated()
    {
        if (material?.Owner != null) Own();
    }

    void Own()
    {
        material = material!.Copy();
        material.Owner = this;
        Changed();
    }

    protected internal override void Draw(Painter painter)
    {
        if (mesh.Exists()) painter.Model(mesh, material, Node.WorldNow, outline, memory);
    }
}
