namespace Awning;

/// <summary>How a surface is drawn: a shader by name with its numbers, colors and pictures.</summary>
public sealed class Material(string name, string shader) : Asset(name)
{
    readonly Dictionary<string, float> numbers = [];
    readonly Dictionary<string, Color> colors = [];
    Texture? texture;

    /// <summary>The one thing it was copied for; none when it may be shared.</summary>
    internal object? Owner { get; set; }

    public string Shader { get; } = shader;

    /// <summary>Grows with each change.</summary>
    public int Version { get; private set; } = 1;

    public Texture? MainTexture
    {
        get => texture;
        set { texture = value; Changed(); }
    }

    public IReadOnlyDictionary<string, float> Numbers => numbers;
    public IReadOnlyDictionary<string, Color> Colors => colors;

    public float GetFloat(string key) => numbers.GetValueOrDefault(key);
    public Color GetColor(string key) => colors.GetValueOrDefault(key, Color.White);
    public void SetFloat(string key, float value) { numbers[key] = value; Changed(); }
    public void SetColor(string key, Color value) { colors[key] = value; Changed(); }

    void Changed()
    {
        Version++;
        if (Engine.IsRunning) Engine.Current.VisualVersion++;
    }

    public Material Copy(string? newName = null)
    {
        var copy = new Material(newName ?? Name, Shader) { texture = texture };
        foreach (var (key, value) in numbers) copy.numbers[key] = value;
        foreach (var (key, value) in colors) copy.colors[key] = value;
        return copy;
    }
}

public static class MaterialMotions
{
    /// <summary>The color that its shader knows by this name.</summary>
    public static ValueTween<Material, Color> ColorTo(this Material m, string name, Color color, double seconds) =>
        new(m, m => m.GetColor(name), (m, v) => m.SetColor(name, v), Mix.Color, color, seconds);
}
