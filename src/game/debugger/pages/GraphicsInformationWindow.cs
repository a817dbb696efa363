/*
 * Shows the abilities and limits of the graphics driver in a single table, read from the engine's
 * facts on every draw. Rows either pass on what the driver tells or hold a fixed value. Answers
 * that may be unknown travel as null through TextOf to DrawItem, which leaves their cell empty;
 * FormatShaderLevel and Level turn the known ones into the form that is shown.
 */
namespace GameFrame.Debugger;

/// <summary>What the graphics driver says of itself.</summary>
public sealed class GraphicsInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        // Held in a local so that all rows come from the same object.
        var driver = Engine.Current.Facts.Graphics;
        // Unknown and unsupported look different here: for NPOT Support, true gives "Full", false
        // gives "None" and null an empty cell. Level does likewise with 1, 0 and null, so those
        // rows show a number where other abilities show True or False. A shader level of 45
        // becomes "Shader Model 4.5" by 45 / 10 and 45 % 10, and an unknown one skips the
        // formatting. ConstantBuffers feeds two rows, the offset alignment and the support for
        // setting such buffers, so a change to it shows in both.
        DrawTable(gui, "Graphics Information",
            // 0 is what the driver doesn't tell.
            ("Device ID", 0),
            ("Device Name", driver.DeviceName),
            ("Device Vendor ID", 0),
            ("Device Vendor", driver.Vendor),
            ("Device Type", driver.DeviceType),
            ("Device Version", driver.Version),
            ("Memory Size", "0 MB"),
            ("Multi Threaded", false),
            ("Shader Level", driver.ShaderLevel is { } level ? FormatShaderLevel(level) : null),
            ("Global Maximum LOD", 0),
            ("Global Render Pipeline", ""),
            ("Active Tier", None),
            ("Active Color Gamut", None),
            ("Preserve Frame Buffer Alpha", false),
            ("NPOT Support", driver.OddTextureSizes switch { true => "Full", false => None, _ => null }),
            ("Max Texture Size", driver.MaxTextureSize),
            ("Supported Render Target Count", driver.RenderTargets),
            ("Copy Texture Support", None),
            ("Uses Reversed ZBuffer", false),
            ("Max Cubemap Size", driver.MaxCubemapSize),
            // What is simply true belongs to the least version that the engine runs on.
            ("Graphics UV Starts At Top", false),
            ("Min Constant Buffer Offset Alignment", driver.ConstantBuffers),
            ("Has Hidden Surface Removal On GPU", false),
            ("Has Dynamic Uniform Array Indexing In Fragment Shaders", true),
            ("Has Mip Max Level", true),
            ("Supports Sparse Textures", driver.SparseTextures),
            ("Supports 3D Textures", driver.Textures3D),
            ("Supports Shadows", true),
            ("Supports Raw Shadow Depth Sampling", true),
            ("Supports Compute Shader", driver.ComputeShaders),
            ("Supports Instancing", driver.Instancing),
            ("Supports 2D Array Textures", driver.TextureArrays),
            ("Supports Motion Vectors", false),
            ("Supports Cubemap Array Textures", driver.CubemapArrays),
            ("Supports 3D Render Textures", true),
            ("Supports Texture Wrap Mirror Once", Level(driver.MirrorOnce)),
            ("Supports Graphics Fence", driver.Fences),
            ("Supports Async Compute", false),
            ("Supports Multisampled Textures", Level(driver.MultisampledTextures)),
            ("Supports Async GPU Readback", driver.AsyncReadback),
            ("Supports 32bits Index Buffer", driver.LongIndices),
            ("Supports Hardware Quad Topology", false),
            ("Supports Mip Streaming", false),
            ("Supports Multisample Auto Resolve", false),
            ("Supports Separated Render Targets Blend", driver.SeparateBlending),
            ("Supports Set Constant Buffer", driver.ConstantBuffers));
    }

    /// <param name="level">Major times ten plus minor.</param>
    public static string FormatShaderLevel(int level) => Utility.Text.Format("Shader Model {0}.{1}", level / 10, level % 10);

    /// <summary>Some abilities come in levels, of which this driver interface knows the first.</summary>
    static int? Level(bool? isSupported) => isSupported is { } known ? Convert.ToInt32(known) : null;
}
