using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// Draws one model in real 3D with smooth edges and puts its picture into the atlas, together with the shadow it casts.
/// </summary>
sealed class ModelPainter(GL gl, GlMeshes meshes, GlTextures textures, GlStamp stamp) : IDisposable
{
    const int ShadeSize = 64;

    readonly Dictionary<string, GlProgram> programs = [];
    GlTarget? smooth, plain, halfShade, shade;

    /// <summary>How many models were drawn, for tests and measures.</summary>
    public int Drawn { get; private set; }

    public void Paint(in ModelLook look, ModelPicture picture, in Matrix4x4 view)
    {
        picture.Painted = ++Drawn;
        var frame = picture.Frame;
        Prepare(frame.Width, frame.Height);
        smooth!.Bind();
        View(0, 0, frame.Width, frame.Height);
        gl.Scissor(0, 0, (uint)frame.Width, (uint)frame.Height);
        gl.Enable(EnableCap.ScissorTest);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        Light(look, picture, view);
        smooth.CopyTo(plain!, frame.Width, frame.Height);
        Shade(frame);
        Finish(look.Finish, picture);
    }

    // ---- the model itself

    void Light(in ModelLook look, ModelPicture picture, in Matrix4x4 view)
    {
        gl.Disable(EnableCap.Blend);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.FrontFace(picture.Pose.IsMirrored ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        var program = Get("model.vert", "model.frag", look.Stands ? "STANDING" : "", look.Skin != null ? "SKIN" : "");
        program.Use();
        program.Set("picture", IntoPicture(look.Mesh, picture));
        program.Set("turn", Turn(picture.Pose, view));
        program.Set("eye", Towards(new Vector3(-view.M13, -view.M23, -view.M33)));
        program.Set("gloss", look.Gloss);
        if (look.Skin != null)
        {
            gl.BindTexture(TextureTarget.Texture2D, textures.GetSkin(look.Skin));
            program.Set("skin_from", look.Cover.From);
            program.Set("skin_size", look.Cover.Size);
        }
        meshes.Draw(look.Mesh);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
    }

    /// <summary>From the model's own space to the corners of its picture; depth fills what the card has for it.</summary>
    static Matrix4x4 IntoPicture(Mesh mesh, ModelPicture picture)
    {
        var size = new Vector2(picture.Frame.Width, picture.Frame.Height);
        var (right, up, away) = (picture.Pose.Right * 2 / size.X, picture.Pose.Up * 2 / size.Y, picture.Pose.Away);
        var reach = Vector3.Max(Vector3.Abs(mesh.Min), Vector3.Abs(mesh.Max));
        away /= Vector3.Dot(Vector3.Abs(away), reach) * 1.01f;
        var at = picture.Frame.Origin * 2 / size - Vector2.One;
        return new Matrix4x4(right.X, up.X, away.X, 0, right.Y, up.Y, away.Y, 0, right.Z, up.Z, away.Z, 0, at.X, at.Y, 0, 1);
    }

    /// <summary>From the model's normals to directions of the light: x right, y up, z towards the player.</summary>
    static Matrix4x4 Turn(in Pose pose, in Matrix4x4 view)
    {
        Matrix4x4.Invert(view, out var back);
        // Depth is measured in the world, the other two in pixels.
        var scale = pose.Up.Length() / MathF.Max(pose.Away.Length(), 1e-9f);
        Vector3 Axis(float right, float up, float away)
        {
            var seen = new Vector3(right, up, away * scale);
            // Unequal scales bend normals the other way round.
            return seen == Vector3.Zero ? seen : Towards(Vector3.TransformNormal(seen / seen.LengthSquared(), back));
        }
        var x = Axis(pose.Right.X, pose.Up.X, pose.Away.X);
        var y = Axis(pose.Right.Y, pose.Up.Y, pose.Away.Y);
        var z = Axis(pose.Right.Z, pose.Up.Z, pose.Away.Z);
        return new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1);
    }

    static Vector3 Towards(Vector3 world) => world with { Z = -world.Z };

    // ---- what lies under it

