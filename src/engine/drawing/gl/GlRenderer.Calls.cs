using Silk.NET.OpenGL;

namespace Awning;

// The steps of the draw list become draw calls, as few as possible and only where something is to be drawn.
public sealed partial class GlRenderer
{
    /// <summary>Quads that are drawn for nothing as quickly as another draw call is begun.</summary>
    const int Joined = 16;

    /// <summary>The steps from one to another. Models that follow each other go to the card together.</summary>
    /// <param name="list">Has them.</param>
    /// <param name="from">The first.</param>
    /// <param name="to">After the last.</param>
    /// <param name="place">Where the game's area lies.</param>
    /// <param name="regions">Of it, to draw only there; none is everywhere.</param>
    void Draw(DrawList list, int from, int to, in GlPlacement place, ReadOnlySpan<Box> regions = default)
    {
        place.UseArea(gl);
        shaders.Turn(place.IsTopFirst);
        var cameras = from == 0 ? 0 : list.Commands[steps.All[from - 1].Command].Camera + 1;
        for (var i = from; i < to; i++)
        {
            var step = steps.All[i];
            ref readonly var command = ref list.Commands[step.Command];
            for (; cameras <= command.Camera; cameras++) Clear(list.Cameras[cameras], place, regions);
            if (regions.Length > 0 && !IsWithin(step, regions))
            {
                // All regions before the next step: where many large textures take turns, a driver that draws in software has to
                // finish and begin again, and each time wakes all its threads.
                foreach (var region in regions) DrawParts(step, command, list.Cameras[command.Camera], Confine(place, region));
                continue;
            }
            if (!step.Place.Overlaps(place.Region)) continue;
            if (command.Sheet != SheetUse.None)
            {
                DrawSheet(command, place);
                continue;
            }
            place.Cut(gl, command.Clip);
            masks.Use(command.Mask, command.MaskValue);
            if (command.Model == null)
            {
                DrawFlat(command, list.Cameras[command.Camera], triangles, step.IsUntinted);
                continue;
            }
            var (run, isUntinted) = (step.Models, step.IsUntinted);
            for (; i + 1 < to; i++)
            {
                var next = steps.All[i + 1];
                if (!next.Models.Continues(run) || !list.Commands[next.Command].IsCutLike(command)) break;
                if (regions.Length > 0 && !IsWithin(next, regions)) break;
                run = run with { Count = run.Count + next.Models.Count };
                isUntinted &= next.IsUntinted;
            }
            DrawModels(run, isUntinted);
        }
        if (to == steps.Count)
            for (; cameras < list.Cameras.Length; cameras++) Clear(list.Cameras[cameras], place, regions);
        masks.Use(MaskUse.None, 0);
    }

    /// <summary>
    /// So many regions with so much in each that drawing everything is quicker: a window opens while snow falls.
    /// </summary>
    bool IsPatchwork
    {
        get
        {
            if (dirty.All.Length < Many) return false;
            var count = 0;
            for (var i = still.Count; i < steps.Count - InFront && count <= Whole; i++)
                count += IsWithin(steps.All[i], dirty.All) ? 1 : CountRegions(steps.All[i]);
            return count > Whole;
        }
    }

    /// <summary>In which something of it is seen.</summary>
    int CountRegions(in DrawCall step)
    {
        var count = 0;
        foreach (ref readonly var region in dirty.All)
        {
            if (!step.Place.Overlaps(region)) continue;
            foreach (ref readonly var part in steps.Parts.All.Slice(step.FirstPart, step.PartCount))
            {
                if (!part.Place.Overlaps(region)) continue;
                count++;
                break;
            }
        }
        return count;
    }

    /// <summary>Nothing of it has to be cut off: it can be drawn as if there were no regions.</summary>
    bool IsWithin(in DrawCall step, ReadOnlySpan<Box> regions)
    {
        foreach (ref readonly var part in steps.Parts.All.Slice(step.FirstPart, step.PartCount))
        {
            var isInside = false;
            foreach (ref readonly var region in regions) isInside |= region.Contains(part.Place);
            if (!isInside) return false;
        }
        return true;
    }

    /// <summary>Only the quads that reach into a region: without a graphics card every corner takes time, seen or not.</summary>
    void DrawParts(in DrawCall step, in DrawCommand command, in DrawCamera camera, in GlPlacement place)
    {
        const int Quad = DrawnParts.Quad;
        if (!step.Place.Overlaps(place.Region)) return;
        if (command.Sheet != SheetUse.None)
        {
            DrawSheet(command, place);
            return;
        }
        var parts = steps.Parts.All.Slice(step.FirstPart, step.PartCount);
        var isCut = false;
        for (var i = 0; i < parts.Length; i++)
        {
            if (!parts[i].Place.Overlaps(place.Region)) continue;
            if (!isCut)
            {
                place.Cut(gl, command.Clip);
                masks.Use(command.Mask, command.MaskValue);
                isCut = true;
            }
            var first = i * Quad;
            for (var next = i + 1; next < parts.Length && next - i <= Joined; next++)
                if (parts[next].Place.Overlaps(place.Region)) i = next;
            var count = (i + 1) * Quad - first;
            if (command.Model != null) DrawModels(step.Models with { First = step.Models.First + first, Count = count }, step.IsUntinted);
            else DrawFlat(command, camera, triangles, step.IsUntinted, first, Math.Min(count, command.IndexCount - first));
        }
    }

    void Clear(in DrawCamera camera, in GlPlacement place, ReadOnlySpan<Box> regions)
    {
        if (camera.Background is not { } color) return;
        gl.ClearColor(color.R, color.G, color.B, 1);
        foreach (var region in regions.Length > 0 ? regions : [place.Region])
        {
            Confine(place, region).Cut(gl, null);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }
    }

    void DrawFlat(in DrawCommand command, in DrawCamera camera, GlTriangles from, bool isUntinted = false) =>
        DrawFlat(command, camera, from, isUntinted, 0, command.IndexCount);

    void DrawFlat(in DrawCommand command, in DrawCamera camera, GlTriangles from, bool isUntinted, int first, int count)
    {
        calls++;
        from.Bind();
        shaders.Use(command.Material, command.Mask is MaskUse.Write or MaskUse.Erase, camera.View * camera.Projection, isUntinted);
        gl.BindTexture(TextureTarget.Texture2D, textures.Get(command.Texture ?? command.Material?.MainTexture));
        from.Draw(command.FirstIndex + first, count);
    }

    void DrawSheet(in DrawCommand command, in GlPlacement place)
    {
        calls++;
        masks.Use(MaskUse.None, 0);
        sheets.Draw(command, place);
        shaders.Forget();
    }

    void DrawModels(ImpostorQuads.Run run, bool isUntinted)
    {
        calls++;
        quads.Bind();
        shaders.UseForModels(run.IsFlat, isUntinted);
        gl.BindTexture(TextureTarget.Texture2D, run.Texture);
        // A wall fills the screen: not having to look at what it covers is worth a call.
        if (run.IsOpaque) gl.Disable(EnableCap.Blend);
        quads.Draw(run.First, run.Count);
        if (run.IsOpaque) gl.Enable(EnableCap.Blend);
    }
}
