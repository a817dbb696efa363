namespace Awning;

/// <summary>A way to draw surfaces that the renderer has made ready.</summary>
public abstract class Shader(string name) : Asset(name);
