namespace GameFrame;

/// <summary>One gradient over the whole text, from top to bottom. The text's own color plays no part.</summary>
public sealed class TextVerticalGradientTwoColor : MeshEffect, IMeshModifier
{
    public Color topColor = Color.White;
    public Color bottomColor = Color.Black;

    /// <summary>The height, 0 to 1, at which both colors meet.</summary>
    public float center = 0.5f;

    public void Modify(UiMesh mesh)
    {
        if (mesh.Count == 0) return;
        float minY = float.MaxValue, maxY = float.MinValue;
        foreach (ref readonly var vertex in mesh.Vertices)
        {
            minY = MathF.Min(minY, vertex.Position.Y);
            maxY = MathF.Max(maxY, vertex.Position.Y);
        }
        var height = maxY - minY;
        foreach (ref var vertex in mesh.Vertices) vertex.Color = Blend(height > 0 ? (vertex.Position.Y - minY) / height : 0);
    }

    uint Blend(float t)
    {
        uint top = topColor.Packed, bottom = bottomColor.Packed;
        if (center == 0) return bottom;
        if (center == 1) return top;
        var middle = Color32.Lerp(bottom, top, 0.5f);
        return t < center ? Color32.Lerp(bottom, middle, t / center) : Color32.Lerp(middle, top, (t - center) / (1 - center));
    }
}
