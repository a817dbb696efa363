using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace GameFrame;

/// <summary>
/// An event with properties: the class is its name, the fields are the properties. A field without value is left out. No record
/// says who the player is.
/// </summary>
public abstract class NewReportJsonProperties
{
    static readonly JsonSerializerOptions Options = new(JsonText.Options)
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutEmptyTexts } },
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public string game_name = AppSetting.VireRaziName;

    [JsonIgnore]
    public string EventKey => GetType().Name;

    public string ToJson() => JsonSerializer.Serialize(this, GetType(), Options);

    public override string ToString() => EventKey + ToJson();

    static void LeaveOutEmptyTexts(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
            if (member.PropertyType == typeof(string)) member.ShouldSerialize = static (_, value) => value is string { Length: > 0 };
    }
}
