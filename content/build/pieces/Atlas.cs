namespace Varnlake.Content;

/// <summary>Small pictures that lie on one page, so that they cost one draw together. Views take them by name.</summary>
sealed class Atlas(string name, params IEnumerable<Drawing> drawings)
    : Piece("UIAtlas/" + name, ".spriteatlas", name => [Paint(name, [.. drawings])])
{
    public SpriteAtlas Sprites => (SpriteAtlas)Assets[0];

    /// <summary>Known before anything is drawn.</summary>
    public IEnumerable<string> Names => drawings.Select(drawing => drawing.Name);

    public Sprite this[string sprite] =>
        Sprites[sprite] ?? throw new ContentException($"The atlas '{Name}' has no sprite '{sprite}'.");

    static SpriteAtlas Paint(string name, Drawing[] drawings)
    {
        if (drawings.GroupBy(d => d.Name).FirstOrDefault(g => g.Count() > 1) is { } twice)
            throw new ContentException($"The atlas '{name}' has two sprites '{twice.Key}'.");
        var pictures = new (int Width, int Height, byte[] Pixels)[drawings.Length];
        Parallel.For(0, drawings.Length, i => pictures[i] = PngFile.Read(drawings[i].File));
        var places = AtlasPages.Place([.. pictures.Select(p => (p.Width, p.Height))]);

        var pages = places.GroupBy(p => p.Page).OrderBy(g => g.Key)
            .Select(g => new Texture($"{name} {g.Key + 1}", g.Max(p => p.Right), g.Max(p => p.Top)) { HasMipmaps = true })
            .ToArray();
        return new SpriteAtlas(name, drawings.Select((drawing, i) =>
        {
            var (place, page) = (places[i], pages[places[i].Page]);
            AtlasPages.Put(page, place, pictures[i].Pixels);
            var area = Box.At(place.X, place.Y, place.Width, place.Height);
            return new Sprite(drawing.Name, page, area, drawing.Pivot, drawing.Border);
        }).ToArray());
    }
}
