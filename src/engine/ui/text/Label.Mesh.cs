using System.Runtime.InteropServices;

namespace Awning;

// How the label becomes triangles: one quad a letter and layer, all letters on one page.
public sealed partial class Label
{
    List<PageLetter> shown = [], before = [];
    readonly List<(LetterShape Shape, Color Color, Vector2 Shift)> layers = [];
    readonly UiMesh below = new();
    LetterPage? page;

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
        Engine.Lettering.Join(this);
        Changed();
    }

    protected override void OnDisabled()
    {
        Engine.Lettering.Leave(this);
        Release(shown);
    }

    protected override void Build(UiMesh into)
    {
        (shown, before) = (before, shown);
        page = null;
        if (text.Length > 0)
        {
            density = Engine.Lettering.Density * Magnification();
            CollectLayers();
            var fit = Fit();
            for (var i = 0; page == null;)
            {
                into.Clear();
                below.Clear();
                var next = Engine.Lettering.Page(i);
                if (Write(into, fit, next)) page = next;
                else
                {
                    Release(shown);
                    // The letters of the old text may make the room that is missing.
                    if (before.Count > 0) Release(before);
                    else i++;
                }
            }
        }
        else below.Clear();
        Release(before);
    }

    /// <summary>Outlines lie under all letters; of the modifiers only those that move things reach them.</summary>
    protected override void Finish(UiMesh mesh)
    {
        if (below.Count == 0) return;
        foreach (var part in Node.Components)
            if (part is IMeshShaper shaper && part.IsLive) shaper.Modify(below);
        mesh.PutBelow(below);
    }

    /// <summary>How much larger than on the interface a canvas in the scene is seen. In steps, or every move of a camera would draw new letters.</summary>
    float Magnification()
    {
        if (Node.GetAbove<Canvas>()?.Root is not { Kind: CanvasKind.World } root) return 1;
        var place = root.Node.Position;
        var lens = root.Lens;
        var pixels = (lens.ToScreen(place + Vector3.Transform(Vector3.UnitY, lens.Rotation)) - lens.ToScreen(place)).Y * root.Node.WorldScale.Y;
        return pixels > 0 ? Math.Clamp(MathF.Pow(2, MathF.Round(MathF.Log2(pixels) * 4) / 4), 0.25f, 8) : 1;
    }

    /// <summary>From the top down: the dress of the style, then outlines and shadows beside the label in their order.</summary>
    void CollectLayers()
    {
        layers.Clear();
        var reach = style.Plump;
        if (style.Line.A > 0)
        {
            reach += style.Outline;
            layers.Add((new LetterShape(reach, style.Depth, style.Shadow), style.Line, default));
        }
        foreach (var part in Node.Components)
            if (part is LetterEffect effect && part.IsLive) layers.Add(effect.Layer(ref reach));
    }

    bool Write(UiMesh into, in TextFit fit, LetterPage on)
    {
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            var (shape, color, shift) = layers[i];
            if (!Write(below, fit, on, shape, color, color, shift)) return false;
        }
        return Write(into, fit, on, new LetterShape(style.Plump), Color, style.Low.A > 0 ? style.Low : Color, default, isFace: true);
    }

    /// <summary>One layer. Letters stand on whole pixels, in steps of a quarter where a pixel is much of a letter.</summary>
    bool Write(UiMesh into, in TextFit fit, LetterPage on, LetterShape shape, Color high, Color low, Vector2 shift, bool isFace = false)
    {
        var pixels = fit.Size * density;
        var steps = pixels < 24 ? 4 : pixels < 48 ? 2 : 1;
        var capital = (font.Exists() ? font : Font.Default).Main.CapHeight;
        var alpha = isFace ? 1 : Color.A;
        for (var l = 0; l < layout.Lines.Length; l++)
        {
            var line = layout.Lines[l];
            var baseline = MathF.Round((fit.Middle(l) - capital * fit.Size / 2 + shift.Y * fit.Size) * density);
            var left = (fit.Left(l) + shift.X * fit.Size) * density;
            for (var i = line.First; i < line.End; i++)
            {
                ref readonly var letter = ref layout.Letters[i];
                if (letter.Face == null || letter.IsSpace) continue;
                var pen = MathF.Round((left + (letter.X + letter.ShiftX) * pixels) * steps) / steps;
                var whole = MathF.Floor(pen);
                var key = new LetterKey(letter.Face, letter.Glyph, (int)MathF.Round(pixels * 16), (byte)((pen - whole) * 4), shape);
                if (on.Get(key) is not { } drawn) return false;
                Keep(drawn);
                if (drawn.Width == 0) continue;
                var place = Box.At(whole + drawn.Left, baseline + MathF.Round(letter.ShiftY * pixels) + drawn.Bottom, drawn.Width, drawn.Height).Grow(-0.5f);
                var own = isFace && letter.Color is { } marked ? marked with { A = marked.A * Color.A } : (Color?)null;
                AddQuad(into, place, on, drawn, baseline, pixels, own ?? high.WithAlpha(high.A * alpha), own ?? low.WithAlpha(low.A * alpha));
            }
        }
        return true;
    }

    void AddQuad(UiMesh into, Box place, LetterPage on, PageLetter drawn, float baseline, float pixels, Color high, Color low)
    {
        var uv = Box.At(drawn.X, drawn.Y, drawn.Width, drawn.Height).Grow(-0.5f);
        var page = new Vector2(on.Texture.Width, on.Texture.Height);
        var first = into.Count;
        into.AddQuad(new Box(place.Min / density, place.Max / density), new Box(uv.Min / page, uv.Max / page), high.Packed);
        if (high == low) return;
        // The colour runs from the top of the capitals to the base line.
        var corners = into.Vertices[first..];
        corners[0].Color = corners[1].Color = Color.Mix(low, high, Math.Clamp((place.Max.Y - baseline) / (pixels * 0.78f), 0, 1)).Packed;
        corners[2].Color = corners[3].Color = Color.Mix(low, high, Math.Clamp((place.Min.Y - baseline) / (pixels * 0.78f), 0, 1)).Packed;
    }

    // ---- letters in use stay on their page

    void Keep(PageLetter letter)
    {
        // Only a live label is told when it is over.
        if (!IsLive) return;
        letter.Uses++;
        shown.Add(letter);
    }

    static void Release(List<PageLetter> letters)
    {
        foreach (var letter in CollectionsMarshal.AsSpan(letters)) letter.Uses--;
        letters.Clear();
    }
}
