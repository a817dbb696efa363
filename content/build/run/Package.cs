using System.Reflection;
using System.Text;

namespace Varnlake.Content;

/// <summary>Everything that a build puts together, and what the game's code says about it.</summary>
sealed class Package
{
    /// <summary>The folder of its own that the game looks for among what comes with the program.</summary>
    public const string Game = "Varnlake";
    const string Words = "LanguageConfig", FrameworkWords = "GFLanguageConfig";

    /// <param name="builtIn">There before anything is loaded: what the start of the game shows.</param>
    /// <param name="bundles">Loaded when they are asked for.</param>
    /// <param name="data">The folder with tables and texts.</param>
    /// <param name="made">Tables that are made by code.</param>
    public Package(IEnumerable<Piece> builtIn, IEnumerable<Piece> bundles, string data, Assembly game, Problems problems,
        IEnumerable<TextAsset>? made = null)
    {
        Texts = new Texts(data, "texts", typeof(LangData), problems);
        var framework = new Texts(data, "texts/framework", typeof(GFLanguageConfig), problems);
        var written = new Tables(game, problems);
        var tables = written.Read(data).Concat(made ?? []).Append(Make(Texts.Rows, Words)).ToList();
        BuiltIn =
        [
            .. builtIn, new Piece("Config/" + PackageVersion.Table, "", _ => [Version()]),
            new Piece("Config/" + FrameworkWords, "", _ => [Text(FrameworkWords, framework.Rows)]),
        ];
        Bundles = [.. bundles, new Piece("data/config", "", _ => [.. tables, Version()])];
        IsReadable = written.IsReadable && Texts.IsReadable && framework.IsReadable;
    }

    /// <summary>Otherwise one slip in a table or a text would look like hundreds.</summary>
    public bool IsReadable { get; }

    public IReadOnlyList<Piece> BuiltIn { get; }
    public IReadOnlyList<Piece> Bundles { get; }
    public Texts Texts { get; }

    /// <summary>Those that have texts.</summary>
    public LocalELangLibrary Languages => Texts.Languages.Select(l => Enum.Parse<LocalELangLibrary>(l, ignoreCase: true))
        .Aggregate((LocalELangLibrary)0, static (all, one) => all | one);

    /// <summary>As the game will read them; none when there is no such table.</summary>
    public List<T> Rows<T>(string? table = null) => Read<UnSerialization<T>>(table ?? typeof(T).Name)?.Datas ?? [];

    /// <summary>A table that is a single record, named after its class.</summary>
    public T? Record<T>() where T : class => Read<T>(typeof(T).Name);

    T? Read<T>(string table) where T : class =>
        Bundles[^1].Assets.OfType<TextAsset>().FirstOrDefault(asset => asset.Name == table) is { } text
            ? JsonText.ReadObject<T>(text.Text)
            : null;

    /// <summary>A table in the form that the game reads, named after the class of its rows.</summary>
    public static TextAsset Make<T>(IEnumerable<T> rows, string? name = null)
    {
        var all = rows.ToList();
        if (Tables.TwiceIn(all.OfType<BaseConfig>()) is { Count: > 0 } twice)
            throw new ContentException($"{name ?? typeof(T).Name} has the id {string.Join(", ", twice)} twice.");
        return Text(name ?? typeof(T).Name, new UnSerialization<T> { Datas = all });
    }

    static TextAsset Version() => new(PackageVersion.Table, Encoding.UTF8.GetBytes(PackageVersion.Own));
    static TextAsset Text<T>(string name, T rows) => new(name, Encoding.UTF8.GetBytes(JsonText.Write(rows)));
}
