using Silk.NET.OpenGL;

namespace Awning;

/// <summary>Draws the draw list with OpenGL 3.3: the game's area in the window, and a quiet backdrop beside it.</summary>
public sealed class GlRenderer : IRenderer
{
    readonly GL gl;
    readonly GlTextures textures;
    readonly GlShaders shaders;
    readonly GlTriangles triangles;
    readonly GlMasks masks;
    Vector2 drawnSize;

    public GlRenderer(SdlWindow window)
    {
        gl = GL.GetApi(((IGraphicsContext)window).Function);
        Log.Info($"Graphics: {gl.GetStringS(StringName.Renderer)}, OpenGL {gl.GetStringS(StringName.Version)}.");
        textures = new GlTextures(gl);
        shaders = new GlShaders(gl);
        triangles = new GlTriangles(gl);
        masks = new GlMasks(gl);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>Shown beside the game's area.</summary>
    public Color Backdrop { get; set; } = Color.Parse("#17303F");

    public void Draw(DrawList list, Screen screen)
    {
        var place = new GlPlacement(screen);
        drawnSize = screen.WindowSize;
        gl.Disable(EnableCap.ScissorTest);
        gl.Viewport(0, 0, (uint)drawnSize.X, (uint)drawnSize.Y);
        gl.ClearColor(Backdrop.R, Backdrop.G, Backdrop.B, 1);
        gl.StencilMask(0xFF);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.StencilBufferBit);
        place.UseArea(gl);
        triangles.Send(list);
        triangles.Bind();
        shaders.Begin(Engine.IsRunning ? Engine.Current.Clock.UnscaledTime : 0);
        foreach (ref readonly var command in list.Commands) Draw(command, list, place);
        masks.End();
        textures.Sweep();
    }

    void Draw(in DrawCommand command, DrawList list, in GlPlacement place)
    {
        place.Cut(gl, command.Clip);
        masks.Use(command.Mask, command.MaskValue);
        var camera = list.Cameras[command.Camera];
        shaders.Use(command.Material, command.Mask == MaskUse.Write, camera.View * camera.Projection);
        gl.BindTexture(TextureTarget.Texture2D, textures.Get(command.Texture ?? command.Material?.MainTexture));
        triangles.Draw(command.FirstIndex, command.IndexCount);
    }

    /// <summary>The picture that was drawn last, before it is presented.</summary>
    public unsafe Texture Read()
    {
        var (width, height) = ((int)drawnSize.X, (int)drawnSize.Y);
        var pixels = new byte[width * height * 4];
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* p = pixels) gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, p);
        for (var i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
        return new Texture("frame", width, height, pixels);
    }

    public void Dispose()
    {
        textures.Dispose();
        shaders.Dispose();
        triangles.Dispose();
        gl.Dispose();
    }
}
