/*
 * Turns sprites and materials into JSON bytes and back. An atlas and a single sprite share one
 * format, an array of sprite objects, so both go through the same Write and Read. Pictures are
 * stored only as names that IReferences gives out, and are looked up again when the asset is made.
 * Materials take a detour through Stored, a plain object for the serializer.
 */
using System.Text;
using System.Text.Json;

namespace Awning;

/// <summary>Sprites as JSON: each names its picture, its area there, its pivot and its border.</summary>
static class AtlasFile
{
    internal static byte[] Write(IEnumerable<Sprite> sprites, IReferences names) => FieldCodec.ToBytes(json =>
    {
        json.WriteStartArray();
        foreach (var sprite in sprites) WriteSprite(json, sprite, names.NameOf(sprite.Texture));
        json.WriteEndArray();
    });

    static void WriteSprite(Utf8JsonWriter json, Sprite sprite, string page)
    {
        json.WriteStartObject();
        json.WriteString("name", sprite.Name);
        json.WriteString("page", page);
        var (a, b) = (sprite.Area, sprite.Border);
        // The order of the numbers is the format: a box from (0, 0) to (64, 32) becomes [0, 0, 64,
        // 32], and Read relies on the same order.
        FieldCodec.WriteNumbers(json, "area", [a.Min.X, a.Min.Y, a.Max.X, a.Max.Y]);
        FieldCodec.WriteNumbers(json, "pivot", [sprite.Pivot.X, sprite.Pivot.Y]);
        if (!b.IsNone) FieldCodec.WriteNumbers(json, "border", [b.Left, b.Bottom, b.Right, b.Top]);
        json.WriteEndObject();
    }

    /// <summary>
    /// Select is lazy: the sprites are read while the atlas constructor fills its dictionary, where
    /// two of the same name throw.
    /// </summary>
    internal static SpriteAtlas ReadAtlas(AssetContext context, JsonDocument json) =>
        new(context.Name, json.RootElement.EnumerateArray().Select(s => Read(context, s)));

    /// <summary>A file of one sprite.</summary>
    internal static Sprite ReadSprite(AssetContext context, JsonDocument json) => Read(context, json.RootElement[0]);

    static Sprite Read(AssetContext context, JsonElement json)
    {
        var page = json.GetProperty("page").GetString()!;
        // A name that leads to nothing or to another type of asset ends here, as a sprite is not
        // made without its picture.
        var texture = context.References.Find(page, typeof(Texture)) as Texture
            ?? throw new ContentException($"'{context.Name}' misses its picture '{page}'.");
        // Write leaves out an empty border, so a missing one is normal and means none.
        var border = json.TryGetProperty("border", out var b) ? (Border)FieldCodec.Vector(b, typeof(Border)) : default;
        var area = (Box)FieldCodec.Vector(json.GetProperty("area"), typeof(Box));
        var pivot = (Vector2)FieldCodec.Vector(json.GetProperty("pivot"), typeof(Vector2));
        return new Sprite(json.GetProperty("name").GetString()!, texture, area, pivot, border);
    }
}

/// <summary>A material as JSON: its shader, picture, numbers and colors.</summary>
static class MaterialFile
{
    /// <summary>
    /// The serializer goes by these field names, so renaming one loses its value in files already
    /// stored. The initial values stand in for missing entries.
    /// </summary>
    internal sealed class Stored
    {
        public string shader = "";
        public string texture = "";
        public Dictionary<string, float> numbers = [];
        public Dictionary<string, string> colors = [];
    }

    internal static byte[] Write(Material material, IReferences names) => Encoding.UTF8.GetBytes(JsonText.Write(new Stored
    {
        shader = material.Shader,
        texture = material.MainTexture is { } t ? names.NameOf(t) : "",
        numbers = new(material.Numbers),
        colors = material.Colors.ToDictionary(c => c.Key, c => c.Value.Hex),
    }));

    internal static Material Make(AssetContext context, Stored stored)
    {
        var material = new Material(context.Name, stored.shader);
        // An empty name means that there was no picture when the material was written. Unlike for
        // sprites, a picture that isn't found is let through as null.
        if (stored.texture != "") material.MainTexture = (Texture?)context.References.Find(stored.texture, typeof(Texture));
        foreach (var (key, value) in stored.numbers) material.SetFloat(key, value);
        foreach (var (key, value) in stored.colors) material.SetColor(key, Color.Parse(value));
        return material;
    }
}
