/*
 * Keeps the triangles of models in buffers on the card and draws them from there. Draw reaches a
 * model's buffers through the mesh's OnCard, makes them on first use and fills them again when the
 * version differs. The list of uploads lets Sweep find buffers whose model is gone or rests;
 * GlRenderer calls it every 60 frames.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Awning;

/// <summary>Vertex buffers of models: sent once for each version, freed when they are no longer needed.</summary>
sealed unsafe class GlMeshes(GL gl) : IDisposable
{
    sealed class Upload(GlMeshes owner, GL gl, Mesh mesh)
    {
        public readonly GlMeshes Owner = owner;
        /// <summary>
        /// Weak, so that the list doesn't keep a model alive: once it is collected, Sweep finds no
        /// target and frees the buffers.
        /// </summary>
        public readonly WeakReference<Mesh> Source = new(mesh);
        public readonly uint Layout = gl.GenVertexArray(), Corners = gl.GenBuffer(), Order = gl.GenBuffer();
        public int Version;

        /// <summary>Sweeps since it was drawn.</summary>
        public int Rests;
    }

    /// <summary>
    /// Sweeps after which a model that is only shown as a picture, or waits for another level, is freed. Sending it again takes no time
    /// that anybody feels.
    /// </summary>
    const int Kept = 10;

    readonly List<Upload> uploads = [];

    public int Count => uploads.Count;

    public void Draw(Mesh mesh)
    {
        // An upload of another GlMeshes is left to its owner's Sweep, and this one makes its own.
        if (mesh.OnCard is not Upload upload || upload.Owner != this) mesh.OnCard = upload = Create(mesh);
        upload.Rests = 0;
        gl.BindVertexArray(upload.Layout);
        if (upload.Version != mesh.Version) Send(mesh, upload);
        gl.DrawElements(PrimitiveType.Triangles, (uint)mesh.Triangles.Length, DrawElementsType.UnsignedInt, null);
    }

    Upload Create(Mesh mesh)
    {
        var upload = new Upload(this, gl, mesh);
        uploads.Add(upload);
        gl.BindVertexArray(upload.Layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, upload.Corners);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, upload.Order);
        var size = (uint)sizeof(ModelVertex);
        for (uint i = 0; i < 5; i++) gl.EnableVertexAttribArray(i);
        // The pointers are byte offsets into the buffer bound as ArrayBuffer at this moment. Bytes
        // arrive scaled: an unsigned 255 as 1, 51 as 0.2.
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, At(nameof(ModelVertex.Position)));
        gl.VertexAttribPointer(1, 3, VertexAttribPointerType.Byte, true, size, At(nameof(ModelVertex.NormalX)));
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, size, At(nameof(ModelVertex.Red)));
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, true, size, At(nameof(ModelVertex.Occlusion)));
        gl.VertexAttribPointer(4, 1, VertexAttribPointerType.UnsignedByte, true, size, At(nameof(ModelVertex.Clad)));
        return upload;
    }

    static void* At(string field) => (void*)Marshal.OffsetOf<ModelVertex>(field);

    void Send(Mesh mesh, Upload upload)
    {
        upload.Version = mesh.Version;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, upload.Corners);
        gl.BufferData(BufferTargetARB.ArrayBuffer, mesh.Vertices, BufferUsageARB.StaticDraw);
        // Needs no binding: the vertex array that Draw has bound remembers its index buffer, but
        // not the ArrayBuffer.
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, mesh.Triangles, BufferUsageARB.StaticDraw);
    }

    /// <summary>Frees the models that are gone, or that nobody has drawn for long.</summary>
    public void Sweep()
    {
        for (var i = uploads.Count - 1; i >= 0; i--)
        {
            // A draw sets Rests to 0; ten sweeps then keep the model, and the eleventh frees it,
            // as 11 > 10.
            if (uploads[i].Source.TryGetTarget(out var mesh) && !mesh.IsDestroyed && ++uploads[i].Rests <= Kept) continue;
            // Otherwise the next Draw would bind deleted names. An OnCard that holds another
            // upload stays.
            if (mesh?.OnCard == uploads[i]) mesh.OnCard = null;
            Free(uploads[i]);
            uploads.RemoveAt(i);
        }
    }

    void Free(Upload upload)
    {
        gl.DeleteVertexArray(upload.Layout);
        gl.DeleteBuffer(upload.Corners);
        gl.DeleteBuffer(upload.Order);
    }

    public void Dispose()
    {
        foreach (var upload in uploads) Free(upload);
        uploads.Clear();
    }
}
