using System.Text.Json;

namespace Awning;

/// <summary>Settings made in the content: a class with saved fields and no place in the scene, found by its name.</summary>
public abstract class SettingsAsset(string name) : Asset(name);

/// <summary>A settings asset as JSON: its class, and the fields that differ from a new one.</summary>
static class SettingsFile
{
    public static byte[] Write(SettingsAsset settings, IReferences names) => FieldCodec.ToBytes(json =>
    {
        var type = settings.GetType();
        var plain = Activator.CreateInstance(type);
        json.WriteStartObject();
        json.WriteString("is", type.Name);
        FieldCodec.WriteFields(json, settings, ComponentType.FindFields(type), plain, new BranchMap(names));
        json.WriteEndObject();
    });

    public static SettingsAsset Read(AssetContext context, JsonDocument json)
    {
        var name = json.RootElement.GetProperty("is").GetString()!;
        var type = ComponentType.FindClass(name, typeof(SettingsAsset))
            ?? throw new ContentException($"'{context.Name}' is of the unknown class {name}.");
        var settings = (SettingsAsset)Activator.CreateInstance(type)!;
        FieldCodec.ReadFields(json.RootElement, settings, ComponentType.FindFields(type), new BranchMap(context.References));
        return settings;
    }
}
