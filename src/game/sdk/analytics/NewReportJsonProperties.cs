using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace GameFrame;

/// <summary>
/// An event with properties: the class is its name, the fields are the properties. A field without value is left out.
/// </summary>
public abstract class NewReportJsonProperties
{
    internal static readonly JsonSerializerOptions Options = new(JsonText.Options)
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutEmptyTexts } },
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public string game_name = AppSetting.VireRaziName;

    /// <summary>The kind of play that is on, for records that belong to one.</summary>
    internal virtual string? Mode { set { } }

    public string GetEventKey() => GetType().Name;
    public override string ToString() => $"key[<b>{GetEventKey()}</b>]--JsonProperties[{ToJson()}]";

    /// <summary>Empty when there is nothing to tell.</summary>
    public string ToJson() => JsonSerializer.Serialize(this, GetType(), Options) is var text && text == "{}" ? "" : text;

    /// <summary>Everything but the name of the game.</summary>
    public void ClearProperties()
    {
        foreach (var field in GetType().GetFields())
            if (field.Name != nameof(game_name)) field.SetValue(this, field.FieldType == typeof(string) ? "" : null);
    }

    static void LeaveOutEmptyTexts(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
            if (member.PropertyType == typeof(string)) member.ShouldSerialize = static (_, value) => value is string { Length: > 0 };
    }
}
