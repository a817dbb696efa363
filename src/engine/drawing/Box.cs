namespace Awning;

/// <summary>A flat rectangle by its lower left and upper right corners, y up.</summary>
public readonly record struct Box(Vector2 Min, Vector2 Max)
{
    public static Box At(float x, float y, float width, float height) =>
        new(new Vector2(x, y), new Vector2(x + width, y + height));

    public Vector2 Size => Max - Min;
    public Vector2 Center => (Min + Max) / 2;
    public float Width => Max.X - Min.X;
    public float Height => Max.Y - Min.Y;

    public bool Contains(Vector2 p) => p.X >= Min.X && p.X <= Max.X && p.Y >= Min.Y && p.Y <= Max.Y;
    public bool Contains(Box o) => Contains(o.Min) && Contains(o.Max);
    public bool Overlaps(Box o) => Min.X < o.Max.X && o.Min.X < Max.X && Min.Y < o.Max.Y && o.Min.Y < Max.Y;

    /// <summary>The part between two upright lines, both measured from its left side.</summary>
    public Box Column(float from, float to) => new(Min + new Vector2(from, 0), Min + new Vector2(to, Height));

    public Box Grow(float by) => new(Min - new Vector2(by), Max + new Vector2(by));

    /// <summary>The smallest that holds both.</summary>
    public Box Around(Box o) => new(Vector2.Min(Min, o.Min), Vector2.Max(Max, o.Max));

    /// <summary>What both cover; an empty box where they don't meet.</summary>
    public Box Common(Box o)
    {
        var min = Vector2.Max(Min, o.Min);
        return new Box(min, Vector2.Max(min, Vector2.Min(Max, o.Max)));
    }
}
