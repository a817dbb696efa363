namespace GameFrame;

/// <summary>A picture that fills up like a glass: what is shown of it ends in a soft wave.</summary>
public sealed class GoldFill : Image
{
    const int Columns = 24, Rows = 3;
    const float Soft = .012f;

    /// <summary>Where in the picture the glass begins and ends, as parts of its height.</summary>
    public float from, to = 1;

    protected override void Build(UiMesh into)
    {
        if (Sprite is not { } sprite || Fill <= 0) return;
        var (place, first) = (Rect.Box, into.Count);
        for (var i = 0; i <= Columns; i++)
        {
            var across = i / (float)Columns;
            var height = from + (to - from) * Fill + Wave(across);
            Add(across, 0, Color);
            Add(across, height, Color);
            Add(across, height + Soft, Color.WithAlpha(0));
            for (var row = 0; row < 2 && i > 0; row++)
            {
                var (right, left) = (first + Rows * i + row, first + Rows * (i - 1) + row);
                into.AddTriangle(left, left + 1, right + 1);
                into.AddTriangle(right + 1, right, left);
            }
        }

        void Add(float x, float y, Color color)
        {
            var at = new Vector2(x, Math.Clamp(y, 0, 1));
            into.Add(new UiVertex
            {
                Position = new Vector3(place.Min + at * place.Size, 0),
                Color = color.Packed,
                Uv0 = sprite.Texture.Uv(sprite.Area.Min + at * sprite.Area.Size),
            });
        }
    }

    static float Wave(float across) => .014f * MathF.Sin(across * 21) + .007f * MathF.Sin(across * 37 + 1);
}
