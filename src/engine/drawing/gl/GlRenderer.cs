using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Awning;

/// <summary>Draws the draw list with OpenGL 3.3: the game's area in the window, and a quiet backdrop beside it.</summary>
public sealed partial class GlRenderer : IRenderer
{
    /// <summary>Frames between two looks for what is gone.</summary>
    const int Tidying = 60;

    /// <summary>Seconds from which on a frame has enough to do.</summary>
    const double Busy = .004;

    /// <summary>Regions from which on it pays to keep what lies in front of them: each would draw all of it again.</summary>
    const int Many = 8;

    /// <summary>Draw calls that take a driver as long as a whole picture, however little is seen of each.</summary>
    const int Whole = 100;

    /// <summary>Part of a pixel that something may have moved without anybody noticing.</summary>
    const double Unseen = .3;

    readonly GL gl;
    readonly IGraphicsContext context;
    readonly ISharedContext? workers;
    readonly GlReserve reserve;
    readonly GlTextures textures;
    readonly GlMeshes meshes;
    readonly GlShaders shaders;
    readonly FullscreenTriangle fullscreen;
    readonly GlTriangles triangles, quads, over, covers;
    readonly GlMasks masks;
    readonly GlLastFrame last;
    readonly GlSurroundings surroundings;
    readonly GlSheets sheets;
    readonly ModelLight light;
    readonly ImpostorPainter painter;
    readonly ImpostorCache pictures;
    readonly ImpostorQuads models;
    readonly ShaderWarmUp warmUp;
    readonly FrameCache still, front;
    readonly DrawCalls steps;
    readonly DirtyRegions dirty = new();
    readonly List<Box> changes = [];
    readonly List<DrawVertex> corners = [];
    readonly List<int> order = [];
    DriverRehearsal? rehearsal;
    (DrawList? List, int Version, Box Area) shown;
    double shownWay;
    int seen;
    int settling, calls, frames;
    Vector2 drawnSize;
    float density;
    bool isAllNew, isDrawnOver;

    /// <param name="window">What is drawn in.</param>
    /// <param name="uploadsAhead">Worker threads send textures to the graphics card before they are needed, and get its driver ready.</param>
    public GlRenderer(SdlWindow window, bool uploadsAhead = false)
        : this(window, GL.GetApi(((IGraphicsContext)window).Function), uploadsAhead, window.PixelSize)
    {
        Log.Info($"Graphics: {gl.GetStringS(StringName.Renderer)}, OpenGL {gl.GetStringS(StringName.Version)}.");
    }

