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

    public static void ResetTransformation(this Node node)
    {
        node.Position = Vector3.Zero;
        node.LocalRotation = Quaternion.Identity;
        node.LocalScale = Vector3.One;
    }
}
