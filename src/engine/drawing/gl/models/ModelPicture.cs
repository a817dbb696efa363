namespace Awning;

/// <summary>What a picture of a model shows, apart from how it stands.</summary>
readonly record struct ModelLook(Mesh Mesh, int Version, string Shader, Texture? Skin, int SkinVersion, float Gloss)
{
    public static ModelLook Of(Mesh mesh, Material? material)
    {
        var skin = material?.MainTexture;
        var gloss = material != null && material.Numbers.TryGetValue("_Specular", out var set) ? set : 1;
        return new ModelLook(mesh, mesh.Version, material?.Shader ?? ShaderNames.Goods, skin, skin?.Version ?? 0, gloss);
    }
}

/// <summary>A model drawn once in full quality, with its soft shadow beside it in the atlas.</summary>
sealed class ModelPicture
{
    public required PictureAtlas Atlas { get; init; }
    public required int Round { get; init; }
    public required Slot Place { get; init; }
    public required Slot Shade { get; init; }

    public Pose Pose;

    /// <summary>Size of what was drawn; the place may be larger.</summary>
    public int Width, Height;

    /// <summary>The model's origin, in pixels from the lower left corner of the place.</summary>
    public Vector2 Origin;
    public long LastUsed;

    /// <summary>Set while it follows one turning model.</summary>
    public ModelMemory? Owner;

    public bool IsLost => Atlas.Round != Round;
}
