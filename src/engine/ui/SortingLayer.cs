namespace Awning;

/// <summary>Layers of the picture, from back to front. Inside a layer the order decides, then the place in the tree.</summary>
public enum SortingLayer { Default, UIWindow, UIPopup, UITip, UIAlert, UIStory, UIMessage, Top }

/// <summary>
/// The way from the names and numbers of the content to a layer. Whatever names none is <see cref="SortingLayer.Default"/>.
/// </summary>
public static class SortingLayers
{
    static readonly string[] Names = Enum.GetNames<SortingLayer>();

    public static SortingLayer Find(string? name) => (SortingLayer)Math.Max(0, Array.IndexOf(Names, name));
    public static SortingLayer Find(int id) => id >= 0 && id < Names.Length ? (SortingLayer)id : SortingLayer.Default;
}

/// <summary>What has a place of its own in the draw order: canvases, models, sprites, particles.</summary>
public interface ISorted
{
    /// <summary>Sorted by the two values below instead of with what is around it.</summary>
    bool OwnOrder { get; set; }
    SortingLayer SortingLayer { get; set; }
    int Order { get; set; }
}
