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
        checks.CheckWords();
        new LevelChecks(package, problems).Run();
        new OfferChecks(package, problems).Run();
    }

    void CheckAddresses()
    {
        foreach (var effect in package.Rows<EffectData>("EffectConfig"))
        {
            var address = "Effect/" + EffectFolders.ElementAtOrDefault(effect.type) + effect.res;
            if (!bundles.Contains($"{address}.prefab{AppSetting.ExtName}".ToLowerInvariant()))
                Add("EffectConfig", $"{effect.id} shows '{address}', which there is not.");
        }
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
