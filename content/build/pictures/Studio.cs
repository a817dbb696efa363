using System.Text.RegularExpressions;
using SkiaSharp;
using UIComponent;

namespace Varnlake.Content;

/// <summary>Photographs things with the game's own renderer. It needs no display.</summary>
sealed partial class Studio : IDisposable
{
    const string English = "en";

    /// <summary>Windows come with an opening of their own, and some of their parts later still; then they stand.</summary>
    static readonly double[] Moment = [0.8];

    readonly GlRenderer renderer;
    readonly Engine engine;
    readonly Texts texts = new(Places.Data, "texts", typeof(LangData), new Problems());
    readonly Texts framework = new(Places.Data, "texts/framework", typeof(GFLanguageConfig), new Problems());

    /// <summary>That of the words, by the name of its file.</summary>
    public string Language { get; init; } = English;

    /// <param name="width">Of the largest picture, as is the height.</param>
    public Studio(int width, int height)
    {
        var window = SdlWindow.Offscreen(width, height);
        renderer = new GlRenderer(window) { Backdrop = Color.Parse("#3A7C93") };
        engine = new Engine(new EngineSetup { Window = window, Renderer = renderer, Seed = 1 });
        engine.View.Atlases.Asked += static (name, answer) => answer(Find(name)?.Sprites);
    }

    static Atlas? Find(string name) => Catalogue.Bundles.OfType<Atlas>().FirstOrDefault(a => a.Name == name);

    /// <param name="subject">What stands before the camera.</param>
    /// <param name="width">Of each picture, as is the height.</param>
    /// <param name="moments">Seconds after it has begun; none is as soon as it stands.</param>
    /// <returns>A picture for each moment.</returns>
    public List<(string Name, SKBitmap Picture)> Shoot(Subject subject, int width, int height, double[] moments)
    {
        engine.Screen.Size = new Vector2(1080, 1080f * height / width);
        var scene = engine.Scenes.Replace(subject.Name);
        subject.Show(this);
        var film = new List<(string, SKBitmap)>();
        var now = 0.0;
        foreach (var moment in moments.Length > 0 ? moments : Moment)
        {
            for (; now < moment; now += 1 / 60.0) engine.Step();
            var name = moments.Length > 0 ? $"{subject.Name} {moment:0.00} s" : subject.Name;
            film.Add((name, Develop(renderer.Read(), width, height)));
        }
        engine.Scenes.Unload(scene);
        return film;
    }