    GlRenderer(IGraphicsContext context, GL gl, bool uploadsAhead, Vector2 size)
    {
        (this.context, this.gl) = (context, gl);
        workers = uploadsAhead ? context.Share() : null;
        reserve = new GlReserve(gl, workers);
        OrderScreens(size);
        textures = new GlTextures(gl, workers);
        textures.Fit(new Screen { WindowSize = size }.Density);
        meshes = new GlMeshes(gl);
        shaders = new GlShaders(gl);
        fullscreen = new FullscreenTriangle(gl);
        (triangles, quads, over, covers) = (new GlTriangles(gl), new GlTriangles(gl), new GlTriangles(gl), new GlTriangles(gl));
        last = new GlLastFrame(gl, reserve);
        masks = new GlMasks(gl, last);
        surroundings = new GlSurroundings(gl, textures, fullscreen);
        sheets = new GlSheets(gl, reserve, fullscreen);
        light = new ModelLight(gl, meshes, textures);
        painter = new ImpostorPainter(gl, reserve, light, fullscreen);
        pictures = new ImpostorCache(gl, reserve, painter);
        models = new ImpostorQuads(pictures, textures);
        steps = new DrawCalls(models);
        (still, front) = (new FrameCache(gl, reserve), new FrameCache(gl, reserve, isFront: true));
        warmUp = new ShaderWarmUp(() => MakeScreens(size), gl, shaders, over, textures, masks, sheets, painter, pictures);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>For tests: nothing here may grow while nothing changes.</summary>
    internal DrawingWork Work => new(calls, triangles.Sent + quads.Sent, textures.Sent, textures.Count, painter.Drawn, pictures.Atlases, reserve.Count);

    /// <summary>Whose triangles the card has, for tests.</summary>
    internal int ModelsHeld => meshes.Count;

    /// <summary>Off, each frame is drawn anew as a whole: to compare with.</summary>
    internal bool KeepsWhatStays { get; set; } = true;

    /// <summary>For tests: from here on all work is for pictures.</summary>
    internal bool IsWarm => warmUp.IsDone;

    /// <summary>Behind everything.</summary>
    public Color Backdrop { get; set; } = Color.Parse("#17303F");

    public void UploadAhead(Texture texture) => textures.UploadAhead(texture);

    public void Draw(DrawList list, Screen screen)
    {
        if (!warmUp.IsDone) WarmUp();
        Prepare(list, screen);
        painter.Run();
        calls = 0;
        textures.Fit(screen.Density);
        if (steps.HasSheets) sheets.Fit(screen.WindowSize);
        shaders.Begin(Engine.IsRunning ? Engine.Current.Clock.UnscaledTime : 0);
        gl.Enable(EnableCap.Blend);
        if (still.Follow(steps.All, screen.Area.Size, dirty.Share))
        {
            var alone = GlPlacement.Alone(screen);
            still.Begin(Backdrop, alone);
            Draw(list, 0, still.Count, alone);
        }
        if (front.Follow(steps.All, screen.Area.Size, dirty.All.Length >= Many ? dirty.Share : 0))
        {
            var alone = GlPlacement.Alone(screen);
            front.Begin(Color.Clear, alone);
            Draw(list, steps.Count - front.Count, steps.Count, alone);
        }
        (drawnSize, density) = (screen.WindowSize, screen.Density);
        Compose(list, screen);
        if (++frames % Tidying != 0) return;
        textures.Sweep();
        meshes.Sweep();
        sheets.Sweep();
        front.Sweep();
    }

    /// <summary>The last frame with its masks, what lies below a sheet, and what is kept: all as large as the window.</summary>
    void OrderScreens(Vector2 size)
    {
        var picture = new TargetMemory((int)size.X, (int)size.Y);
        reserve.Order(picture, picture with { Format = InternalFormat.Depth24Stencil8 }, picture, picture);
    }

    void WarmUp()
    {
        if (frames == 0 || !IsLate && rehearsal?.IsAheadOf(warmUp.Left) != false) warmUp.Step();
        // Not sooner, or the first picture would have to wait.
        if (frames == 1 && workers != null) rehearsal = RehearseIn(workers, drawnSize);
    }

    DriverRehearsal RehearseIn(ISharedContext other, Vector2 size) => new(other, () => new GlRenderer(context, gl, false, size));

    /// <summary>A step of the warm-up, for another renderer that draws everything else.</summary>
    /// <returns>How many are left.</returns>
    internal int Rehearse()
    {
        warmUp.Step();
        painter.Run();
        gl.Finish();
        return warmUp.Left;
    }

    void MakeScreens(Vector2 size)
    {
        last.WarmUp(size);
        sheets.Fit(size);
    }

    static bool IsLate => Engine.IsRunning && Engine.Current.Clock.Worked > Busy;

    void Compose(DrawList list, Screen screen)
    {
        var place = GlPlacement.InWindow(screen);
        var (wasWhole, isWhole) = (isAllNew, dirty.IsWhole || !KeepsWhatStays || IsPatchwork);
        isAllNew = isWhole;
        if (wasWhole && isWhole && !steps.HasMasks && !steps.HasSheets)
        {
            // While everything changes there is nothing to keep, and a copy less to make.
            last.Skip();
            DrawAll(list, screen, place);
            return;
        }
        place = place with { IsTopFirst = true };
        if (!last.Begin(drawnSize, steps.HasMasks) || isWhole) DrawAll(list, screen, place);
        else if (DrawDirty(list, place) && !isDrawnOver)
        {
            ShowDirty(place, GlPlacement.InWindow(screen));
            return;
        }
        last.Show();
        isDrawnOver = false;
    }

    /// <summary>The player sees all the rest already.</summary>
    void ShowDirty(in GlPlacement here, in GlPlacement there)
    {
        changes.Clear();
        foreach (var region in dirty.All) changes.Add(region.Common(here.Region));
        if (context.HoldsPicture) last.Show(CollectionsMarshal.AsSpan(changes), here, there);
        else last.Show();
        foreach (ref var part in CollectionsMarshal.AsSpan(changes)) part = there.Find(part);
        context.NoteChanges(CollectionsMarshal.AsSpan(changes));
    }

    void DrawAll(DrawList list, Screen screen, in GlPlacement place)
    {
        if (steps.HasMasks) masks.Clear(place, place.Region);
        Clear(screen);
        still.Show(place);
        Draw(list, still.Count, steps.Count, place);
        DrawBeside(list, place);
    }

    /// <summary>Only where the picture is another one than before. False when what lies beside the game is, too.</summary>
    bool DrawDirty(DrawList list, in GlPlacement place)
    {
        if (dirty.All.Length > 0) DrawRegions(list, place);
        if (surroundings.Shows(list)) return true;
        DrawBeside(list, place);
        return false;
    }

    /// <summary>Steps that needn't be drawn, for the kept picture shows them.</summary>
    int InFront => dirty.All.Length >= Many && still.Count + front.Count <= steps.Count ? front.Count : 0;

    void DrawRegions(DrawList list, in GlPlacement place)
    {
        // All copies first: a driver has to finish what is being drawn before it copies anything there.
        foreach (var region in dirty.All) still.Show(Confine(place, region));
        place.UseArea(gl);
        if (steps.HasMasks) masks.Clear(place, dirty.All);
        foreach (var region in dirty.All)
        {
            Confine(place, region).Cut(gl, null);
            ClearWhatIsNot(covered: still.Count > 0);
        }
        Draw(list, still.Count, steps.Count - InFront, place, dirty.All);
        if (InFront > 0) Cover(place);
    }

    /// <summary>Puts what is kept of the front over all regions at once.</summary>
    void Cover(in GlPlacement place)
    {
        corners.Clear();
        order.Clear();
        foreach (var region in dirty.All)
        {
            var (low, high) = (region.Common(place.Region).Min / place.Region.Size, region.Common(place.Region).Max / place.Region.Size);
            foreach (var i in (ReadOnlySpan<int>)[0, 1, 2, 2, 3, 0]) order.Add(corners.Count + i);
            foreach (var at in (ReadOnlySpan<Vector2>)[low, new(high.X, low.Y), high, new(low.X, high.Y)])
            {
                // The kept picture lies upside down.
                corners.Add(new DrawVertex
                {
                    Position = new Vector3(at * 2 - Vector2.One, 0),
                    Color = Color.White.Packed,
                    Uv = new Vector2(at.X, 1 - at.Y),
                });
            }
        }
        covers.Send(CollectionsMarshal.AsSpan(corners), CollectionsMarshal.AsSpan(order));
        calls++;
        place.Cut(gl, null);
        shaders.UseForModels(flat: false, isUntinted: true);
        gl.BindTexture(TextureTarget.Texture2D, front.Texture);
        covers.Draw(0, order.Count);
    }

    void DrawBeside(DrawList list, in GlPlacement place)
    {
        UseBackdrop();
        surroundings.Draw(list, place, drawnSize, density);
        shaders.Forget();
    }

    static GlPlacement Confine(in GlPlacement place, Box region) => place with { Region = region.Common(place.Region) };

    public GraphicsFacts Facts => GlFacts.Read(gl);

    public void DrawOver(DrawList list, Screen screen)
    {
        if (list.Commands.Length == 0) return;
        isDrawnOver = true;
        context.NoteChanges([new Box(Vector2.Zero, drawnSize)]);
        var place = GlPlacement.InWindow(screen);
        shaders.Turn(isTopFirst: false);
        over.Send(list.Vertices, list.Indices);
        foreach (ref readonly var command in list.Commands)
        {
            place.Cut(gl, command.Clip);
            DrawFlat(command, list.Cameras[command.Camera], over);
        }
    }

    /// <summary>Models that are still blurred get sharp at once, and a shine that wanders doesn't stumble.</summary>
    public Pace Pace => pictures.IsBehind ? Pace.Full : steps.IsMoving ? Pace.Calm : Pace.Slow;

    public bool Shows(DrawList list, Screen screen)
    {
        reserve.Sweep();
        if (!warmUp.IsDone || steps.IsMoving || shown.List != list || shown.Area != screen.Area) return false;
        if (shown.Version == list.Version) return settling == 0;
        // What goes slowly is drawn again as soon as somebody could see a difference, and exactly where it is once it rests.
        var isAtRest = seen == list.Version;
        seen = list.Version;
        return !isAtRest && (list.Way - shownWay) * screen.Area.Height < Unseen;
    }

    /// <summary>Sends what changed. Once nothing changes any more, two further rounds let models come to rest.</summary>
    void Prepare(DrawList list, Screen screen)
    {
        var area = screen.Area;
        var next = (list, list.Version, area);
        dirty.Clear();
        if (next == shown && settling == 0 && !steps.IsMoving) return;
        settling = next == shown ? Math.Max(0, settling - 1) : area == shown.Area ? 2 : ImpostorCache.ResizeFrames + 2;
        if (next != shown) triangles.Send(list.Vertices, list.Indices);
        (shown, shownWay) = (next, list.Way);
        steps.Build(list, screen);
        if (pictures.IsBehind) settling = Math.Max(settling, 1);
        dirty.Compare(steps, area.Size);
        if (models.Vertices.Length > 0) quads.Send(models.Vertices, models.Indices);
    }

    void Clear(Screen screen)
    {
        gl.Disable(EnableCap.ScissorTest);
        gl.Viewport(0, 0, (uint)drawnSize.X, (uint)drawnSize.Y);
        // Clearing what is covered anyway, or bits that nobody asks for, takes longer than copying the kept picture.
        ClearWhatIsNot(covered: still.Count > 0 && screen.Area.Size == drawnSize);
    }

    void ClearWhatIsNot(bool covered)
    {
        if (covered) return;
        UseBackdrop();
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    void UseBackdrop() => gl.ClearColor(Backdrop.R, Backdrop.G, Backdrop.B, 1);

    /// <summary>The picture that was drawn last, before it is presented.</summary>
    public unsafe Texture Read()
    {
        var (width, height) = ((int)drawnSize.X, (int)drawnSize.Y);
        var pixels = new byte[width * height * 4];
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* p = pixels) gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, p);
        for (var i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
        return new Texture("frame", width, height, pixels);
    }

    internal void Finish() => gl.Finish();

    /// <summary>What the driver complained about since the last call.</summary>
    internal string Complaint => gl.GetError() is var error && error == GLEnum.NoError ? "" : error.ToString();

    public void Dispose()
    {
        // First: from then on nobody else sends anything.
        workers?.Dispose();
        FreeParts();
        gl.Dispose();
    }

    internal void FreeParts()
    {
        IDisposable[] parts =
        [
            textures, meshes, shaders, fullscreen, triangles, quads, over, covers, light, painter, pictures, still, front, last, surroundings, sheets,
            reserve,
        ];
        foreach (var part in parts) part.Dispose();
    }
}

/// <summary>Work of the renderer: calls for the last picture; what was sent and painted since the start; what it holds.</summary>
readonly record struct DrawingWork(int Calls, int TrianglesSent, int PicturesSent, int PicturesHeld, int ModelsDrawn, int Atlases, int Spares);
