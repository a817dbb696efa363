/*
 * Draws one huge letter through the GL renderer into an offscreen window and checks the pixels
 * read back after a single step. One column through the middle of the picture is searched for
 * colour changes, whose positions give the thickness of the edges and the run of colours within
 * the letter.
 */
namespace Awning.Tests;

public class LetterPixelTests
{
    [Fact]
    public void A_dressed_letter_looks_as_its_style_says()
    {
        Log.ToConsole = false;
        var window = SdlWindow.Offscreen(540, 960);
        var renderer = new GlRenderer(window);
        using var engine = new Engine(new EngineSetup { Window = window, Renderer = renderer });
        var canvas = Canvas.ForScreen();
        var rect = new RectNode("label", canvas.Node) { Size = new Vector2(800, 800) };
        var label = rect.Add(new Label("I") { Size = 600, Color = new Color(1, 1, 0) });
        label.Style = TextStyle.Toy(new Color(0, 0, 1)) with { Low = new Color(1, 0, 0), Shadow = 0 };
        engine.Step();
        var picture = renderer.Read();
        var column = Enumerable.Range(0, 960).Select(y => picture[270, y]).ToList();
        // From the bottom: backdrop, thick edge, red foot, yellow head, thin edge, backdrop.
        var (first, last) = (column.FindIndex(IsBlue), column.FindLastIndex(IsBlue));
        // Red and yellow both have full red, so the first hit above the lower edge is the foot and
        // the last hit below the upper edge is the head.
        var (foot, head) = (column.FindIndex(first, c => c.R > 0.9f), column.FindLastIndex(last, c => c.R > 0.9f));
        Assert.True(foot - first > last - head + 10, $"{first} {foot} {head} {last}");
        Assert.True(column[foot + 5].G < 0.15f && column[head - 5].G > 0.8f);
        Assert.Equal(renderer.Backdrop.Packed, picture[5, 480].Packed);

        static bool IsBlue(Color c) => c is { B: > 0.9f, R: < 0.1f };
    }
}
