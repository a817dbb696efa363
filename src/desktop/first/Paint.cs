namespace Varnlake.Desktop;

/// <summary>Draws pictures by asking for the colour of every pixel; later layers cover earlier ones.</summary>
sealed class Paint(int width, int height)
{
    readonly Color[] pixels = new Color[width * height];

    /// <summary>The colour at a point, which may be clear; y counts from the bottom.</summary>
    public Paint Layer(Func<Vector2, Color> color)
    {
        for (var i = 0; i < pixels.Length; i++)
        {
            var (over, under) = (color(new Vector2(i % width + 0.5f, i / width + 0.5f)), pixels[i]);
            var alpha = over.A + under.A * (1 - over.A);
            if (over.A > 0) pixels[i] = Color.Mix(under, over, over.A / alpha).WithAlpha(alpha);
        }
        return this;
    }

    /// <summary>A box with round corners; its colour may depend on the height in it, 0 to 1.</summary>
    public Paint Box(Box box, float radius, Func<float, Color> color, float soft = 1) => Layer(p =>
    {
        var cover = Math.Clamp(0.5f - Distance(p, box, radius) / soft, 0, 1);
        if (cover <= 0) return Color.Clear;
        var c = color(Math.Clamp((p.Y - box.Min.Y) / box.Height, 0, 1));
        return c.WithAlpha(c.A * cover);
    });

    public Texture ToTexture(string name)
    {
        var bytes = new byte[pixels.Length * 4];
        for (var i = 0; i < pixels.Length; i++) BitConverter.TryWriteBytes(bytes.AsSpan(i * 4), pixels[i].Packed);
        return new Texture(name, width, height, bytes);
    }

    static float Distance(Vector2 p, Box box, float radius)
    {
        var q = Vector2.Abs(p - box.Center) - box.Size / 2 + new Vector2(radius);
        return Vector2.Max(q, Vector2.Zero).Length() + MathF.Min(MathF.Max(q.X, q.Y), 0) - radius;
    }
}
