using Shaping = HarfBuzzSharp;

namespace Awning;

/// <summary>
/// What all labels share: the pages of drawn letters, the density they are drawn for, and the language of Chinese signs.
/// </summary>
public sealed class GlyphCache
{
    // A window that is being dragged to another size changes it in every frame; letters are drawn anew when it rests.
    const double Rest = 0.15;

    /// <summary>Pixels along a side.</summary>
    const int UsualPage = 1024;

    readonly Engine engine;
    readonly List<Label> live = [];
    readonly List<GlyphPage> pages = [];
    readonly LetterQueue queue = new();

    /// <summary>The next one, made by a worker thread: a new page takes longer than a frame has.</summary>
    Task<GlyphPage>? ahead;
    string language = "zh-Hans";
    float seenDensity;
    double changedAt = double.NegativeInfinity;

    internal GlyphCache(Engine engine)
    {
        this.engine = engine;
        // Finding fonts and drawing a first letter takes a moment; meanwhile the window opens.
        if (!engine.IsHeadless) ahead = Task.Run(() => WarmUp(engine.Renderer));
    }

    GlyphPage WarmUp(IRenderer? renderer)
    {
        var page = MakePage(renderer, UsualPage);
        _ = Font.Default.Faces;
        using var painter = new GlyphRasterizer();
        if (LetterSketch.Of(new GlyphKey(Font.Title.Main, 1, 40 * 16, 0, new LetterShape(0.1f, 0.06f, 0.35f))) is { } any) painter.Draw(any);
        return page;
    }

    void MakeAhead(IRenderer? renderer, int side) => ahead = Task.Run(() => MakePage(renderer, side));

    GlyphPage MakePage(IRenderer? renderer, int side)
    {
        var page = new GlyphPage(queue, side);
        renderer?.UploadAhead(page.Texture);
        return page;
    }

    /// <summary>
    /// Chinese, Japanese and Korean write some of the same signs differently: "zh-Hans", "zh-Hant", "ja" or "ko".
    /// A text with kana is Japanese whatever stands here.
    /// </summary>
    public string Language
    {
        get => language;
        set
        {
            if (language == value) return;
            language = value;
            foreach (var label in live) label.Reshape();
        }
    }

    /// <summary>Real pixels a canvas unit that letters are drawn with.</summary>
    internal float Density { get; private set; } = 1;
    internal Shaping.Buffer Buffer { get; } = new();
    internal TextMarks Marks { get; } = new();

    /// <summary>Letters drawn since the start, for tests.</summary>
    internal int Drawn => pages.Sum(static p => p.Drawn);

    internal GlyphPage Page(int index)
    {
        if (index == pages.Count) pages.Add(NewPage());
        return pages[index];
    }

    GlyphPage NewPage()
    {
        var page = ahead?.GetAwaiter().GetResult();
        ahead = null;
        return page?.Texture.Width == Side ? page : new GlyphPage(queue, Side);
    }

    int Side => Density > 1.4f ? UsualPage * 2 : UsualPage;

    internal void Join(Label label) => live.Add(label);
    internal void Leave(Label label) => live.Remove(label);

    /// <summary>Once a frame, before anything is drawn.</summary>
    internal void Prepare()
    {
        if (ahead == null && !engine.IsHeadless && pages.Count > 0 && pages[^1].IsNearlyFull) MakeAhead(engine.Renderer, Side);
        var density = engine.Screen.Density;
        if (density != seenDensity)
        {
            var isFirst = seenDensity == 0;
            (seenDensity, changedAt) = (density, isFirst ? double.NegativeInfinity : engine.Clock.UnscaledTime);
        }
        if (density == Density || engine.Clock.UnscaledTime - changedAt < Rest) return;
        Density = density;
        foreach (var label in live) label.Changed();
    }

    /// <summary>After all meshes are built, and before anything is drawn with them.</summary>
    internal void DrawNew() => queue.Run();

    internal void Dispose()
    {
        // Whoever still draws letters while the program ends draws with a library that is being torn down.
        if (ahead != null) Task.WaitAny(ahead);
        queue.Dispose();
        Buffer.Dispose();
    }
}
