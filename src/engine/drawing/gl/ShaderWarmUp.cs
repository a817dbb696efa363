using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// The first use of a shader takes a driver long enough to be seen. So after the first picture one is used in each frame,
/// where nothing is seen of it, while the game is still loading.
/// </summary>
sealed class ShaderWarmUp(GL gl, GlShaders shaders, FullscreenTriangle fullscreen, ImpostorCache pictures)
{
    static readonly string[] Flat =
        [ShaderNames.Gray, ShaderNames.DarkGray, ShaderNames.Bright, ShaderNames.Sheen, ShaderNames.Light];

    int next = -1;

    public bool IsDone => next > Flat.Length + 3;

    public void Step()
    {
        switch (next++)
        {
            case -1: break;
            case 0: Model(null, default); break;
            case 1: Model(new Texture("warm", 1, 1), default); break;
            case 2: Model(null, Color.White); break;
            case 3: Use(null, mask: true); break;
            default: Use(new Material("warm", Flat[next - 5]), mask: false); break;
        }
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
