namespace Varnlake.Content;

/// <summary>Small pictures that lie on one page, so that they cost one draw together. Views take them by name.</summary>
sealed class Atlas : Piece
{
    public Atlas(string name, params IEnumerable<Drawing> drawings) : base("UIAtlas/" + name, ".spriteatlas", n => [Paint(n, [.. drawings])]) { }

    public SpriteAtlas Sprites => (SpriteAtlas)Assets[0];

    public Sprite this[string sprite] =>
        Sprites[sprite] ?? throw new ContentException($"The atlas '{Name}' has no sprite '{sprite}'.");

    static SpriteAtlas Paint(string name, Drawing[] drawings)
    {
        foreach (var twice in drawings.GroupBy(d => d.Name).Where(g => g.Count() > 1))
            throw new ContentException($"The atlas '{name}' has two sprites '{twice.Key}'.");
        var pictures = new (int Width, int Height, byte[] Pixels)[drawings.Length];
        Parallel.For(0, drawings.Length, i => pictures[i] = PngFile.Read(drawings[i].File));
        var places = AtlasPages.Place([.. pictures.Select(p => (p.Width, p.Height))]);

        var pages = places.GroupBy(p => p.Page).OrderBy(g => g.Key)
            .Select(g => new Texture(g.Key == 0 ? name : $"{name} {g.Key + 1}", g.Max(p => p.Right), g.Max(p => p.Top))).ToArray();
        return new SpriteAtlas(name, drawings.Select((d, i) =>
        {
            var ((width, height, pixels), place) = (pictures[i], places[i]);
            AtlasPages.Put(pages[place.Page], place, pixels);
            return new Sprite(d.Name, pages[place.Page], Box.At(place.X, place.Y, width, height), d.Pivot, d.Border);
        }).ToArray());
    }
}
