using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// The first use of a shader takes a driver long enough to be seen. So each is used before the first picture, where nothing is
/// seen of it, while other threads still read what the picture shows.
/// </summary>
sealed class ShaderWarmUp(GL gl, GlShaders shaders, FullscreenTriangle fullscreen, ImpostorCache pictures)
{
    static readonly string[] Flat =
        [ShaderNames.Gray, ShaderNames.DarkGray, ShaderNames.Bright, ShaderNames.Sheen, ShaderNames.Light];

    public void Run()
    {
        Model(null, default);
        Model(new Texture("warm", 1, 1), default);
        Model(null, Color.White);
        Use(null, mask: true);
        foreach (var name in Flat) Use(new Material("warm", name), mask: false);
    }

    void Model(Texture? skin, Color outline)
    {
        var corner = new ModelVertex { NormalY = 127 };
        var (right, up) = (corner with { Position = Vector3.UnitX }, corner with { Position = Vector3.UnitY });
        var mesh = new Mesh("warm", [corner, right, up], [0, 1, 2]);
        var material = new Material("warm", skin == null ? ShaderNames.Standing : ShaderNames.Skin) { MainTexture = skin };
        var pose = new Pose(Vector3.UnitX * 8, Vector3.UnitY * 8, Vector3.UnitZ, default);
        var look = ModelLook.Of(mesh, material, new ModelFinish(false, default, outline));
        pictures.Get(look, pose, Matrix4x4.Identity, null, out _);
        mesh.Unload();
    }

    void Use(Material? material, bool mask)
    {
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(0, 0, 0, 0);
        shaders.Use(material, mask, Matrix4x4.Identity);
        fullscreen.Draw();
    }
}
