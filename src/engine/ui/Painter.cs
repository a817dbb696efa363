namespace Awning;

/// <summary>
/// Turns the draw order into the draw list, with culling and batching: what is off the screen is left out, and what looks alike
/// is drawn together. Visuals hand it their models and meshes while it comes by.
/// </summary>
public sealed partial class Painter
{
    readonly Engine engine;
    readonly DrawOrder order;
    readonly DrawList list;
    readonly Dissolve dissolve;
    readonly List<Sight> sights = [];
    readonly List<Box> clips = [];
    readonly List<float> alphas = [];
    DrawItem item;
    Sight sight;
    float alpha;

    internal Painter(Engine engine, DrawOrder order, DrawList list, Dissolve dissolve) =>
        (this.engine, this.order, this.list, this.dissolve) = (engine, order, list, dissolve);

    internal void Paint()
    {
        order.Update();
        list.Clear();
        OpenEyes();
        MeasureClips();
        MeasureGroups();
        shapes.Clear();
        cover.Clear(engine.Screen.Size);
        var eye = -1;
        foreach (ref readonly var next in order.Items)
        {
            var nextSheet = next.Group < 0 ? -1 : sheets[next.Group];
            if (next.Eye != eye || nextSheet != sheet)
            {
                Flush();
                EndSheet();
                eye = next.Eye;
                sight = sights[eye];
                BeginSheet(nextSheet, eye);
            }
            item = next;
            alpha = item.Group < 0 ? 1 : alphas[item.Group];
            if (alpha > 0 && !item.IsShape) Paint(item.Part);
        }
        Flush();
        EndSheet();
        foreach (var last in dissolve.Draw())
        {
            if (sights.Count == 0) break;
            list.Add(last with { Camera = sights.Count - 1 });
            DissolveBeside(last);
        }
        list.Complete();
    }

    void Paint(Component part)
    {
        if (part is Graphic graphic)
        {
            if (graphic.Color.A <= 0 || !graphic.HasPicture) return;
            ref readonly var place = ref graphic.Node.WorldNow;
            // A window hidden by its scale must not have its texts shaped.
            if (place.X.AsVector3() == Vector3.Zero || place.Y.AsVector3() == Vector3.Zero) return;
            if (graphic.IsSharp) Flat(graphic.Mesh, graphic.Texture, graphic.DrawnMaterial, sight.OnPixels(place, engine.Screen));
            else Flat(graphic.Mesh, graphic.Texture, graphic.DrawnMaterial, place);
            return;
        }
        try { ((Visual)part).Draw(this); }
        catch (Exception e) { engine.Failures.Report(e, $"{part}.{nameof(Visual.Draw)}"); }
    }

    void OpenEyes()
    {
        sights.Clear();
        foreach (var eye in order.Eyes)
        {
            var sight = new Sight(eye.Lens);
            sights.Add(sight);
            list.Add(sight.ToCamera(eye.Camera));
        }
    }

    void MeasureClips()
    {
        clips.Clear();
        foreach (var (part, above, _, eye) in order.Clips)
        {
            var box = sights[eye].Project(part.Rect.Box, part.Node.WorldNow);
            clips.Add(above < 0 ? box : box.Common(clips[above]));
        }
    }

    // ---- what visuals call

    /// <summary>A solid model.</summary>
    public void Model(Mesh mesh, Material? material, in Matrix4x4 toWorld, Color outline = default) =>
        Model(mesh, material, toWorld, outline, null);

    internal void Model(Mesh mesh, Material? material, in Matrix4x4 toWorld, Color outline, ModelMemory? memory)
    {
        var box = sight.Project(mesh.Min, mesh.Max, toWorld);
        if (!Cut(ref box, out var clip)) return;
        ref var batch = ref Start(LookOf(null, material, clip), box);
        (batch.Model, batch.ModelToWorld, batch.Outline, batch.Faded, batch.Memory) = (mesh, toWorld, outline, 1 - alpha, memory);
    }

    /// <summary>A mesh of flat triangles; none as texture is plain white.</summary>
    public void Flat(UiMesh mesh, Texture? texture, Material? material, in Matrix4x4 toWorld)
    {
        if (mesh.Count == 0) return;
        var box = sight.Project(mesh.Bounds, toWorld);
        if (!Cut(ref box, out var clip)) return;
        var piece = new Piece { Mesh = mesh, FirstVertex = list.Vertices.Length, Next = -1 };
        Place(mesh, toWorld, alpha);
        Add(piece, box, LookOf(texture, material, clip));
    }

    /// <summary>Beside the screen, for windows that are wider. Of the picture the screen covers the middle.</summary>
    internal void Beside(Texture? picture, Color color, Box area, in Matrix4x4 toWorld)
    {
        var strength = color.A * alpha * (sheet < 0 ? 1 : order.Groups[sheet].Part.Alpha);
        if (strength <= 0) return;
        var place = sight.Project(area, toWorld);
        if (place.Height > 0)
            list.Add(new DrawBeside(picture, picture?.Version ?? 0, color.WithAlpha(strength), place), engine.Screen.Height);
    }

    /// <summary>
    /// Culling: false when nothing of it can be seen. A clip that cuts nothing off is left out, so that more can be drawn
    /// together.
    /// </summary>
    bool Cut(ref Box box, out int clip)
    {
        clip = -1;
        if (box.Width <= 0 || box.Height <= 0 || !box.Overlaps(sight.Screen)) return false;
        if (item.Clip < 0) return true;
        var frame = clips[item.Clip];
        if (!box.Overlaps(frame)) return false;
        // Rows as wide as their list reach over its edge by a rounding error.
        if (!frame.Grow(0.01f).Contains(box)) clip = item.Clip;
        box = box.Common(frame);
        return true;
    }

    Look LookOf(Texture? texture, Material? material, int clip) => new(
        texture, material.Exists() ? material : null,
        clip, item.Mask, item.Mask >= 0 && item.Part is Graphic { IsOutsideMasks: true },
        item.Model, item.Model == 0 ? 0 : DepthOf(item.Stand));

    /// <summary>What hangs on something else never stands behind it.</summary>
    float DepthOf(int stand)
    {
        var depth = float.MaxValue;
        for (; stand >= 0; stand = order.Stands[stand].Above)
            depth = MathF.Min(depth, sight.DepthOf(order.Stands[stand].Part.Node.WorldNow.Translation));
        return depth;
    }

    /// <summary>Puts the corners of a mesh into the world.</summary>
    void Place(UiMesh mesh, in Matrix4x4 toWorld, float opacity)
    {
        var from = mesh.Vertices;
        var to = list.TakeVertices(from.Length);
        var share = (uint)(opacity * 256 + 0.5f);
        for (var i = 0; i < from.Length; i++)
        {
            ref readonly var v = ref from[i];
            ref var placed = ref to[i];
            placed.Position = Vector3.Transform(v.Position, toWorld);
            placed.Color = v.Color & 0xFFFFFF | (v.Color >> 24) * share >> 8 << 24;
            placed.Uv = v.Uv0;
            placed.Extra = default;
        }
    }
}
