namespace GameFrame;

/// <summary>What fills a bar. Both its ends stay round, however little of it is shown.</summary>
public sealed class BarFill : Image
{
    /// <summary>So much of it lies behind something: what is shown begins there, or a little of it would stick out as a ball.</summary>
    public float covered;

    protected override void Build(UiMesh into)
    {
        if (Sprite is not { } sprite || Fill <= 0) return;
        var (place, area, pixel) = (Rect.Box, sprite.Area, new Vector2(1f / sprite.Texture.Width, 1f / sprite.Texture.Height));
        var end = MathF.Min(sprite.Border.Left, place.Width / 2);
        var width = MathF.Max(end * 2, place.Width * (covered + (1 - covered) * Fill));
        ReadOnlySpan<(float At, float Pixel)> stops =
            [(0, 0), (end, sprite.Border.Left), (width - end, area.Width - sprite.Border.Right), (width, area.Width)];
        for (var i = 0; i < 3; i++)
            into.AddQuad(
                new Box(place.Min + new Vector2(stops[i].At, 0), place.Min + new Vector2(stops[i + 1].At, place.Height)),
                new Box((area.Min + new Vector2(stops[i].Pixel, 0)) * pixel,
                    (area.Min + new Vector2(stops[i + 1].Pixel, area.Height)) * pixel), Color.Packed);
    }
}
