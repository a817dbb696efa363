using Silk.NET.OpenGL;

namespace Awning;

/// <summary>Draws a model in real 3D, lit in full quality, into the viewport.</summary>
sealed class ModelLight(GL gl, GlMeshes meshes, GlTextures textures) : IDisposable
{
    readonly Dictionary<(bool Stands, bool HasSkin, bool IsWrapped), GlProgram> programs = [];

    public void Draw(in ModelLook look, Impostor picture, in Matrix4x4 view)
    {
        gl.FrontFace(picture.Pose.IsMirrored ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        var program = Get(look.Stands, look.Skin != null, look.Finish.Cloth.A > 0);
        program.Use();
        program.Set("picture", IntoPicture(look.Mesh, picture));
        program.Set("turn", Turn(picture.Pose, view));
        Matrix4x4.Invert(view, out var back);
        program.Set("eye", Vector3.Normalize(Towards(new Vector3(-back.M31, -back.M32, -back.M33))));
        program.Set("gloss", look.Gloss);
        if (look.Finish.Cloth.A > 0) program.Set("cloth", look.Finish.Cloth);
        if (look.Skin != null)
        {
            gl.BindTexture(TextureTarget.Texture2D, textures.GetSkin(look.Skin));
            program.Set("skin_from", look.Cover.From);
            program.Set("skin_size", look.Cover.Size);
            program.Set("skin_tiles", look.Cover.Tiles);
        }
        meshes.Draw(look.Mesh);
    }

    GlProgram Get(bool stands, bool hasSkin, bool isWrapped)
    {
        if (programs.TryGetValue((stands, hasSkin, isWrapped), out var program)) return program;
        List<string> switches = [];
        if (stands) switches.Add("STANDING");
        if (hasSkin) switches.Add("SKIN");
        if (isWrapped) switches.Add("WRAPPED");
        return programs[(stands, hasSkin, isWrapped)] = new GlProgram(gl, "model.vert", "model.frag", [.. switches]);
    }

    /// <summary>From the model's own space to the corners of its picture; depth fills what the card has for it.</summary>
    static Matrix4x4 IntoPicture(Mesh mesh, Impostor picture)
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

    public void Dispose()
    {
        foreach (var program in programs.Values) program.Dispose();
    }
}