    /// <summary>The part of the window that has the right shape, in the right size.</summary>
    SKBitmap Develop(Texture window, int width, int height)
    {
        var area = engine.Screen.Area;
        var info = new SKImageInfo(window.Width, window.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var whole = SKImage.FromPixelCopy(info, window.Pixels);
        var picture = new SKBitmap(width, height);
        using var canvas = new SKCanvas(picture);
        // Its rows go upwards.
        canvas.Scale(1, -1, 0, height / 2f);
        var from = new SKRect(area.Min.X, window.Height - area.Max.Y, area.Max.X, window.Height - area.Min.Y);
        var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        canvas.DrawImage(whole, from, new SKRect(0, 0, width, height), smooth);
        return picture;
    }

    // ---- what can stand before the camera

    /// <summary>Over the whole screen, or in the middle, as large as there is room.</summary>
    public void ShowFlat(Func<RectNode> make, bool fills)
    {
        var shown = Canvas.ForScreen().Node.Put(() => Spoken(make()));
        if (fills) shown.Stretch();
        else shown.LocalScale *= MathF.Min(engine.Screen.Width / shown.Width, engine.Screen.Height / shown.Height);
        foreach (var list in shown.GetAllBelow<DynamicList>(inactiveToo: true)) Fill(list);
        foreach (var list in shown.GetAllBelow<LayoutGroup>().ToList()) Fill(list);
        Extras.Lay(shown);
    }

    /// <summary>Window code copies the only item of a row, column or grid: a few more of them, as far as there is room.</summary>
    static void Fill(LayoutGroup list)
    {
        if (list.Node.ChildCount != 1 || list.Node.ChildAt(0) is not RectNode item) return;
        if (!item.Active || item.Get<UIOutlet>() == null && list is not Grid) return;
        var above = (RectNode)list.Node.Parent!;
        var isEndless = above.Get<ClipRect>() != null;
        var room = list switch
        {
            Column when !isEndless => Math.Min(5, (int)(above.Height / item.Height)),
            Row => Math.Min(3, (int)(above.Width / item.Width)),
            // One that grows with its cells is not made for many.
            Grid { Columns: > 3 } grid => (list.Node.Get<SizeFitter>() == null ? 5 : 2) * grid.Columns,
            _ => 6,
        };
        for (var shown = 1; shown < room; shown++) Extras.Vary(item.Copy(list.Node), shown);
        Extras.Vary(item, 0);
    }

    /// <summary>A list is empty until window code fills it: more rows than there is room for, all like the sample.</summary>
    static void Fill(DynamicList list)
    {
        var rows = new DynamicListProvider<int>();
        rows.datas.AddRange(Enumerable.Range(0, 20 * list.RowOrColumnCount));
        list.InitRendererList<SampleRow, int>(rows);
        rows.UpdateList();
    }

    sealed class SampleRow : DynamicBaseItem
    {
        public override void OnRenderer(int index) => Extras.Vary(viewRect!, index);
    }

    /// <summary>No language module runs here, so the words are written into the labels.</summary>
    public RectNode Spoken(RectNode view)
    {
        foreach (var words in view.GetAllBelow<LangText>(inactiveToo: true))
        {
            words.Value = texts.Find(Language, words.Key) ?? words.Key;
            words.Remove();
        }
        // What window code will say is there as a sample.
        if (Language != English)
            foreach (var label in view.GetAllBelow<Label>(inactiveToo: true)) label.Text = Retell(label.Text);
        // Without a platform that has videos they would hide.
        foreach (var button in view.GetAllBelow<VideoBtn>(inactiveToo: true)) button.Remove();
        return view;
    }

    /// <summary>Samples are in English: a text of the game with its number, or phrases and numbers side by side.</summary>
    string Retell(string sample)
    {
        var number = Number().Match(sample).Value;
        return number != "" && Translate(sample.Replace(number, "XX")) is { } whole ? whole.Replace("XX", number)
            : Phrase().Replace(sample, phrase => Translate(phrase.Value) ?? phrase.Value);
    }

    /// <summary>None when the game has no such text.</summary>
    string? Translate(string words)
    {
        foreach (var table in (Texts[])[texts, framework])
            if (table.Keys.FirstOrDefault(key => table.Find(English, key) == words) is { } known) return table.Find(Language, known);
        return null;
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();

    [GeneratedRegex(@"[^\d\s+](?:[^\d\n+]*[^\d\s+])?")]
    private static partial Regex Phrase();

    /// <summary>As large as the picture allows, seen a little from above.</summary>
    /// <param name="isTurned">Its front looks away from the player, as that of goods does.</param>
    public void ShowSolid(Node thing, bool isTurned)
    {
        var stand = new Node("Stand") { LocalAngles = new Vector3(-9, 0, 0) };
        thing.SetParent(stand);
        thing.LocalPosition = Vector3.Zero;
        if (isTurned) thing.LocalAngles = new Vector3(0, 180, 0);
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var view in stand.GetAllBelow<ModelView>())
            foreach (ref readonly var corner in view.Mesh!.Vertices)
            {
                var at = view.Node.ToWorld(corner.Position);
                (min, max) = (Vector3.Min(min, at), Vector3.Max(max, at));
            }
        var (middle, half) = ((min + max) / 2, (max - min) / 2);
        var camera = new Node("Camera") { LocalPosition = middle with { Z = min.Z - 10 } }.Add(new Camera { IsFlat = true });
        camera.HalfHeight = 1.06f * MathF.Max(half.Y, half.X * engine.Screen.Height / engine.Screen.Width);
    }

    public void ShowScene(SceneAsset scene) => Scenes.Fill(engine.Scenes.Active, scene.Read());

    public void Dispose() => engine.Dispose();
}
