/*
 * Fills one record of the graphics card's names, limits and abilities from a live OpenGL context;
 * abilities are either fixed, derived from the context's version or, for sparse textures, looked
 * up as an extension.
 */
using Silk.NET.OpenGL;

namespace Awning;

/// <summary>Asks the driver what it is and can.</summary>
static class GlFacts
{
    /// <summary>
    /// The context behind gl has to be current on the calling thread, as the queries go to it.
    /// </summary>
    public static GraphicsFacts Read(GL gl)
    {
        // One number that compares in order: 4.3 becomes 43, which works while the minor part is
        // below 10.
        var version = gl.GetInteger(GetPName.MajorVersion) * 10 + gl.GetInteger(GetPName.MinorVersion);
        // The shader level tests the higher version first: 43 gives 50, 42 gives 46, and 33 falls
        // through to 40.
        return new GraphicsFacts
        {
            DeviceName = gl.GetStringS(StringName.Renderer),
            Vendor = gl.GetStringS(StringName.Vendor),
            DeviceType = "OpenGLCore",
            Version = gl.GetStringS(StringName.Version),
            ShaderLevel = version >= 43 ? 50 : version >= 41 ? 46 : 40,
            MaxTextureSize = gl.GetInteger(GetPName.MaxTextureSize),
            MaxCubemapSize = gl.GetInteger(GetPName.MaxCubeMapTextureSize),
            RenderTargets = gl.GetInteger(GetPName.MaxDrawBuffers),
            // All of these belong to OpenGL 3.3, the least that the engine runs on.
            OddTextureSizes = true,
            Textures3D = true,
            TextureArrays = true,
            MultisampledTextures = true,
            Instancing = true,
            Fences = true,
            AsyncReadback = true,
            LongIndices = true,
            ConstantBuffers = true,
            CubemapArrays = version >= 40,
            SeparateBlending = version >= 40,
            ComputeShaders = version >= 43,
            MirrorOnce = version >= 44,
            SparseTextures = gl.IsExtensionPresent("GL_ARB_sparse_texture"),
        };
    }
}
