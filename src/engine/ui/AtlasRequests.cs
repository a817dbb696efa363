namespace Awning;

/// <summary>Brings atlases to the images that wait for them: one question an atlas, however many images wait.</summary>
public sealed class AtlasRequests
{
    readonly Dictionary<string, List<Image>> waiting = [];

    /// <summary>
    /// The tag of a missing atlas, and whom to give it, now or later; none when it can't be had.
    /// Without listener the question is lost, and asked again by the next image that needs it.
    /// </summary>
    public event Action<string, Action<SpriteAtlas?>>? Asked;

    internal void Ask(string tag, Image image)
    {
        if (waiting.TryGetValue(tag, out var others))
        {
            if (!others.Contains(image)) others.Add(image);
            return;
        }
        if (Asked == null) return;
        waiting[tag] = [image];
        try { Asked(tag, atlas => Answer(tag, atlas)); }
        catch
        {
            waiting.Remove(tag);
            throw;
        }
    }

    void Answer(string tag, SpriteAtlas? atlas)
    {
        if (!waiting.Remove(tag, out var images)) return;
        foreach (var image in images)
            if (image.Exists()) image.Answer(tag, atlas);
    }
}
