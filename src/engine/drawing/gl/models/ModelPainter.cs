using Silk.NET.OpenGL;

namespace Awning;

/// <summary>Draws one model in real 3D with smooth edges, and puts its picture and its soft shadow into the atlas.</summary>
sealed class ModelPainter(GL gl, GlMeshes meshes, GlTextures textures, GlStamp stamp) : IDisposable
{
    /// <summary>A shadow is blurred anyway, so a quarter of the size does.</summary>
    public const int ShadeScale = 4;

    readonly Dictionary<string, GlProgram> programs = [];
    readonly GlProgram copy = new(gl, "stamp.vert", "copy.frag"), shade = new(gl, "stamp.vert", "shade.frag");
    GlTarget? smooth, plain;

    /// <summary>How many models were drawn, for tests and measures.</summary>
    public int Drawn { get; private set; }

    public void Paint(in ModelLook look, ModelPicture picture, in Matrix4x4 view)
    {
        Drawn++;
        Prepare(picture.Width, picture.Height);
        smooth!.Bind();
        gl.Viewport(0, 0, (uint)picture.Width, (uint)picture.Height);
        gl.Scissor(0, 0, (uint)picture.Width, (uint)picture.Height);
        gl.Enable(EnableCap.ScissorTest);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        Draw(look, picture, view);
        smooth.CopyTo(plain!, picture.Width, picture.Height);
        Store(picture);
    }

    void Draw(in ModelLook look, ModelPicture picture, in Matrix4x4 view)
    {
        gl.Disable(EnableCap.Blend);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.CullFace(TriangleFace.Back);
        gl.FrontFace(picture.Pose.IsMirrored ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        var program = Get(look);
        program.Use();
        program.Set("picture", IntoPicture(look.Mesh, picture));
        program.Set("turn", Turn(picture.Pose, view));
        program.Set("eye", Towards(new Vector3(-view.M13, -view.M23, -view.M33)));
        program.Set("gloss", look.Gloss);
        if (look.Skin != null)
        {
            gl.BindTexture(TextureTarget.Texture2D, textures.Get(look.Skin));
            program.Set("skin_size", 0.5f);
        }
        meshes.Draw(look.Mesh);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
    }

    GlProgram Get(in ModelLook look)
    {
        var stands = look.Shader is ShaderNames.Goods or ShaderNames.GoodsExtra;
        var key = (stands ? "STANDING" : "") + (look.Skin != null ? "SKIN" : "");
        if (programs.TryGetValue(key, out var program)) return program;
        string[] switches = [.. stands ? ["STANDING"] : Array.Empty<string>(), .. look.Skin != null ? ["SKIN"] : Array.Empty<string>()];
        return programs[key] = new GlProgram(gl, "model.vert", "model.frag", switches);
    }

    /// <summary>From the model's own space to the corners of its picture; depth fills what the card has for it.</summary>
    static Matrix4x4 IntoPicture(Mesh mesh, ModelPicture picture)
    {
        var (right, up, away) = (picture.Pose.Right * 2 / picture.Width, picture.Pose.Up * 2 / picture.Height, picture.Pose.Away);
        var reach = Vector3.Max(Vector3.Abs(mesh.Min), Vector3.Abs(mesh.Max));
        away /= Vector3.Dot(Vector3.Abs(away), reach) * 1.01f;
        var at = picture.Origin * 2 / new Vector2(picture.Width, picture.Height) - Vector2.One;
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
        var (x, y, z) = (Axis(pose.Right.X, pose.Up.X, pose.Away.X), Axis(pose.Right.Y, pose.Up.Y, pose.Away.Y), Axis(pose.Right.Z, pose.Up.Z, pose.Away.Z));
        return new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1);
    }

    static Vector3 Towards(Vector3 world) => world with { Z = -world.Z };

    void Store(ModelPicture picture)
    {
        gl.Disable(EnableCap.ScissorTest);
        picture.Atlas.Target.Bind();
        gl.BindTexture(TextureTarget.Texture2D, plain!.Texture);
        var used = new Vector2(picture.Width, picture.Height) / new Vector2(plain.Width, plain.Height);
        var place = picture.Place;
        gl.Viewport(place.X, place.Y, (uint)picture.Width, (uint)picture.Height);
        copy.Use();
        copy.Set("part", new Vector4(0, 0, used.X, used.Y));
        stamp.Draw();
        var soft = picture.Shade;
        gl.Viewport(soft.X, soft.Y, (uint)soft.Width, (uint)soft.Height);
        shade.Use();
        // The shadow's picture reaches over the edges, where it fades.
        var margin = new Vector2(ShadeMargin * ShadeScale) / new Vector2(plain.Width, plain.Height);
        shade.Set("part", new Vector4(-margin, used.X + margin.X, used.Y + margin.Y));
        shade.Set("edge", used);
        shade.Set("pixel", Vector2.One / new Vector2(plain.Width, plain.Height));
        stamp.Draw();
        gl.Enable(EnableCap.Blend);
    }

    /// <summary>Pixels of the shadow's own size that it reaches beyond the model.</summary>
    public const int ShadeMargin = 5;

    void Prepare(int width, int height)
    {
        if (smooth != null && smooth.Width >= width && smooth.Height >= height) return;
        // Large smooth targets take long to make, so it grows only when it has to.
        var (w, h) = (Math.Max(smooth?.Width ?? 512, width), Math.Max(smooth?.Height ?? 512, height));
        smooth?.Dispose();
        plain?.Dispose();
        smooth = new GlTarget(gl, w, h, samples: 4);
        plain = new GlTarget(gl, w, h);
    }

    public void Dispose()
    {
        foreach (var program in programs.Values) program.Dispose();
        copy.Dispose();
        shade.Dispose();
        smooth?.Dispose();
        plain?.Dispose();
    }
}
