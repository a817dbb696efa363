namespace GameFrame;

/// <summary>A sprite stretched between its left and right border, in many columns, so that it can be bent.</summary>
public sealed class Strip : Image
{
    const int Columns = 24;

    protected override void Build(UiMesh into)
    {
        if (Sprite is not { } sprite) return;
        var (place, area) = (Rect.Box, sprite.Area);
        for (var i = 0; i < Columns; i++)
        {
            var (from, to) = (place.Width * i / Columns, place.Width * (i + 1) / Columns);
            into.AddQuad(place.Column(from, to), sprite.Texture.Uv(area.Column(Along(from), Along(to))), Color.Packed);
        }

        // Columns don't meet the borders exactly; on a picture as even as a ribbon nobody can see that.
        float Along(float x)
        {
            var (left, right) = (sprite.Border.Left, sprite.Border.Right);
            if (x <= left) return x;
            if (x >= place.Width - right) return area.Width - (place.Width - x);
            return left + (x - left) * (area.Width - left - right) / (place.Width - left - right);
        }
    }
}
