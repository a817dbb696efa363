namespace GameFrame;

/// <summary>
/// On a field of a window or an item: the part of its view that has the field's name, as a node or as one of its components.
/// All are there when the first hook runs. A field that is a list takes the parts whose names differ by a number only:
/// <c>[Part("Top{0}_name", 1, 3)] Label[] Names</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PartAttribute : Attribute
{
    public PartAttribute() { }

    /// <summary>For names that no field can have.</summary>
    public PartAttribute(string name) => Names = [name];

    public PartAttribute(string pattern, int first, int last) =>
        Names = [.. Enumerable.Range(first, last - first + 1).Select(n => string.Format(pattern, n))];

    /// <summary>None: that of the field.</summary>
    internal string[]? Names { get; }
}
