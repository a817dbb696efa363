namespace Varnlake.Content;

/// <summary>What tables ask for by address has to be in the package.</summary>
static class TableChecks
{
    // By the type of the effect, as the game looks for it.
    static readonly string[] EffectFolders = ["UI/", "Fly/", "Line/", "Scene/"];

    public static void Run(Package package, Problems problems)
    {
        var bundles = package.Bundles.Select(piece => piece.Bundle).ToHashSet();
        foreach (var sound in Rows<AudioData>(package, "AudioConfig"))
            if (!bundles.Contains((sound.ResPath + AppSetting.ExtName).ToLowerInvariant()))
                problems.Add("content/tables/AudioConfig.json", $"{sound.id} plays '{sound.ResPath}', which there is not.");
        foreach (var effect in Rows<EffectData>(package, "EffectConfig"))
        {
            var address = "Effect/" + EffectFolders.ElementAtOrDefault(effect.type) + effect.res;
            if (!bundles.Contains($"{address}.prefab{AppSetting.ExtName}".ToLowerInvariant()))
                problems.Add("content/tables/EffectConfig.json", $"{effect.id} shows '{address}', which there is not.");
        }
    }

    static List<T> Rows<T>(Package package, string table) =>
        package.Table(table) is { } text ? JsonText.ReadObject<UnSerialization<T>>(text.Text)?.Datas ?? [] : [];
}
