namespace GameFrame.Debugger;

/// <summary>What the graphics driver says of itself.</summary>
public sealed class GraphicsInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var driver = Engine.Current.Facts.Graphics;
        DrawTable(gui, "Graphics Information",
            ("Device Name", driver.DeviceName),
            ("Device Vendor", driver.Vendor),
            ("Device Type", driver.DeviceType),
            ("Device Version", driver.Version),
            ("Shader Level", driver.ShaderLevel is { } level ? FormatShaderLevel(level) : null),
            ("NPOT Support", driver.OddTextureSizes switch { true => "Full", false => "None", _ => null }),
            ("Max Texture Size", driver.MaxTextureSize),
            ("Supported Render Target Count", driver.RenderTargets),
            ("Max Cubemap Size", driver.MaxCubemapSize),
            ("Supports Sparse Textures", driver.SparseTextures),
            ("Supports 3D Textures", driver.Textures3D),
            ("Supports Compute Shader", driver.ComputeShaders),
            ("Supports Instancing", driver.Instancing),
            ("Supports 2D Array Textures", driver.TextureArrays),
            ("Supports Cubemap Array Textures", driver.CubemapArrays),
            ("Supports Texture Wrap Mirror Once", Level(driver.MirrorOnce)),
            ("Supports Graphics Fence", driver.Fences),
            ("Supports Multisampled Textures", Level(driver.MultisampledTextures)),
            ("Supports Async GPU Readback", driver.AsyncReadback),
            ("Supports 32bits Index Buffer", driver.LongIndices),
            ("Supports Separated Render Targets Blend", driver.SeparateBlending),
            ("Supports Set Constant Buffer", driver.ConstantBuffers));
    }

    /// <param name="level">Major times ten plus minor.</param>
    public static string FormatShaderLevel(int level) => Utility.Text.Format("Shader Model {0}.{1}", level / 10, level % 10);

    /// <summary>Some abilities come in levels, of which this driver interface knows the first.</summary>
    static int? Level(bool? isSupported) => isSupported is { } known ? Convert.ToInt32(known) : null;
}
