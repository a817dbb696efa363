using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Awning;

/// <summary>The vertex and index buffer of a run of flat triangles, sent whole whenever it changes.</summary>
sealed unsafe class GlTriangles : IDisposable
{
    readonly GL gl;
    readonly uint layout, corners, order;

    public GlTriangles(GL gl)
    {
        this.gl = gl;
        (layout, corners, order) = (gl.GenVertexArray(), gl.GenBuffer(), gl.GenBuffer());
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, order);
        var size = (uint)sizeof(DrawVertex);
        for (uint i = 0; i < 4; i++) gl.EnableVertexAttribArray(i);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, At(nameof(DrawVertex.Position)));
        gl.VertexAttribPointer(1, 4, VertexAttribPointerType.UnsignedByte, true, size, At(nameof(DrawVertex.Color)));
        gl.VertexAttribPointer(2, 2, VertexAttribPointerType.Float, false, size, At(nameof(DrawVertex.Uv)));
        gl.VertexAttribPointer(3, 2, VertexAttribPointerType.Float, false, size, At(nameof(DrawVertex.Extra)));
    }

    static void* At(string field) => (void*)Marshal.OffsetOf<DrawVertex>(field);

    /// <summary>How many times triangles were sent, for tests.</summary>
    public int Sent { get; private set; }

    public void Bind() => gl.BindVertexArray(layout);

    public void Send(ReadOnlySpan<DrawVertex> vertices, ReadOnlySpan<int> indices)
    {
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        gl.BufferData(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StreamDraw);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StreamDraw);
        Sent++;
    }

    /// <summary>
    /// In small portions: a driver that draws in software has a fast way for upright rectangles, but only if few come at once.
    /// </summary>
    public void Draw(int first, int count)
    {
        const int Portion = 20 * 6;
        for (var end = first + count; first < end; first += Portion)
        {
            var part = (uint)Math.Min(Portion, end - first);
            gl.DrawElements(PrimitiveType.Triangles, part, DrawElementsType.UnsignedInt, (void*)(first * sizeof(int)));
        }
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(layout);
        gl.DeleteBuffer(corners);
        gl.DeleteBuffer(order);
    }
}
