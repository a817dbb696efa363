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
    readonly GlMasks masks;
    readonly ImpostorCache pictures;
    readonly Queue<Action> steps;

    /// <param name="first">Done before the first picture.</param>
    public ShaderWarmUp(
        Action first, GL gl, GlShaders shaders, GlTriangles triangles, GlTextures textures, GlMasks masks, GlSheets sheets,
        ImpostorPainter painter, ImpostorCache pictures)
    {
        (this.gl, this.shaders, this.triangles, this.textures) = (gl, shaders, triangles, textures);
        (this.masks, this.pictures) = (masks, pictures);
        steps = new Queue<Action>(
        [
            // What worker threads make meanwhile comes last.
            first, () => painter.Order(pictures.Largest), pictures.OrderAtlas,
            () => Flat(Page), () => Flat(Page, isUntinted: true), () => Flat(Letters), () => Flat(Letters, isUntinted: true),
            () => Flat(WidePage), () => Flat(WidePage, isUntinted: true),
            () => Wall(High), () => Wall(Wide), () => Wall(Pattern), () => Wall(Letters),
            () => painter.MakeTargets(pictures.Largest), painter.PrepareResolve, painter.MakeShadeTargets, painter.PrepareBlur, painter.PrepareFinish,
            pictures.MakeAtlas,
            () => Model(ShaderNames.Standing, null, default),
            () => Model(ShaderNames.Skin, new Texture("warm", 1, 1), default),
            () => Model(ShaderNames.Skin, null, default),
            () => Flat(Kept, isUntinted: true), () => Wall(High, isDeep: true), () => Wall(Wide, isDeep: true), () => Wall(Pattern, isDeep: true),
            sheets.WarmUp,
            () => Flat(Page, ShaderNames.Light), () => Flat(Page, ShaderNames.Gray), () => Flat(Page, ShaderNames.DarkGray),
            () => Flat(Page, ShaderNames.Bright), () => Flat(Page, ShaderNames.Sheen),
            () => Mask(Page, MaskUse.Write), () => Mask(Letters, MaskUse.Outside), () => Mask(Page, MaskUse.Inside),
            () => Mask(Page, MaskUse.Erase),
            () => Model(ShaderNames.Standing, null, new ModelFinish(false, default, Outline: Color.White)),
            () => Model(ShaderNames.Standing, null, new ModelFinish(false, Cloth: Color.White, default)),
            ReleaseCompiler,
        ]);
    }

    // A driver that draws in software makes code for each kind of picture. It tells apart which sides are a power of two, whether there
    // are smaller copies, and whether it repeats.
    static Texture Page => Picture(6, 6);
    static Texture WidePage => Picture(4, 6);
    static Texture High => Picture(6, 4);
    static Texture Wide => Picture(4, 4);
    static Texture Pattern => new("warm", 4, 4) { Tiles = true, Ready = Pixels(4, 4) };

    /// <summary>So are pages of models, and plain white.</summary>
    static Texture Letters => new("warm", 4, 4) { Ready = Pixels(4, 4) };

    /// <summary>As large as the window, like what is kept of the last frame.</summary>
    static Texture Kept => new("warm", 6, 6) { Ready = Pixels(6, 6) };

    static Texture Picture(int width, int height) => new("warm", width, height) { HasMipmaps = true, Ready = Pixels(width, height) };

    /// <summary>With their smaller copies, as pictures come from a bundle: letting the driver make some takes it longest of all.</summary>
    static Mipmaps Pixels(int width, int height) => Mipmaps.Of(width, height, new byte[width * height * 4], Texture.Halvings);

    /// <summary>Some drivers keep 17 MB ready for the next shader, and most sessions need none any more. If one does, that takes longer.</summary>
    void ReleaseCompiler()
    {
        if (gl.IsExtensionPresent("GL_ARB_ES2_compatibility")) gl.ReleaseShaderCompiler();
    }

    public bool IsDone => steps.Count == 0;
    public int Left => steps.Count;

    public void Step()
    {
        // The one before may have painted models, with programs of its own.
        shaders.Forget();
        steps.Dequeue()();
    }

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

    void Flat(Texture picture, string? shader = null, bool isUntinted = false, bool isMask = false)
    {
        shaders.Use(shader == null ? null : new Material("warm", shader), isMask, Matrix4x4.Identity, isUntinted);
        Draw(picture);
    }

    /// <param name="skin">Nothing shines through it.</param>
    /// <param name="isDeep">It runs away into the distance.</param>
    void Wall(Texture skin, bool isDeep = false)
    {
        gl.Disable(EnableCap.Blend);
        shaders.UseForModels(isDeep, isUntinted: true);
        Draw(skin);
        gl.Enable(EnableCap.Blend);
    }

    void Mask(Texture picture, MaskUse use)
    {
        if (!masks.AreReady) return;
        masks.Use(use, 1);
        Flat(picture, isMask: use is MaskUse.Write or MaskUse.Erase);
        masks.Use(MaskUse.None, 0);
    }

    /// <summary>Nothing, but in the way in which all else is drawn: a driver gets its code ready for that way only.</summary>
    void Draw(Texture picture)
    {
        gl.BindTexture(TextureTarget.Texture2D, textures.GetSkin(picture));
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(0, 0, 0, 0);
        triangles.Send(new DrawVertex[3], [0, 1, 2]);
        triangles.Draw(0, 3);
        picture.Unload();
        textures.Sweep();
    }
}
