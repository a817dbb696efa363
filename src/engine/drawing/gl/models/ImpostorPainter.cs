using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// Makes the pictures of models: drawn in 3D with smooth edges, then put into the atlas together with the shadow they cast.
/// All of a frame go through each step side by side, for it is the steps that take time, not the models.
/// </summary>
sealed class ImpostorPainter(GL gl, GlReserve reserve, ModelLight light, FullscreenTriangle fullscreen) : IDisposable
{
    readonly record struct Job(ModelLook Look, Impostor Picture, Matrix4x4 View, Slot Place);

    /// <summary>Shadows are blurred anyway: each gets a small square, and there is room for so many in a row.</summary>
    const int ShadeSize = 64, ShadesInRow = 8;

    /// <summary>What is drawn side by side, and the most that is drawn at once.</summary>
    const int Side = 512;

    /// <summary>Without a graphics card each core draws squares of this size.</summary>
    const int Tile = 64;

    readonly List<Job> jobs = [], batch = [];
    readonly GlProgram resolve = new(gl, "fullscreen.vert", "resolve.frag", $"SAMPLES {Quality.Samples}");
    readonly GlProgram blur = new(gl, "fullscreen.vert", "shade.frag");
    readonly GlProgram plainFinish = new(gl, "fullscreen.vert", "finish.frag");
    readonly GlProgram outlineFinish = new(gl, "fullscreen.vert", "finish.frag", "OUTLINE");
    GlTarget? smooth, plain, halfShade, shade;

    /// <summary>How many models were drawn.</summary>
    public int Drawn { get; private set; }

    /// <summary>The picture is there after the next <see cref="Run"/>.</summary>
    public void Paint(in ModelLook look, Impostor picture, in Matrix4x4 view)
    {
        picture.Painted = ++Drawn;
        jobs.Add(new Job(look, picture, view, default));
    }

    public void Run()
    {
        if (jobs.Count == 0) return;
        gl.Disable(EnableCap.Blend);
        for (var next = 0; next < jobs.Count;)
        {
            next = Collect(next, out var width, out var height);
            Light(width, height);
            Blur();
            Finish();
        }
        jobs.Clear();
        gl.Enable(EnableCap.Blend);
    }

    /// <summary>Takes as many as fit side by side; at least one, for which the targets may have to grow.</summary>
    int Collect(int next, out int width, out int height)
    {
        batch.Clear();
        var (x, y, row) = (0, 0, 0);
        (width, height) = (0, 0);
        for (; next < jobs.Count && batch.Count < ShadesInRow * ShadesInRow; next++)
        {
            var frame = jobs[next].Picture.Frame;
            if (jobs[next].Picture.IsLost) continue;
            var (left, low) = (Start(x, frame.Width), Start(y, frame.Height));
            if (x > 0 && left + frame.Width > Side) (left, low) = (Start(0, frame.Width), Start(y += row, frame.Height));
            if (y > 0 && low + frame.Height > Side) break;
            if (left < x) row = 0;
            batch.Add(jobs[next] with { Place = new Slot(left, low, frame.Width, frame.Height) });
            (x, row) = (left + frame.Width, Math.Max(row, low - y + frame.Height));
            (width, height) = (Math.Max(width, x), Math.Max(height, y + row));
        }
        return next;
    }

    /// <summary>
    /// Where one begins that comes after others. When only a few small ones turn, each lies across the corner of four tiles,
    /// so that four cores share it.
    /// </summary>
    int Start(int from, int size) =>
        jobs.Count > ShadesInRow || size > Tile * 3 / 2 ? from : (from + size / 2 + Tile - 1) / Tile * Tile - size / 2;

    void Light(int width, int height)
    {
        Prepare(width, height);
        MakeShadeTargets();
        for (var y = 0; y < height; y += Side)
            for (var x = 0; x < width; x += Side) Light(x, y, Math.Min(Side, width - x), Math.Min(Side, height - y));
    }

