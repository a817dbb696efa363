namespace Awning;

/// <summary>The triangles of an image: a sprite stretched, tiled or swept over a rectangle, with a part of it cut off.</summary>
readonly ref struct ImageShape(UiMesh mesh, Box box, Sprite? sprite, uint color)
{
    /// <summary>Along a side. Nobody could tell more apart, and a bad size would never end.</summary>
    const int MostTiles = 1000;

    readonly Box pixels = sprite?.Area ?? default;

    public void Stretch() => Stretch(box, false);

    /// <summary>The part to be shown. Sliced borders keep their size, but share a side that is too short for them.</summary>
    public void Stretch(Box shown, bool sliced)
    {
        Span<Vector2> across = stackalloc Vector2[4], up = stackalloc Vector2[4];
        across = Cut(Stops(across, sliced, 0), shown.Min.X, shown.Max.X);
        up = Cut(Stops(up, sliced, 1), shown.Min.Y, shown.Max.Y);
        if (across.Length == 2 && up.Length == 2)
        {
            var place = new Box(new Vector2(across[0].X, up[0].X), new Vector2(across[1].X, up[1].X));
            Quad(place, new Box(new Vector2(across[0].Y, up[0].Y), new Vector2(across[1].Y, up[1].Y)));
            return;
        }
        var first = mesh.Count;
        foreach (var row in up)
            foreach (var column in across) Corner(new Vector2(column.X, row.X), new Vector2(column.Y, row.Y));
        for (var y = 0; y + 1 < up.Length; y++)
            for (var x = 0; x + 1 < across.Length; x++)
            {
                var (low, high) = (first + y * across.Length + x, first + (y + 1) * across.Length + x);
                mesh.AddTriangle(high, high + 1, low + 1);
                mesh.AddTriangle(low + 1, low, high);
            }
    }

    /// <summary>One texture that repeats needs one quad; a part of an atlas needs one for each tile.</summary>
    public void Tile(Box shown)
    {
        if (sprite == null || sprite.Texture.Tiles && sprite.Size == new Vector2(sprite.Texture.Width, sprite.Texture.Height))
        {
            Quad(shown, new Box(shown.Min - box.Min, shown.Max - box.Min));
            return;
        }
        var (columns, rows) = (box.Width / pixels.Width, box.Height / pixels.Height);
        if (!(columns < MostTiles && rows < MostTiles))
        {
            Stretch(shown, sliced: false);
            return;
        }
        for (var y = 0; y < rows; y++)
            for (var x = 0; x < columns; x++)
            {
                var from = box.Min + new Vector2(x, y) * pixels.Size;
                var part = new Box(from, from + pixels.Size).Common(shown);
                if (part.Width > 0 && part.Height > 0)
                    Quad(part, new Box(part.Min - from + pixels.Min, part.Max - from + pixels.Min));
            }
    }

    /// <summary>A fan around the center that begins at the top.</summary>
    public void Sweep(float amount, bool clockwise)
    {
        var first = mesh.Count;
        Turned(Vector2.Zero, clockwise);
        Turned(new Vector2(0, 1), clockwise);
        // Corners lie at an eighth, three eighths ... of the way round.
        for (var corner = 0; corner < 4 && (corner * 2 + 1) / 8f < amount; corner++)
            Turned(new Vector2(corner < 2 ? 1 : -1, corner is 0 or 3 ? 1 : -1), clockwise);
        var (sin, cos) = MathF.SinCos(amount * MathF.Tau);
        Turned(new Vector2(sin, cos) / MathF.Max(MathF.Abs(sin), MathF.Abs(cos)), clockwise);
        for (var i = first + 2; i < mesh.Count; i++) mesh.AddTriangle(first, clockwise ? i - 1 : i, clockwise ? i : i - 1);
    }

    /// <summary>The pixel of the texture that lies at a point of the rectangle.</summary>
    public Vector2 PixelAt(Vector2 local, ImageKind kind)
    {
        if (kind == ImageKind.Tiled)
        {
            var from = local - box.Min;
            return pixels.Min + new Vector2(from.X % pixels.Width, from.Y % pixels.Height);
        }
        Span<Vector2> stops = stackalloc Vector2[4];
        var x = PixelAt(Stops(stops, kind == ImageKind.Sliced, 0), local.X);
        return new Vector2(x, PixelAt(Stops(stops, kind == ImageKind.Sliced, 1), local.Y));
    }

    /// <summary>Where pixels of the sprite lie along an axis: place, then pixel.</summary>
    Span<Vector2> Stops(Span<Vector2> stops, bool sliced, int axis)
    {
        var (from, to) = (new Vector2(box.Min[axis], pixels.Min[axis]), new Vector2(box.Max[axis], pixels.Max[axis]));
        var border = sliced && sprite != null ? sprite.Border : default;
        var (low, high) = axis == 0 ? (border.Left, border.Right) : (border.Bottom, border.Top);
        var shrink = low + high > to.X - from.X ? (to.X - from.X) / (low + high) : 1;
        var count = 0;
        stops[count++] = from;
        if (low > 0) stops[count++] = from + new Vector2(low * shrink, low);
        if (high > 0) stops[count++] = to - new Vector2(high * shrink, high);
        stops[count++] = to;
        return stops[..count];
    }

    static Span<Vector2> Cut(Span<Vector2> stops, float from, float to)
    {
        var (start, end) = (new Vector2(from, PixelAt(stops, from)), new Vector2(to, PixelAt(stops, to)));
        while (stops.Length > 2 && stops[1].X <= from) stops = stops[1..];
        while (stops.Length > 2 && stops[^2].X >= to) stops = stops[..^1];
        (stops[0], stops[^1]) = (start, end);
        return stops;
    }

    static float PixelAt(ReadOnlySpan<Vector2> stops, float place)
    {
        var i = 1;
        while (i < stops.Length - 1 && stops[i].X < place) i++;
        var (a, b) = (stops[i - 1], stops[i]);
        return b.X <= a.X ? a.Y : a.Y + (b.Y - a.Y) * (place - a.X) / (b.X - a.X);
    }

    /// <summary>A point from the center of the rectangle, -1 to 1.</summary>
    void Turned(Vector2 at, bool clockwise)
    {
        if (!clockwise) at.X = -at.X;
        Corner(box.Center + at * box.Size / 2, pixels.Center + at * pixels.Size / 2);
    }

    void Quad(Box place, Box pixel) => mesh.AddQuad(place, new Box(Uv(pixel.Min), Uv(pixel.Max)), color);
    void Corner(Vector2 place, Vector2 pixel) => mesh.Add(UiMesh.Corner(place.X, place.Y, Uv(pixel).X, Uv(pixel).Y, color));
    Vector2 Uv(Vector2 pixel) => sprite == null ? pixel : sprite.Texture.Uv(pixel);
}
