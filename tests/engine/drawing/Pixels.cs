namespace Awning.Tests;

/// <summary>Draws hand-made lists with the real renderer, without a display, and looks at the picture.</summary>
public abstract class Pixels : IDisposable
{
    // Kept, for a list written in place makes garbage in a build without optimization.
    static readonly int[] Triangles = [0, 1, 2, 2, 3, 0];
    readonly SdlWindow window;

    protected Pixels()
    {
        Log.ToConsole = false;
        window = SdlWindow.Offscreen(600, 800);
        Renderer = new GlRenderer(window, uploadsAhead: true);
        // Any size up to the window's will do.
        Screen.WindowSize = new Vector2(270, 480);
        SetCamera();
    }

    /// <summary>One unit of the world is one game pixel, origin bottom left.</summary>
    protected void SetCamera()
    {
        var flat = Matrix4x4.CreateOrthographicOffCenter(0, 1080, 0, 1920, -10, 10);
        Flat = List.Add(new DrawCamera(Matrix4x4.Identity, flat, null));
    }

    protected GlRenderer Renderer { get; }
    protected Screen Screen { get; } = new();
    protected DrawList List { get; } = new();
    protected int Flat { get; private set; }

    protected void Quad(Box place, Color color, DrawCommand with = default)
    {
        var first = List.Vertices.Length;
        with.FirstIndex = List.Indices.Length;
        with.IndexCount = 6;
        foreach (var uv in (ReadOnlySpan<Vector2>)[new(0, 1), new(1, 1), new(1, 0), new(0, 0)])
            List.Add(new DrawVertex { Position = new Vector3(place.Min + uv * place.Size, 0), Color = color.Packed, Uv = uv });
        foreach (var corner in Triangles) List.AddIndex(first + corner);
        List.Add(with);
    }

    protected Texture Draw()
    {
        Renderer.Draw(List, Screen);
        Assert.Equal("", Renderer.Complaint);
        var picture = Renderer.Read();
        // From then on the renderer sends the window only what changes.
        window.Present();
        return picture;
    }

    /// <summary>The renderer makes itself ready while it draws.</summary>
    protected void WarmUp()
    {
        for (var wait = 0; wait < 10_000 && !Renderer.IsWarm; wait++)
        {
            Draw();
            Thread.Sleep(1);
        }
        Assert.True(Renderer.IsWarm);
    }

    /// <summary>The color at a point of the game's screen.</summary>
    protected Color At(Texture picture, float x, float y)
    {
        var pixel = Screen.ToWindow(new Vector2(x, y));
        return picture[(int)pixel.X, picture.Height - 1 - (int)pixel.Y];
    }

    protected static void Same(Color expected, Color seen, float tolerance = 0.02f)
    {
        var (r, g, b) = (MathF.Abs(expected.R - seen.R), MathF.Abs(expected.G - seen.G), MathF.Abs(expected.B - seen.B));
        var apart = MathF.Max(r, MathF.Max(g, b));
        Assert.True(apart <= tolerance, $"Expected {expected.Hex}, saw {seen.Hex}.");
    }

    public virtual void Dispose()
    {
        Renderer.Dispose();
        window.Dispose();
        GC.SuppressFinalize(this);
    }
}