    /// <summary>A small, blurred silhouette; the shadow is sampled from it.</summary>
    void Shade(in ModelFrame frame)
    {
        var used = new Vector2(frame.Width, frame.Height);
        var whole = new Vector2(plain!.Width, plain.Height);
        var (reach, edge) = (new Vector2(frame.Reach), new Vector2(frame.Reach) / whole);
        var program = Get("stamp.vert", "shade.frag");
        program.Use();
        Blur(plain, halfShade!, program, new Vector4(-edge, used.X / whole.X + edge.X, used.Y / whole.Y + edge.Y), used / whole, edge with { Y = 0 });
        Blur(halfShade!, shade!, program, new Vector4(0, 0, 1, 1), Vector2.One, (reach / (used + 2 * reach)) with { X = 0 });
    }

    void Blur(GlTarget from, GlTarget to, GlProgram program, Vector4 part, Vector2 used, Vector2 reach)
    {
        to.Bind();
        View(0, 0, ShadeSize, ShadeSize);
        gl.BindTexture(TextureTarget.Texture2D, from.Texture);
        program.Set("part", part);
        program.Set("used", used);
        program.Set("reach", reach);
        stamp.Draw();
    }

    void Finish(in ModelFinish finish, ModelPicture picture)
    {
        var (frame, place) = (picture.Frame, picture.Place);
        picture.Atlas.Target.Bind();
        View(place.X, place.Y, frame.FullWidth, frame.FullHeight);
        gl.ActiveTexture(TextureUnit.Texture1);
        gl.BindTexture(TextureTarget.Texture2D, shade!.Texture);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, plain!.Texture);
        var program = Get("stamp.vert", "finish.frag", finish.Outline.A > 0 ? "OUTLINE" : "");
        program.Use();
        program.Set("shade", 1);
        program.Set("part", new Vector4(-frame.Before, frame.FullWidth - frame.Before.X, frame.FullHeight - frame.Before.Y));
        program.Set("size", new Vector2(frame.Width, frame.Height));
        program.Set("picture_size", new Vector2(plain.Width, plain.Height));
        program.Set("shade_part", new Vector4(-frame.Reach, -frame.Reach, 1 / (frame.Width + 2 * frame.Reach), 1 / (frame.Height + 2 * frame.Reach)));
        program.Set("fall", frame.Fall);
        program.Set("dark", 0.5f);
        program.Set("foot", frame.Foot);
        program.Set("grey", finish.IsGrey ? 0.86f : 0);
        program.Set("plain", finish.Plain);
        program.Set("outline", finish.Outline);
        program.Set("width", ModelFrame.OutlineWidth(picture.Pose));
        stamp.Draw();
        gl.Enable(EnableCap.Blend);
    }

    // ---- tools

    void View(int x, int y, int width, int height) => gl.Viewport(x, y, (uint)width, (uint)height);

    GlProgram Get(string vertex, string fragment, string first = "", string second = "")
    {
        var key = fragment + first + second;
        if (programs.TryGetValue(key, out var program)) return program;
        string[] switches = [first, second];
        return programs[key] = new GlProgram(gl, vertex, fragment, switches.Where(s => s != "").ToArray());
    }

    void Prepare(int width, int height)
    {
        if (smooth != null && smooth.Width >= width && smooth.Height >= height) return;
        // Large smooth targets take long to make, so they grow only when they have to.
        const int step = 128;
        var (w, h) = (Math.Max(smooth?.Width ?? 2 * step, (width + step - 1) / step * step), Math.Max(smooth?.Height ?? 2 * step, (height + step - 1) / step * step));
        smooth?.Dispose();
        plain?.Dispose();
        smooth = new GlTarget(gl, w, h, samples: 4);
        plain = new GlTarget(gl, w, h);
        halfShade ??= new GlTarget(gl, ShadeSize, ShadeSize);
        shade ??= new GlTarget(gl, ShadeSize, ShadeSize);
    }

    public void Dispose()
    {
        foreach (var program in programs.Values) program.Dispose();
        foreach (var target in (ReadOnlySpan<GlTarget?>)[smooth, plain, halfShade, shade]) target?.Dispose();
    }
}
