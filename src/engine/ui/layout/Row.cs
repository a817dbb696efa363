namespace Awning;

/// <summary>Children side by side, from the left.</summary>
public sealed class Row : LineLayout
{
    public Row() : base(0) { }
}
