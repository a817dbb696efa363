/*
 * Gives build tests a small package and a folder of their own. The constructor sets the static
 * switches, then writes one table and the texts of two languages under Data. A test may change
 * those files with Write, then passes Pieces or its own list to Build, which runs the Builder and
 * writes the output. Findings gather in Problems, and Dispose deletes the folder.
 */
namespace Varnlake.Content.Tests;

public sealed class FruitConfig : BaseConfig
{
    public int id;
    public string name = "";
    public int[] prices = [];
    public override object UniqueID => id;
}

/// <summary>A package of a few things, made in a folder of its own. What is kept is kept for the whole program.</summary>
[Collection("builder")]
public abstract class TinyContent : IDisposable
{
    /// <summary>
    /// Made before the constructor body runs, which needs it for its calls of Write.
    /// </summary>
    readonly string root = Directory.CreateTempSubdirectory("content-").FullName;

    protected TinyContent()
    {
        Log.ToConsole = false;
        BuildCache.Folder = null;
        GameComponents.Register();
        // The comment and the last comma are not strict JSON, so reading this table takes a
        // lenient parser. Each row also leaves out a column.
        Write("tables/FruitConfig.json", """[{ "id": 1, "name": "apple" }, { "id": 2, "prices": [3] }, /* more */]""");
        Write("texts/en.json", """{ "Hello": "Hello XX!" }""");
        Write("texts/zh_cn.json", """{ "Hello": "你好，XX！" }""");
    }

    protected string Out => Path.Combine(root, "out");
    protected string Data => Path.Combine(root, "data");
    private protected Problems Problems { get; } = new();

    protected void Write(string file, string text)
    {
        // An existing file is overwritten, so a test changes a table by writing it again.
        var path = Path.Combine(Data, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    private protected static Drawing Dot(string name, int size) =>
        new SpritePlan(name, size, size, s => s.Fill(Shape.Box(0, 0, size, size), Color.Parse("FF0000"))).ToDrawing();

    private protected static List<Piece> Pieces()
    {
        // The view and the package must share this one atlas: HelloView takes its sprite "dot"
        // from it.
        var icons = new Atlas("icons", Dot("dot", 20), Dot("spot", 30));
        return
        [
            icons,
            new Shop.HelloView(icons).ToPiece(),
            Piece.Template("Prefabs/Ball", Ball),
            Piece.Scene("Level", () => [new Node("Sun"), new Node("Earth")]),
            Piece.Picture("textures/wall.png", Dot("wall", 64), "tiles"),
        ];
    }

    static Node Ball()
    {
        var (mesh, rubber) = (new Mesh("ball", new ModelVertex[3], [0, 1, 2]), new Material("rubber", ShaderNames.Standing));
        return new Node { With = { new ModelView { Mesh = mesh, SharedMaterial = rubber } } };
    }

    /// <summary>Builds, and writes the folder unless something was wrong.</summary>
    private protected void Build(IEnumerable<Piece> pieces, string? folder = null, bool isPlain = false)
    {
        Piece[] builtIn = [Piece.Material("Materials/Gray", ShaderNames.Gray)];
        var package = new Package(builtIn, pieces, Data, typeof(TinyContent).Assembly, Problems);
        var (store, bundles) = new Builder(package, Problems, Progress.Silent).Run();
        // Problems is never emptied here, so one found by an earlier Build in the same test also
        // keeps a later one from writing.
        if (Problems.All.Count == 0) new Output(folder ?? Out, isPlain).Write(store, bundles, package.Languages);
    }

    public void Dispose()
    {
        Directory.Delete(root, recursive: true);
        GC.SuppressFinalize(this);
    }
}
