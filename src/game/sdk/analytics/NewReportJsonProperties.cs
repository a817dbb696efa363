using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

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
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public string game_name = AppSetting.VireRaziName;

    public string ToJson() => JsonSerializer.Serialize(this, GetType(), Options);

    public override string ToString() => GetType().Name + ToJson();
}
