namespace GameFrame;

/// <summary>Small things that views do with nodes.</summary>
public static class ExtensionMethods
{
    /// <summary>
    /// Hidden things have no size: nothing is seen or touched of them, but they keep their place and go on working.
    /// </summary>
    public static void SetVisible(this Node node, bool visible)
    {
        node.StopScaling();
        node.LocalScale = visible ? Vector3.One : Vector3.Zero;
        if (node.Active) return;
        // What wakes may spring in. If it is hidden it would be seen again.
        node.Active = true;
        if (visible) return;
        node.StopScaling();
        node.LocalScale = Vector3.Zero;
    }

    public static bool IsVisible(this Node node) => node.LocalScale != Vector3.Zero;

    /// <summary>Neither it nor anything around it is off or hidden.</summary>
    public static bool IsSeen(this Node node)
    {
        for (var at = node; at != null; at = at.Parent)
            if (!at.Active || !at.IsVisible()) return false;
        return true;
    }

    /// <summary>Springs to its size, also while the game stands.</summary>
    /// <param name="node">It starts at once with the part of its size that <paramref name="from"/> says.</param>
    public static Tween SpringIn(this Node node, float size = 1, float from = 0.8f)
    {
        node.StopScaling();
        node.LocalScale = new Vector3(size * from);
        return node.ScaleTo(size, 0.3).Ease(Ease.OutBack).RealTime();
    }

    public static void ResetTransformation(this Node node)
    {
        node.Position = Vector3.Zero;
        node.LocalRotation = Quaternion.Identity;
        node.LocalScale = Vector3.One;
    }
}
