namespace Varnlake;

/// <summary>Racks that belong together, in the order of the tree. Looked up once, when first asked for.</summary>
public sealed class FridgeBox : Component
{
    readonly List<BoxItem> slotCache = [];

    public IReadOnlyList<BoxItem> SlotList
    {
        get
        {
            if (slotCache.Count == 0) Node.CollectBelow(slotCache);
            return slotCache;
        }
    }
}
