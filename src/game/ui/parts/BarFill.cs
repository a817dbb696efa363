namespace GameFrame;

/// <summary>What fills a bar. Both its ends stay round, however little of it is shown.</summary>
public sealed class BarFill : Image
{
    /// <summary>So much of it lies behind something: what is shown begins there, or a little of it would stick out as a ball.</summary>
    public float covered;

    protected override void Build(UiMesh into)
    {
        if (Sprite is not { } sprite || Fill <= 0) return;
        var (place, area) = (Rect.Box, sprite.Area);
        var end = MathF.Min(sprite.Border.Left, place.Width / 2);
        var width = MathF.Max(end * 2, place.Width * (covered + (1 - covered) * Fill));
        ReadOnlySpan<(float At, float Pixel)> stops =
            [(0, 0), (end, sprite.Border.Left), (width - end, area.Width - sprite.Border.Right), (width, area.Width)];
        for (var i = 0; i < 3; i++)
        {
            var (from, to) = (stops[i], stops[i + 1]);
            into.AddQuad(place.Column(from.At, to.At), sprite.Texture.Uv(area.Column(from.Pixel, to.Pixel)), Color.Packed);
        }
    }
}