    /// <summary>A part of them, for a large smooth target would take long to make.</summary>
    void Light(int left, int low, int width, int height)
    {
        smooth!.Bind();
        gl.Scissor(0, 0, (uint)width, (uint)height);
        gl.Enable(EnableCap.ScissorTest);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        foreach (ref readonly var job in CollectionsMarshal.AsSpan(batch))
        {
            View(job.Place.X - left, job.Place.Y - low, job.Place.Width, job.Place.Height);
            light.Draw(job.Look, job.Picture, job.View);
        }
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        Resolve(left, low, width, height);
    }

    /// <summary>Smooths the lower left corner of what was drawn, and puts it there.</summary>
    void Resolve(int left, int low, int width, int height)
    {
        gl.Disable(EnableCap.ScissorTest);
        plain!.Bind();
        View(left, low, width, height);
        gl.BindTexture(TextureTarget.Texture2DMultisample, smooth!.Texture);
        resolve.Use();
        resolve.Set("to", left, low);
        fullscreen.Draw();
    }

    /// <summary>Small, soft silhouettes: blurred along one direction, then along the other.</summary>
    void Blur()
    {
        blur.Use();
        var whole = new Vector2(plain!.Width, plain.Height);
        halfShade!.Bind();
        gl.BindTexture(TextureTarget.Texture2D, plain.Texture);
        for (var i = 0; i < batch.Count; i++)
        {
            var (place, reach) = (batch[i].Place, new Vector2(batch[i].Picture.Frame.Reach));
            var (low, high) = (new Vector2(place.X, place.Y), new Vector2(place.X + place.Width, place.Y + place.Height));
            Blur(i, new Vector4((low - reach) / whole, (high.X + reach.X) / whole.X, (high.Y + reach.Y) / whole.Y),
                new Vector4(low / whole, high.X / whole.X, high.Y / whole.Y), reach with { Y = 0 } / whole);
        }
        shade!.Bind();
        gl.BindTexture(TextureTarget.Texture2D, halfShade.Texture);
        for (var i = 0; i < batch.Count; i++)
        {
            var (frame, cell) = (batch[i].Picture.Frame, ShadeOf(i));
            Blur(i, cell, cell, new Vector2(0, frame.Reach / (frame.Height + 2 * frame.Reach) / ShadesInRow));
        }
    }

    void Blur(int index, Vector4 part, Vector4 used, Vector2 reach)
    {
        View(index % ShadesInRow * ShadeSize, index / ShadesInRow * ShadeSize, ShadeSize, ShadeSize);
        blur.Set("part", part);
        blur.Set("used", used);
        blur.Set("reach", reach);
        fullscreen.Draw();
    }

    /// <summary>Where a shadow lies among the others, 0 to 1.</summary>
    static Vector4 ShadeOf(int index)
    {
        var low = new Vector2(index % ShadesInRow, index / ShadesInRow) / ShadesInRow;
        return new Vector4(low, low.X + 1f / ShadesInRow, low.Y + 1f / ShadesInRow);
    }

