using Silk.NET.OpenGL;

namespace Awning;

/// <summary>The programs of the interface, by the names materials use, made when first asked for.</summary>
sealed class GlShaders(GL gl) : IDisposable
{
    const string FlatModels = "flat models", Untinted = "untinted";

    readonly Dictionary<(string Name, bool Mask), GlProgram> programs = [];
    readonly HashSet<string> missing = [];
    GlProgram? current;
    Matrix4x4 camera;
    float time, up = 1;

    public void Begin(double seconds)
    {
        // Kept short, so that a float still counts hundredths after days.
        time = (float)(seconds % 3600);
        current = null;
    }

    /// <summary>From now on pictures are drawn upright, or upside down.</summary>
    public void Turn(bool isTopFirst)
    {
        up = isTopFirst ? -1 : 1;
        current = null;
    }

    /// <summary>Somebody else has used the card.</summary>
    public void Forget() => current = null;

    /// <param name="isUntinted">All corners are white.</param>
    public void Use(Material? material, bool mask, in Matrix4x4 toScreen, bool isUntinted = false)
    {
        var program = Get(material?.Shader ?? (isUntinted ? Untinted : ShaderNames.Interface), mask);
        if (program != current)
        {
            program.Use();
            program.Set("time", time);
            program.Set("up", up);
        }
        else if (camera == toScreen && material == null) return;
        (current, camera) = (program, toScreen);
        program.Set("camera", toScreen);
        if (material?.Shader == ShaderNames.Bright) program.Set("bright", material.GetFloat("_Bright"));
    }

    /// <summary>For pictures of models, whose corners are already on the screen.</summary>
    public void UseForModels(bool flat, bool isUntinted)
    {
        var program = Get(flat ? FlatModels : isUntinted ? Untinted : ShaderNames.Interface, false);
        if (program == current && camera.IsIdentity) return;
        program.Use();
        program.Set("up", up);
        program.Set("camera", Matrix4x4.Identity);
        (current, camera) = (program, Matrix4x4.Identity);
    }

    GlProgram Get(string name, bool mask)
    {
        if (programs.TryGetValue((name, mask), out var program)) return program;
        return programs[(name, mask)] = Make(name, mask);
    }

    GlProgram Make(string name, bool mask)
    {
        string[]? switches = name switch
        {
            ShaderNames.Interface or ShaderNames.Particle => [],
            Untinted => ["UNTINTED"],
            ShaderNames.Gray => ["GRAY"],
            ShaderNames.DarkGray => ["GRAY", "DARK"],
            ShaderNames.Bright => ["BRIGHT"],
            ShaderNames.Sheen => ["SHEEN"],
            ShaderNames.Light => ["LIGHT"],
            FlatModels => ["DEEP"],
            _ => null,
        };
        if (switches == null && missing.Add(name)) Log.Error($"There is no shader '{name}'; what asks for it is drawn plainly.");
        return new GlProgram(gl, "interface.vert", "interface.frag", mask ? [.. switches ?? [], "MASK"] : switches ?? []);
    }

    public void Dispose()
    {
        foreach (var program in programs.Values) program.Dispose();
        programs.Clear();
    }
}
