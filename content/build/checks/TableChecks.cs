namespace Varnlake.Content;

/// <summary>What tables ask for has to be in the package.</summary>
sealed class TableChecks(Package package, Problems problems)
{
    // By the type of the effect, as the game looks for it.
    static readonly string[] EffectFolders = ["UI/", "Fly/", "Line/", "Scene/"];

    readonly HashSet<string> bundles = [.. package.Bundles.Select(piece => piece.Bundle)];

    public static void Run(Package package, Problems problems)
    {
        var checks = new TableChecks(package, problems);
        checks.CheckAddresses();
        checks.CheckGoods();
        checks.CheckWords();
        new LevelChecks(package, problems).Run();
        new OfferChecks(package, problems).Run();
    }

    void CheckAddresses()
    {
        foreach (var sound in package.Rows<AudioData>("AudioConfig"))
            if (!bundles.Contains((sound.ResPath + AppSetting.ExtName).ToLowerInvariant()))
                Add("AudioConfig", $"{sound.id} plays '{sound.ResPath}', which there is not.");
        foreach (var effect in package.Rows<EffectData>("EffectConfig"))
        {
            var address = "Effect/" + EffectFolders.ElementAtOrDefault(effect.type) + effect.res;
            if (!bundles.Contains($"{address}.prefab{AppSetting.ExtName}".ToLowerInvariant()))
                Add("EffectConfig", $"{effect.id} shows '{address}', which there is not.");
        }
    }

    void CheckGoods()
    {
        const float Close = .02f;
        var listed = package.Rows<PrefabSizeConfig>().ToDictionary(good => good.name);
        if (listed.Count == 0) return;
        foreach (var model in Models.All.Where(model => model.Group == ModelGroup.Good))
        {
            var mesh = Meshes.Of(model);
            var height = mesh.Max.Y - mesh.Min.Y;
            if (!listed.Remove(model.Name, out var good) || good.size != model.Cells || MathF.Abs(good.height - height) > Close)
                Add("PrefabSizeConfig", $"it needs '{model.Name}' with the size {model.Cells} and the height {height:F2}.");
        }
        foreach (var name in listed.Keys) Add("PrefabSizeConfig", $"it has '{name}', which there is not.");
    }

    void CheckWords()
    {
        foreach (var person in package.Rows<PersonNameConfig>())
            if (person.Area is < 0 or >= SortPerson.Flags || !person.Name.All(char.IsAsciiLetterOrDigit))
                Add("PersonNameConfig", $"{person.Id} has no flag, or a name that no player could choose.");
        foreach (var item in package.Rows<UseItemConfig>().Where(item => item.type == (int)ItemGroup.Prop))
            foreach (var words in ((string[])[item.language, item.describe]).Except(package.Texts.Keys))
                Add("UseItemConfig", $"{item.id} has the text '{words}', which no language has.");
    }

    void Add(string table, string what) => problems.Add($"content/tables/{table}.json", what);
}
