using System.Globalization;

namespace GameFrame;

/// <summary>Small helpers for scene objects, loosely typed values and random numbers.</summary>
public static class Utils
{
    // ---- scene objects; what is missing is left alone

    /// <param name="parent">Where it goes; it does not keep its place in the world.</param>
    /// <param name="child">What goes there.</param>
    /// <param name="reset">Also puts it at the parent's origin, unturned, unscaled and on the parent's layer.</param>
    public static void SetParent(Node? parent, Node? child, bool reset)
    {
        if (!parent.Exists() || !child.Exists()) return;
        child.SetParent(parent);
        if (!reset) return;
        (child.LocalPosition, child.LocalRotation, child.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        child.Layer = parent.Layer;
    }

    public static Node NewSceneObject(Node? parent, string? name)
    {
        var made = string.IsNullOrEmpty(name) ? new Node() : new Node(name);
        SetParent(parent, made, reset: true);
        return made;
    }

    public static Node AddChildByGUI(Node? parent, Template template)
    {
        var made = template.Instantiate();
        SetParent(parent, made, reset: true);
        return made;
    }

    public static Node? Child(Node node, string name) => node.Find(name);

    /// <summary>The sibling of that name.</summary>
    public static Node? Peer(Node node, string name) => node.Parent?.Find(name);

    public static void ClearChild(Node? node)
    {
        if (!node.Exists()) return;
        for (var i = node.ChildCount - 1; i >= 0; i--) node.ChildAt(i).Destroy();
    }

    /// <summary>On the object itself, else on the nearest above it.</summary>
    public static T? FindInParents<T>(Node? node) where T : Component => node.Exists() ? node.GetAbove<T>() : null;

    /// <summary>Asked for after an object was loaded. Our materials need nothing done.</summary>
    public static void ResetShader(object thing) { }

    /// <summary>Whether the first touch lies on the interface. False without a touch.</summary>
    public static bool IsClickOnUI()
    {
        var touches = Engine.Current.Input.Touches;
        return touches.Length > 0 && Engine.Current.Pointer.IsOverInterface(touches[0].Position);
    }

    // ---- values

    public static int Int(object value) => Convert.ToInt32(value, CultureInfo.InvariantCulture);
    public static long Long(object value) => Convert.ToInt64(value, CultureInfo.InvariantCulture);

    /// <summary>With two decimals.</summary>
    public static float Float(object value) => MathF.Round(Convert.ToSingle(value, CultureInfo.InvariantCulture), 2);

    /// <summary>item_12_7 gives 7; a text without "_" is the answer itself.</summary>
    public static string Uid(string text) => text[(text.LastIndexOf('_') + 1)..];

    public static void LogForMat(string format, params object?[] args) => CLog.DefaultLog(string.Format(format, args));

    // ---- random numbers

    /// <summary>The upper bound is never drawn.</summary>
    public static int Random(int min, int max) => Engine.Current.Random.Range(min, max);

    /// <summary>Both bounds can be drawn.</summary>
    public static float Random(float min, float max) => Engine.Current.Random.Range(min, max);

    /// <summary>A number that is not taken. The caller leaves at least one free.</summary>
    public static int RandomId(int min, int max, List<int>? taken)
    {
        int id;
        do id = Random(min, max);
        while (taken?.Contains(id) == true);
        return id;
    }
}
