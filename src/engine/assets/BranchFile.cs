/*
 * Stores branches of nodes, with their components and the references between them, as JSON and
 * builds them again as drafts. Both directions number the nodes in the same order in a BranchMap,
 * so a reference inside the branch can be a mere number. Write numbers the whole branch before it
 * writes anything. Read first makes all nodes and components and only then fills the component
 * fields. References to anything else are left to IReferences.
 */
using System.Text.Json;

namespace Awning;

/// <summary>Numbers of the nodes of a stored branch, from the top down, and its way to assets.</summary>
sealed class BranchMap(IReferences references)
{
    /// <summary>
    /// The two collections mirror each other: nodes[numbers[node]] is the node itself.
    /// </summary>
    readonly Dictionary<Node, int> numbers = [];
    readonly List<Node> nodes = [];

    public IReferences References { get; } = references;

    public void Add(Node node)
    {
        numbers[node] = nodes.Count;
        nodes.Add(node);
    }

    /// <summary>
    /// A reference to a node outside of the branch fails while writing, as no number could lead
    /// back to it.
    /// </summary>
    public int NumberOf(Node node) =>
        numbers.TryGetValue(node, out var n) ? n : throw new ContentException($"'{node.Name}' lies outside of what is stored.");

    /// <summary>
    /// "node:3" is the fourth node, "part:2.1" the second component of the third node; other
    /// addresses go to the assets. The type counts only for those, so nodes and components come
    /// back unchecked.
    /// </summary>
    public object? Find(string address, Type type)
    {
        if (address.StartsWith("node:", StringComparison.Ordinal)) return nodes[int.Parse(address[5..])];
        if (!address.StartsWith("part:", StringComparison.Ordinal)) return References.Find(address, type);
        var parts = address[5..].Split('.');
        return nodes[int.Parse(parts[0])].Components[int.Parse(parts[1])];
    }
}

/// <summary>
/// Serializes branches of nodes as JSON: what templates (prefabs) and scenes are stored as. Only what differs from a new node or component
/// is written.
/// </summary>
static class BranchFile
{
    public static byte[] Write(IReadOnlyList<Node> roots, IReferences references)
    {
        var map = new BranchMap(references);
        foreach (var root in roots) Number(root, map);
        return FieldCodec.ToBytes(json =>
        {
            json.WriteStartArray();
            foreach (var root in roots) WriteNode(json, root, map);
            json.WriteEndArray();
        });
    }

    /// <summary>
    /// Parents come before their children, and a child's whole branch before its next sibling: A
    /// with children B and D, and C below B, gives A 0, B 1, C 2, D 3. Further roots go on
    /// counting. ReadNode has to keep this order.
    /// </summary>
    static void Number(Node node, BranchMap map)
    {
        map.Add(node);
        foreach (var child in node.Children) Number(child, map);
    }

    static void WriteNode(Utf8JsonWriter json, Node node, BranchMap map)
    {
        json.WriteStartObject();
        json.WriteString("name", node.Name);
        if (!node.Active) json.WriteBoolean("active", false);
        if (node.Layer != 0) json.WriteNumber("layer", node.Layer);
        if (node.Tag != "") json.WriteString("tag", node.Tag);
        // Written even if nothing differs from a new node, because the presence of "rect" tells
        // ReadNode to make a RectNode.
        if (node is RectNode rect) FieldCodec.WriteNumbers(json, "rect", rect.Stored);
        else if (node.LocalPosition != Vector3.Zero)
            FieldCodec.WriteNumbers(json, "at", [node.LocalPosition.X, node.LocalPosition.Y, node.LocalPosition.Z]);
        var (q, s) = (node.LocalRotation, node.LocalScale);
        if (q != Quaternion.Identity) FieldCodec.WriteNumbers(json, "turn", [q.X, q.Y, q.Z, q.W]);
        if (s != Vector3.One) FieldCodec.WriteNumbers(json, "scale", [s.X, s.Y, s.Z]);
        if (node.Components.Length > 0) WriteParts(json, node, map);
        if (node.ChildCount > 0)
        {
            json.WriteStartArray("children");
            foreach (var child in node.Children) WriteNode(json, child, map);
            json.WriteEndArray();
        }
        json.WriteEndObject();
    }

