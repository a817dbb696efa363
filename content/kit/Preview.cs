using GameFrame;

namespace Varnlake.Content;

/// <summary>Pictures of views as players see them: drawn by the game's own renderer, in a window that nobody sees.</summary>
public sealed class Preview : IDisposable
{
    readonly GlRenderer renderer;
    readonly Engine engine;
    readonly Canvas canvas;

    /// <param name="texts">What stands for a key; none shows the keys.</param>
    public Preview(int width, int height, Func<string, string>? texts = null)
    {
        var window = SdlWindow.Offscreen(width, height);
        renderer = new GlRenderer(window);
        engine = new Engine(new EngineSetup { Window = window, Renderer = renderer, Seed = 1 });
        canvas = Canvas.ForScreen();
        Texts = texts ?? (static key => key);
    }

    public Func<string, string> Texts { get; set; }

    /// <summary>Calls to the card for the last picture.</summary>
    public int Draws => renderer.Calls;

    /// <summary>Draws a view after it has run for a moment, and takes it away again.</summary>
    public Texture Draw(Func<Node> view, double seconds = 0.1)
    {
        foreach (var atlas in Atlases.All) atlas.Draw();
        var shown = canvas.Node.Put(() => Translated(view()));
        for (var at = 0.0; at <= seconds; at += 1 / 60.0) engine.Step();
        var picture = renderer.Read();
        shown.DestroyNow();
        return picture;
    }

    /// <summary>The game's tables are not here, so the words are written into the labels.</summary>
    Node Translated(Node view)
    {
        foreach (var words in view.GetAllBelow<UILangText>(inactiveToo: true))
        {
            words.Node.Get<Label>()!.Text = Texts(words.Key);
            words.Remove();
        }
        return view;
    }

    public void Dispose() => engine.Dispose();
}
