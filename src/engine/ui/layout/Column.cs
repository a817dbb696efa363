namespace Awning;

/// <summary>Children below each other, from the top.</summary>
public sealed class Column : LineLayout
{
    public Column() : base(1) { }
}
