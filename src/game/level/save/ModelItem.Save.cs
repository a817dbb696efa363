namespace Varnlake;

public sealed partial class ModelItem
{
    internal GoodSave Save() => new()
    {
        kind = Kind,
        size = Size,
        cell = mapIndex,
        isBlind = isBlind,
        isTurned = IsTurned,
        cracks = IsEgg && IsAttached ? Node.ChildCount - ShellsLeft : 0,
    };

    /// <summary>The same good, which still has to be put where it stood.</summary>
    internal static ModelItem Of(GoodSave save) => new() { Kind = save.kind, Size = save.size, isBlind = save.isBlind, IsTurned = save.isTurned };
}