    static void WriteParts(Utf8JsonWriter json, Node node, BranchMap map)
    {
        json.WriteStartArray("parts");
        foreach (var part in node.Components)
        {
            var type = ComponentType.Of(part.GetType());
            // The name must lead back to this very type, or reading would fail or make a different
            // component.
            if (ComponentType.Find(type.Name) != type)
                throw new ContentException($"'{node.Name}' has the unknown component {type.Name}.");
            json.WriteStartObject();
            json.WriteString("is", type.Name);
            if (!part.Enabled) json.WriteBoolean("off", true);
            // The fresh component is what the fields are compared with, so that only differing
            // ones are written.
            FieldCodec.WriteFields(json, part, type.Fields, type.Create(), map);
            json.WriteEndObject();
        }
        json.WriteEndArray();
    }

    /// <summary>Drafts that wait to be copied into a scene.</summary>
    public static IReadOnlyList<Node> Read(JsonElement json, IReferences references)
    {
        // The roots have no parent and would otherwise become parts of the scene. Needs the engine
        // of this thread, so it can't run on a worker.
        using var draft = Engine.Current.Draft();
        var map = new BranchMap(references);
        var pending = new List<(JsonElement Json, Component Part)>();
        var roots = new List<Node>();
        foreach (var root in json.EnumerateArray()) roots.Add(ReadNode(root, null, map, pending));
        // Waits until the whole branch stands, since a field may refer to a node or component that
        // comes later in the file.
        foreach (var (fields, part) in pending) FieldCodec.ReadFields(fields, part, ComponentType.Of(part.GetType()).Fields, map);
        return roots;
    }

    static Node ReadNode(JsonElement json, Node? parent, BranchMap map, List<(JsonElement, Component)> pending)
    {
        var name = json.GetProperty("name").GetString()!;
        // Looked up ahead of the loop, because the class of the node must be known when it is
        // made.
        var isRect = json.TryGetProperty("rect", out var rect);
        var node = isRect ? new RectNode(name, parent) : new Node(name, parent);
        // Has to come before the children are read, or the numbers would no longer match those in
        // the file.
        map.Add(node);
        foreach (var p in json.EnumerateObject())
        {
            switch (p.Name)
            {
                case "active": node.Active = p.Value.GetBoolean(); break;
                case "layer": node.Layer = p.Value.GetInt32(); break;
                case "tag": node.Tag = p.Value.GetString()!; break;
                case "rect": ((RectNode)node).Stored = [.. p.Value.EnumerateArray().Select(n => n.GetSingle())]; break;
                case "at": node.LocalPosition = (Vector3)FieldCodec.Vector(p.Value, typeof(Vector3)); break;
                case "turn": node.LocalRotation = (Quaternion)FieldCodec.Vector(p.Value, typeof(Quaternion)); break;
                case "scale": node.LocalScale = (Vector3)FieldCodec.Vector(p.Value, typeof(Vector3)); break;
                case "parts": ReadParts(p.Value, node, pending); break;
                case "children":
                    // The returned child isn't needed here: it was given its parent when it was
                    // made.
                    foreach (var child in p.Value.EnumerateArray()) ReadNode(child, node, map, pending);
                    break;
            }
        }
        return node;
    }

    static void ReadParts(JsonElement json, Node node, List<(JsonElement, Component)> pending)
    {
        foreach (var part in json.EnumerateArray())
        {
            var name = part.GetProperty("is").GetString()!;
            var type = ComponentType.Find(name) ?? throw new ContentException($"'{node.Name}' has the unknown component {name}.");
            // Components are added in file order, which the second number of a "part:" address
            // counts on.
            var made = node.Add(type.Create());
            // Only the presence of "off" counts, not its value; WriteParts leaves it out for
            // enabled components.
            if (part.TryGetProperty("off", out _)) made.Enabled = false;
            pending.Add((part, made));
        }
    }
}
