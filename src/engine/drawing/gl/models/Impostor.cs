namespace Awning;

/// <summary>What a model is shown as, apart from what it is.</summary>
/// <param name="IsGray">Has lost its color, but not its light and shade.</param>
/// <param name="Cloth">Wrapped in it; clear is none.</param>
/// <param name="Outline">Lit up around its edge; clear is none.</param>
readonly record struct ModelFinish(bool IsGray, Color Cloth, Color Outline);

/// <summary>What a picture of a model shows, apart from how it stands.</summary>
readonly record struct ModelLook(
    Mesh Mesh, int Version, string Shader, Texture? Skin, int SkinVersion, SkinCover Cover, float Gloss, ModelFinish Finish)
{
    public static ModelLook Of(Mesh mesh, Material? material, ModelFinish finish)
    {
        var skin = material?.MainTexture;
        var gloss = material != null && material.Numbers.TryGetValue("_Specular", out var set) ? set : 1;
        return new ModelLook(mesh, mesh.Version, material?.Shader ?? ShaderNames.Standing, skin, skin?.Version ?? 0,
            skin == null ? default : new SkinCover(mesh, material), gloss, finish);
    }

    public bool Stands => Shader is ShaderNames.Standing or ShaderNames.StandingExtra;
}

/// <summary>A model drawn once in full quality, with its soft shadow under it, in its place in an atlas.</summary>
sealed class Impostor(ImpostorAtlas atlas, Slot place)
{
    public ImpostorAtlas Atlas { get; } = atlas;
    public Slot Place { get; } = place;
    public Pose Pose;
    public ModelFrame Frame;
    public long LastUsed;

    /// <summary>Counts all paintings of models; says which one is in its place now.</summary>
    public int Painted;

    /// <summary>Set while it follows one turning model.</summary>
    public ModelMemory? Owner;

    /// <summary>Others are in its place now, or will be.</summary>
    public bool IsLost { get; private set; }

    public bool GiveUp()
    {
        if (!IsLost) Atlas.Remove(Place);
        return IsLost = true;
    }
}
