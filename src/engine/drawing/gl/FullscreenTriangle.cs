using Silk.NET.OpenGL;

namespace Awning;

/// <summary>One triangle that covers the whole viewport: how post-processing works on a picture.</summary>
sealed class FullscreenTriangle(GL gl) : IDisposable
{
    readonly uint layout = gl.GenVertexArray();

    public void Draw()
    {
        gl.BindVertexArray(layout);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    public void Dispose() => gl.DeleteVertexArray(layout);
}
