using Silk.NET.OpenGL;
using Texture = Awning.Texture;

namespace Varnlake.Bench;

/// <summary>A picture that was prepared once and is then drawn with as few calls as there can be.</summary>
sealed unsafe class BarePicture : IDisposable
{
    const string Vertex = """
        #version 330 core
        layout(location = 0) in vec3 place; layout(location = 1) in vec4 tint; layout(location = 2) in vec2 uv;
        uniform mat4 camera; out vec4 color; out vec2 at;
        void main() { gl_Position = camera * vec4(place, 1.0); color = vec4(tint.rgb * tint.a, tint.a); at = uv; }
        """;

    const string Fragment = """
        #version 330 core
        in vec4 color; in vec2 at; uniform sampler2D picture; out vec4 result;
        void main() { result = texture(picture, at) * color; }
        """;

    readonly GL gl;
    readonly int width, height, camera;
    readonly uint program, layout, corners, order;
    readonly Matrix4x4 toScreen;
    readonly (uint Texture, int First, int Count)[] draws;
    readonly List<uint> textures = [];

    public BarePicture(SdlWindow window, DrawList list, int width, int height)
    {
        gl = GL.GetApi(((IGraphicsContext)window).Function);
        (this.width, this.height) = (width, height);
        program = Link();
        camera = gl.GetUniformLocation(program, "camera");
        toScreen = list.Cameras[0].View * list.Cameras[0].Projection;
        (layout, corners, order) = (gl.GenVertexArray(), gl.GenBuffer(), gl.GenBuffer());
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        gl.BufferData(BufferTargetARB.ArrayBuffer, list.Vertices, BufferUsageARB.StaticDraw);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, order);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, list.Indices, BufferUsageARB.StaticDraw);
        var size = (uint)sizeof(DrawVertex);
        for (uint i = 0; i < 3; i++) gl.EnableVertexAttribArray(i);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)12);
        gl.VertexAttribPointer(2, 2, VertexAttribPointerType.Float, false, size, (void*)16);
        var sent = new Dictionary<Texture, uint>();
        var white = new Texture("white", 1, 1, [255, 255, 255, 255]);
        draws = new (uint, int, int)[list.Commands.Length];
        for (var i = 0; i < draws.Length; i++)
        {
            var texture = list.Commands[i].Texture ?? white;
            if (!sent.TryGetValue(texture, out var id)) sent[texture] = id = Send(texture);
            draws[i] = (id, list.Commands[i].FirstIndex, list.Commands[i].IndexCount);
        }
    }

    uint Link()
    {
        var id = gl.CreateProgram();
        foreach (var (type, text) in new[] { (ShaderType.VertexShader, Vertex), (ShaderType.FragmentShader, Fragment) })
        {
            var shader = gl.CreateShader(type);
            gl.ShaderSource(shader, text);
            gl.CompileShader(shader);
            gl.AttachShader(id, shader);
        }
        gl.LinkProgram(id);
        return id;
    }

    uint Send(Texture texture)
    {
        var id = gl.GenTexture();
        textures.Add(id);
        var bytes = texture.Pixels.ToArray();
        for (var i = 0; i < bytes.Length; i++)
            if (i % 4 != 3) bytes[i] = (byte)Math.Round(bytes[i] * bytes[i | 3] / 255.0);
        gl.BindTexture(TextureTarget.Texture2D, id);
        gl.TexImage2D<byte>(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, bytes);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        return id;
    }

    public void Draw()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Disable(EnableCap.ScissorTest);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.StencilBufferBit);
        gl.UseProgram(program);
        fixed (Matrix4x4* numbers = &toScreen) gl.UniformMatrix4(camera, 1, false, (float*)numbers);
        gl.BindVertexArray(layout);
        foreach (var (texture, first, count) in draws)
        {
            gl.BindTexture(TextureTarget.Texture2D, texture);
            gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, (void*)(first * sizeof(int)));
        }
    }

    public void Dispose()
    {
        foreach (var texture in textures) gl.DeleteTexture(texture);
        gl.DeleteBuffer(corners);
        gl.DeleteBuffer(order);
        gl.DeleteVertexArray(layout);
        gl.DeleteProgram(program);
    }
}
