using System.Text.Json;
using GameFrame.Tools;

namespace GameFrame;

public static class ReportHelper
{
    /// <summary>An object whose values are all texts, without those that are empty.</summary>
    public static string ToNewReportJsonProperties<T>(T obj)
    {
        if (obj == null) return "";
        var texts = new Dictionary<string, string>();
        foreach (var member in NewReportJsonProperties.Options.GetTypeInfo(obj.GetType()).Properties)
            if (member.Get?.Invoke(obj) is { } value && JsonData.Text(value) is { Length: > 0 } text) texts[member.Name] = text;
        return JsonSerializer.Serialize(texts, NewReportJsonProperties.Options);
    }
}
