using System.Reflection;
using System.Text;

namespace Varnlake.Content;

/// <summary>Everything that a build puts together, and what the game's code says about it.</summary>
sealed class Package
{
    /// <summary>The folder of its own that the game looks for among what comes with the program.</summary>
    public const string Game = "Varnlake";
    const string Words = "LanguageConfig", FrameworkWords = "GFLanguageConfig";

    readonly HashSet<Piece> builtIn, bundles;

    /// <param name="builtIn">There before anything is loaded: what the start of the game shows.</param>
    /// <param name="bundles">Loaded when they are asked for.</param>
    /// <param name="data">The folder with tables and texts.</param>
    public Package(IEnumerable<Piece> builtIn, IEnumerable<Piece> bundles, string data, Assembly game, Problems problems)
    {
        Texts = new Texts(data, "texts", typeof(LangData), problems);
        var framework = new Texts(data, "texts/framework", typeof(GFLanguageConfig), problems);
        var tables = new Tables(game, problems).Read(data).Append(Text(Words, new UnSerialization<object> { Datas = [.. Texts.Rows] })).ToList();
        BuiltIn = [.. builtIn, new Piece("Config/" + FrameworkWords, "", _ => [Text(FrameworkWords, framework.Rows)])];
        Bundles = [.. bundles, new Piece("data/config", "", _ => tables)];
        this.builtIn = [.. BuiltIn];
        this.bundles = [.. Bundles];
    }

    public IReadOnlyList<Piece> BuiltIn { get; }
    public IReadOnlyList<Piece> Bundles { get; }
    public Texts Texts { get; }

    /// <summary>Those that have texts.</summary>
    public LocalELangLibrary Languages =>
        Texts.Languages.Aggregate((LocalELangLibrary)0, static (all, one) => all | Enum.Parse<LocalELangLibrary>(one, ignoreCase: true));

    public bool IsBuiltIn(Piece piece) => builtIn.Contains(piece);
    public bool IsBundle(Piece piece) => bundles.Contains(piece);

    static TextAsset Text<T>(string name, T rows) => new(name, Encoding.UTF8.GetBytes(JsonText.Write(rows)));
}
