using System.Runtime.InteropServices;

namespace Awning;

// How the label becomes triangles: one quad a letter and layer, all letters on one page.
public sealed partial class Label
{
    List<PageGlyph> shown = [], before = [];
    readonly List<LetterLayer> layers = [];
    readonly UiMesh below = new();
    GlyphPage? page;

    /// <summary>Real pixels a unit of the rectangle.</summary>
    float density = 1;

    public override Texture? Texture
    {
        get
        {
            // The page is known only when the letters are on it.
            _ = Mesh;
            return page?.Texture;
        }
    }

    protected internal override bool IsSharp => true;

    protected override void OnEnabled()
    {
        Engine.GlyphCache.Join(this);
        Changed();
    }

    protected override void OnDisabled()
    {
        Engine.GlyphCache.Leave(this);
        Release(shown);
    }

    protected override void Build(UiMesh into)
    {
        (shown, before) = (before, shown);
        page = null;
        below.Clear();
        if (text.Length > 0)
        {
            density = Engine.GlyphCache.Density * Magnification();
            CollectLayers();
            FindPage(into, Fit());
        }
        Release(before);
    }

    /// <summary>Writes the letters to the first page that has room for all of them.</summary>
    void FindPage(UiMesh into, in TextFit fit)
    {
        for (var i = 0; page == null;)
        {
            var next = Engine.GlyphCache.Page(i);
            var isFresh = next.Count == 0;
            into.Clear();
            below.Clear();
            if (Write(into, fit, next))
            {
                page = next;
                return;
            }
            Release(shown);
            // The letters of the old text may make the room that is missing. What is too large for a whole page is drawn coarser.
            if (before.Count > 0) Release(before);
            else if (isFresh) (density, i) = (density / 2, 0);
            else i++;
        }
    }

    /// <summary>Outlines lie under all letters; of the modifiers only those that move things reach them.</summary>
    protected override void Finish(UiMesh mesh)
    {
        if (below.Count == 0) return;
        foreach (var part in Node.Components)
            if (part is IMeshShaper shaper && part.IsLive) shaper.Modify(below);
        mesh.PutBelow(below);
    }

    /// <summary>
    /// How much larger than on the interface a canvas in the scene is seen.
    /// In steps, or every move of a camera would draw new letters.
    /// </summary>
    float Magnification()
    {
        if (Node.GetAbove<Canvas>()?.Root is not { Kind: CanvasKind.World } root) return 1;
        var place = root.Node.Position;
        var lens = root.Lens;
        var above = place + Vector3.Transform(Vector3.UnitY, lens.Rotation);
        var pixels = (lens.ToScreen(above) - lens.ToScreen(place)).Y * root.Node.WorldScale.Y;
        return pixels > 0 ? Math.Clamp(MathF.Pow(2, MathF.Round(MathF.Log2(pixels) * 4) / 4), 0.25f, 8) : 1;
    }

    /// <summary>
    /// From the top down: the letters, the dress of the style, then outlines and shadows beside the label in their order.
    /// </summary>
    void CollectLayers()
    {
        layers.Clear();
        var reach = style.Plump;
        layers.Add(new LetterLayer(new LetterShape(reach), Color, style.Low.A > 0 ? Faded(style.Low) : Color));
        if (style.Line.A > 0)
            Add(new LetterLayer(new LetterShape(reach += style.Outline, style.Depth, style.Shadow), style.Line));
        foreach (var part in Node.Components)
            if (part is LetterEffect effect && part.IsLive) Add(effect.Layer(ref reach));

        // Everything fades with the label.
        void Add(LetterLayer layer) => layers.Add(layer with { High = Faded(layer.High), Low = Faded(layer.Low) });
    }

    Color Faded(Color own) => own.WithAlpha(own.A * Color.A);

    bool Write(UiMesh into, in TextFit fit, GlyphPage on)
    {
        for (var i = layers.Count - 1; i >= 0; i--)
            if (!Write(i == 0 ? into : below, fit, on, layers[i], isFace: i == 0)) return false;
        return true;
    }

    /// <summary>Letters stand on whole pixels, in steps of a quarter where a pixel is much of a letter.</summary>
    bool Write(UiMesh into, in TextFit fit, GlyphPage on, in LetterLayer layer, bool isFace)
    {
        var pixels = fit.Size * density;
        var steps = pixels < 24 ? 4 : pixels < 48 ? 2 : 1;
        var capital = (font.Exists() ? font : Font.Default).Main.CapHeight;
        for (var l = 0; l < layout.Lines.Length; l++)
        {
            var line = layout.Lines[l];
            var baseline = MathF.Round((fit.Middle(l) - capital * fit.Size / 2 + layer.Shift.Y * fit.Size) * density);
            var left = (fit.Left(l) + layer.Shift.X * fit.Size) * density;
            for (var i = line.First; i < line.End; i++)
            {
                ref readonly var letter = ref layout.Letters[i];
                if (letter.Face == null || letter.IsSpace) continue;
                var pen = MathF.Round((left + (letter.X + letter.ShiftX) * pixels) * steps) / steps;
                var whole = MathF.Floor(pen);
                var (size, step) = ((int)MathF.Round(pixels * 16), (byte)((pen - whole) * 4));
                if (on.Get(new GlyphKey(letter.Face, letter.Glyph, size, step, layer.Shape)) is not { } drawn) return false;
                Keep(drawn);
                if (drawn.Place.Width == 0) continue;
                var bottom = baseline + MathF.Round(letter.ShiftY * pixels) + drawn.Bottom;
                var place = Box.At(whole + drawn.Left, bottom, drawn.Place.Width, drawn.Place.Height);
                if (isFace && letter.Color is { } own) AddQuad(into, place, on, drawn, Faded(own), Faded(own), 0, 1);
                else AddQuad(into, place, on, drawn, layer.High, layer.Low, baseline, pixels);
            }
        }
        return true;
    }

    void AddQuad(UiMesh into, Box place, GlyphPage on, PageGlyph drawn, Color high, Color low, float baseline, float pixels)
    {
        // Half a pixel of the clear edge stays out, so that a stretched letter never shows its neighbors on the page.
        var ink = Box.At(drawn.Place.X, drawn.Place.Y, drawn.Place.Width, drawn.Place.Height).Grow(-0.5f);
        place = place.Grow(-0.5f);
        var first = into.Count;
        into.AddQuad(new Box(place.Min / density, place.Max / density), on.Texture.Uv(ink), high.Packed);
        if (high == low) return;
        // The color runs from the top of the capitals to the base line.
        var corners = into.Vertices[first..];
        uint ColorAt(float y) => Color.Mix(low, high, Math.Clamp((y - baseline) / (pixels * 0.78f), 0, 1)).Packed;
        corners[0].Color = corners[1].Color = ColorAt(place.Max.Y);
        corners[2].Color = corners[3].Color = ColorAt(place.Min.Y);
    }

    // ---- letters in use stay on their page

    void Keep(PageGlyph letter)
    {
        // Only a live label is told when it is over.
        if (!IsLive) return;
        letter.Uses++;
        shown.Add(letter);
    }

    static void Release(List<PageGlyph> letters)
    {
        foreach (var letter in CollectionsMarshal.AsSpan(letters)) letter.Uses--;
        letters.Clear();
    }
}