    void Finish()
    {
        gl.ActiveTexture(TextureUnit.Texture1);
        gl.BindTexture(TextureTarget.Texture2D, shade!.Texture);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, plain!.Texture);
        ImpostorAtlas? atlas = null;
        for (var i = 0; i < batch.Count; i++)
        {
            if (batch[i].Picture.Atlas != atlas) (atlas = batch[i].Picture.Atlas).Target.Bind();
            Finish(batch[i], ShadeOf(i));
        }
    }

    void Finish(in Job job, Vector4 shadow)
    {
        var (frame, finish, place) = (job.Picture.Frame, job.Look.Finish, job.Picture.Place);
        ClearAround(place, frame);
        View(place.X, place.Y, frame.FullWidth, frame.FullHeight);
        var program = finish.Outline.A > 0 ? outlineFinish : plainFinish;
        program.Use();
        program.Set("shade", 1);
        program.Set("part", new Vector4(-frame.Before, frame.FullWidth - frame.Before.X, frame.FullHeight - frame.Before.Y));
        program.Set("from", new Vector2(job.Place.X, job.Place.Y));
        program.Set("size", new Vector2(frame.Width, frame.Height));
        program.Set("picture_size", new Vector2(plain!.Width, plain.Height));
        program.Set("shade_part", shadow);
        program.Set("reach", frame.Reach);
        program.Set("fall", frame.Fall);
        program.Set("dark", 0.5f);
        program.Set("foot", frame.Foot);
        program.Set("gray", finish.IsGray ? 0.86f : 0);
        program.Set("outline", finish.Outline);
        program.Set("width", ModelFrame.OutlineWidth(job.Picture.Pose));
        fullscreen.Draw();
    }

    /// <summary>A picture that is drawn anew may be smaller than before: what is left beside it would shine in at its edges.</summary>
    void ClearAround(Slot place, in ModelFrame frame)
    {
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(place.X - 1, place.Y - 1, (uint)frame.FullWidth + 2, (uint)frame.FullHeight + 2);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        gl.Disable(EnableCap.ScissorTest);
    }

    void View(int x, int y, int width, int height) => gl.Viewport(x, y, (uint)width, (uint)height);

    // What the first model would need all at once, in steps that fit into a frame.

    /// <summary>A worker thread makes the memory while the steps before <see cref="MakeTargets"/> are done.</summary>
    /// <param name="largest">Pixels along a side of the largest picture there will be.</param>
    public void Order(int largest)
    {
        var (smooth, shade) = (new TargetMemory(Side, Side, Quality.Samples), new TargetMemory(ShadeSize * ShadesInRow, ShadeSize * ShadesInRow));
        reserve.Order(smooth, smooth with { Format = InternalFormat.DepthComponent24 }, new TargetMemory(largest, largest), shade, shade);
    }

    public void MakeTargets(int largest) => Prepare(largest, largest);

    public void MakeShadeTargets()
    {
        halfShade ??= new GlTarget(gl, reserve, ShadeSize * ShadesInRow, ShadeSize * ShadesInRow);
        shade ??= new GlTarget(gl, reserve, ShadeSize * ShadesInRow, ShadeSize * ShadesInRow);
    }

    public void PrepareResolve()
    {
        gl.Disable(EnableCap.Blend);
        Resolve(0, 0, 1, 1);
        gl.Enable(EnableCap.Blend);
    }

    public void PrepareBlur()
    {
        blur.Use();
        DrawPixel();
    }

    public void PrepareFinish()
    {
        plainFinish.Use();
        plainFinish.Set("shade", 1);
        gl.ActiveTexture(TextureUnit.Texture1);
        gl.BindTexture(TextureTarget.Texture2D, shade!.Texture);
        gl.ActiveTexture(TextureUnit.Texture0);
        DrawPixel();
    }

    /// <summary>The first use of a shader is the one that takes long.</summary>
    void DrawPixel()
    {
        gl.Disable(EnableCap.Blend);
        halfShade!.Bind();
        gl.BindTexture(TextureTarget.Texture2D, plain!.Texture);
        View(0, 0, 1, 1);
        fullscreen.Draw();
        gl.Enable(EnableCap.Blend);
    }

    void Prepare(int width, int height)
    {
        smooth ??= new GlTarget(gl, reserve, Side, Side, Quality.Samples);
        if (plain != null && plain.Width >= width && plain.Height >= height) return;
        (width, height) = (Math.Max(plain?.Width ?? Side, width), Math.Max(plain?.Height ?? Side, height));
        plain?.Dispose();
        plain = new GlTarget(gl, reserve, width, height);
    }

    public void Dispose()
    {
        IDisposable?[] parts = [resolve, blur, plainFinish, outlineFinish, smooth, plain, halfShade, shade];
        foreach (var part in parts) part?.Dispose();
    }
}
