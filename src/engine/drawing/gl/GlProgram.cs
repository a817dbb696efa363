/*
 * Builds a shader program from two texts embedded in the assembly and sets its uniforms. The
 * constructor puts version and switches before each text, Read fills in the texts they use, and
 * Compile and the link throw with the driver's log if they fail. Call Use before Set, because
 * uniforms go to the program in use.
 */
using Silk.NET.OpenGL;

namespace Awning;

/// <summary>A linked pair of shaders. Their text lies in the folder beside; switches choose between forms of one text.</summary>
sealed class GlProgram : Shader, IDisposable
{
    readonly GL gl;
    readonly uint id;
    readonly Dictionary<string, int> places = [];

    public GlProgram(GL gl, string vertex, string fragment, params ReadOnlySpan<string> switches)
        : base(string.Join(' ', [fragment, .. switches]))
    {
        this.gl = gl;
        // GLSL wants the version before all else, and the switches must be defined before the text
        // that asks for them. The files therefore carry no version themselves.
        var head = "#version 330 core\n";
        foreach (var name in switches) head += $"#define {name}\n";
        id = gl.CreateProgram();
        var parts = (Compile(ShaderType.VertexShader, head, vertex), Compile(ShaderType.FragmentShader, head, fragment));
        gl.AttachShader(id, parts.Item1);
        gl.AttachShader(id, parts.Item2);
        gl.LinkProgram(id);
        // Only marks them: the driver keeps attached shaders until the program is deleted.
        gl.DeleteShader(parts.Item1);
        gl.DeleteShader(parts.Item2);
        if (gl.GetProgram(id, ProgramPropertyARB.LinkStatus) == 0)
            throw new GraphicsException($"Shaders {vertex} and {fragment} don't fit: {gl.GetProgramInfoLog(id)}");
    }

    uint Compile(ShaderType type, string head, string file)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, head + Read(file));
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new GraphicsException($"Shader {file}: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }

    /// <summary>A line "// use: name" is replaced by that file, or by the numbers of the class <see cref="Shading"/>.</summary>
    static string Read(string file)
    {
        if (file == nameof(Shading)) return Shading.Definitions;
        using var stream = typeof(GlProgram).Assembly.GetManifestResourceStream(file)
            ?? throw new FileNotFoundException($"Shader {file} is missing.");
        using var reader = new StreamReader(stream);
        var text = reader.ReadToEnd();
        const string Mark = "// use: ";
        // Read returns a used text with its own marks already replaced, so files must not use each
        // other in a circle. The name runs from the mark to the line break, which has to be there
        // and stays; Trim takes off a carriage return.
        for (var at = text.IndexOf(Mark, StringComparison.Ordinal); at >= 0; at = text.IndexOf(Mark, StringComparison.Ordinal))
        {
            var end = text.IndexOf('\n', at);
            text = text[..at] + Read(text[(at + Mark.Length)..end].Trim()) + text[end..];
        }
        return text;
    }

    public void Use() => gl.UseProgram(id);

    public void Set(string name, int value) => gl.Uniform1(Place(name), value);
    public void Set(string name, int x, int y) => gl.Uniform2(Place(name), x, y);
    public void Set(string name, float value) => gl.Uniform1(Place(name), value);
    public void Set(string name, Vector2 value) => gl.Uniform2(Place(name), value.X, value.Y);
    public void Set(string name, Vector3 value) => gl.Uniform3(Place(name), value.X, value.Y, value.Z);
    public void Set(string name, Vector4 value) => gl.Uniform4(Place(name), value.X, value.Y, value.Z, value.W);
    public void Set(string name, Color value) => gl.Uniform4(Place(name), value.R, value.G, value.B, value.A);

    /// <summary>Our row vectors and the card's column vectors read the same sixteen numbers.</summary>
    public unsafe void Set(string name, in Matrix4x4 value)
    {
        fixed (Matrix4x4* numbers = &value) gl.UniformMatrix4(Place(name), 1, false, (float*)numbers);
    }

    int Place(string name)
    {
        // Places are fixed once the program is linked, so one question for each name is enough. A
        // name the linked program doesn't have gives -1, which is kept too, and OpenGL silently
        // ignores values set there: a form without some uniform can be set like the others, but a
        // misspelt name goes unnoticed as well.
        if (!places.TryGetValue(name, out var place)) places[name] = place = gl.GetUniformLocation(id, name);
        return place;
    }

    public void Dispose() => Unload();
    protected override void OnUnload() => gl.DeleteProgram(id);
}
