/*
 * Initializes the tables from the game's real content with one table missing, outdated or broken,
 * and checks how the message of the ContentException begins. Each case then loads the complete set
 * in the same process, so a refused attempt must leave nothing behind that spoils the next one.
 */
using Varnlake.Content;
using Varnlake.Tests.UI;
using Package = Varnlake.Tests.Resources.Package;

namespace Varnlake.Tests.GameData;

/// <summary>The game's own tables, as half an update or a careless hand may leave them.</summary>
public sealed class PackageTests : TableTest
{
    /// <summary>
    /// Lazy reads the content once, on first use, and the cases share the list.
    /// </summary>
    static readonly Lazy<List<TextAsset>> Whole = new(() =>
    {
        Places.UseGame();
        return
        [
            .. new Tables(typeof(GameEntry).Assembly, new Problems()).Read(Places.Data), .. Catalogue.Tables,
            Words.Table, Package.Text(PackageVersion.Table, PackageVersion.Own),
        ];
    });

    [Theory]
    [InlineData("PackageVersion", "1.2.3", "The files are of version 1.2.3")]
    [InlineData("PackageVersion", null, "The files are of version 0")]
    [InlineData("StoreConfig", null, "The package lacks StoreConfig.")]
    [InlineData("LanguageConfig", null, "The package lacks LanguageConfig.")]
    [InlineData("SetConfig", "[]", "The game can't be played")]
    [InlineData("UseItemConfig", "{\"Datas\":[{\"", "The game can't be played")]
    public void What_does_not_fit_the_program_is_refused_until_it_does(string table, string? text, string said)
    {
        // Without a text the table is left out altogether; otherwise the text takes its place.
        var others = Whole.Value.Where(one => one.Name != table);
        var bad = OpenTables(text == null ? others : others.Append(Package.Text(table, text)));
        Assert.StartsWith(said, Assert.Throws<ContentException>(() => Tables.Initialize(bad)).Message);
        Tables.Initialize(OpenTables(Whole.Value));
        Assert.True(Tables.IsInitialize && Tables.dicLvA.Count > 0 && Tables.dicStore.Count > 0);
    }
}
