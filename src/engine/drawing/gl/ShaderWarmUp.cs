using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// The first use of a shader takes a driver long enough to be seen, and so does making what models are painted in. After the first
/// picture there is a bit of it in each frame that has time, where nothing is seen of it, while the game is still loading.
/// </summary>
sealed class ShaderWarmUp
{
    readonly GL gl;
    readonly GlShaders shaders;
    readonly GlTriangles triangles;
    readonly GlTextures textures;
    readonly ImpostorCache pictures;
    readonly Queue<Action> steps;

    /// <param name="first">Done before the first picture.</param>
    public ShaderWarmUp(
        Action first, GL gl, GlShaders shaders, GlTriangles triangles, GlTextures textures,
        ImpostorPainter painter, ImpostorCache pictures)
    {
        (this.gl, this.shaders, this.triangles, this.textures, this.pictures) = (gl, shaders, triangles, textures, pictures);
        // What worker threads make meanwhile comes last.
        steps = new Queue<Action>([first, () => painter.Order(pictures.Largest), pictures.OrderAtlas]);
        foreach (var name in (ReadOnlySpan<string>)
            [ShaderNames.Gray, ShaderNames.DarkGray, ShaderNames.Bright, ShaderNames.Sheen, ShaderNames.Light])
        {
            steps.Enqueue(() => Use(new Material("warm", name), mask: false));
        }
        foreach (var step in (ReadOnlySpan<Action>)
        [
            () => Use(null, mask: true),
            () => Tinted(new Texture("warm", 4, 4) { HasMipmaps = true, Ready = Pixels }),
            () => Tinted(new Texture("warm", 4, 4) { Ready = Pixels }),
            () => FlatModel(new Texture("warm", 4, 4) { Tiles = true, Ready = Pixels }),
            () => FlatModel(new Texture("warm", 4, 4) { HasMipmaps = true, Ready = Pixels }),
            () => painter.MakeTargets(pictures.Largest), painter.Resolve, painter.MakeShadeTargets, painter.PrepareBlur, painter.PrepareFinish,
            pictures.MakeAtlas,
            () => Model(ShaderNames.Standing, null, default),
            () => Model(ShaderNames.Skin, new Texture("warm", 1, 1), default),
            () => Model(ShaderNames.Skin, null, default),
            () => Model(ShaderNames.Standing, null, new ModelFinish(false, default, Outline: Color.White)),
            () => Model(ShaderNames.Standing, null, new ModelFinish(false, Cloth: Color.White, default)),
            ReleaseCompiler,
        ])
        {
            steps.Enqueue(step);
        }
    }

    /// <summary>Some drivers keep 17 MB ready for the next shader, and most sessions need none any more. If one does, that takes longer.</summary>
    void ReleaseCompiler()
    {
        if (gl.IsExtensionPresent("GL_ARB_ES2_compatibility")) gl.ReleaseShaderCompiler();
    }

    /// <summary>With their smaller copies, as pictures come from a bundle: letting the driver make some takes it longest of all.</summary>
    static Mipmaps Pixels => Mipmaps.Of(4, 4, new byte[4 * 4 * 4], Texture.Halvings);

    public bool IsDone => steps.Count == 0;

    public void Step() => steps.Dequeue()();

    void Model(string shader, Texture? skin, ModelFinish finish)
    {
        var corner = new ModelVertex { NormalY = 127 };
        var (right, up) = (corner with { Position = Vector3.UnitX }, corner with { Position = Vector3.UnitY });
        var mesh = new Mesh("warm", [corner, right, up], [0, 1, 2]);
        var material = new Material("warm", shader) { MainTexture = skin };
        var pose = new Pose(Vector3.UnitX * 8, Vector3.UnitY * 8, Vector3.UnitZ, default);
        var look = ModelLook.Of(mesh, material, finish);
        pictures.Get(look, pose, Matrix4x4.Identity, null, out _);
        mesh.Unload();
    }

    void Use(Material? material, bool mask)
    {
        shaders.Use(material, mask, Matrix4x4.Identity);
        Draw();
    }

    /// <summary>A wall, which nothing shines through.</summary>
    void FlatModel(Texture skin)
    {
        gl.Disable(EnableCap.Blend);
        shaders.UseForModels(flat: true, isUntinted: false);
        Draw(textures.GetSkin(skin), skin);
        gl.Enable(EnableCap.Blend);
    }

    /// <summary>What fades or has another hue, after many pictures in their own colors.</summary>
    void Tinted(Texture picture)
    {
        shaders.UseForModels(flat: false, isUntinted: false);
        Draw(textures.Get(picture), picture);
    }

    void Draw(uint sent, Texture picture)
    {
        gl.BindTexture(TextureTarget.Texture2D, sent);
        Draw();
        picture.Unload();
        textures.Sweep();
    }

    /// <summary>Nothing, but in the way in which all else is drawn: a driver gets its code ready for that way only.</summary>
    void Draw()
    {
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(0, 0, 0, 0);
        triangles.Send(new DrawVertex[3], [0, 1, 2]);
        triangles.Draw(0, 3);
    }
}
