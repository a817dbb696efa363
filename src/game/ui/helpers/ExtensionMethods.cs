namespace GameFrame;

/// <summary>Small things that views do with nodes.</summary>
public static class ExtensionMethods
{
    /// <summary>
    /// Hidden things have no size: nothing is seen or touched of them, but they keep their place and go on working.
    /// </summary>
    public static void SetVisible(this Node node, bool visible)
    {
        node.Active = true;
        node.LocalScale = visible ? Vector3.One : Vector3.Zero;
    }

    public static bool IsVisible(this Node node) => node.LocalScale != Vector3.Zero;

    /// <summary>Springs to its size, also while the game stands.</summary>
    /// <param name="node">It starts at once with the part of its size that <paramref name="from"/> says.</param>
    public static Tween SpringIn(this Node node, float size = 1, float from = 0.8f)
    {
        node.StopTweens();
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
