namespace Varnlake.Content;

/// <summary>
/// Pictures that are packed and loaded together, and drawn together. Their places are known from the start, so that views can
/// refer to them; the pixels are drawn when somebody wants to see or store them.
/// </summary>
public sealed class AtlasPlan
{
    const int Gap = 2, Largest = 2048;

    readonly Lazy<SpriteAtlas> atlas;
    readonly Dictionary<string, SpritePlan> plans;
    readonly Lock gate = new();
    bool isDrawn;

    public AtlasPlan(string name, params IEnumerable<SpritePlan> sprites)
    {
        (Name, Sprites) = (name, [.. sprites]);
        plans = Sprites.ToDictionary(s => s.Name);
        atlas = new Lazy<SpriteAtlas>(Pack);
    }

    public string Name { get; }
    public IReadOnlyList<SpritePlan> Sprites { get; }

    /// <summary>With blank pages until <see cref="Draw"/> was called.</summary>
    public SpriteAtlas Atlas => atlas.Value;

    public SpritePlan? Find(string sprite) => plans.GetValueOrDefault(sprite);

    /// <summary>Draws all pictures onto their pages. A second call does nothing.</summary>
    public SpriteAtlas Draw()
    {
        lock (gate)
        {
            if (isDrawn) return Atlas;
            isDrawn = true;
            var pictures = new Picture[Sprites.Count];
            Parallel.For(0, pictures.Length, i => pictures[i] = Sprites[i].Make());
            for (var i = 0; i < pictures.Length; i++)
            {
                var sprite = Atlas[Sprites[i].Name]!;
                sprite.Texture.Write((int)sprite.Area.Min.X, (int)sprite.Area.Min.Y, pictures[i].Width, pictures[i].Height, pictures[i].ToTexturePixels());
            }
            return Atlas;
        }
    }

    /// <summary>Into rows of like height, the tallest first; a page is as small as it can be.</summary>
    SpriteAtlas Pack()
    {
        var places = new Dictionary<SpritePlan, (int Page, int X, int Y)>();
        var heights = new List<int>();
        var (width, x, y, row) = (PageWidth(), 0, 0, 0);
        foreach (var plan in Sprites.OrderByDescending(s => s.FullHeight).ThenByDescending(s => s.FullWidth).ThenBy(s => s.Name, StringComparer.Ordinal))
        {
            if (x + plan.FullWidth > width) (x, y, row) = (0, y + row + Gap, 0);
            if (heights.Count == 0 || y + plan.FullHeight > Largest)
            {
                heights.Add(0);
                (x, y) = (0, 0);
            }
            places[plan] = (heights.Count - 1, x, y);
            row = Math.Max(row, plan.FullHeight);
            x += plan.FullWidth + Gap;
            heights[^1] = Math.Max(heights[^1], y + row);
        }
        var pages = heights.Select((height, i) => new Texture($"{Name} {i + 1}", width, height)).ToArray();
        return new SpriteAtlas(Name, Sprites.Select(s => places[s] is var (page, left, bottom) ? s.On(pages[page], left, bottom) : null!));
    }

    int PageWidth()
    {
        var area = Sprites.Sum(s => (s.FullWidth + Gap) * (double)(s.FullHeight + Gap));
        var widest = Sprites.Max(s => s.FullWidth);
        if (widest > Largest || Sprites.Any(s => s.FullHeight > Largest)) throw new ContentException($"The atlas '{Name}' has a picture larger than a page.");
        var width = 64;
        while (width < Largest && (width < widest || width * (double)width < area * 1.1)) width *= 2;
        return width;
    }
}
