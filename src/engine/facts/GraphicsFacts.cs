namespace Awning;

/// <summary>The graphics driver and what it can do. What it doesn't tell is null.</summary>
public sealed record GraphicsFacts
{
    public string? DeviceName { get; init; }
    public string? Vendor { get; init; }
    public string? DeviceType { get; init; }
    public string? Version { get; init; }

    /// <summary>Major times ten plus minor of the shader model that corresponds.</summary>
    public int? ShaderLevel { get; init; }
    public int? MaxTextureSize { get; init; }
    public int? MaxCubemapSize { get; init; }
    public int? RenderTargets { get; init; }
    public bool? OddTextureSizes { get; init; }
    public bool? Textures3D { get; init; }
    public bool? TextureArrays { get; init; }
    public bool? CubemapArrays { get; init; }
    public bool? SparseTextures { get; init; }
    public bool? MultisampledTextures { get; init; }
    public bool? MirrorOnce { get; init; }
    public bool? Instancing { get; init; }
    public bool? ComputeShaders { get; init; }
    public bool? Fences { get; init; }
    public bool? AsyncReadback { get; init; }
    public bool? LongIndices { get; init; }
    public bool? SeparateBlending { get; init; }
    public bool? ConstantBuffers { get; init; }
}
