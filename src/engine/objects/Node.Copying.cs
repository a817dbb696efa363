using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Awning;

public partial class Node
{
    /// <summary>
    /// A copy of the whole branch with its field values; references inside the branch point into the copy.
    /// Hooks of active parts run before the call returns. The name gains "(Clone)".
    /// </summary>
    public Node Copy(Node? to = null) => Copy(to, null);

    /// <summary>The same, at a place in the world.</summary>
    public Node Copy(Vector3 position, Quaternion rotation, Node? to = null) => Copy(to, (position, rotation));

    Node Copy(Node? to, (Vector3 Position, Quaternion Rotation)? place)
    {
        Alive();
        to?.Alive();
        Engine.CheckThread();
        Node copy;
        using (Engine.Draft())
        {
            var map = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
            copy = CopyTree(map);
            foreach (var (from, made) in map)
                if (from is Component c) CopyFields(c, made, ComponentType.Of(c.GetType()).Fields, map);
        }
        copy.name = name + "(Clone)";
        if (to != null || !Engine.IsDrafting) copy.Hang(to, Engine.Scenes.Active);
        if (place is { } at) (copy.Position, copy.Rotation) = at;
        copy.UpdateActive();
        return copy;
    }

    Node CopyTree(Dictionary<object, object> map)
    {
        var copy = this is RectNode ? new RectNode(name) : new Node(name);
        map[this] = copy;
        copy.TakeFrom(this);
        foreach (var c in components)
        {
            var made = ComponentType.Of(c.GetType()).Create();
            map[c] = made;
            made.Attach(copy);
            made.Enabled = c.Enabled;
            copy.components.Add(made);
        }
        foreach (var child in children)
        {
            var below = child.CopyTree(map);
            below.IsTemplate = false;
            below.parent = copy;
            copy.children.Add(below);
        }
        return copy;
    }

    /// <summary>Everything of a node that is not a child or a component.</summary>
    protected virtual void TakeFrom(Node other)
    {
        (tag, layer, active) = (other.tag, other.layer, other.active);
        (localPosition, localRotation, localScale) = (other.localPosition, other.localRotation, other.localScale);
    }

    static void CopyFields(object from, object to, IReadOnlyList<FieldInfo> fields, Dictionary<object, object> map)
    {
        foreach (var field in fields)
        {
            var value = field.GetValue(from);
            // Dictionaries and sets are never stored: each copy has its own, as its constructor made it.
            if (value is IEnumerable and not (string or IList)) continue;
            field.SetValue(to, CopyValue(value, map));
        }
    }

    /// <summary>References into the branch are re-pointed, lists and saved classes copied, all else is shared.</summary>
    static object? CopyValue(object? value, Dictionary<object, object> map)
    {
        switch (value)
        {
            case null or string or Asset: return value;
            case Node or Component: return map.GetValueOrDefault(value, value);
            case Array array:
                var copy = (Array)array.Clone();
                if (IsPlain(array.GetType().GetElementType()!)) return copy;
                for (var i = 0; i < array.Length; i++) copy.SetValue(CopyValue(array.GetValue(i), map), i);
                return copy;
            case IList list when value.GetType().IsGenericType:
                var made = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (var item in list) made.Add(CopyValue(item, map));
                return made;
        }
        if (ComponentType.SavedFields(value.GetType()) is not { } fields) return value;
        var inner = RuntimeHelpers.GetUninitializedObject(value.GetType());
        CopyFields(value, inner, fields, map);
        return inner;
    }

    static bool IsPlain(Type t) => t.IsPrimitive || t.IsEnum || t == typeof(string);
}
